import { randomUUID } from 'node:crypto'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { merchants } from '../src/core/merchants.ts'
import type { Player } from './players.ts'

// The state of the demo site, which is kept in memory only. A browser with a `world` cookie has a state of its own, so
// that tests can run in parallel. All others share "main".

export const situations = {
  open: 'Everything works',
  maintenance: 'The site is closed for maintenance',
  update: 'This app is too old',
  gone: 'The service is gone (410)',
  noConfiguration: 'The configuration database does not know the app',
  damagedConfiguration: 'The configuration is damaged',
  html: 'Responses are HTML instead of data',
  slow: 'Every response takes three seconds'
} as const

export type Situation = keyof typeof situations

export interface Session {
  id: string
  token: string
  /** Identifies the player to a game. It is not valid for any other request. */
  ticket: string
  /** The time of the last request. */
  usedAt: number
  player?: Player
  /** The player whose password was right, until the PIN or code is entered. */
  awaiting?: Player
  /** The player has asked to stay signed in. */
  remembers?: boolean
  /** The response that tells the player why the session has ended. */
  ended?: { status: number; message: string }
}

/** The results of the arcade games. */
export const lucks = { chance: 'By chance', win: 'Every bet wins', lose: 'Every bet loses' } as const

export interface World {
  situation: Situation
  luck: keyof typeof lucks
  merchant: string
  theme: string
  /** Fields of the site record that a tester or a test has changed. */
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

/** Games have no cookies of the site, so they send a ticket. */
export function findSession(ticket: string): { world: World; session: Session } | undefined {
  for (const world of worlds.values()) {
    for (const session of world.sessions.values()) if (session.ticket === ticket) return { world, session }
  }
  return undefined
}

export const resetWorld = (name: string): void => void worlds.delete(name)

/** State for each world: `const games = perWorld(createGames)`, then `games(world)`. */
export function perWorld<T>(create: () => T): (world: World) => T {
  const states = new WeakMap<World, T>()
  return (world) => {
    const state = states.get(world) ?? create()
    states.set(world, state)
    return state
  }
}

export function newSession(world?: World): Session {
  const session: Session = { id: randomUUID(), token: randomUUID(), ticket: randomUUID(), usedAt: Date.now() }
  world?.sessions.set(session.id, session)
  return session
}

/** The numbers of the themes that each merchant has. */
export const themeNumbers = Object.fromEntries(
  merchants.map((merchant) => {
    const files = readdirSync(join(import.meta.dirname, '../src/theme/families', merchant))
    return [merchant, files.map((file) => Number.parseInt(file, 10)).sort((a, b) => a - b)]
  })
)
