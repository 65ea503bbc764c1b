import { queryOptions } from '@tanstack/react-query'
import { messageOf } from '@/core/envelope.ts'
import { flag, type JsonRecord, list, number, options, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

const readTeam = (value: unknown) => {
  const json = record(value)
  return {
    name: text(json.name),
    /** Identifies the team in requests for odds. */
    shortName: text(json.short_club_name),
    abbreviation: text(json.abbreviation),
    flag: text(json.flag),
    score: text(json.score)
  }
}

const readMatch = (json: JsonRecord, key: string) => ({
  key,
  stage: text(json.stage),
  /** An ISO time, sent back unchanged in requests for odds. */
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
  meta: { isPublic: true },
  staleTime: 0,
  queryFn: () =>
    site.get('fifa/matches', ({ data }) => {
      const json = record(data)
      return {
        banner: text(json.banner),
        matches: list(json.match_schedule, readMatch),
        providers: options(json.providers),
        /** The odds of this market are compared. */
        market: options(json.markets)[0]?.key ?? '',
        live: number(json.live_match),
        scorePage: text(json.iframe_url)
      }
    })
})

const readOdd = (json: JsonRecord, outcome: string) => ({
  outcome,
  /** The text of the site, sent back unchanged with the bet. */
  price: text(json.display_value, 'null'),
  launchInfo: json.launch_info ?? null
})

export type Odd = ReturnType<typeof readOdd>

/** The odds of one bookmaker for a match, by market. */
export const oddsOf = ({ home, start, isLive }: Match, provider: string) => {
  const path = ['fifa/odds', ...[provider, home.shortName, start, String(isLive)].map(encodeURIComponent)].join('/')
  return queryOptions({
    queryKey: [path],
    meta: { isPublic: true },
    staleTime: 0,
    // Before a knockout round, the teams are not known yet.
    enabled: home.shortName !== '',
    queryFn: () =>
      site.get(
        path,
        ({ data }) =>
          new Map(Object.entries(record(data)).map(([market, outcomes]) => [market, list(outcomes, readOdd)]))
      )
  })
}

/** Returns the address where the player can place the bet, or a message if there is none. This alone places no bet. */
export const requestBet = (provider: string, market: string, { outcome, price, launchInfo }: Odd) =>
  site.send(
    'fifa/open-bet',
    { type: outcome, market, value: price, provider, launchInfo },
    (response) => {
      const data = record(response.data)
      return { address: text(data.launch_url), message: messageOf(response) || messageOf(data) }
    },
    { isRepeatable: true }
  )

export const requestScoreSession = () =>
  site.get(
    'fifa/tallyra/tournament/session',
    ({ result }) => {
      const { token, expiresIn } = record(result)
      return { token: text(token), expiresIn: text(expiresIn, '900') }
    },
    undefined,
    // Successful responses of this service have a message too.
    { success: 'httpStatus' }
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

export const groups = queryOptions({
  queryKey: ['fifa'],
  meta: { isPublic: true },
  staleTime: 0,
  queryFn: () =>
    site.get('fifa', ({ data }) => {
      const { groups } = record(data)
      if (!groups) return undefined
      return list(groups, (group) => ({ name: text(group.name), teams: list(group.teams, readStanding) }))
    })
})

export type Group = Awaited<ReturnType<NonNullable<typeof groups.queryFn>>>[number]
