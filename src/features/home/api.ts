import { queryOptions, useQuery } from '@tanstack/react-query'
import { type Game, homePicture, readHomeGames } from '@/core/game.ts'
import { amount } from '@/core/money.ts'
import { filled, flag, type JsonRecord, list, record, text } from '@/core/read.ts'
import type { SiteRecord } from '@/core/siteRecord.ts'
import { type PopupPromotion, readPopupBanner } from '@/features/banners/banners.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { site } from '@/services/site.ts'

export interface HomeData {
  hotGames: Game[]
  newGames: Game[]
  recommendedGames: Game[]
  hotRecommendedGames: Game[]
  infoCards: HomeInfoCard[]
  lastDeposits: LastTransaction[]
  lastWithdrawals: LastTransaction[]
  showLotteryResults: boolean
  /** Whole numbers as the site formats them, or empty. */
  totalUsers: string
  totalDeposit: string
  popupBanner?: PopupPromotion
}

export interface HomeInfoCard {
  /** A path on the site's file server, a full address, or empty. */
  picture: string
  title: string
}

export interface LastTransaction {
  kind: 'deposit' | 'withdraw'
  id: string
  /** Without decimals. */
  amount: number
  /** Masked by the site. */
  accountName: string
  /** As the site formats it. */
  createdAt: string
}

const readTransaction =
  (kind: LastTransaction['kind']) =>
  (json: JsonRecord): LastTransaction => ({
    kind,
    id: text(json._id),
    amount: Math.trunc(amount(json.amount)),
    accountName: text(json.user_fund_accname),
    createdAt: text(json.created_at)
  })

export function readHomeData(body: unknown, siteRecord: SiteRecord): HomeData {
  const data = record(record(body).data)
  return {
    hotGames: readHomeGames(data.hotGames, siteRecord),
    newGames: readHomeGames(filled(data.new_games, data.newGames), siteRecord),
    recommendedGames: readHomeGames(data.recommended_games, siteRecord, true),
    hotRecommendedGames: readHomeGames(data.hot_recomend_games, siteRecord, true),
    infoCards: list(data.homeInfoList, (card) => ({
      picture: homePicture('/home_info/', text(card.image)),
      title: text(card.title)
    })),
    lastDeposits: list(data.last_deposits, readTransaction('deposit')),
    lastWithdrawals: list(data.last_withdrawals, readTransaction('withdraw')),
    showLotteryResults: flag(data.is_show_hkb_lottery_results),
    totalUsers: text(data.total_users),
    totalDeposit: text(data.ttl_deposit),
    popupBanner: readPopupBanner(record(data.popup_banner))
  }
}

export const homeView = queryOptions({
  queryKey: ['home'],
  meta: { isPublic: true },
  queryFn: () => site.get('getHomeView', (body) => body)
})

let last: { body: unknown; siteRecord: SiteRecord; data: HomeData } | undefined

/** Many panels use the same response, so it is parsed only once. */
function readOnce(body: unknown, siteRecord: SiteRecord): HomeData {
  if (last && last.body === body && last.siteRecord === siteRecord) return last.data
  last = { body, siteRecord, data: readHomeData(body, siteRecord) }
  return last.data
}

/** The home data. They are parsed again if the site's catalogue of games changes. */
export function useHomeView({ retryOnMount = true } = {}) {
  const siteRecord = useSiteRecord()
  return useQuery({ ...homeView, retryOnMount, select: (body) => readOnce(body, siteRecord) })
}

/** For panels of the home page. After an error they do not fetch again: the page offers "Try again" for all. */
export const useHomeData = (): HomeData | undefined => useHomeView({ retryOnMount: false }).data
