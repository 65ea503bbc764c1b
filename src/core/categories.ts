import type { TextKey } from '@/locales/keys.ts'
import { type PageKey, pages } from './pages.ts'
import type { SiteRecord } from './siteRecord.ts'

/** A category of games, with an entry in the side menu and on the home screen, and a page of its own. */
export interface Category {
  /** The site's name for the category, and its key in the game catalogue. */
  key: string
  page: PageKey
  title: TextKey
  icon: CategoryIcon
  /** The path of an animated picture of the site that replaces the icon. */
  picture?: string
  badge?: 'HOT' | 'New'
}

export type CategoryIcon =
  | 'slots'
  | 'liveGames'
  | 'sports'
  | 'keno'
  | 'threeD'
  | 'casino'
  | 'fishing'
  | 'lottery'
  | 'poker'
  | 'randomGames'
  | 'otherGames'
  | 'cockfight'
  | 'eGames'
  | 'tournament'

const category = (page: PageKey, icon: CategoryIcon, more: Partial<Category> = {}): Category => ({
  key: page,
  page,
  title: pages[page].title as TextKey,
  icon,
  ...more
})

export const categories: Category[] = [
  category('slots', 'slots', { badge: 'HOT' }),
  category('live', 'liveGames', { badge: 'HOT', picture: '/images/live_game_icon.gif?v=1' }),
  category('sports', 'sports'),
  category('keno', 'keno', { badge: 'HOT' }),
  category('3d-games', 'threeD', { badge: 'HOT' }),
  category('casino', 'casino'),
  category('fish-hunter', 'fishing'),
  category('lottery', 'lottery', { badge: 'New' }),
  category('king4d', 'lottery', { badge: 'HOT' }),
  category('p2p', 'poker', { key: 'poker' }),
  category('rng', 'randomGames'),
  category('others', 'otherGames'),
  category('cockfight', 'cockfight'),
  category('e-games', 'eGames'),
  category('918KISS', 'slots', { badge: 'HOT' })
]

/** The football tournament. Sites that have it show it before the categories. */
export const tournament = category('tournament', 'tournament', {
  picture: '/assets/imgs/icons/fifa-icon-gif.gif'
})

/** The categories of the site, in its order. Names that the app does not know are left out. */
export const siteCategories = (siteRecord: SiteRecord): Category[] =>
  siteRecord.categories.flatMap((name) => {
    const key = /^(p2p|poker)$/i.test(name) ? 'poker' : name
    return categories.find((known) => known.key === key) ?? []
  })
