import { queryOptions, useQuery } from '@tanstack/react-query'
import { date, flag, type JsonRecord, list, number, record, text } from '../../core/read.ts'
import { site } from '../../services/site.ts'

/** What the home screen is built from, in one answer of the site. */
export interface HomeData {
  hotGames: HomeGame[]
  newGames: HomeGame[]
  recommendedGames: HomeGame[]
  hotRecommendedGames: HomeGame[]
  infoCards: HomeInfoCard[]
  lastDeposits: LastTransaction[]
  lastWithdrawals: LastTransaction[]
  lotteryResults: LotteryDraw[]
  showLotteryResults: boolean
  /** Whole numbers as the site words them; empty where it does not say. */
  totalUsers: string
  totalDeposit: string
  /** A promotion offered once while the app runs. */
  popupBanner?: PopupBanner
}

export interface HomeGame {
  name: string
  /** With the category, what the catalogue knows the game by. */
  code: string
  category: string
  brand: string
  provider: string
  /** File names or addresses. */
  picture: string
  logo: string
  isNew: boolean
}

export interface HomeInfoCard {
  image: string
  title: string
  description: string
  type: string
}

export interface LastTransaction {
  id: string
  /** Whole units. */
  amount: number
  /** Masked by the site. */
  accountName: string
  createdAt?: Date
}

export interface LotteryDraw {
  name: string
  code: string
  category: string
  date: string
  results: string[]
}

export interface PopupBanner {
  image: string
  title: string
  url: string
}

/**
 * In the two recommended lists "img_src" is the provider's logo and "game_icon" the picture; in all others "img_src" is
 * the picture.
 */
const readGame =
  (recommended: boolean) =>
  (json: JsonRecord): HomeGame => ({
    name: text(json.game_name),
    code: text(json.game_code ?? json.provider_code),
    category: text(json.category_slug),
    brand: text(json.brand_slug),
    provider: text(json.game_provider_name) || text(json.brand_name),
    picture: text(recommended ? json.game_icon : json.img_src),
    logo: text(recommended ? json.img_src : json.provider_logo_img_src),
    isNew: list(json.game_types, (type) => text(type.name)).some((name) => name.toLowerCase().includes('new'))
  })

const readTransaction = (json: JsonRecord): LastTransaction => ({
  id: text(json._id),
  amount: Math.trunc(number(json.amount)),
  accountName: text(json.user_fund_accname),
  createdAt: date(json.created_at)
})

export function readHomeData(body: unknown): HomeData {
  const data = record(record(body).data)
  return {
    hotGames: list(data.hotGames, readGame(false)),
    newGames: list(data.new_games ?? data.newGames, readGame(false)),
    recommendedGames: list(data.recommended_games, readGame(true)),
    hotRecommendedGames: list(data.hot_recomend_games, readGame(true)),
    infoCards: list(data.homeInfoList, (card) => ({
      image: text(card.image),
      title: text(card.title),
      description: text(card.description),
      type: text(card.type)
    })),
    lastDeposits: list(data.last_deposits, readTransaction),
    lastWithdrawals: list(data.last_withdrawals, readTransaction),
    lotteryResults: list(data.hkgp_lottery_results, (draw) => ({
      name: text(draw.game_name),
      code: text(draw.game_code),
      category: text(draw.category_slug),
      date: text(draw.date),
      results: Object.values(draw.results ?? {}).map((result) => text(result))
    })),
    showLotteryResults: flag(data.is_show_hkb_lottery_results),
    totalUsers: text(data.total_users),
    totalDeposit: text(data.ttl_deposit),
    popupBanner: data.popup_banner ? readPopupBanner(record(data.popup_banner)) : undefined
  }
}

/** Only a banner with a picture is worth a dialog. Its address may leave the place of the site's files open. */
function readPopupBanner(json: JsonRecord): PopupBanner | undefined {
  const image = text(json.image).replace('{{S3_Servername}}', '')
  return image === '' ? undefined : { image, title: text(json.name), url: text(json.url) }
}

export const homeView = queryOptions({ queryKey: ['home'], queryFn: () => site.get('getHomeView', readHomeData) })

/** The home data for a panel that stands on the home screen, where they have arrived already. */
export const useHomeData = (): HomeData | undefined => useQuery(homeView).data
