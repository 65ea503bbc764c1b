import { describeError, type ErrorReader, messageOf } from '@/core/envelope.ts'
import { amount } from '@/core/money.ts'
import { filled, flag, id, type JsonRecord, list, record, text } from '@/core/read.ts'
import { site, toFormData } from '@/services/site.ts'

// What the site gives on top of a deposit.

export type Promotion = ReturnType<typeof readPromotion>

function readPromotion(json: JsonRecord) {
  const code = text(json.promo_code).trim() || id(json)
  return {
    id: id(json) || code,
    code,
    title: text(json.title) || code,
    min: amount(filled(json.min, json.min_deposit)),
    /** The most that it gives. */
    max: amount(filled(json.max, json.max_deposit)),
    /** The bonus comes once all is played, not with the deposit. */
    afterTurnover: flag(json.given_after_turnover, true),
    notes: text(json.promo_subsidy_notes),
    terms: text(json.descriptionandtermAndCondition)
  }
}

const readPromotions = (value: unknown): Promotion[] => list(value, readPromotion).filter(({ id }) => id !== '')

/** What a form of the site says about promotions. Some of its forms spell one name with a blank at its end. */
export const readOffers = (form: JsonRecord) => ({
  allowed: flag(form.user_allow_promo),
  running: flag(form.user_promo_exists) || flag(form['user_promo_exists ']),
  list: readPromotions(form.promotion_array)
})

export type Offers = ReturnType<typeof readOffers>

/** The promotions that go with one account of the site; undefined when it does not say. */
export const promotionsFor = (account: string, method: number): Promise<Promotion[] | undefined> =>
  site
    .send(
      'deposit-promo-details',
      { bank_id: account, method: String(method) },
      ({ data }) => {
        const { promotions } = record(data)
        return promotions ? readPromotions(promotions) : undefined
      },
      { scope: 'item' }
    )
    .catch(() => undefined)

/** The HTTP status does not count: a message is an error, whatever stands beside it. */
const success: ErrorReader = (body, status) => {
  const answer = record(body)
  const isPromotion = messageOf(answer) === '' && readPromotion(record(answer.data)).id !== ''
  return isPromotion ? undefined : describeError(body, status)
}

/** Asks whether the player may have a promotion, by its code. */
export const findPromotion = (code: string): Promise<Promotion> =>
  site.send(
    'promo_details',
    toFormData({ select_name: code }),
    ({ data }) => {
      const found = record(data)
      return readPromotion({ ...found, promo_code: filled(found.promo_code, code) })
    },
    { success, scope: 'item' }
  )
