import { demoGames } from './catalogue.ts'
import { timeText } from './clock.ts'
import type { Player } from './players.ts'
import type { BonusEvent, DepositPromotion } from './promotions.ts'
import type { OfferProgress } from './turnover.ts'

// The records for promotions and bonuses that a player has taken.

export const percent = (part: number, whole: number) =>
  whole > 0 ? Math.min(100, Math.max(0, Math.round((part / whole) * 1000) / 10)) : 0

/** A promotion is "pending" until its deposit is approved. */
export function progressRecord(player: Player, progress: OfferProgress) {
  const { movement, terms, bonus, target, reached, winTarget, won, endsAt } = progress
  const isWaiting = progress.state === 'waiting'
  const { isPaidAhead } = terms as DepositPromotion
  const decided = movement.decided ?? movement.time
  return {
    _id: { $oid: terms.id },
    agent_id: player.agentId,
    player_id: player.id,
    promotion_id: terms.id,
    transaction_id: movement.id,
    bank_id: '7',
    multiply: terms.times,
    winning_multiply_check: winTarget > 0 ? 2 : 0,
    winning_target: String(winTarget),
    reached_winning: String(Math.max(0, won)),
    stored_deposit: movement.amount,
    stored_amount: bonus,
    stored_turnover: String(target),
    reached_amount: 0,
    reached_total: won,
    reached_turnover: String(reached),
    total_amount: movement.amount + bonus,
    given_type: isPaidAhead ? 0 : 1,
    promo_type: null,
    release_type: 1,
    status: isWaiting ? 1 : 2,
    confirm_date: isWaiting ? null : timeText(decided),
    updated_at: { $date: { $numberLong: String(decided) } },
    status_name: isWaiting ? 'Pending' : 'Approved',
    status_type: isWaiting ? 'pending' : 'success',
    total: String(bonus),
    promotion_end_at: timeText(endsAt)
  }
}

export const eventRecord = (promotion: DepositPromotion) => ({
  event_title: promotion.title,
  turnovers: String(promotion.times),
  promo_type: 'deposit',
  promo_code: promotion.code,
  percentage: String(promotion.percent),
  min_deposit: String(promotion.min),
  max_deposit: String(Math.round((promotion.maxBonus * 100) / promotion.percent)),
  release_type: 1,
  given_after_turnover: promotion.isPaidAhead ? '0' : '1',
  date_start: '2026-01-01',
  date_until: '2026-12-31',
  display: '1',
  apply: '1',
  member_level: '',
  deposit_method: promotion.methods.join(','),
  count_limit: '1',
  descriptionandtermAndCondition: promotion.terms,
  promotion_games: demoGames
    .map(({ id, category }, index) => ({ game_id: index + 1, game_code: id, category }))
    .filter(({ category }) => promotion.categories?.includes(category))
})

export const bonusRecord = (player: Player, progress: OfferProgress) => {
  const { movement, terms, bonus, target, reached, winTarget, won, endsAt } = progress
  return {
    id: movement.key,
    player_id: player.id,
    agent_id: player.agentId,
    transaction_id: movement.id,
    bonus_id: { $oid: terms.id },
    bonus_freq_type: (terms as BonusEvent).frequency,
    event_title: terms.title,
    turnover_multiply_check: 1,
    turnover_multiply: terms.times,
    bonus_credit: bonus,
    turnover_target: target,
    winning_multiply_check: Number(winTarget > 0),
    winning_multiply: terms.winTimes ?? 0,
    winning_target: winTarget,
    reached_winning: Math.max(0, won),
    reached_amount: 0,
    reached_turnover: reached,
    reached_turnover_progress_percent: percent(reached, target),
    reached_winning_progress_percent: percent(won, winTarget),
    status: 1,
    remark: '',
    creator: 'admin',
    created_at: timeText(movement.time),
    bonus_end_at: timeText(endsAt),
    updated_at: timeText(Date.now())
  }
}

export const definitionRecord = (event: BonusEvent) => ({
  bonus_type: event.frequency,
  bonus_code: event.code,
  event_title: event.title,
  turnovers: event.times,
  currency_code: 'IDR',
  max_bonus_credit: event.credit,
  date_start: '2026-01-01',
  date_until: '2026-12-31',
  display: '1',
  ip_lock: 0,
  member_level_limit: '',
  created_by: '1',
  created_by_username: 'admin',
  updated_by: '1',
  updated_by_username: 'admin',
  bonus_id: event.id
})

/** The app compares these names exactly. */
const states = {
  completed: ['Completed', 'green', '2'],
  running: ['In Progress', 'orange', '1'],
  waiting: ['In Progress', 'orange', '1'],
  over: ['Expired', 'red', '3']
} as const

export function historyRecord(player: Player, progress: OfferProgress) {
  const { movement, terms, bonus, target, reached, winTarget, won, endsAt, state } = progress
  const [status_code, color, code] = states[state]
  return {
    player_id: player.id,
    agent_id: player.agentId,
    user_name: player.userName,
    bonus_event: terms.title,
    bonus_code: terms.code,
    bonus_credit_amount: String(bonus),
    turnover_multiply: terms.times,
    turnover_target: String(target),
    reached_turnover: String(reached),
    progress_percentage: String(percent(reached, target)),
    status: { status_code, color },
    bonus_status_code: code,
    color_code: '',
    created_at: timeText(movement.time),
    bonus_end_at: timeText(endsAt),
    winning_multiply: terms.winTimes ?? 0,
    winning_multiply_check: Number(winTarget > 0),
    winning_target: String(winTarget),
    reached_winning: String(Math.max(0, won))
  }
}
