import { dayText } from '../clock.ts'
import { expects, granted, oneOf, refused } from '../envelope.ts'
import { say } from '../indonesian.ts'
import { playersOnly } from '../players.ts'
import { inWords, startOf } from '../rewards/calendar.ts'
import { dailyRewards, type Programme, programmes, roundOf } from '../rewards/checkIn.ts'
import { give, type Item, itemIds, purseOf } from '../rewards/purse.ts'
import { type Segment, spin, wheelOf } from '../rewards/wheel.ts'
import type { AddEndpoints } from '../site.ts'
import { provenOnly } from './contactProof.ts'

// The player's coins, the daily check-in, and the wheel of fortune on some of its days.

const isMobile = { is_mobile: oneOf('1') }
const ofProgramme = expects({ type: oneOf(...programmes), ...isMobile })
const ofSpin = expects({ type: oneOf(...programmes), today_sequence: /^\d+$/, ...isMobile })

const claimedToday = say('You have had the reward of today.', 'Hadiah hari ini sudah Anda ambil.')

const addEndpoints: AddEndpoints = (site) => {
  site.get('/get_reward_balance', playersOnly, expects({}), (context) => {
    const { silver, gold, tickets } = purseOf(context.var.world, context.var.player)
    return context.json(granted('', { silver_coins: silver, gold_coins: gold, lucky_draw_tickets: tickets }))
  })

  site.get('/load_check_in_popup', playersOnly, ofProgramme, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { firstDay, claimed, place } = roundOf(world, player, type)
    const isOpen = !claimed.has(place)
    const dataset = dailyRewards[type].map(([item, amount], before) => {
      const time = startOf(firstDay + before)
      return {
        index: before + 1,
        day: inWords(time, { weekday: 'long' }),
        date: dayText(time),
        is_today: before + 1 === place,
        is_claimed: claimed.has(before + 1),
        item_id: itemIds[item],
        item_name: item,
        item_amount: amount
      }
    })
    const today = {
      today_claimable: isOpen,
      today_is_spin_wheel: dailyRewards[type][place - 1]?.[0] === 'Spin Wheel',
      today_sequence: place
    }
    return context.json({ ...granted('', { data: { ...today, type, dataset } }), show_popup: isOpen })
  })

  site.get('/claim_reward', playersOnly, ofProgramme, provenOnly, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { claimed, place } = roundOf(world, player, type)
    const [item, amount] = dailyRewards[type][place - 1] ?? ['Silver Coin', 0]
    if (claimed.has(place)) return context.json(refused(claimedToday))
    if (item === 'Spin Wheel')
      return context.json(refused(say('Today you may spin the wheel.', 'Hari ini giliran Anda memutar roda.')))
    claimed.add(place)
    give(world, player, item, amount)
    return context.json(granted(congratulate(item, amount)))
  })

  site.get('/ajax_wheel_data', playersOnly, ofProgramme, (context) => {
    const segments = wheelOf(context.var.world, context.var.sent.type as Programme)
    return context.json(granted('', segments.map(wireSegment)))
  })

  site.get('/spin_wheel_result', playersOnly, ofSpin, provenOnly, (context) => {
    const { world, player, sent } = context.var
    const type = sent.type as Programme
    const { claimed, place } = roundOf(world, player, type)
    if (claimed.has(place)) return context.json(refused(claimedToday))
    if (dailyRewards[type][place - 1]?.[0] !== 'Spin Wheel' || Number(sent.today_sequence) !== place)
      return context.json(refused(say('There is no spin for you today.', 'Tidak ada putaran untuk Anda hari ini.')))
    const hit = spin(world, type)
    if (!hit) return context.json(refused(say('The wheel is being refilled.', 'Roda sedang diisi ulang.')))
    if (hit.item !== 'Spin Wheel') claimed.add(place)
    give(world, player, hit.item, hit.amount)
    const { sequence: _, agent_id: __, ...hit_prize } = wireSegment(hit, wheelOf(world, type).indexOf(hit))
    return context.json(
      granted(congratulate(hit.item, hit.amount), {
        hit_prize: { ...hit_prize, non_amount_reward: 0, hit: true },
        extra_message: advice[hit.item]
      })
    )
  })
}

export default addEndpoints

const wireSegment = ({ item, amount, odds }: Segment, before: number) => ({
  agent_id: '1',
  sequence: before + 1,
  item_seq: before + 1,
  item,
  item_id: itemIds[item],
  amount,
  percentage: odds
})

const congratulate = (item: Item, amount: number) =>
  say(`Congratulations! You have won: ${amount} ${item}.`, `Selamat! Anda mendapatkan ${amount} ${item}.`)

const advice: Record<Item, string> = {
  'Silver Coin': say('Silver coins buy tickets for the lucky draw.', 'Tukarkan koin perak dengan tiket undian.'),
  'Gold Coin': say('Gold coins buy prizes.', 'Tukarkan koin emas dengan hadiah.'),
  'Lucky Draw Ticket': say(
    'The next draw is on the last day of the month.',
    'Undian berikutnya pada hari terakhir bulan ini.'
  ),
  'Spin Wheel': say('The wheel is yours once more.', 'Roda boleh Anda putar sekali lagi.')
}
