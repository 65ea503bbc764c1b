import { expect, test } from 'vitest'
import { change } from './controls.ts'
import { demoPassword } from './players.ts'
import { createSite } from './site.ts'
import { worldNamed } from './world.ts'

const server = await createSite()

/** Keeps cookies as a browser does, and sends the CSRF token that it has fetched last. */
function browser(world: string) {
  const cookies = new Map([['world', world]])
  let token = ''
  const request = async (path: string, body?: Record<string, string>) => {
    const cookie = [...cookies].map(([name, value]) => `${name}=${value}`).join('; ')
    const headers = { cookie, 'is-mobile': 'true', 'x-csrf-token': token }
    const method = body ? 'POST' : 'GET'
    const response = await server.request(path, { method, headers, body: body && new URLSearchParams(body) })
    for (const [, name = '', value = ''] of response.headers
      .getSetCookie()
      .map((set) => /(.+?)=(.*?);/.exec(set) ?? []))
      cookies.set(name, value)
    return { status: response.status, ...(await response.json()) }
  }
  return {
    request,
    fetchToken: async () => {
      token = (await request('/ajaxCSRFToken')).data
    }
  }
}

async function signIn(world: string, remember_me: string) {
  const app = browser(world)
  await app.fetchToken()
  expect(await app.request('/login', { user_name: 'demo', password: demoPassword, remember_me })).toMatchObject({
    s: 's'
  })
  await app.fetchToken()
  change(worldNamed(world), { idle: true })
  return app
}

test('after the idle time, a remembered player goes on with a new CSRF token until the logout', async () => {
  change(worldNamed('remembered'), { sessions: 'remembered', oldToken: 'expired200' })
  const app = await signIn('remembered', '1')
  const message = 'Page expired due to inactivity. Please refresh page and try again.'
  expect(await app.request('/ajaxHKBTran', { amt: '1' })).toEqual({ status: 200, message })
  await app.fetchToken()
  expect(await app.request('/getPokerJackpotAmt', {})).toEqual({ status: 200 })
  expect(await app.request('/getBal')).toEqual({ status: 200, data: '2450000' })

  await app.request('/logout')
  change(worldNamed('remembered'), { idle: true })
  expect(await app.request('/getBal')).toMatchObject({ message: 'Silahkan masuk untuk melanjutkan.' })
})

test('after the idle time, all other players have to sign in again', async () => {
  change(worldNamed('forgotten'), { sessions: 'remembered' })
  const app = await signIn('forgotten', '')
  expect(await app.request('/getBal')).toMatchObject({ message: 'Silahkan masuk untuk melanjutkan.' })
})
