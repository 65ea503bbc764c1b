import { queryOptions } from '@tanstack/react-query'
import { list, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

/** One draw of a lottery market. Everything is shown as the site words it. */
export interface Draw {
  market: string
  number: string
  date: string
  /** The file of the market's logo. */
  logo: string
}

const dataOf = (body: unknown) => record(record(body).data)

/** The newest draws, for the home screen. */
export const newestDraws = queryOptions({
  queryKey: ['lottery', 'newest'],
  queryFn: () => site.send('getHKBLotteryResults', {}, readNewestDraws, { scope: 'item' })
})

export const readNewestDraws = (body: unknown): Draw[] =>
  list(dataOf(body).hkb_lottery_results, (draw) => ({
    market: text(draw.game_name),
    number: text(draw.number1),
    date: text(draw.date),
    logo: ''
  }))

/** The draws of the lottery results page. */
export const allDraws = queryOptions({
  queryKey: ['lottery', 'all'],
  queryFn: () => site.get('togel-result', readAllDraws, undefined, { scope: 'item' })
})

export const readAllDraws = (body: unknown): Draw[] =>
  list(dataOf(body).hkgp_lottery_results, (draw) => ({
    market: text(draw.game_name),
    number: text(record(draw.results).Prize1),
    date: text(draw.date),
    logo: text(draw.image)
  }))
