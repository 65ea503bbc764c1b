import { formOffers } from './depositOffers.ts'
import { newToken } from './forms.ts'
import { coins, gatewayLimits, gatewayNamed, isDown } from './gateways.ts'
import { bilingual } from './indonesian.ts'
import type { Player } from './players.ts'
import { mayTakePromotions } from './promotions.ts'
import { hasPromotion } from './turnover.ts'
import type { World } from './world.ts'

export const closedGateway = bilingual(
  'This gateway is closed for maintenance. Please choose another one.',
  'Gateway ini sedang dalam pemeliharaan. Silakan pilih yang lain.'
)

/** The data for the deposit form of a payment gateway. */
export function gatewayForm(
  world: World,
  player: Player,
  code: string,
  method = '',
  provider?: string,
  pgmethod?: string
): Response {
  const gateway = gatewayNamed(code, method)
  if (!gateway || isDown(world, gateway)) return Response.json({ message: closedGateway }, { status: 503 })
  // For a gateway, the app always sends "0" in these fields.
  if (provider !== '0' || pgmethod !== '0') {
    return Response.json({ message: 'The given data was invalid.' }, { status: 422 })
  }
  const isCrypto = gateway.group === 'crypto'
  return Response.json({
    data: {
      pgmethod: code,
      method: gateway.method,
      gateway: code,
      bank: isCrypto ? coins.map(({ Network_detail, CanDeposit, CanWithdrawal, ...coin }) => coin) : gateway.banks,
      ...(!isCrypto && { bank_setting: gatewayLimits }),
      promotion_array: formOffers(gateway.method),
      user_allow_promo: mayTakePromotions(world),
      // The real site has a space at the end of this name.
      'user_promo_exists ': hasPromotion(world, player),
      deposit_token: newToken(world, player, 'deposit'),
      ...(!isCrypto && {
        user_hp: player.mobile ? [`0${player.mobile}`] : [],
        choose_bank: 0,
        is_allow_add_fundacc: true,
        appskin: ''
      })
    }
  })
}
