import { brand } from '@/core/brand.ts'
import { record, text } from '@/core/read.ts'
import { appInfo } from './appInfo.ts'
import { exchange } from './exchange.ts'

// The configuration database, over its own web interface: an anonymous sign-in, then one read a path.

const identityPath = '/v1/accounts:signUp'

/** What the database holds for this app's site; null when it holds nothing. */
export async function readSiteConfiguration(): Promise<unknown> {
  const token = await signInAnonymously()
  const siteKey = (await appInfo()).appId.split('.').at(-1) ?? ''
  // Most sites have their record under their own name, so it is asked for along with the name.
  const own = readPath(`/update/${siteKey}`, token)
  own.catch(() => {})
  const name = text(await readPath(`/config/${siteKey}`, token).catch(() => undefined))
  return name === '' || name === siteKey ? own : readPath(`/update/${name}`, token)
}

async function signInAnonymously(): Promise<string> {
  const answer = await ask(`${brand.identityUrl}${identityPath}?key=${encodeURIComponent(brand.databaseKey)}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ returnSecureToken: true })
  })
  const { localId, idToken } = record(answer)
  if (text(localId) === '') throw new Error('The configuration database let nobody in')
  return text(idToken)
}

const readPath = (path: string, token: string): Promise<unknown> =>
  ask(`${brand.databaseUrl}${encodeURI(path)}.json?auth=${encodeURIComponent(token)}`)

async function ask(url: string, init: RequestInit = {}): Promise<unknown> {
  const { status, body } = await exchange(url, init, 15_000)
  if (status !== 200) throw new Error(`The configuration database answered ${status}`)
  return body
}
