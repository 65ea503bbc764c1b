import { readdirSync, readFileSync } from 'node:fs'
import { Hono } from 'hono'
import { getCookie, setCookie } from 'hono/cookie'
import { inIndonesian } from './indonesian.ts'
import { renderPicture } from './renderPicture.ts'
import { reshape, shape } from './shapes.ts'
import { newSession, type Session, type World, worldNamed } from './world.ts'

export interface SiteVariables {
  world: World
  session: Session
}

export type DemoSite = Hono<{ Variables: SiteVariables }>

/** Each file in `endpoints/` exports such a function, which adds the routes of one feature. */
export type AddEndpoints = (site: DemoSite) => void

/** The demo site sends this video for every `.mp4` address. */
const video = readFileSync(new URL('moonharbour.webm', import.meta.url))

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/** The server as the app sees it. */
export async function createSite(): Promise<DemoSite> {
  const site: DemoSite = new Hono()

  site.use(async (context, next) => {
    const world = worldNamed(getCookie(context, 'world') ?? 'main')
    context.set('world', world)
    const sent = getCookie(context, 'site_session')
    const forApp = context.req.header('is-mobile') === 'true'
    // Real sites keep the app's files, pictures and configuration on other servers, which set no session cookie.
    const isOnOtherServer = !forApp && context.req.header('sec-fetch-mode') !== undefined
    const session = (sent && world.sessions.get(sent)) || newSession(isOnOtherServer ? undefined : world)
    context.set('session', session)
    if (session.id !== sent && !isOnOtherServer)
      setCookie(context, 'site_session', session.id, { httpOnly: true, path: '/', sameSite: 'Lax' })

    if (!forApp) return next()
    if (world.situation === 'slow') await pause(3000)
    if (world.situation === 'html') return context.html('<html><body><h1>Bad gateway</h1></body></html>')
    // The real site sends this response as JSON within a JSON text.
    if (world.situation === 'gone') return context.json(JSON.stringify({ message: 'This site has moved on.' }), 410)
    if (context.req.method === 'POST' && context.req.header('x-csrf-token') !== session.token) {
      return Response.json(
        { message: 'Page expired due to inactivity. Please refresh page and try again.' },
        { status: 419 }
      )
    }
    await next()
    const isJson = context.res.headers.get('content-type')?.includes('json')
    const chosen = shape(world)
    if (isJson && chosen !== 'usual')
      context.res = Response.json(reshape(await context.res.json(), chosen), context.res)
    if (isJson && context.req.header('lang-code') === 'id') context.res = await inIndonesian(context.res)
  })

  site.get('/files/*', async (context) => {
    const path = decodeURIComponent(new URL(context.req.url).pathname.slice('/files'.length))
    if (path.endsWith('.mp4')) return context.body(video, 200, { 'Content-Type': 'video/webm' })
    const bytes = await renderPicture(path)
    return context.body(bytes, 200, { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=86400' })
  })

  for (const file of readdirSync(new URL('endpoints', import.meta.url))) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue
    const { default: addEndpoints }: { default: AddEndpoints } = await import(/* @vite-ignore */ `./endpoints/${file}`)
    addEndpoints(site)
  }
  return site
}
