/*
 * Serves the match list, the odds, the group tables and the opening of a bet, with the matches and
 * prices taken from the tournament module for the world of the request. The app finds the odds by
 * home team and start time, and gets with each price the event and selection that it must send
 * back to bet. Opening a bet compares these with the current state and returns the address of the
 * provider's page. Loading the module also registers a control that switches the tournament page
 * on and off.
 */
import { record } from '../../src/core/read.ts'
import { addControl } from '../controls.ts'
import { bilingual } from '../indonesian.ts'
import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import {
  goalsOf,
  groups,
  type Match,
  markets,
  matchesOf,
  pricesOf,
  stateOf,
  type Team,
  tableOf
} from '../tournament.ts'
import type { World } from '../world.ts'

// The football tournament. Visitors can see the matches and odds, players can bet. "Final Whistle" always fails.

const providers = {
  'arena-sportsbook': 'Arena Sportsbook',
  goalmouth: 'Goalmouth',
  'final-whistle': 'Final Whistle'
}

const addEndpoints: AddEndpoints = (server) => {
  server.get('/fifa/matches', (context) => {
    const { origin } = new URL(context.req.url)
    const matches = matchesOf(context.var.world)
    return context.json({
      data: {
        banner: `${origin}/files/banners/world-cup.webp`,
        match_schedule: matches.map((match) => matchRecord(match, origin)),
        date: new Date().toISOString().slice(0, 10),
        providers,
        markets,
        live_match: matches.filter((match) => stateOf(match) === 'live').length,
        iframe_url: `${otherOrigin(origin)}/pages/scores`
      }
    })
  })

  server.get('/fifa/odds/:provider/:home/:start/:live', (context) => {
    const { provider, home, start } = context.req.param()
    // `start` must equal the text that `matchRecord` sends as `utc_date_time`, since both come
    // from `timeOf`. The `:live` part of the path is not read.
    const match = matchesOf(context.var.world).find((match) => match.home.name === home && timeOf(match) === start)
    if (!(provider in providers) || provider === 'final-whistle' || !match)
      return context.json(
        { message: bilingual('This provider has no prices now.', 'Penyedia ini belum memberi odds.') },
        500
      )
    // Wraps each price with what the bet request needs later. The match number becomes text here,
    // and `/fifa/open-bet` compares it as text.
    const prices = Object.entries(pricesOf(match, provider)).map(([market, outcomes]) => [
      market,
      Object.fromEntries(
        Object.entries(outcomes).map(([selection, display_value]) => [
          selection,
          { display_value, launch_info: { event_id: String(match.number), selection } }
        ])
      )
    ])
    return context.json({ data: Object.fromEntries(prices) })
  })

  server.post('/fifa/open-bet', playersOnly, async (context) => {
    // A body that is not JSON becomes undefined instead of an exception, and the request then ends
    // with the unknown bet below.
    const { type, market, value, provider, launchInfo } = record(await context.req.json().catch(() => undefined))
    const match = matchesOf(context.var.world).find(({ number }) => String(number) === record(launchInfo).event_id)
    const price = match && pricesOf(match, String(provider))[String(market)]?.[String(type)]
    const fail = (message: string) => context.json({ message, data: { launch_url: '' } })
    // The selection appears twice in the request, as `type` and inside `launchInfo`, and both must
    // agree. An unknown match, market or selection leaves `price` undefined and ends here, too.
    if (!match || !price || record(launchInfo).selection !== type)
      return fail(bilingual('We do not know this bet.', 'Taruhan tidak ditemukan.'))
    if (stateOf(match) === 'ended') return fail(bilingual('Bets on this match are closed.', 'Taruhan sudah ditutup.'))
    // The player must have seen the current price. If it moved between showing the odds and
    // placing the bet, the request is refused.
    if (value !== price) return fail(bilingual('The price has changed.', 'Odds sudah berubah.'))
    // The session's ticket travels in the address of the provider's page. `URLSearchParams` takes
    // care of the escaping.
    const query = new URLSearchParams({
      ticket: context.var.session.ticket,
      lang: context.req.header('lang-code') ?? 'en'
    })
    const launch_url = `${new URL(context.req.url).origin}/arcade/${provider}?${query}`
    return context.json({ message: '', data: { launch_url } })
  })

  server.get('/fifa', (context) => {
    const { origin } = new URL(context.req.url)
    // The team code is taken out of the row and comes back as the address of the flag.
    const tables = Object.keys(groups).map((group) => ({
      name: `Group ${group}`,
      teams: tableOf(context.var.world, group).map(({ code, ...team }) => ({ ...team, flag: flagOf(code, origin) }))
    }))
    return context.json({ data: { groups: tables } })
  })
}

export default addEndpoints

/** Real scores have another origin than the app. `127.0.0.1` gives this computer a second one. */
const otherOrigin = (origin: string) => origin.replace('//localhost', '//127.0.0.1')

/**
 * Drops empty milliseconds, so 2026-06-11T19:00:00.000Z becomes 2026-06-11T19:00:00Z. The match
 * list and the odds lookup rely on the same form, and a change in one place alone would make
 * matches impossible to find.
 */
const timeOf = ({ start }: Match) => new Date(start).toISOString().replace('.000Z', 'Z')

const flagOf = (code: string, origin: string) => `${origin}/files/flags/${code}.png`

function matchRecord(match: Match, origin: string) {
  const { number, group, home, away } = match
  const state = stateOf(match)
  const [ours, theirs] = [goalsOf(match, home), goalsOf(match, away)]
  const teamRecord = ({ name, code }: Team, score: number) => ({
    id: code,
    name,
    flag: flagOf(code, origin),
    abbreviation: name.slice(0, 3).toUpperCase(),
    score,
    short_club_name: name
  })
  // The winner stays null until the match has ended, and also after a draw. The stadium follows
  // from the match number: with four stadiums, match 5 gives index 1, Lantern Park in Surabaya.
  return {
    match_no: number,
    utc_date_time: timeOf(match),
    date: timeOf(match).slice(0, 10),
    stage: 'Group Stage',
    group: `Group ${group}`,
    season_name: '2026',
    stadium_name: stadiums[number % stadiums.length]?.[0],
    stadium_city: stadiums[number % stadiums.length]?.[1],
    status: 1,
    winner: state === 'ended' && ours !== theirs ? (ours > theirs ? home.name : away.name) : null,
    is_live: state === 'live',
    is_ended: state === 'ended',
    status_name: state,
    home_team: teamRecord(home, ours),
    away_team: teamRecord(away, theirs)
  }
}

/**
 * Adding or removing an entry moves other matches, too, because the index is the match number
 * modulo the length.
 */
const stadiums = [
  ['Stadion Meru', 'Bandung'],
  ['Lantern Park', 'Surabaya'],
  ['Harbour Arena', 'Jakarta'],
  ['Stadion Garuda', 'Medan']
]

/**
 * Just the number 1 counts as open. A missing setting, 0 or the text "1" means closed.
 */
const isOpen = (world: World) => record(world.siteChanges.website_settings).fifa_worldcup_page_enabled === 1

addControl({
  name: 'tournament',
  title: 'Football tournament',
  options: { closed: 'There is none', open: 'It is being played' },
  chosen: (world) => (isOpen(world) ? 'open' : 'closed'),
  // Copies the existing settings before it sets the flag, so changes that other controls have made
  // to `website_settings` survive. The site record in start.ts merges the result into its
  // defaults.
  change: (world, value) => {
    const settings = record(world.siteChanges.website_settings)
    world.siteChanges.website_settings = { ...settings, fifa_worldcup_page_enabled: value === 'open' ? 1 : 0 }
  }
})
