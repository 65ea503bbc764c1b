import { readdirSync, readFileSync } from 'node:fs'
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response'
import { Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { throughProxy } from './faults.ts'
import { inIndonesian } from './indonesian.ts'
import { duringMaintenance } from './maintenance.ts'
import { renderPicture } from './renderPicture.ts'
import { saveCookies, sessionOf, tokenError } from './sessions.ts'
import { reshape, shape } from './shapes.ts'
import { type Session, type World, worldNamed } from './world.ts'

export interface SiteVariables {
  world: World
  session: Session
}

export type DemoServer = Hono<{ Variables: SiteVariables }>

/** Each file in `endpoints/` exports such a function, which adds the routes of one feature. */
export type AddEndpoints = (server: DemoServer) => void

/** The demo site sends this video for every `.mp4` address. */
const video = readFileSync(new URL('moonharbour.webm', import.meta.url))

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds))

/** The server as the app sees it. */
export async function createSite(): Promise<DemoServer> {
  const server: DemoServer = new Hono()

  server.use(async (context, next) => {
    const world = worldNamed(getCookie(context, 'world') ?? 'main')
    context.set('world', world)
    // Real sites keep the app's files, pictures and configuration on other servers, which set no session cookie.
    const isOnOtherServer =
      context.req.header('is-mobile') !== 'true' && context.req.header('sec-fetch-mode') !== undefined
    context.set('session', sessionOf(context, world, isOnOtherServer))
    await next()
    if (!isOnOtherServer && context.res !== RESPONSE_ALREADY_SENT) saveCookies(context)
  })

  server.use(duringMaintenance)

  server.use(async (context, next) => {
    const { world, session } = context.var
    if (context.req.header('is-mobile') !== 'true') return next()
    if (world.situation === 'slow') await pause(3000)
    if (world.situation === 'html') return context.html('<html><body><h1>Bad gateway</h1></body></html>')
    // The real site sends this response as JSON within a JSON text.
    if (world.situation === 'gone') return context.json(JSON.stringify({ message: 'This site has moved on.' }), 410)
    if (context.req.method === 'POST' && context.req.header('x-csrf-token') !== session.token) return tokenError(world)
    await next()
    const isJson = context.res.headers.get('content-type')?.includes('json')
    const chosen = shape(world)
    if (isJson && chosen !== 'usual')
      context.res = Response.json(reshape(await context.res.json(), chosen), context.res)
    if (isJson && context.req.header('lang-code') === 'id') context.res = await inIndonesian(context.res)
  })

  server.use(throughProxy)

  server.get('/files/*', async (context) => {
    const path = decodeURIComponent(new URL(context.req.url).pathname.slice('/files'.length))
    if (path.endsWith('.mp4')) return context.body(video, 200, { 'Content-Type': 'video/webm' })
    const bytes = await renderPicture(path)
    return context.body(bytes, 200, { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=86400' })
  })

  for (const file of readdirSync(new URL('endpoints', import.meta.url))) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue
    const { default: addEndpoints }: { default: AddEndpoints } = await import(/* @vite-ignore */ `./endpoints/${file}`)
    addEndpoints(server)
  }
  return server
}
