import { describeError, type ErrorReader, messageOf } from '@/core/envelope.ts'
import { plainText } from '@/core/htmlToText.ts'
import { limit } from '@/core/money.ts'
import { filled, flag, id, type JsonRecord, list, record, text } from '@/core/read.ts'
import { site, toFormData } from '@/services/site.ts'

export type Promotion = ReturnType<typeof readPromotion>

function readPromotion(json: JsonRecord) {
  const code = text(json.promo_code).trim() || id(json)
  return {
    id: id(json) || code,
    code,
    title: plainText(json.title) || code,
    min: Math.ceil(limit(filled(json.min, json.min_deposit)) ?? 0),
    /** The highest possible bonus. `min` is the lowest deposit. */
    max: limit(filled(json.max, json.max_deposit)) ?? 0,
    /** The bonus is paid after the required turnover, not with the deposit. */
    afterTurnover: flag(json.given_after_turnover, true),
    notes: text(json.promo_subsidy_notes),
    terms: text(json.descriptionandtermAndCondition)
  }
}

const readPromotions = (value: unknown): Promotion[] => list(value, readPromotion).filter(({ id }) => id !== '')

/** Some of the site's forms name `user_promo_exists` with a space at the end. */
export const readOffers = (form: JsonRecord) => ({
  allowed: flag(form.user_allow_promo),
  running: flag(form.user_promo_exists) || flag(form['user_promo_exists ']),
  list: readPromotions(form.promotion_array)
})

export type Offers = ReturnType<typeof readOffers>

/** The promotions for one account of the site; undefined if the response has no list. */
export const promotionsFor = (account: string, method: string): Promise<Promotion[] | undefined> =>
  site
    .send(
      'deposit-promo-details',
      { bank_id: account, method },
      ({ data }) => {
        const { promotions } = record(data)
        return promotions ? readPromotions(promotions) : undefined
      },
      { isRepeatable: true }
    )
    .catch(() => undefined)

/** A message is an error, even with data beside it and whatever the HTTP status is. */
const promotionError: ErrorReader = (body, status) => {
  const response = record(body)
  const isPromotion = messageOf(response) === '' && readPromotion(record(response.data)).id !== ''
  return isPromotion ? undefined : describeError(body, status)
}

/** Finds a promotion by its code. Fails if the player cannot use it. */
export const findPromotion = (code: string): Promise<Promotion> =>
  site.send(
    'promo_details',
    toFormData({ select_name: code }),
    ({ data }) => {
      const found = record(data)
      return readPromotion({ ...found, promo_code: filled(found.promo_code, code) })
    },
    { success: promotionError, isRepeatable: true }
  )
