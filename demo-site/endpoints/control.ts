import { getCookie } from 'hono/cookie'
import { number, record, text } from '../../src/core/read.ts'
import { controlPage } from '../controlPage.ts'
import { closeSession } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { lucks, resetWorld, type Situation, situations, type World, worldNamed } from '../world.ts'

// The page on which a person, or a test, puts the site into a situation and chooses its look.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/demo', (context) => context.html(controlPage(context.var.world)))

  site.post('/demo', async (context) => {
    const json = context.req.header('content-type')?.includes('json')
    const wanted = record(json ? await context.req.json() : await context.req.parseBody())
    const name = getCookie(context, 'world') ?? 'main'
    if (wanted.reset) resetWorld(name)
    const world = worldNamed(name)
    if (text(wanted.situation) in situations) world.situation = wanted.situation as Situation
    if (text(wanted.luck) in lucks) world.luck = wanted.luck as World['luck']
    const [merchant, theme] = text(wanted.look).split('/')
    if (merchant && theme) Object.assign(world, { merchant, theme })
    if (wanted.site) Object.assign(world.siteChanges, record(wanted.site))
    if (wanted.endSessions) {
      const { status, message } = record(wanted.endSessions)
      const ended = { status: number(status, 200), message: text(message, 'Silahkan masuk untuk melanjutkan.') }
      for (const session of world.sessions.values()) closeSession(session, ended)
    }
    return json ? context.json({ ok: true }) : context.redirect('/demo')
  })
}

export default addEndpoints
