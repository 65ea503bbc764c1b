/*
 * Hands out tokens for the scores and serves the page and the table that use them. The page asks
 * its parent window for a token, fetches the table rows with it and later asks for a fresh one.
 * The token leads back to the world in which it was issued, so the table request needs no session.
 */
import { randomUUID } from 'node:crypto'
import type { AddEndpoints } from '../site.ts'
import { goalsOf, matchesOf, stateOf } from '../tournament.ts'
import { webPage } from '../webPages.ts'
import type { World } from '../world.ts'

// The tournament scores come from another service. The app shows its page in a frame and passes on a token of the site.

/** The world for each token, since the service has no cookies of the site. */
const tokens = new Map<string, World>()
const seconds = 900

const addEndpoints: AddEndpoints = (server) => {
  server.get('/fifa/tallyra/tournament/session', (context) => {
    const token = randomUUID()
    tokens.set(token, context.var.world)
    // States one lifetime in two ways: 900 seconds, and the moment 900,000 milliseconds from now
    // as ISO text.
    const result = { token, expiresIn: seconds, expiredAt: new Date(Date.now() + seconds * 1000).toISOString() }
    return context.json({ code: '0', message: 'Success', result, server_time: Math.floor(Date.now() / 1000) })
  })

  server.get('/pages/scores', (context) => context.html(page))

  server.get('/pages/scores/table', (context) => {
    const world = tokens.get(context.req.query('token') ?? '')
    // A missing or unknown token gets an empty 401. The page then keeps the rows it has, since it
    // replaces them after a good response only.
    if (!world) return context.text('', 401)
    // Matches that have not begun are left out, and the reversal below puts the last of the list
    // on top.
    const rows = matchesOf(world)
      .filter((match) => stateOf(match) !== 'upcoming')
      .map((match) => {
        const score = `${goalsOf(match, match.home)} : ${goalsOf(match, match.away)}`
        return `<tr><td>${match.home.name}</td><td><b>${score}</b></td><td>${match.away.name}</td></tr>`
      })
    return context.html(rows.reverse().join(''))
  })
}

export default addEndpoints

/**
 * The script asks for a new token after half the reported lifetime: 900 × 500 milliseconds is 450
 * seconds. This timer also starts after a failed table request, so the page tries again. Each new
 * token brings new rows, which makes it the refresh of the scores, too.
 */
const page = webPage(
  'Scores',
  `<style>
  body { background: #0d2b1a; color: #fff; }
  table { width: 100%; border-spacing: 0 .5rem; }
  td { padding: .6rem; background: #174a2c; text-align: center; }
  td:first-child { border-radius: 10px 0 0 10px; text-align: right; }
  td:last-child { border-radius: 0 10px 10px 0; text-align: left; }
  b { font-size: 1.2rem; white-space: nowrap; }
</style>
<table aria-live="polite"><tr><td>One moment …</td></tr></table>
<script>
  const request = (type) => parent.postMessage({ type }, '*')
  addEventListener('message', async ({ data }) => {
    if (data?.type !== 'TALLYRA_WORLDCUP_SESSION_TOKEN') return
    const response = await fetch('/pages/scores/table?token=' + encodeURIComponent(data.token))
    if (response.ok) document.querySelector('table').innerHTML = await response.text()
    setTimeout(() => request('TALLYRA_WORLDCUP_REFRESH_TOKEN_REQUEST'), Number(data.expiresIn) * 500)
  })
  request('TALLYRA_WORLDCUP_TOKEN_REQUIRED')
</script>`
)
