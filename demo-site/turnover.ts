import { type Bet, betsOf, recordBet } from './bets.ts'
import { demoGame } from './catalogue.ts'
import { day } from './clock.ts'
import { addControl } from './controls.ts'
import { type Movement, move, movementsOf, playersWithMoney } from './ledger.ts'
import type { Player } from './players.ts'
import { bonusOf, isDepositPromotion, type Terms, termsOf } from './promotions.ts'
import type { World } from './world.ts'

// The progress of the promotions and bonuses that players have taken. It is computed from their transactions and bets
// each time, not stored.

export interface OfferProgress {
  /** The deposit with the promotion, or the bonus payment. */
  movement: Movement
  terms: Terms
  bonus: number
  target: number
  reached: number
  winTarget: number
  won: number
  endsAt: number
  state: 'waiting' | 'running' | 'completed' | 'over'
}

/** Starts with the latest promotion or bonus. */
export function progressOfOffers(world: World, player: Player): OfferProgress[] {
  const bets = betsOf(world, player)
  return movementsOf(world, player).flatMap((movement) => {
    const terms = movement.offer && termsOf(movement.offer)
    return terms && ['pending', 'confirmed'].includes(movement.status) ? [progressOf(movement, terms, bets)] : []
  })
}

function progressOf(movement: Movement, terms: Terms, bets: Bet[]): OfferProgress {
  const promotion = isDepositPromotion(terms) ? terms : undefined
  const bonus = promotion ? bonusOf(promotion, movement.amount) : movement.amount
  const played = promotion ? movement.amount + bonus : bonus
  const start = movement.decided ?? movement.time
  const progress: OfferProgress = {
    movement,
    terms,
    bonus,
    target: played * terms.times,
    reached: 0,
    winTarget: played * (terms.winTimes ?? 0),
    won: 0,
    endsAt: start + terms.days * day,
    state: movement.status === 'pending' ? 'waiting' : 'running'
  }
  if (progress.state === 'waiting') return progress
  for (const { time, game, stake, won, state } of bets.toReversed()) {
    if (time < start || time >= progress.endsAt || state) continue
    if (terms.categories && !terms.categories.includes(demoGame(game)?.category ?? '')) continue
    progress.reached += stake
    progress.won += won - stake
    // Bets after the end of the promotion do not count.
    if (progress.reached >= progress.target && (progress.winTarget === 0 || progress.won >= progress.winTarget))
      return { ...progress, state: 'completed' }
  }
  return Date.now() >= progress.endsAt ? { ...progress, state: 'over' } : progress
}

export const runningOffer = (world: World, player: Player, kind: 'promotion' | 'bonus'): OfferProgress | undefined =>
  progressOfOffers(world, player).find(
    ({ state, terms }) => state === 'running' && isDepositPromotion(terms) === (kind === 'promotion')
  )

/** A promotion counts as taken as soon as the deposit is sent. */
export const hasPromotion = (world: World, player: Player): boolean =>
  progressOfOffers(world, player).some(
    ({ state, terms }) => ['waiting', 'running'].includes(state) && isDepositPromotion(terms)
  )

/** The required turnover of all running offers. If there are none, that of the last completed one. */
export function turnoverOf(world: World, player: Player): { target: number; reached: number; isMissing: boolean } {
  const offers = progressOfOffers(world, player)
  const running = offers.filter(({ state }) => state === 'running')
  const shown = running.length > 0 ? running : offers.filter(({ state }) => state === 'completed').slice(0, 1)
  const sum = (count: (progress: OfferProgress) => number) =>
    shown.reduce((total, progress) => total + count(progress), 0)
  return {
    target: sum(({ target }) => target),
    reached: sum(({ target, reached }) => Math.min(target, reached)),
    isMissing: running.length > 0
  }
}

/** A bonus is paid once, either with the deposit or after the turnover. */
export function payBonuses(world: World, player: Player): void {
  const paid = new Set(movementsOf(world, player).map(({ paidFor }) => paidFor))
  for (const { movement, terms, bonus, state } of progressOfOffers(world, player)) {
    const isDue = isDepositPromotion(terms) && (state === 'completed' || (terms.isPaidAhead && state === 'running'))
    if (!isDue || paid.has(movement.key)) continue
    move(world, player, { kind: 'bonus', amount: bonus, by: terms.title, paidFor: movement.key, status: 'confirmed' })
  }
}

addControl({
  name: 'playThrough',
  title: 'Play all turnover that is missing',
  change: (world) => {
    for (const player of playersWithMoney(world)) {
      for (let progress = firstRunning(world, player); progress; progress = firstRunning(world, player)) {
        const stake = Math.max(progress.target - progress.reached, 1000)
        const won = stake + Math.max(progress.winTarget - progress.won, 0)
        const game = progress.terms.categories ? 'lucky-komodo' : 'royal-baccarat'
        player.balance += won - stake
        recordBet(world, player, { game, stake, won })
      }
    }
  }
})

const firstRunning = (world: World, player: Player) =>
  progressOfOffers(world, player).find(({ state }) => state === 'running')
