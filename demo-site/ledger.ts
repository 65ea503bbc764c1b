import { randomUUID } from 'node:crypto'
import { day, dayLabel } from './clock.ts'
import { addControl } from './controls.ts'
import { bilingual } from './indonesian.ts'
import type { Player } from './players.ts'
import { seededRandom } from './seededRandom.ts'
import { perWorld, type World } from './world.ts'

// All changes of a player's balances, except for bets. The histories, the totals and the pending transactions are
// computed from them.

export type MovementKind = 'deposit' | 'withdrawal' | 'transfer' | 'bonus' | 'rebate' | 'referral'

export interface Movement {
  /** Shown to the player: a letter, the date and a number. */
  id: string
  /** The internal id. */
  key: string
  kind: MovementKind
  /** The day or week of a commission. */
  period?: string
  wallet: 'balance' | 'referralBalance'
  /** The amount that is added to the wallet, or taken from it. */
  amount: number
  /** The amount that the player transferred, if a fee or a subsidy changes it. */
  gross?: number
  /** The bank account, the gateway or the promotion, as shown to the player. */
  by: string
  /** The reference number that the player entered. */
  reference?: string
  time: number
  status: 'pending' | 'confirmed' | 'rejected' | 'cancelled'
  /** The time of the approval or rejection. */
  decided?: number
  /** The transaction waits until customer service has checked it. */
  isOnHold?: boolean
  reason?: string
  /** The address of the payment page, as long as the payment is open. */
  payment?: string
  /** The code of the promotion or bonus that starts with this transaction. */
  offer?: string
  /** The key of the deposit that earned this bonus. */
  paidFor?: string
}

type NewMovement = Pick<Movement, 'kind' | 'amount' | 'by'> & Partial<Movement>

/** After 60 s, the site approves a transaction by itself. An open payment is cancelled after an hour. */
const approvalDelay = 60_000
const timeToPay = 3_600_000

const mismatch = bilingual('The transfer does not match.', 'Data transfer tidak cocok.')

const ledgers = perWorld(() => new Map<Player, Movement[]>())

/** The players whose transactions have been loaded. */
export const playersWithMoney = (world: World): Player[] => [...ledgers(world).keys()]

export const isWithdrawal = ({ kind }: Movement): boolean => kind === 'withdrawal'

/**
 * A withdrawal leaves the wallet at once and returns if it is rejected. Everything else arrives once it is confirmed.
 */
export const hasMoved = (movement: Movement): boolean =>
  movement.status === 'confirmed' || (movement.status === 'pending' && isWithdrawal(movement))

function numberOf({ kind, payment }: NewMovement, time: number, index: number): string {
  const day = new Date(time).toISOString().slice(2, 10).replaceAll('-', '')
  return `${payment ? 'P' : kind.charAt(0).toUpperCase()}${day}${String(index).padStart(6, '0')}`
}

/** Starts with the latest transaction. */
export function movementsOf(world: World, player: Player): Movement[] {
  const ledger = ledgers(world)
  const movements = ledger.get(player) ?? ownPastOf(player)
  ledger.set(player, movements)
  return movements
}

/** The player's earlier transactions. Those of a player who spends more have higher amounts. */
const ownPastOf = (player: Player): Movement[] =>
  [...pastOf(player), ...pastRebatesOf(player)]
    .filter(({ time }) => time >= player.joinedAt)
    .map((movement) => ({ ...movement, amount: movement.amount * player.stakeFactor }))
    .toSorted((one, other) => other.time - one.time)

/** The commissions that the player has claimed so far. */
const pastRebatesOf = ({ userName, invites }: Player): Movement[] =>
  (invites ? [10, 11, 13, 16, 17, 21, 25, 26, 33, 40] : []).map((ago) => {
    const time = Date.now() - Math.round((ago + seededRandom(`${userName} claim ${ago}`) / 3) * day)
    return {
      id: numberOf({ kind: 'rebate', amount: 0, by: '' }, time, 100 + ago),
      key: randomUUID(),
      kind: 'rebate',
      wallet: 'balance',
      amount: 500 * Math.ceil(40 + seededRandom(`${userName} rebate ${ago}`) * 60),
      by: 'Slots',
      period: dayLabel(time - day),
      time,
      status: 'confirmed',
      decided: time
    }
  })

/**
 * Adds a transaction and, for a withdrawal, takes the money from the wallet. If `details` has a status, the transaction
 * is decided at once.
 */
