import { type Bet, betsOf, keepBet } from './bets.ts'
import { demoGame } from './catalogue.ts'
import { day } from './clock.ts'
import { addControl } from './controls.ts'
import { type Movement, move, movementsOf, playersWithMoney } from './ledger.ts'
import type { Player } from './players.ts'
import { bonusOf, isDepositPromotion, type Terms, termsOf } from './promotions.ts'
import type { World } from './world.ts'

// The progress of the promotions and bonuses that players have taken. It is computed from their transactions and bets
// each time, not stored.

export interface Run {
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
export function runsOf(world: World, player: Player): Run[] {
  const bets = betsOf(world, player)
  return movementsOf(world, player).flatMap((movement) => {
    const terms = movement.offer && termsOf(movement.offer)
    return terms && ['pending', 'confirmed'].includes(movement.status) ? [follow(movement, terms, bets)] : []
  })
}

function follow(movement: Movement, terms: Terms, bets: Bet[]): Run {
  const promotion = isDepositPromotion(terms) ? terms : undefined
  const bonus = promotion ? bonusOf(promotion, movement.amount) : movement.amount
  const played = promotion ? movement.amount + bonus : bonus
  const start = movement.decided ?? movement.time
  const run: Run = {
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
  if (run.state === 'waiting') return run
  for (const { time, game, stake, won, state } of bets.toReversed()) {
    if (time < start || time >= run.endsAt || state) continue
    if (terms.categories && !terms.categories.includes(demoGame(game)?.category ?? '')) continue
    run.reached += stake
    run.won += won - stake
    // Bets after the end of the promotion do not count.
    if (run.reached >= run.target && (run.winTarget === 0 || run.won >= run.winTarget))
      return { ...run, state: 'completed' }
  }
  return Date.now() >= run.endsAt ? { ...run, state: 'over' } : run
}

export const runningOf = (world: World, player: Player, kind: 'promotion' | 'bonus'): Run | undefined =>
  runsOf(world, player).find(
    ({ state, terms }) => state === 'running' && isDepositPromotion(terms) === (kind === 'promotion')
  )

/** A promotion counts as taken as soon as the deposit is sent. */
export const hasPromotion = (world: World, player: Player): boolean =>
  runsOf(world, player).some(({ state, terms }) => ['waiting', 'running'].includes(state) && isDepositPromotion(terms))

/** The required turnover of all running offers. If there are none, that of the last completed one. */
export function turnoverOf(world: World, player: Player): { target: number; reached: number; isMissing: boolean } {
  const runs = runsOf(world, player)
  const running = runs.filter(({ state }) => state === 'running')
  const shown = running.length > 0 ? running : runs.filter(({ state }) => state === 'completed').slice(0, 1)
  const sum = (count: (run: Run) => number) => shown.reduce((total, run) => total + count(run), 0)
  return {
    target: sum(({ target }) => target),
    reached: sum(({ target, reached }) => Math.min(target, reached)),
    isMissing: running.length > 0
  }
}

/** A bonus is paid once, either with the deposit or after the turnover. */
export function payBonuses(world: World, player: Player): void {
  const paid = new Set(movementsOf(world, player).map(({ paidFor }) => paidFor))
  for (const { movement, terms, bonus, state } of runsOf(world, player)) {
    const isDue = isDepositPromotion(terms) && (state === 'completed' || (terms.ahead && state === 'running'))
    if (!isDue || paid.has(movement.key)) continue
    move(world, player, { kind: 'bonus', amount: bonus, by: terms.title, paidFor: movement.key, status: 'confirmed' })
  }
}

addControl({
  name: 'playThrough',
  title: 'Play all turnover that is missing',
  change: (world) => {
    for (const player of playersWithMoney(world)) {
      for (let run = openRun(world, player); run; run = openRun(world, player)) {
        const stake = Math.max(run.target - run.reached, 1000)
        const won = stake + Math.max(run.winTarget - run.won, 0)
        const game = run.terms.categories ? 'lucky-komodo' : 'royal-baccarat'
        player.balance += won - stake
        keepBet(world, player, { game, stake, won })
      }
    }
  }
})

const openRun = (world: World, player: Player) => runsOf(world, player).find(({ state }) => state === 'running')
