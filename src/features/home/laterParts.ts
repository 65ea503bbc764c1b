import { CategoryRows } from './CategoryRows.tsx'
import { GameBrowser } from './GameBrowser.tsx'
import { GameTabs } from './GameTabs.tsx'
import { HomeEnd } from './HomeEnd.tsx'
import { JoinJackpot } from './JoinJackpot.tsx'
import { InfoTopics } from './panels/InfoTopics.tsx'
import { LastTransactions } from './panels/LastTransactions.tsx'
import { LotteryResults } from './panels/LotteryResults.tsx'
import { RecentTransactions } from './panels/RecentTransactions.tsx'
import { SiteCounters } from './panels/SiteCounters.tsx'
import { TopPlayers } from './panels/TopPlayers.tsx'

// Their code comes right after the first paint.
export const laterParts = {
  CategoryRows,
  GameBrowser,
  GameTabs,
  HomeEnd,
  InfoTopics,
  JoinJackpot,
  LastTransactions,
  LotteryResults,
  RecentTransactions,
  SiteCounters,
  TopPlayers
}
