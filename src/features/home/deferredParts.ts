import { CategoryRows } from './CategoryRows.tsx'
import { GameBrowser } from './GameBrowser.tsx'
import { GameTabs } from './GameTabs.tsx'
import { HomeEnd } from './HomeEnd.tsx'
import { JoinJackpot } from './JoinJackpot.tsx'
import { Contacts } from './panels/Contacts.tsx'
import { GamesCount } from './panels/GamesCount.tsx'
import { InfoCards } from './panels/InfoCards.tsx'
import { InfoBullets } from './panels/InfoTopics.tsx'
import { LastTransactions } from './panels/LastTransactions.tsx'
import { LongTimes } from './panels/LongTimes.tsx'
import { LotteryResults } from './panels/LotteryResults.tsx'
import { ProductAdvantages } from './panels/ProductAdvantages.tsx'
import { Service } from './panels/Service.tsx'
import { StudioIntro } from './panels/StudioIntro.tsx'

// Parts of the home page that load after the first paint.
export const deferredParts = {
  CategoryRows,
  Contacts,
  GameBrowser,
  GamesCount,
  GameTabs,
  HomeEnd,
  InfoBullets,
  InfoCards,
  JoinJackpot,
  LastTransactions,
  LongTimes,
  LotteryResults,
  ProductAdvantages,
  Service,
  StudioIntro
}
