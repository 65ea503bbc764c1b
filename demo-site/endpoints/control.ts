import { getCookie } from 'hono/cookie'
import { merchants } from '../../src/core/merchants.ts'
import { number, record, text } from '../../src/core/read.ts'
import { allPlayers, closeSession, demoCode, demoPassword } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { resetWorld, type Situation, situations, themeNumbers, type World } from '../world.ts'

// The page on which a person, or a test, puts the site into a situation and chooses its look.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/demo', (context) => context.html(controlPage(context.var.world)))

  site.post('/demo', async (context) => {
    const { world } = context.var
    const json = context.req.header('content-type')?.includes('json')
    const wanted = record(json ? await context.req.json() : await context.req.parseBody())
    if (wanted.reset) resetWorld(getCookie(context, 'world') ?? 'main')
    if (text(wanted.situation) in situations) world.situation = wanted.situation as Situation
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

const controlPage = (world: World) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>The stand-in site</title>
<style>
  body { max-width: 34rem; margin: 2rem auto; padding: 0 1rem; font: 16px/1.5 system-ui, sans-serif; color: #1c2430; }
  fieldset { margin: 0 0 1.5rem; padding: 1rem; border: 1px solid #cdd5df; border-radius: 10px; }
  legend { padding: 0 .5rem; font-weight: 700; }
  label { display: flex; gap: .6rem; align-items: center; min-height: 2.6rem; }
  select, button { min-height: 2.75rem; padding: 0 1rem; border: 1px solid #99a5b5; border-radius: 8px; font: inherit; background: #fff; }
  button { border: 0; background: #2450b8; color: #fff; font-weight: 700; cursor: pointer; }
</style>
<h1>The stand-in site</h1>
<p>Put the site into a situation, then <a href="/">open the app</a> again.</p>
<form method="post">
  <fieldset>
    <legend>Situation</legend>
    ${Object.entries(situations)
      .map(([name, says]) => {
        const chosen = name === world.situation ? 'checked' : ''
        return `<label><input type="radio" name="situation" value="${name}" ${chosen}>${says}</label>`
      })
      .join('')}
  </fieldset>
  <fieldset>
    <legend>Look</legend>
    <select name="look" aria-label="Look">
      ${merchants
        .map((merchant) => {
          const options = (themeNumbers[merchant] ?? []).map((theme) => {
            const chosen = merchant === world.merchant && String(theme) === world.theme ? 'selected' : ''
            return `<option value="${merchant}/${theme}" ${chosen}>${merchant}, theme ${theme}</option>`
          })
          return `<optgroup label="${merchant}">${options.join('')}</optgroup>`
        })
        .join('')}
    </select>
  </fieldset>
  <button>Apply</button>
</form>
<h2>Players</h2>
<p>All have the password <b>${demoPassword}</b>. Every PIN and every code is <b>${demoCode}</b>.</p>
<ul>
  ${allPlayers(world)
    .map(({ userName, road }) => `<li><b>${userName}</b> ${road}</li>`)
    .join('')}
</ul>
<form method="post"><button name="endSessions" value="yes">End every player's session</button></form>
</html>`
