import { seededRandom } from './seededRandom.ts'
import { perWorld, type World } from './world.ts'

// A football tournament with four groups. A match starts every two hours and lasts 105 minutes, so there is nearly
// always a live one.

export interface Team {
  name: string
  /** The two-letter country code. */
  code: string
}

export interface Match {
  number: number
  group: string
  home: Team
  away: Team
  start: number
}

const minute = 60_000
const length = 105 * minute

const countries = {
  A: 'Indonesia id, Argentina ar, Japan jp, Netherlands nl',
  B: 'Germany de, Colombia co, Italy it, Ivory Coast ci',
  C: 'France fr, Nigeria ng, Belgium be, Peru pe',
  D: 'Poland pl, Ireland ie, Austria at, Hungary hu'
}

export const groups: Record<string, Team[]> = Object.fromEntries(
  Object.entries(countries).map(([group, teams]) => [
    group,
    teams.split(', ').map((team) => ({ name: team.slice(0, -3), code: team.slice(-2) }))
  ])
)

/** The matches of a group, as positions in its list of teams. */
const pairs = [
  [0, 1],
  [2, 3],
  [0, 2],
  [1, 3],
  [3, 0],
  [1, 2]
] as const

const schedules = perWorld((): Match[] => {
  // At first, ten matches are over and the eleventh is 25 minutes old.
  const first = Date.now() - 20 * 60 * minute - 25 * minute
  return pairs.flatMap(([one, other], round) =>
    Object.entries(groups).flatMap(([group, teams], index) => {
      const [home, away] = [teams[one], teams[other]]
      const before = round * 4 + index
      const start = Math.floor((first + before * 120 * minute) / minute) * minute
      return home && away ? [{ number: before + 1, group, home, away, start }] : []
    })
  )
})

export const matchesOf = (world: World): Match[] => schedules(world)

export function stateOf({ start }: Match): 'upcoming' | 'live' | 'ended' {
  const played = Date.now() - start
  if (played < 0) return 'upcoming'
  return played < length ? 'live' : 'ended'
}

/** The goals and their minutes depend only on the match, so the score never goes back. */
export function goalsOf({ number, start }: Match, team: Team): number {
  const played = (Date.now() - start) / length
  return [0, 1, 2, 3].filter((goal) => {
    const salt = `${number} ${team.code} ${goal}`
    return seededRandom(salt, 'falls') < 0.4 && seededRandom(salt, 'minute') < played
  }).length
}

export interface Standing extends Team {
  won: number
  draw: number
  lost: number
  points: number
}

/** Starts with the leader. */
export function tableOf(world: World, group: string): Standing[] {
  const ended = matchesOf(world).filter((match) => match.group === group && stateOf(match) === 'ended')
  const standings = (groups[group] ?? []).map((team) => {
    const differences = ended
      .filter(({ home, away }) => home === team || away === team)
      .map((match) => goalsOf(match, team) - goalsOf(match, match.home === team ? match.away : match.home))
    const count = (sign: number) => differences.filter((by) => Math.sign(by) === sign).length
    const [won, draw, lost] = [count(1), count(0), count(-1)]
    return { ...team, won, draw, lost, points: 3 * won + draw }
  })
  return standings.toSorted((one, other) => other.points - one.points)
}

export const markets = { '1x2': '1X2', double_chance: 'Double Chance' }

/**
 * The odds of a match, by market and outcome. They differ a little between providers, and one provider takes no bets on
 * a tie.
 */
export function pricesOf({ home, away }: Match, provider: string): Record<string, Record<string, string>> {
  const [ours, theirs] = [home, away].map(({ code }) => 0.3 + seededRandom(code, 'strength')) as [number, number]
  const tie = 0.26
  const win = ((1 - tie) * ours) / (ours + theirs)
  const loss = 1 - tie - win
  const price = (chance: number) => ((0.92 + seededRandom(provider + home.code, 'margin') * 0.06) / chance).toFixed(2)
  return {
    '1x2': { home: price(win), ...(provider !== 'goalmouth' && { tie: price(tie) }), away: price(loss) },
    double_chance: { home: price(win + tie), away: price(loss + tie) }
  }
}
