import { getCookie } from 'hono/cookie'
import { number, record, text } from '../../src/core/read.ts'
import { controlPage } from '../controlPage.ts'
import { addControl, change } from '../controls.ts'
import { closeSession } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { lucks, resetWorld, type Situation, situations, type World, worldNamed } from '../world.ts'

// The page `/demo`, on which developers and tests change the state and the theme of the site.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/demo', (context) => context.html(controlPage(context.var.world)))

  server.post('/demo', async (context) => {
    const json = context.req.header('content-type')?.includes('json')
    const changes = record(json ? await context.req.json() : await context.req.parseBody())
    const name = getCookie(context, 'world') ?? 'main'
    if (changes.reset) resetWorld(name)
    const world = worldNamed(name)
    change(world, changes)
    const [merchant, theme] = text(changes.look).split('/')
    if (merchant && theme) Object.assign(world, { merchant, theme })
    if (changes.site) Object.assign(world.siteChanges, record(changes.site))
    return json ? context.json({ ok: true }) : context.redirect('/demo')
  })
}

export default addEndpoints

addControl({
  name: 'situation',
  title: 'Situation',
  options: situations,
  chosen: ({ situation }) => situation,
  change: (world, value) => {
    world.situation = value as Situation
  }
})

addControl({
  name: 'luck',
  title: 'Luck in the games',
  options: lucks,
  chosen: ({ luck }) => luck,
  change: (world, value) => {
    world.luck = value as World['luck']
  }
})

addControl({
  name: 'endSessions',
  title: 'End the session of every player',
  change: (world, value) => {
    const { status, message } = record(value)
    const ended = { status: number(status, 200), message: text(message, 'Silahkan masuk untuk melanjutkan.') }
    for (const session of world.sessions.values()) closeSession(session, ended)
  }
})