export function move(world: World, player: Player, details: NewMovement): Movement {
  const movements = movementsOf(world, player)
  const time = Date.now()
  const movement: Movement = {
    id: numberOf(details, time, movements.length + 1),
    key: randomUUID(),
    wallet: 'balance',
    time,
    ...details,
    status: 'pending'
  }
  movements.unshift(movement)
  if (isWithdrawal(movement)) player[movement.wallet] -= movement.amount
  if (details.status && details.status !== 'pending') decide(player, movement, details.status, details.reason)
  return movement
}

/** Approves, rejects or cancels a pending transaction and updates the wallet. */
export function decide(player: Player, movement: Movement, status: Movement['status'], reason?: string): void {
  if (movement.status !== 'pending') return
  Object.assign(movement, { status, reason, decided: Date.now(), payment: undefined })
  const isCredited = isWithdrawal(movement) ? status !== 'confirmed' : status === 'confirmed'
  if (isCredited) player[movement.wallet] += movement.amount
  for (const listener of listeners) listener(player, movement)
}

type Listener = (player: Player, movement: Movement) => void

const listeners: Listener[] = []

export const onDecision = (listener: Listener): void => void listeners.push(listener)

/** Decides the transactions that have waited long enough. */
export function settle(world: World, player: Player): void {
  for (const movement of movementsOf(world, player)) {
    const waited = Date.now() - movement.time
    if (movement.payment && waited > timeToPay) decide(player, movement, 'cancelled')
    else if (!movement.payment && !movement.isOnHold && waited > approvalDelay) decide(player, movement, 'confirmed')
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

/** Deposits go to accounts of the site, withdrawals to accounts of the player. */
const banks = {
  deposit: ['BCA - 5220304411', 'BNI - 0387714520', 'DANA - 081298764410', 'QRIS'],
  withdrawal: ['BCA - 5270118846', 'BCA - 5270118846', 'DANA - 081234567800']
}

type Past = NewMovement & { ago: number }

const bonus = (ago: number, offer: string, by: string, amount: number): Past => ({
  ago,
  kind: 'bonus',
  amount,
  by,
  offer
})

const pastBonuses = [
  bonus(24, 'GAJIAN', 'Payday Bonus', 25_000),
  bonus(55, 'GAJIAN', 'Payday Bonus', 25_000),
  bonus(83, 'RAMADAN', 'Ramadan Bonus', 30_000)
]

const runningOffers: Past[] = [
  bonus(2, 'TAHUNBARU', 'New Year Bonus', 50_000),
  { ago: 6, kind: 'deposit', amount: 150_000, by: 'BCA - 5220304411', offer: 'SLOT20' }
]

/** States that the random transfers do not have: an expired bonus, and a withdrawal that waits for customer service. */
const specialCases: Past[] = [
  bonus(140, 'TAHUNBARU', 'New Year Bonus', 50_000),
  { ago: 1, kind: 'withdrawal', amount: 150_000, by: 'BRI - 034101000743399', status: 'pending', isOnHold: true }
]

/** The transactions of four months, or of a year. They are part of the player's balance already. */
function pastOf({ userName, hasPast, hasOffers, playsDaily }: Player): Movement[] {
  if (!hasPast) return []
  const [days, share] = playsDaily ? [365, 0.9] : [120, 0.45]
  const transfers = Array.from({ length: days }, (_, index) => index + 1).flatMap((ago): Past[] => {
    const salt = `${userName} ${ago}`
    if (seededRandom(salt, 'moves') > share) return []
    const kind = seededRandom(salt, 'kind') < 0.65 ? 'deposit' : 'withdrawal'
    const from = banks[kind]
    const by = from[Math.floor(seededRandom(salt, 'bank') * from.length)] ?? ''
    const luck = seededRandom(salt, 'status')
    const failure: Partial<Movement> =
      luck > 0.9 ? { status: 'rejected', reason: mismatch } : luck < 0.05 ? { status: 'cancelled' } : {}
    return [{ ago, kind, amount: 50_000 * Math.ceil(seededRandom(salt, 'amount') * 20), by, ...failure }]
  })
  const today = Date.now() - (Date.now() % day)
  return [...(hasOffers ? runningOffers : []), ...(playsDaily ? specialCases : []), ...pastBonuses, ...transfers]
    .map(({ ago, ...details }): Movement => {
      const salt = `${userName} ${ago} ${details.kind}`
      const time = today - ago * day + Math.floor(seededRandom(salt, 'hour') * day)
      const id = numberOf(details, time, 1 + Math.floor(seededRandom(salt, 'number') * 900))
      return {
        id,
        key: randomUUID(),
        wallet: 'balance',
        status: 'confirmed',
        time,
        decided: time + approvalDelay,
        ...details
      }
    })
    .toSorted((one, other) => other.time - one.time)
}
