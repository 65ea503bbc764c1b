import { bilingual } from './indonesian.ts'
import type { Player } from './players.ts'
import { type DepositPromotion, depositPromotions, mayTakePromotions } from './promotions.ts'
import { hasPromotion } from './turnover.ts'
import type { World } from './world.ts'

// The promotions that a player can take with a deposit, as the deposit forms receive them.

const offersFor = (method: number): DepositPromotion[] =>
  depositPromotions.filter(({ secret, methods }) => !secret && methods.includes(method))

const recordOf = ({ id, title, code, min, maxBonus, isPaidAhead, methods, terms }: DepositPromotion) => ({
  id,
  title,
  promo_code: code,
  min,
  max: maxBonus,
  given_after_turnover: isPaidAhead ? '0' : '1',
  deposit_method: methods.join(','),
  promo_subsidy_notes: bilingual('Without subsidy', 'Tanpa subsidi'),
  descriptionandtermAndCondition: terms
})

export const offerRecords = (method: number) => offersFor(method).map(recordOf)

/** The deposit forms receive amounts as texts. */
export const formOffers = (method: number) =>
  offersFor(method).map((promotion) => {
    const { id, promo_subsidy_notes, ...offer } = recordOf(promotion)
    return { ...offer, min: String(offer.min), max: String(offer.max) }
  })

const errors = {
  unknown: bilingual('This promo code does not exist.', 'Kode promo tidak berlaku.'),
  notAllowed: bilingual('You cannot take promotions at the moment.', 'Anda belum dapat mengambil promosi.'),
  running: bilingual('You already have a promotion.', 'Anda masih mengikuti promosi lain.'),
  method: bilingual(
    'This promotion is not for this way to deposit.',
    'Promosi ini tidak berlaku untuk metode deposit ini.'
  ),
  amount: bilingual('The deposit is too small for this promotion.', 'Jumlah deposit terlalu kecil untuk promosi ini.')
}

/** The promotion for the code that the player has entered, or an error message. */
export function offerForCode(world: World, player: Player, code: string) {
  const promotion = depositPromotions.find((promotion) => promotion.code === code.trim().toUpperCase())
  if (!promotion) return { message: errors.unknown }
  const error = playerError(world, player)
  return error ? { message: error } : { data: { ...recordOf(promotion), promo_subsidy_notes: '' } }
}

function playerError(world: World, player: Player): string | undefined {
  if (!mayTakePromotions(world)) return errors.notAllowed
  return hasPromotion(world, player) ? errors.running : undefined
}

/** The promotion for a deposit, or an error. Manual deposits send the id of a promotion, gateways its code. */
export function checkOffer(
  world: World,
  player: Player,
  by: 'id' | 'code',
  name: string,
  method: number,
  amount: number
) {
  const promotion = depositPromotions.find((promotion) => promotion[by] === name)
  if (!promotion) return { error: errors.unknown }
  const error = playerError(world, player)
  if (error) return { error }
  if (!promotion.methods.includes(method)) return { error: errors.method }
  return amount < promotion.min ? { error: errors.amount } : { promotion }
}
