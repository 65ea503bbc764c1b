/*
 * Shows prizes and winners, and exchanges silver coins for tickets. The player's purse is the
 * shared state: the redeem route changes it in place, and the first two routes read the tickets
 * and the silver from it. Each request passes playersOnly and then expects with its field rules
 * before a handler runs; redeeming also requires verifiedOnly.
 */
import { expects, failure, oneOf, success } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { playersOnly } from '../players.ts'
import { lastWinners } from '../rewards/draw.ts'
import { drawPrizesOf } from '../rewards/prizes.ts'
import { purseOf } from '../rewards/purse.ts'
import type { AddEndpoints } from '../site.ts'
import { verifiedOnly } from './verification.ts'

// The lucky draw: its prizes, its tickets and the last winners.

const isMobile = { is_mobile: oneOf('1') }

/** In silver coins. */
const ticketPrice = 100

const addEndpoints: AddEndpoints = (server) => {
  server.get('/ajaxTicketInfo', playersOnly, expects(isMobile), (context) => {
    const { world, player } = context.var
    // The ids are texts with digits and are sent as numbers. The type is derived from the id, so a
    // prize with id 7 has type 1.
    const data = drawPrizesOf(world).map(({ id, rank, name, picture, quantity, worth }) => ({
      id: Number(id),
      prize_type_id: Number(id) - 6,
      prize_type: rank,
      prize_name: name,
      prize_image: `${new URL(context.req.url).origin}/files/prizes/${picture}.png`,
      quantity,
      currency: 'IDR',
      price: String(worth),
      status: 1
    }))
    return context.json({ status: 'success', message: '', num_of_tickets: purseOf(world, player).tickets, data })
  })

  server.get('/load_claimed_reward_popup', playersOnly, expects(isMobile), (context) => {
    // Only whole tickets count: 250 silver coins give an available_claim of 2, and 50 coins
    // remain.
    const { silver } = purseOf(context.var.world, context.var.player)
    const offer = {
      player_id: context.var.player.id,
      claim_type: 'lucky-draw',
      available_claim: Math.floor(silver / ticketPrice),
      lucky_draw_silver_redeem: ticketPrice,
      lucky_draw_gold_redeem: null
    }
    return context.json(success('', { data: { silver_coins: silver, data: offer } }))
  })

  // The pattern allows 1 to 999999 without leading zeros. Zero, negative and broken quantities
  // never reach the calculation, where a negative one would add silver.
  const redeemed = expects({ qty: /^[1-9]\d{0,5}$/, ...isMobile })
  server.get('/ajax_redeem_ticket', playersOnly, redeemed, verifiedOnly, (context) => {
    const purse = purseOf(context.var.world, context.var.player)
    const tickets = Number(context.var.sent.qty)
    // Spending everything is allowed: 300 coins buy three tickets and leave 0, while 299 are
    // refused. The check comes before both changes, so silver cannot fall below zero.
    if (tickets * ticketPrice > purse.silver)
      return context.json(failure(bilingual('You need more silver coins.', 'Koin perak Anda belum cukup.')))
    // Nothing is awaited between the check and these two changes, so no other request can use the
    // same coins in between.
    purse.silver -= tickets * ticketPrice
    purse.tickets += tickets
    return context.json(
      success(bilingual('The tickets are yours. Good luck!', 'Penukaran tiket berhasil. Semoga beruntung!'))
    )
  })

  server.get('/lucky-draw/past-winners', playersOnly, expects(isMobile), (context) => {
    const avatars = `${new URL(context.req.url).origin}/files/avatars`
    // The name keeps its first three and last two characters, so winner01 becomes win***01. The
    // address of the picture still uses the full name, because the file is named after it.
    const data = lastWinners(context.var.world).map(({ userName, rank, prize }, index) => ({
      username: `${userName.slice(0, 3)}***${userName.slice(-2)}`,
      // Every fourth player has no profile picture.
      avatar_url: index % 4 === 3 ? '' : `${avatars}/${userName}.png`,
      category: rank,
      prize_name: prize
    }))
    return context.json(success('', data))
  })
}

export default addEndpoints
