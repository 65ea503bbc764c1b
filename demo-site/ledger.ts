import { randomUUID } from 'node:crypto'
import { addControl } from './controls.ts'
import { say } from './indonesian.ts'
import type { Player } from './players.ts'
import { share } from './share.ts'
import { perWorld, type World } from './world.ts'

// Every movement of a player's money but bets. The histories, the totals and the pending transactions come from here.

export type MovementKind = 'deposit' | 'withdrawal' | 'transfer' | 'bonus' | 'rebate' | 'referral'

export interface Movement {
  /** What the player reads: a letter, the day and a number. */
  id: string
  /** The site's own. */
  key: string
  kind: MovementKind
  wallet: 'balance' | 'referralBalance'
  amount: number
  /** The bank and its number, the gateway, the promotion. */
  by: string
  time: number
  status: 'pending' | 'confirmed' | 'rejected' | 'cancelled'
  /** When the site decided. */
  decided?: number
  reason?: string
  /** Where the player can still pay. Until then the site waits. */
  payment?: string
}

type Wanted = Pick<Movement, 'kind' | 'amount' | 'by'> & Partial<Movement>

/** So long the site takes to decide by itself. */
const patience = 60_000

const mismatch = say('The transfer does not match.', 'Data transfer tidak cocok.')

const ledgers = perWorld(() => new Map<Player, Movement[]>())

const takesAway = ({ kind }: Movement) => kind === 'withdrawal'

function numberOf({ kind }: Wanted, time: number, place: number): string {
  const day = new Date(time).toISOString().slice(2, 10).replaceAll('-', '')
  return `${kind.charAt(0).toUpperCase()}${day}${String(place).padStart(6, '0')}`
}

/** The player's movements, the newest first. */
export function movementsOf(world: World, player: Player): Movement[] {
  const ledger = ledgers(world)
  const movements = ledger.get(player) ?? pastOf(player)
  ledger.set(player, movements)
  return movements
}

/**
 * Writes a movement down. What is taken away leaves the wallet at once; what is given comes with the decision, which
 * may be part of the movement already.
 */
export function move(world: World, player: Player, wanted: Wanted): Movement {
  const movements = movementsOf(world, player)
  const time = Date.now()
  const movement: Movement = {
    id: numberOf(wanted, time, movements.length + 1),
    key: randomUUID(),
    wallet: 'balance',
    time,
    ...wanted,
    status: 'pending'
  }
  movements.unshift(movement)
  if (takesAway(movement)) player[movement.wallet] -= movement.amount
  if (wanted.status && wanted.status !== 'pending') decide(player, movement, wanted.status, wanted.reason)
  return movement
}

/** The site says yes or no, once; the money follows. */
export function decide(player: Player, movement: Movement, status: Movement['status'], reason?: string): void {
  if (movement.status !== 'pending') return
  Object.assign(movement, { status, reason, decided: Date.now(), payment: undefined })
  const given = takesAway(movement) ? status !== 'confirmed' : status === 'confirmed'
  if (given) player[movement.wallet] += movement.amount
  for (const tell of listeners) tell(player, movement)
}

type Listener = (player: Player, movement: Movement) => void

const listeners: Listener[] = []

/** Calls back whenever the site has decided about a movement. */
export const onDecision = (listener: Listener): void => void listeners.push(listener)

/** Decides what has waited long enough. */
export function settle(world: World, player: Player): void {
  for (const movement of movementsOf(world, player)) {
    if (movement.status === 'pending' && !movement.payment && Date.now() - movement.time > patience)
      decide(player, movement, 'confirmed')
  }
}

for (const [status, title] of [
  ['confirmed', 'Approve all deposits and withdrawals'],
  ['rejected', 'Refuse all deposits and withdrawals']
] as const) {
  addControl({
    name: status,
    title,
    change: (world) => {
      for (const [player, movements] of ledgers(world)) {
        for (const movement of movements) {
          if (!movement.payment) decide(player, movement, status, status === 'rejected' ? mismatch : undefined)
        }
      }
    }
  })
}

const day = 86_400_000
const banks = ['BCA - 5220304411', 'BNI - 0387714520', 'DANA - 081298764410', 'QRIS']

/** Four months of a player who has been here for a while. It changed the balance long ago. */
function pastOf({ userName, hasPast }: Player): Movement[] {
  if (!hasPast) return []
  const now = Date.now()
  const today = now - (now % day)
  return Array.from({ length: 120 }, (_, ago) => ago + 1).flatMap((ago) => {
    const salt = `${userName} ${ago}`
    if (share(salt, 'moves') > 0.45) return []
    const time = today - ago * day + Math.floor(share(salt, 'hour') * day)
    const kind = share(salt, 'kind') < 0.65 ? 'deposit' : 'withdrawal'
    const status = share(salt, 'status') < 0.9 ? 'confirmed' : 'rejected'
    const movement: Movement = {
      id: numberOf({ kind, amount: 0, by: '' }, time, 1 + Math.floor(share(salt, 'number') * 900)),
      key: randomUUID(),
      kind,
      wallet: 'balance',
      amount: 50_000 * Math.ceil(share(salt, 'amount') * 20),
      by: banks[Math.floor(share(salt, 'bank') * banks.length)] ?? '',
      time,
      status,
      decided: time + patience,
      ...(status === 'rejected' && { reason: mismatch })
    }
    return [movement]
  })
}
