import { queryOptions } from '@tanstack/react-query'
import { messageOf } from '@/core/envelope.ts'
import { flag, type JsonRecord, list, number, options, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

// The football tournament: its matches, what bookmakers offer for them, and the tables of its groups.

const readTeam = (value: unknown) => {
  const json = record(value)
  return {
    name: text(json.name),
    /** By which the bookmakers know it. */
    shortName: text(json.short_club_name),
    abbreviation: text(json.abbreviation),
    flag: text(json.flag),
    score: text(json.score)
  }
}

const readMatch = (json: JsonRecord, key: string) => ({
  key,
  stage: text(json.stage),
  /** An ISO time, as the site writes it. */
  start: text(json.utc_date_time),
  isLive: flag(json.is_live),
  isEnded: flag(json.is_ended),
  status: text(json.status_name),
  home: readTeam(json.home_team),
  away: readTeam(json.away_team)
})

export type Match = ReturnType<typeof readMatch>

export type Provider = ReturnType<typeof options>[number]

export const tournament = queryOptions({
  queryKey: ['fifa/matches'],
  staleTime: 0,
  queryFn: () =>
    site.get(
      'fifa/matches',
      ({ data }) => {
        const json = record(data)
        return {
          banner: text(json.banner),
          matches: list(json.match_schedule, readMatch),
          providers: options(json.providers),
          /** The one whose odds are compared. */
          market: options(json.markets)[0]?.key ?? '',
          live: number(json.live_match),
          scorePage: text(json.iframe_url)
        }
      },
      undefined,
      { scope: 'item' }
    )
})

const readOdd = (json: JsonRecord, outcome: string) => ({
  outcome,
  /** As the site words it, and as it wants it back. */
  price: text(json.display_value, 'null'),
  launchInfo: json.launch_info ?? null
})

export type Odd = ReturnType<typeof readOdd>

/** What one bookmaker offers for the outcomes of a match, market by market. */
export const oddsOf = ({ home, away, start, isLive }: Match, provider: string) => {
  const path = ['fifa/odds', ...[provider, home.shortName, start, String(isLive)].map(encodeURIComponent)].join('/')
  return queryOptions({
    queryKey: [path],
    staleTime: 0,
    // Before a knockout round, it is not known who plays.
    enabled: home.shortName !== '' && away.shortName !== '',
    queryFn: () =>
      site.get(
        path,
        ({ data }) =>
          new Map(Object.entries(record(data)).map(([market, outcomes]) => [market, list(outcomes, readOdd)])),
        undefined,
        { scope: 'item' }
      )
  })
}

/** Gives the address at which the bet can be placed, or what the site says instead. */
export const requestBet = (provider: string, market: string, { outcome, price, launchInfo }: Odd) =>
  site.send(
    'fifa/open-bet',
    { type: outcome, market, value: price, provider, launchInfo },
    (answer) => {
      const data = record(answer.data)
      return { address: text(data.launch_url), message: messageOf(answer) || messageOf(data) }
    },
    { scope: 'item' }
  )

/** Lets the page with the scores in. It asks anew whenever it needs another one. */
export const requestScoreSession = () =>
  site.get(
    'fifa/tallyra/tournament/session',
    ({ result }) => {
      const { token, expiresIn } = record(result)
      return { token: text(token), expiresIn: text(expiresIn, '900') }
    },
    undefined,
    // The service that it comes from has a message for everything.
    { success: 'httpStatus', scope: 'item' }
  )

const wholeNumber = (value: unknown): number => (/^\s*[+-]?\d+\s*$/.test(text(value)) ? number(value) : 0)

const readStanding = (json: JsonRecord) => ({
  name: text(json.name),
  flag: text(json.flag),
  won: wholeNumber(json.won),
  draw: wholeNumber(json.draw),
  lost: wholeNumber(json.lost),
  points: wholeNumber(json.points)
})

/** The tables, in the site's order. */
export const groups = queryOptions({
  queryKey: ['fifa'],
  staleTime: 0,
  queryFn: () =>
    site.get(
      'fifa',
      ({ data }) => {
        const { groups } = record(data)
        if (!groups) return undefined
        return list(groups, (group) => ({ name: text(group.name), teams: list(group.teams, readStanding) }))
      },
      undefined,
      { scope: 'item' }
    )
})

export type Group = Awaited<ReturnType<NonNullable<typeof groups.queryFn>>>[number]
