import type { ComponentProps, ComponentType } from 'react'
import { BannerCarousel } from './BannerCarousel.tsx'
import { CategoryRows } from './CategoryRows.tsx'
import { CategoryStrip } from './CategoryStrip.tsx'
import { GameBrowser } from './GameBrowser.tsx'
import { Games } from './Games.tsx'
import { GameTabs } from './GameTabs.tsx'
import { JoinJackpot } from './JoinJackpot.tsx'
import { InfoTopics } from './panels/InfoTopics.tsx'
import { Jackpot } from './panels/Jackpot.tsx'
import { LastTransactions } from './panels/LastTransactions.tsx'
import { LotteryResults } from './panels/LotteryResults.tsx'
import { RecentTransactions } from './panels/RecentTransactions.tsx'
import { SiteCounters } from './panels/SiteCounters.tsx'
import { Ticker } from './panels/Ticker.tsx'
import { TopPlayers } from './panels/TopPlayers.tsx'
import { SignInBar } from './SignInBar.tsx'

/** What a home screen can be made of. */
export const parts = {
  BannerCarousel,
  CategoryRows,
  CategoryStrip,
  GameBrowser,
  Games,
  GameTabs,
  InfoTopics,
  Jackpot,
  JoinJackpot,
  LastTransactions,
  LotteryResults,
  RecentTransactions,
  SignInBar,
  SiteCounters,
  Ticker,
  TopPlayers
}

type Parts = typeof parts

/** One of the parts, with what it is given. */
export type HomeRow = { [Name in keyof Parts]: { part: Name } & ComponentProps<Parts[Name]> }[keyof Parts]

export const partOf = (row: HomeRow) => parts[row.part] as ComponentType<object>

/** Whether a part shows something before the home data have arrived. */
export const standsAlone = ({ part }: HomeRow): boolean =>
  ['BannerCarousel', 'CategoryStrip', 'Jackpot', 'SignInBar', 'Ticker'].includes(part)
