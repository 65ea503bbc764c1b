import { getCookie } from 'hono/cookie'
import { number, record, text } from '../../src/core/read.ts'
import { controlPage } from '../controlPage.ts'
import { addControl, change } from '../controls.ts'
import { closeSession } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { lucks, resetWorld, type Situation, situations, type World, worldNamed } from '../world.ts'

// The page `/demo`, on which developers and tests change the state and the theme of the site.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/demo', (context) => context.html(controlPage(context.var.world)))

  site.post('/demo', async (context) => {
    const json = context.req.header('content-type')?.includes('json')
    const wanted = record(json ? await context.req.json() : await context.req.parseBody())
    const name = getCookie(context, 'world') ?? 'main'
    if (wanted.reset) resetWorld(name)
    const world = worldNamed(name)
    change(world, wanted)
    const [merchant, theme] = text(wanted.look).split('/')
    if (merchant && theme) Object.assign(world, { merchant, theme })
    if (wanted.site) Object.assign(world.siteChanges, record(wanted.site))
    return json ? context.json({ ok: true }) : context.redirect('/demo')
  })
}

export default addEndpoints

addControl({
  name: 'situation',
  title: 'Situation',
  options: situations,
  chosen: ({ situation }) => situation,
  change: (world, wanted) => {
    world.situation = wanted as Situation
  }
})

addControl({
  name: 'luck',
  title: 'Luck in the games',
  options: lucks,
  chosen: ({ luck }) => luck,
  change: (world, wanted) => {
    world.luck = wanted as World['luck']
  }
})

addControl({
  name: 'endSessions',
  title: 'End the session of every player',
  change: (world, wanted) => {
    const { status, message } = record(wanted)
    const ended = { status: number(status, 200), message: text(message, 'Silahkan masuk untuk melanjutkan.') }
    for (const session of world.sessions.values()) closeSession(session, ended)
  }
})
