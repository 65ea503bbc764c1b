import { randomUUID } from 'node:crypto'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { merchants } from '../src/core/merchants.ts'
import type { Player } from './players.ts'

// What the stand-in site knows. It starts the same each time and lives in memory. Each browser that names a world of
// its own gets one, so that tests can run beside each other; everybody else shares the first.

export const situations = {
  open: 'Everything works',
  maintenance: 'The site is closed for maintenance',
  update: 'This app is too old',
  gone: 'The service is gone (410)',
  noConfiguration: 'The configuration database does not know the app',
  damagedConfiguration: 'The configuration is damaged',
  html: 'Answers are web pages instead of data',
  slow: 'Every answer takes three seconds'
} as const

export type Situation = keyof typeof situations

export interface Session {
  id: string
  token: string
  /** Lets a game play for the player, and opens nothing else. */
  ticket: string
  player?: Player
  /** Gave the right password, and still has to give a PIN or a code. */
  awaiting?: Player
  /** How the site tells the player that the session is over. */
  ended?: { status: number; message: string }
}

/** How the games of the arcade turn out. */
export const lucks = { chance: 'By chance', win: 'Every bet wins', lose: 'Every bet loses' } as const

export interface World {
  situation: Situation
  luck: keyof typeof lucks
  merchant: string
  theme: string
  /** Switches of the site's own record that a test or a person has changed. */
  siteChanges: Record<string, unknown>
  sessions: Map<string, Session>
}

const createWorld = (): World => ({
  situation: 'open',
  luck: 'chance',
  merchant: 'brannock',
  theme: '0',
  siteChanges: {},
  sessions: new Map()
})

const worlds = new Map<string, World>()

export function worldNamed(name: string): World {
  const world = worlds.get(name) ?? createWorld()
  worlds.set(name, world)
  return world
}

/** The session behind a game's ticket, since games have no cookies of the site. */
export function findSession(ticket: string): { world: World; session: Session } | undefined {
  for (const world of worlds.values()) {
    for (const session of world.sessions.values()) if (session.ticket === ticket) return { world, session }
  }
  return undefined
}

export const resetWorld = (name: string): void => void worlds.delete(name)

/** State that one file of endpoints keeps for each world: `const games = perWorld(createGames)`, then `games(world)`. */
export function perWorld<T>(create: () => T): (world: World) => T {
  const states = new WeakMap<World, T>()
  return (world) => {
    const state = states.get(world) ?? create()
    states.set(world, state)
    return state
  }
}

export function newSession(world?: World): Session {
  const session: Session = { id: randomUUID(), token: randomUUID(), ticket: randomUUID() }
  world?.sessions.set(session.id, session)
  return session
}

/** The theme numbers that each family of looks has. */
export const themeNumbers = Object.fromEntries(
  merchants.map((merchant) => {
    const files = readdirSync(join(import.meta.dirname, '../src/theme/families', merchant))
    return [merchant, files.map((file) => Number.parseInt(file, 10)).sort((a, b) => a - b)]
  })
)
