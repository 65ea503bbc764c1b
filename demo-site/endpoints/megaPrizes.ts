import { expects, failure, oneOf, success } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { playersOnly } from '../players.ts'
import { addPrize } from '../rewards/deliveries.ts'
import { type MegaPrize, megaPrizesOf, reduceStock, unknownPrize } from '../rewards/prizes.ts'
import { purseOf } from '../rewards/purse.ts'
import type { AddEndpoints } from '../site.ts'
import { verifiedOnly } from './verification.ts'

// Prizes that players buy with gold coins.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/ajaxPrizes', playersOnly, expects({ is_mobile: oneOf('1') }), (context) => {
    const { gold } = purseOf(context.var.world, context.var.player)
    const pictures = `${new URL(context.req.url).origin}/files/prizes`
    const prizeRecord = ({ id, name, picture, gold: price, quantity }: MegaPrize) => ({
      prize_id: id,
      prize_name: name,
      prize_image: `${pictures}/${picture}.png`,
      gold_coin: price,
      quantity,
      redeemable: quantity > 0 && price <= gold
    })
    const prizes = megaPrizesOf(context.var.world).map(prizeRecord)
    return context.json(
      success('', {
        player_gold_coins: gold,
        available_list: prizes.filter(({ quantity }) => quantity > 0),
        fully_redeem_list: prizes.filter(({ quantity }) => quantity === 0)
      })
    )
  })

  const claimed = expects({ id: /\S/, is_mobile: oneOf(1) })
  server.post('/claim_mega_prize', playersOnly, claimed, verifiedOnly, (context) => {
    const { world, player, sent } = context.var
    const purse = purseOf(world, player)
    const prize = megaPrizesOf(world).find(({ id }) => id === sent.id)
    if (!prize) return context.json(failure(unknownPrize))
    if (prize.quantity === 0)
      return context.json(failure(bilingual('This prize has run out.', 'Hadiah ini sudah habis.')))
    if (prize.gold > purse.gold)
      return context.json(failure(bilingual('You need more gold coins.', 'Koin emas Anda belum cukup.')))
    purse.gold -= prize.gold
    reduceStock(world, prize)
    addPrize(world, player, 'mega-prize', prize)
    return context.json(success(bilingual('The prize is yours.', 'Hadiah berhasil ditukar.')))
  })
}

export default addEndpoints
