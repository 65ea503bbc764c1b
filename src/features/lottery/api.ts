import { queryOptions } from '@tanstack/react-query'
import { list, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

/** A draw of a lottery market. The app shows all texts as the site formats them. */
export interface Draw {
  market: string
  number: string
  date: string
  /** A file name. */
  logo: string
}

const dataOf = (body: unknown) => record(record(body).data)

/** For the home page. */
export const newestDraws = queryOptions({
  queryKey: ['lottery', 'newest'],
  meta: { isPublic: true },
  queryFn: () => site.send('getHKBLotteryResults', {}, readNewestDraws, { isRepeatable: true, isBackground: true })
})

export const readNewestDraws = (body: unknown): Draw[] =>
  list(dataOf(body).hkb_lottery_results, (draw) => ({
    market: text(draw.game_name),
    number: text(draw.number1),
    date: text(draw.date),
    logo: ''
  }))

/** For the page with all results. */
export const allDraws = queryOptions({
  queryKey: ['lottery', 'all'],
  meta: { isPublic: true },
  queryFn: () => site.get('togel-result', readAllDraws)
})

export const readAllDraws = (body: unknown): Draw[] =>
  list(dataOf(body).hkgp_lottery_results, (draw) => ({
    market: text(draw.game_name),
    number: text(record(draw.results).Prize1),
    date: text(draw.date),
    logo: text(draw.image)
  }))
