import { text } from '../../src/core/read.ts'
import { advertRecords } from '../adverts.ts'
import { dayText } from '../clock.ts'
import { type Fields, readForm } from '../forms.ts'
import { say } from '../indonesian.ts'
import { move, movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import { type BonusEvent, bonusEvents, type DepositPromotion } from '../promotions.ts'
import { bonusRecord, definitionRecord, eventRecord, historyRecord, percent, progressRecord } from '../runRecords.ts'
import type { AddEndpoints } from '../site.ts'
import { runningOf, runsOf, turnoverOf } from '../turnover.ts'
import type { World } from '../world.ts'

// Promotions and bonuses, and the player's progress with them.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/promotion', (context) =>
    context.json({ data: { banners: advertRecords(new URL(context.req.url).origin) } })
  )

  site.get('/promo/my-promo', playersOnly, (context) => {
    const { world, player } = context.var
    const run = currentPromotion(world, player)
    return context.json({
      data: {
        tabName: 'my-promo',
        device: 'mobile',
        currency: 'IDR',
        myPromo: run ? progressRecord(player, run) : null,
        ...(run && { promo_event_info: eventRecord(run.terms as DepositPromotion) })
      }
    })
  })

  site.get('/ajaxmyTurnover', playersOnly, (context) => {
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

  site.get('/ajaxmyBonus', playersOnly, (context) => {
    const { world, player } = context.var
    if (context.req.query('player_id') !== player.agentId) return context.json({ message: otherPlayer }, 403)
    const run = runningOf(world, player, 'bonus')
    const data = run ? bonusRecord(player, run) : null
    return context.json({ data: { currency: 'IDR', myBonus: { status: 1, message: 'success', data } } })
  })

  site.post('/checkBonusEvent', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, refusal: wrong } = await readForm(context.req, { ...own(player), bonus_code: /./ })
    if (wrong) return wrong
    const event = bonusEvents.find(({ code }) => code === text(sent.bonus_code).trim().toUpperCase())
    const refusal = refuseBonus(world, player, event)
    if (!event || refusal) return context.json({ data: { status: 0, data: [], message: refusal } })
    return context.json({ data: { status: 1, message: 'Sukses', data: definitionRecord(event) } })
  })

  site.post('/applyBonusEvent', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, refusal: wrong } = await readForm(context.req, { ...own(player), front_end: /^1$/, bonus_id: /./ })
    if (wrong) return wrong
    const event = bonusEvents.find(({ id }) => id === sent.bonus_id)
    const refusal = refuseBonus(world, player, event)
    if (!event || refusal) return context.json({ data: { status: 0, data: [], message: refusal } })
    const { credit, title, code } = event
    move(world, player, { kind: 'bonus', amount: credit, by: title, offer: code, status: 'confirmed' })
    return context.json({
      data: { status: 1, data: [title], message: 'Success', credit_balance: player.balance.toFixed(2) }
    })
  })

  site.post('/checkBonusHistory', playersOnly, async (context) => {
    const { world, player } = context.var
    const { refusal } = await readForm(context.req, { ...own(player), front_end: /^1$/ })
    if (refusal) return refusal
    const bonuses = runsOf(world, player).filter(({ movement }) => movement.kind === 'bonus')
    return context.json({
      status: 1,
      message: 'success',
      data: bonuses.slice(0, 10).map((run) => historyRecord(player, run))
    })
  })
}

export default addEndpoints

const own = ({ agentId }: Player): Fields => ({ player_id: (id) => id === agentId })

const otherPlayer = say('This is not your account.', 'Ini bukan akun Anda.')
const unknownCode = say('We do not know this bonus code.', 'Kode bonus tidak ditemukan.')
const tooLate = say('This bonus is over.', 'Masa berlaku bonus ini sudah berakhir.')
const hasBonus = say('You already have a bonus.', 'Anda masih memiliki bonus yang aktif.')
const takenBefore = say('You have had this bonus already.', 'Anda sudah pernah menerima bonus ini.')

function refuseBonus(world: World, player: Player, event: BonusEvent | undefined): string | undefined {
  if (!event) return unknownCode
  if (event.over) return tooLate
  if (runningOf(world, player, 'bonus')) return hasBonus
  const month = dayText(Date.now()).slice(0, 7)
  const again = movementsOf(world, player).some(
    ({ kind, offer, time }) =>
      kind === 'bonus' && offer === event.code && (!event.isMonthly || dayText(time).startsWith(month))
  )
  return again ? takenBefore : undefined
}

const currentPromotion = (world: World, player: Player) =>
  runsOf(world, player).find(
    ({ movement, state }) => movement.kind === 'deposit' && ['waiting', 'running'].includes(state)
  )
