import { timeText } from '../clock.ts'
import { expects, failure, oneOf, success } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { type Player, playersOnly } from '../players.ts'
import { addressesOf, type SavedAddress } from '../rewards/addresses.ts'
import { formatDate, now } from '../rewards/calendar.ts'
import type { Programme } from '../rewards/checkIn.ts'
import { findPrize, isShipped, stepOf, steps, type WonPrize, wonPrizesOf } from '../rewards/deliveries.ts'
import { unknownPrize } from '../rewards/prizes.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'
import { addressRecord } from './addressBook.ts'

// The prizes that a player has won or bought, and their delivery.

const lists: [path: string, programme: Programme][] = [
  ['/lucky-draw/your-prize', 'lucky-draw'],
  ['/ajaxRedemption', 'mega-prize']
]

const addEndpoints: AddEndpoints = (server) => {
  for (const [path, programme] of lists) {
    server.get(path, playersOnly, expects({ is_mobile: oneOf('1') }), (context) => {
      const { world, player } = context.var
      const files = `${new URL(context.req.url).origin}/files`
      const prizes = wonPrizesOf(player).filter((won) => won.programme === programme)
      return context.json(
        success(
          '',
          prizes.map((won) => prizeRecord(world, player, won, files))
        )
      )
    })
  }

  const confirmed = expects({ id: /\S/, type: oneOf(1, 2), is_mobile: oneOf(1) })
  server.post('/confirm_prize_address', playersOnly, confirmed, (context) => {
    const { world, player, sent } = context.var
    const won = findPrize(player, sent.type, sent.id)
    if (!won) return context.json(failure(unknownPrize))
    const step = stepOf(world, won)
    if (step > 0)
      return context.json(failure(bilingual('This prize is on its way already.', 'Hadiah ini sudah diproses.')))
    const address = won.address ?? addressesOf(player).find(({ isDefault }) => isDefault)
    if (!address)
      return context.json(
        failure(bilingual('Please choose an address first.', 'Pilih alamat pengiriman terlebih dahulu.'))
      )
    Object.assign(won, { address: { ...address }, confirmed: now(world) })
    const html = `<span>${steps[1]?.label}</span>`
    const message = bilingual('Your prize will be sent soon.', 'Hadiah Anda akan segera dikirim.')
    return context.json(success(message, { from_status: step, to_status: 1, html }))
  })
}

export default addEndpoints

function prizeRecord(world: World, player: Player, won: WonPrize, files: string) {
  const { id, order, programme, prize, time, address } = won
  const step = stepOf(world, won)
  const isDraw = programme === 'lucky-draw'
  const day = isDraw ? {} : ({ day: '2-digit' } as const)
  return {
    unique_id: id,
    system: 'reward',
    app_brand: '',
    player_id: player.id,
    player_code: player.userName,
    order_id: order,
    prize_id: prize.id,
    prize_name: prize.name,
    prize_image: `${files}/prizes/${prize.picture}.png`,
    type_of_prize: 'rank' in prize ? prize.rank : '',
    address_id: address?.id ?? null,
    resi_number: isShipped(world, won) ? `JKT${Number.parseInt(id.slice(0, 8), 16)}` : null,
    resi_image: isShipped(world, won) ? `${files}/prizes/parcel.png` : null,
    locked_address: Number(isShipped(world, won)),
    quantity: 1,
    status: step,
    status_code: steps[step]?.code,
    status_code_lang: steps[step]?.label,
    redeem_date: timeText(time),
    redeem_date_format: formatDate(time, { ...day, month: isDraw ? 'long' : 'short', year: 'numeric' }),
    delivery_details: address ? parcelAddress(address) : null,
    button_details:
      step === 0
        ? { text: bilingual('Confirm delivery', 'Konfirmasi pengiriman'), isButton: true }
        : { text: '', isButton: false }
  }
}

function parcelAddress(address: SavedAddress) {
  const { full_name, country_code, mobile, full_mobile, email, address_1, city, state_province, postal_code } =
    addressRecord(address)
  const region = `${state_province} ${postal_code}`.trim()
  const lines = [address.address, address_1, city, region].filter(Boolean)
  return { full_name, country_code, mobile, full_mobile, email, address: lines.join(', ') }
}
