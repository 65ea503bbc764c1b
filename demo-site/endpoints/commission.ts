import { text } from '../../src/core/read.ts'
import { dayText, timeText } from '../clock.ts'
import {
  type Commission,
  claimable,
  commissions,
  type Earning,
  earningsOf,
  invitedBy,
  maxRebate,
  minRebate,
  periodsOf
} from '../commission.ts'
import { readForm } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { move, movementsOf } from '../ledger.ts'
import { memberLevelOf } from '../levels.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'

// The referral commission: what the player has earned, and the claim.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/account/rebate-list', playersOnly, (context) => {
    const { world, player } = context.var
    const [first] = commissions
    const [invited] = invitedBy(world, player)
    if (!first || !invited?.length) return context.json({ data: { status: 0, message: 'No record', currency: 'IDR' } })

    const all = commissions.flatMap((commission) =>
      periodsOf(commission.frequency).flatMap((period) => earningsOf(world, player, commission, period))
    )
    const [latest] = periodsOf(first.frequency)
    const shown = all.filter(({ commission, period }) => commission === first && period.value === latest?.value)
    return context.json({
      data: {
        status: 1,
        message: 'Success',
        currency: 'IDR',
        member_all_commision: all.map((earning) => rowOf(world, player, earning)),
        total_available_amount: claimable(all),
        member_selected_game_commision: shown.map((earning) => rowOf(world, player, earning)),
        total_claimable_amount: claimable(shown),
        select_game_id: first.id,
        game_filter_options: Object.fromEntries(commissions.map(({ id, name }) => [id, name])),
        select_freq_type: frequencyNumber(first),
        select_freq_type_name: first.frequency,
        select_date_range: latest?.value,
        date_option: dateOptions(first.frequency),
        all_freq_option: { Daily: dateOptions('Daily'), Weekly: dateOptions('Weekly') }
      }
    })
  })

  server.post('/getRebateList', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, { game_type: /^\d*$/, select_date_range: /^/ })
    if (invalid) return invalid
    const { game_type, select_date_range } = sent
    const { commission, earnings } = choose(world, player, game_type, select_date_range)
    return context.json({
      data: {
        filtered_data: earnings.map((earning) => rowOf(world, player, earning)),
        page_data: {
          total_claimable_amount: claimable(earnings),
          select_freq_type: commission ? String(frequencyNumber(commission)) : '',
          select_game_id: text(game_type),
          select_date_range: text(select_date_range)
        }
      }
    })
  })

  server.post('/getDateRangeByGameId', playersOnly, async (context) => {
    const { sent, invalid } = await readForm(context.req, { select_game_id: /^\d+$/ })
    if (invalid) return invalid
    const commission = commissionWith(sent.select_game_id)
    return context.json({ date_option: commission ? dateOptions(commission.frequency) : [] })
  })

  server.post('/claimCommissionRebate', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, {
      select_game_id: isTextOrNull,
      select_date_range: isTextOrNull,
      total_claimable_amount: (amount) => amount === null || typeof amount === 'number',
      select_freq_type: isTextOrNull
    })
    if (invalid) return invalid
    const { commission, earnings } = choose(world, player, sent.select_game_id, sent.select_date_range)
    const [earning] = earnings
    const amount = claimable(earnings)
    if (!commission || !earning || sent.select_freq_type !== String(frequencyNumber(commission)))
      return context.json({
        status: 0,
        message: bilingual('There is nothing to claim.', 'Tidak ada komisi untuk diklaim.')
      })
    if (earning.claimed)
      return context.json({
        status: 0,
        message: bilingual('This commission is claimed already.', 'Komisi sudah diklaim.')
      })
    if (amount === 0 || sent.total_claimable_amount !== amount)
      return context.json({ status: 0, message: bilingual('The amount has changed.', 'Jumlah komisi telah berubah.') })

    const before = player.balance
    const by = commission.name
    const period = earning.period.label
    const { id } = move(world, player, { kind: 'rebate', amount, by, period, status: 'confirmed' })
    return context.json({
      status: 1,
      message: bilingual('Your commission is in your wallet.', 'Klaim berhasil.'),
      dataset: {
        amount: amount.toFixed(2),
        balance_before: before.toFixed(2),
        balance_after: player.balance.toFixed(2),
        transaction_id: id
      }
    })
  })

  server.post('/getCommissionClaimLogs', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, {
      date_range: /^[1-9]\d?\/[1-9]\d?\/\d{4} - [1-9]\d?\/[1-9]\d?\/\d{4}$/
    })
    if (invalid) return invalid
    const [first = '', last = ''] = text(sent.date_range).split(' - ').map(dayOf)
    const dataset = movementsOf(world, player)
      .filter(({ kind, time }) => kind === 'rebate' && dayText(time) >= first && dayText(time) <= last)
      .map(({ id, amount, by, period, time }) => ({
        transaction_id: id,
        rebate_option: 'Turnover',
        amount,
        game: by,
        freq: commissions.find(({ name }) => name === by)?.frequency,
        date_range: period,
        confirm_date: timeText(time),
        status_code: 'Approved'
      }))
    return context.json({ data: { status: 1, message: 'Success', dataset } })
  })
}

export default addEndpoints

const isTextOrNull = (value: unknown) => value === null || typeof value === 'string'

const frequencyNumber = ({ frequency }: Commission) => (frequency === 'Daily' ? 1 : 2)

const dateOptions = (frequency: Commission['frequency']) =>
  periodsOf(frequency).map(({ label, value }) => ({ data: label, value }))

const commissionWith = (id: unknown) => commissions.find((commission) => String(commission.id) === id)

/** The commission and the period that the app has chosen by their ids. */
function choose(world: World, player: Player, game: unknown, range: unknown) {
  const commission = commissionWith(game)
  const period = commission && periodsOf(commission.frequency).find(({ value }) => value === range)
  return { commission, earnings: commission && period ? earningsOf(world, player, commission, period) : [] }
}

/** Reads a date such as `7/13/2026`, which only this endpoint receives. */
function dayOf(date: string): string {
  const [month = '', day = '', year] = date.split('/')
  return `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`
}

const rowOf = (world: World, player: Player, earning: Earning) => ({
  player_id: player.id,
  cash_rebate_option: 'Turnover',
  cash_rebate_type: 'commission',
  user_name: player.userName,
  member_level: memberLevelOf(world, player).level.id,
  non_release: 0,
  turnover: earning.turnover.toFixed(2),
  currency: 'IDR',
  target_name: earning.commission.name,
  percentage: earning.rate,
  min_amount: minRebate.toFixed(2),
  max_amount: maxRebate.toFixed(2),
  this_promo_to: earning.promoted,
  ori_amount: earning.earned,
  rebate_amount: earning.amount,
  status: earning.claimed ? 'Approved' : 'Pending',
  provider: 'All',
  category_id: earning.commission.id,
  g_id: earning.commission.id,
  game: earning.commission.name,
  freq: earning.commission.frequency,
  date_range: earning.period.label
})
