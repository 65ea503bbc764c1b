import { dayText } from '../clock.ts'
import { expects, failure, oneOf, success } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { playersOnly } from '../players.ts'
import { formatDate, startOf } from '../rewards/calendar.ts'
import { dailyRewards, type Programme, programmes, roundOf } from '../rewards/checkIn.ts'
import { give, type Item, itemIds, purseOf } from '../rewards/purse.ts'
import { type Segment, spin, wheelOf } from '../rewards/wheel.ts'
import type { AddEndpoints } from '../site.ts'
import { verifiedOnly } from './verification.ts'

// The player's coins, the daily check-in, and the wheel of fortune on some of its days.

const isMobile = { is_mobile: oneOf('1') }
const ofProgramme = expects({ type: oneOf(...programmes), ...isMobile })
const ofSpin = expects({ type: oneOf(...programmes), today_sequence: /^\d+$/, ...isMobile })

const claimedToday = bilingual('You have had the reward of today.', 'Hadiah hari ini sudah Anda ambil.')

const addEndpoints: AddEndpoints = (server) => {
  server.get('/get_reward_balance', playersOnly, expects({}), (context) => {
    const { silver, gold, tickets } = purseOf(context.var.world, context.var.player)
    return context.json(success('', { silver_coins: silver, gold_coins: gold, lucky_draw_tickets: tickets }))
  })

  server.get('/load_check_in_popup', playersOnly, ofProgramme, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { firstDay, claimed, dayOfRound } = roundOf(world, player, type)
    const isOpen = !claimed.has(dayOfRound)
    const dataset = dailyRewards[type].map(([item, amount], index) => {
      const time = startOf(firstDay + index)
      return {
        index: index + 1,
        day: formatDate(time, { weekday: 'long' }),
        date: dayText(time),
        is_today: index + 1 === dayOfRound,
        is_claimed: claimed.has(index + 1),
        item_id: itemIds[item],
        item_name: item,
        item_amount: amount
      }
    })
    const today = {
      today_claimable: isOpen,
      today_is_spin_wheel: dailyRewards[type][dayOfRound - 1]?.[0] === 'Spin Wheel',
      today_sequence: dayOfRound
    }
    return context.json({ ...success('', { data: { ...today, type, dataset } }), show_popup: isOpen })
  })

  server.get('/claim_reward', playersOnly, ofProgramme, verifiedOnly, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { claimed, dayOfRound } = roundOf(world, player, type)
    const [item, amount] = dailyRewards[type][dayOfRound - 1] ?? ['Silver Coin', 0]
    if (claimed.has(dayOfRound)) return context.json(failure(claimedToday))
    if (item === 'Spin Wheel')
      return context.json(failure(bilingual('Today you may spin the wheel.', 'Hari ini giliran Anda memutar roda.')))
    claimed.add(dayOfRound)
    give(world, player, item, amount)
    return context.json(success(congratulate(item, amount)))
  })

  server.get('/ajax_wheel_data', playersOnly, ofProgramme, (context) => {
    const segments = wheelOf(context.var.world, context.var.sent.type as Programme)
    return context.json(success('', segments.map(segmentRecord)))
  })

  server.get('/spin_wheel_result', playersOnly, ofSpin, verifiedOnly, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { claimed, dayOfRound } = roundOf(world, player, type)
    if (claimed.has(dayOfRound)) return context.json(failure(claimedToday))
    if (dailyRewards[type][dayOfRound - 1]?.[0] !== 'Spin Wheel' || Number(sent.today_sequence) !== dayOfRound)
      return context.json(
        failure(bilingual('There is no spin for you today.', 'Tidak ada putaran untuk Anda hari ini.'))
      )
    const hit = spin(world, type)
    if (!hit) return context.json(failure(bilingual('The wheel is being refilled.', 'Roda sedang diisi ulang.')))
    if (hit.item !== 'Spin Wheel') claimed.add(dayOfRound)
    give(world, player, hit.item, hit.amount)
    const { sequence: _, agent_id: __, ...hit_prize } = segmentRecord(hit, wheelOf(world, type).indexOf(hit))
    return context.json(
      success(congratulate(hit.item, hit.amount), {
        hit_prize: { ...hit_prize, non_amount_reward: 0, hit: true },
        extra_message: advice[hit.item]
      })
    )
  })
}

export default addEndpoints

const segmentRecord = ({ item, amount, odds }: Segment, index: number) => ({
  agent_id: '1',
  sequence: index + 1,
  item_seq: index + 1,
  item,
  item_id: itemIds[item],
  amount,
  percentage: odds
})

const congratulate = (item: Item, amount: number) =>
  bilingual(`Congratulations! You have won: ${amount} ${item}.`, `Selamat! Anda mendapatkan ${amount} ${item}.`)

const advice: Record<Item, string> = {
  'Silver Coin': bilingual('Silver coins buy tickets for the lucky draw.', 'Tukarkan koin perak dengan tiket undian.'),
  'Gold Coin': bilingual('Gold coins buy prizes.', 'Tukarkan koin emas dengan hadiah.'),
  'Lucky Draw Ticket': bilingual(
    'The next draw is on the last day of the month.',
    'Undian berikutnya pada hari terakhir bulan ini.'
  ),
  'Spin Wheel': bilingual('The wheel is yours once more.', 'Roda boleh Anda putar sekali lagi.')
}
