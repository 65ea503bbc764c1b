import { say } from './indonesian.ts'
import type { Player } from './players.ts'
import { type DepositPromotion, depositPromotions, mayTakePromotions } from './promotions.ts'
import { hasPromotion } from './turnover.ts'
import type { World } from './world.ts'

// The promotions that a player can take with a deposit, as the deposit forms receive them.

const offersFor = (method: number): DepositPromotion[] =>
  depositPromotions.filter(({ secret, methods }) => !secret && methods.includes(method))

const recordOf = ({ id, title, code, min, mostBonus, ahead, methods, terms }: DepositPromotion) => ({
  id,
  title,
  promo_code: code,
  min,
  max: mostBonus,
  given_after_turnover: ahead ? '0' : '1',
  deposit_method: methods.join(','),
  promo_subsidy_notes: say('Without subsidy', 'Tanpa subsidi'),
  descriptionandtermAndCondition: terms
})

export const offerRecords = (method: number) => offersFor(method).map(recordOf)

/** The deposit forms receive amounts as texts. */
export const formOffers = (method: number) =>
  offersFor(method).map((promotion) => {
    const { id, promo_subsidy_notes, ...offer } = recordOf(promotion)
    return { ...offer, min: String(offer.min), max: String(offer.max) }
  })

const refusals = {
  unknown: say('This promo code does not exist.', 'Kode promo tidak berlaku.'),
  right: say('You cannot take promotions at the moment.', 'Anda belum dapat mengambil promosi.'),
  running: say('You already have a promotion.', 'Anda masih mengikuti promosi lain.'),
  method: say('This promotion is not for this way to deposit.', 'Promosi ini tidak berlaku untuk metode deposit ini.'),
  amount: say('The deposit is too small for this promotion.', 'Jumlah deposit terlalu kecil untuk promosi ini.')
}

/** The promotion for the code that the player has entered, or an error message. */
export function offerBehind(world: World, player: Player, code: string) {
  const promotion = depositPromotions.find((promotion) => promotion.code === code.trim().toUpperCase())
  if (!promotion) return { message: refusals.unknown }
  const refusal = refuse(world, player)
  return refusal ? { message: refusal } : { data: { ...recordOf(promotion), promo_subsidy_notes: '' } }
}

function refuse(world: World, player: Player): string | undefined {
  if (!mayTakePromotions(world)) return refusals.right
  return hasPromotion(world, player) ? refusals.running : undefined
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
  if (!promotion) return { refusal: refusals.unknown }
  const refusal = refuse(world, player)
  if (refusal) return { refusal }
  if (!promotion.methods.includes(method)) return { refusal: refusals.method }
  return amount < promotion.min ? { refusal: refusals.amount } : { promotion }
}
