import { text } from '../../src/core/read.ts'
import { advertRecords } from '../adverts.ts'
import { dayText } from '../clock.ts'
import { type Fields, readForm } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { move, movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import {
  bonusRecord,
  definitionRecord,
  eventRecord,
  historyRecord,
  percent,
  progressRecord
} from '../progressRecords.ts'
import { type BonusEvent, bonusEvents, type DepositPromotion } from '../promotions.ts'
import type { AddEndpoints } from '../site.ts'
import { progressOfOffers, runningOffer, turnoverOf } from '../turnover.ts'
import type { World } from '../world.ts'

// Promotions and bonuses, and the player's progress with them.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/promotion', (context) =>
    context.json({ data: { banners: advertRecords(new URL(context.req.url).origin) } })
  )

  server.get('/promo/my-promo', playersOnly, (context) => {
    const { world, player } = context.var
    const progress = currentPromotion(world, player)
    return context.json({
      data: {
        tabName: 'my-promo',
        device: 'mobile',
        currency: 'IDR',
        myPromo: progress ? progressRecord(player, progress) : null,
        ...(progress && { promo_event_info: eventRecord(progress.terms as DepositPromotion) })
      }
    })
  })

  server.get('/ajaxmyTurnover', playersOnly, (context) => {
    const { target, reached } = turnoverOf(context.var.world, context.var.player)
    return context.json({
      data: {
        status: 1,
        progress_percentage: percent(reached, target),
        withdraw_TO_target: target.toFixed(2),
        reached_withdraw_TO: reached.toFixed(2)
      }
    })
  })

  server.get('/ajaxmyBonus', playersOnly, (context) => {
    const { world, player } = context.var
    if (context.req.query('player_id') !== player.agentId) return context.json({ message: otherPlayer }, 403)
    const progress = runningOffer(world, player, 'bonus')
    const data = progress ? bonusRecord(player, progress) : null
    return context.json({ data: { currency: 'IDR', myBonus: { status: 1, message: 'success', data } } })
  })

  server.post('/checkBonusEvent', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, { ...own(player), bonus_code: /./ })
    if (invalid) return invalid
    const event = bonusEvents.find(({ code }) => code === text(sent.bonus_code).trim().toUpperCase())
    const error = bonusError(world, player, event)
    if (!event || error) return context.json({ data: { status: 0, data: [], message: error } })
    return context.json({ data: { status: 1, message: 'Sukses', data: definitionRecord(event) } })
  })

  server.post('/applyBonusEvent', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, { ...own(player), front_end: /^1$/, bonus_id: /./ })
    if (invalid) return invalid
    const event = bonusEvents.find(({ id }) => id === sent.bonus_id)
    const error = bonusError(world, player, event)
    if (!event || error) return context.json({ data: { status: 0, data: [], message: error } })
    const { credit, title, code } = event
    move(world, player, { kind: 'bonus', amount: credit, by: title, offer: code, status: 'confirmed' })
    return context.json({
      data: { status: 1, data: [title], message: 'Success', credit_balance: player.balance.toFixed(2) }
    })
  })

  server.post('/checkBonusHistory', playersOnly, async (context) => {
    const { world, player } = context.var
    const { invalid } = await readForm(context.req, { ...own(player), front_end: /^1$/ })
    if (invalid) return invalid
    const bonuses = progressOfOffers(world, player).filter(({ movement }) => movement.kind === 'bonus')
    return context.json({
      status: 1,
      message: 'success',
      data: bonuses.slice(0, 10).map((progress) => historyRecord(player, progress))
    })
  })
}

export default addEndpoints

const own = ({ agentId }: Player): Fields => ({ player_id: (id) => id === agentId })

const otherPlayer = bilingual('This is not your account.', 'Ini bukan akun Anda.')
const unknownCode = bilingual('We do not know this bonus code.', 'Kode bonus tidak ditemukan.')
const tooLate = bilingual('This bonus is over.', 'Masa berlaku bonus ini sudah berakhir.')
const hasBonus = bilingual('You already have a bonus.', 'Anda masih memiliki bonus yang aktif.')
const takenBefore = bilingual('You have had this bonus already.', 'Anda sudah pernah menerima bonus ini.')

function bonusError(world: World, player: Player, event: BonusEvent | undefined): string | undefined {
  if (!event) return unknownCode
  if (event.hasExpired) return tooLate
  if (runningOffer(world, player, 'bonus')) return hasBonus
  const month = dayText(Date.now()).slice(0, 7)
  const again = movementsOf(world, player).some(
    ({ kind, offer, time }) =>
      kind === 'bonus' && offer === event.code && (!event.isMonthly || dayText(time).startsWith(month))
  )
  return again ? takenBefore : undefined
}

const currentPromotion = (world: World, player: Player) =>
  progressOfOffers(world, player).find(
    ({ movement, state }) => movement.kind === 'deposit' && ['waiting', 'running'].includes(state)
  )
