import { queryOptions } from '@tanstack/react-query'
import { describeError, type ErrorReader, errorIn, isUnexplainedServerError, messageOf } from '@/core/envelope.ts'
import { plainText } from '@/core/htmlToText.ts'
import { limit, optionalAmount, progress } from '@/core/money.ts'
import { filled, flag, id, type JsonRecord, list, number, record, text } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

export type Promotion = ReturnType<typeof readPromotion>

const readPromotion = (json: JsonRecord) => ({
  id: id(json, 'rowId'),
  name: plainText(json.name),
  picture: text(json.image),
  description: text(json.description),
  /** The kinds of games that the promotion is for. Without any, no tab shows the promotion. */
  kinds: text(json.filterTypes),
  endless: flag(json.no_limit, true),
  left: { years: number(json.remaining_years), days: number(json.remaining_days), hours: number(json.remaining_hrs) }
})

export const promotions = queryOptions({
  queryKey: ['promotion'],
  meta: { isPublic: true },
  staleTime: 0,
  queryFn: () => site.get('promotion', ({ data }) => list(record(data).banners, readPromotion))
})

/** The active promotion that the player has taken with a deposit. */
export const myPromotion = queryOptions({
  queryKey: ['promo/my-promo'],
  enabled: isSignedIn,
  staleTime: 0,
  queryFn: () =>
    site.get('promo/my-promo', ({ data }) =>
      data === undefined ? undefined : { active: readActivePromotion(record(data)) }
    )
})

export type ActivePromotion = NonNullable<ReturnType<typeof readActivePromotion>>

function readActivePromotion({ myPromo, promo_event_info }: JsonRecord) {
  const promotion = record(myPromo)
  if (Object.keys(promotion).length === 0) return undefined
  return {
    title: plainText(record(promo_event_info).event_title),
    kind: kindOf(promotion),
    bonus: optionalAmount(promotion.total),
    target: optionalAmount(promotion.stored_turnover),
    reached: optionalAmount(promotion.reached_turnover),
    // With a target for the winnings, this field is 2. In a bonus it is 1.
    ...(number(promotion.winning_multiply_check) === 2 && {
      winnings: { target: optionalAmount(promotion.winning_target), reached: optionalAmount(promotion.reached_total) }
    }),
    endsAt: text(promotion.promotion_end_at),
    status: text(promotion.status_name)
  }
}

function kindOf({ given_type, promo_type }: JsonRecord): UiText | undefined {
  if (given_type === undefined || given_type === null)
    return text(promo_type) ? { literal: text(promo_type) } : undefined
  // Any number but 0 is a yes.
  const isGivenLater = flag(given_type) || number(given_type) !== 0
  return isGivenLater ? 'Bonus is given after reaching TurnOver requirements' : 'Bonus Give Ahead'
}

/** The active bonus. If the response has no `myBonus` at all, the player cannot take a bonus either. */
export const myBonus = (player_id: string) =>
  queryOptions({
    queryKey: ['ajaxmyBonus', player_id],
    staleTime: 0,
    queryFn: () =>
      site.get(
        'ajaxmyBonus',
        ({ data }) => {
          const { myBonus } = record(data)
          const bonus = record(record(myBonus).data)
          const hasBonus = Object.keys(bonus).length > 0
          return { bonus: hasBonus ? readBonus(bonus) : undefined, mayTakeOne: Boolean(myBonus) && !hasBonus }
        },
        { player_id },
        // The usual rule, but the site's HTTP status does not count.
        { success: (body, status) => errorIn(body, isUnexplainedServerError(body, status) ? status : 200) }
      )
  })

export type Bonus = ReturnType<typeof readBonus>

const readBonus = (json: JsonRecord) => ({
  name: plainText(json.event_title),
  kind: text(json.bonus_freq_type),
  amount: optionalAmount(json.bonus_credit),
  times: optionalAmount(json.turnover_multiply),
  target: optionalAmount(json.turnover_target),
  reached: optionalAmount(json.reached_turnover),
  percent: progress(
    json.reached_turnover_progress_percent,
    optionalAmount(json.reached_turnover),
    optionalAmount(json.turnover_target)
  ),
  ...(flag(json.winning_multiply_check) && {
    winnings: {
      times: optionalAmount(json.winning_multiply),
      target: optionalAmount(json.winning_target),
      reached: optionalAmount(json.reached_winning)
    }
  })
})

export type BonusOffer = ReturnType<typeof readOffer>

const readOffer = (json: JsonRecord) => ({
  id: id(json, 'bonus_id'),
  name: plainText(json.event_title),
  kind: text(json.bonus_type),
  times: optionalAmount(json.turnovers),
  maxCredit: limit(json.max_bonus_credit)
})

/** These responses have their outcome in "data", and only the message in it tells whether the request has worked. */
const ifOutcome =
  (hasWorked: (message: string, outcome: JsonRecord) => boolean): ErrorReader =>
  (body, status) => {
    const outcome = record(record(body).data)
    const message = messageOf(outcome)
    if (flag(outcome.status, true) && hasWorked(message, outcome)) return undefined
    return message ? { message, details: [] } : describeError(body, status)
  }

export const checkBonusCode = (player_id: string, bonus_code: string): Promise<BonusOffer> =>
  site.send(
    'checkBonusEvent',
    { player_id, bonus_code },
    ({ data }) => {
      const offer = readOffer(record(record(data).data))
      // Without its id the bonus cannot be taken.
      return offer.id ? offer : undefined
    },
    {
      isRepeatable: true,
      success: ifOutcome(
        (message, { data }) => /^(success|sukses)$/i.test(message) && Object.keys(record(data)).length > 0
      )
    }
  )

export const applyBonus = (player_id: string, bonus_id: string): Promise<void> =>
  site.send('applyBonusEvent', { player_id, front_end: '1', bonus_id }, undefined, {
    title: 'my_bonus',
    // Not for "unsuccessful" and "tidak sukses".
    success: ifOutcome(
      (message) => /\b(success|sukses)/i.test(message) && !/\b(not|tidak|belum|gagal)\b/i.test(message)
    ),
    movesMoney: true
  })

/** The last bonuses, the newest first. */
export const bonusHistory = (player_id: string) =>
  queryOptions({
    queryKey: ['checkBonusHistory', player_id],
    meta: { isProof: true },
    staleTime: 0,
    queryFn: () =>
      site.send('checkBonusHistory', { player_id, front_end: '1' }, ({ data }) => list(data, readPastBonus), {
        isRepeatable: true,
        // The message decides. The "status" of this response has no meaning.
        success: (body, status) => {
          const isFine = status < 500 && /^(success|sukses)?$/i.test(messageOf(record(body)))
          return isFine ? errorIn(body, status, 'any') : describeError(body, status)
        }
      })
  })

const readPastBonus = (json: JsonRecord) => ({
  name: plainText(filled(json.bonus_event, json.event_title)),
  credit: optionalAmount(json.bonus_credit_amount),
  times: optionalAmount(json.turnover_multiply),
  target: optionalAmount(json.turnover_target),
  reached: optionalAmount(json.reached_turnover),
  winnings: {
    times: optionalAmount(json.winning_multiply),
    target: optionalAmount(json.winning_target),
    reached: optionalAmount(json.reached_winning)
  },
  startedAt: text(json.created_at),
  endsAt: text(json.bonus_end_at),
  status: text(record(json.status).status_code)
})
