import { dayText, startOfDay } from '../clock.ts'
import { seededRandom } from '../seededRandom.ts'
import type { AddEndpoints } from '../site.ts'
import { perWorld } from '../world.ts'

// The jackpot and the lottery results.

const jackpots = perWorld(() => ({ amount: 1_284_550_000, requests: 0, lastRequest: 0 }))

const addEndpoints: AddEndpoints = (server) => {
  server.post('/getPokerJackpotAmt', (context) => {
    const jackpot = jackpots(context.var.world)
    const now = Date.now()
    const hurried = now - jackpot.lastRequest < 500
    jackpot.lastRequest = now
    if (hurried) return context.json({ message: 'Too Many Requests,Please Slow Down' }, 429)
    jackpot.requests += 1
    jackpot.amount += 1000 + Math.floor(seededRandom(`jackpot ${jackpot.requests}`) * 90_000)
    return context.json(jackpot.amount)
  })

  server.post('/getHKBLotteryResults', (context) => {
    const newest = draws(1).map(({ market, day, digits }) => ({ game_name: market, number1: digits, date: day }))
    return context.json({ data: { hkb_lottery_results: newest } })
  })

  server.get('/togel-result', (context) => {
    const results = draws(4).map(({ market, day, digits }) => ({
      game_name: market,
      game_code: codeOf(market),
      ticketId: `${codeOf(market)}-${day}`,
      date: day,
      results: { Prize1: digits, Prize2: drawn(market, `${day} second`), Prize3: drawn(market, `${day} third`) },
      image: `${codeOf(market).toLowerCase()}.png`
    }))
    return context.json({ data: { hkgp_lottery_results: results } })
  })
}

export default addEndpoints

/** The hour is the time of the daily draw. */
const markets: [market: string, hour: number][] = [
  ['Danau Biru', 10],
  ['Gunung Perak', 12],
  ['Kota Senja', 14],
  ['Lembah Giok', 16],
  ['Merak Emas', 18],
  ['Teluk Naga', 20],
  ['Pulau Mutiara', 22],
  ['Bintang Timur', 23]
]

const codeOf = (market: string) =>
  market
    .split(' ')
    .map((word) => word.slice(0, 2).toUpperCase())
    .join('')

const drawn = (market: string, day: string) =>
  String(Math.floor(seededRandom(`${market} ${day}`) * 10_000)).padStart(4, '0')

/** The results of the last days, starting with the latest. */
function draws(days: number) {
  const now = Date.now()
  const hour = 3_600_000
  return Array.from({ length: days }, (_, day) =>
    markets
      .map(([market, at]) => {
        const today = startOfDay(dayText(now)) + at * hour
        const time = today - (day + (today > now ? 1 : 0)) * 24 * hour
        return { market, time, day: dayText(time), digits: drawn(market, dayText(time)) }
      })
      .sort((one, other) => other.time - one.time)
  ).flat()
}
