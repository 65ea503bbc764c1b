import { type ComponentType, lazy } from 'react'
import type { PageKey } from '../core/pages.ts'
import type { PageArgs } from '../services/navigation.ts'

/** What a screen is given: the page it stands for, since one screen may draw several, and what it was opened with. */
export interface ScreenProps {
  page: PageKey
  args: PageArgs
}

// Which screen draws which page. Each is a piece of its own, loaded when it is first opened.
export const screens: Partial<Record<PageKey, ComponentType<ScreenProps>>> = {
  Home: lazy(() => import('../features/home/HomePage.tsx')),
  'Hasil Togel': lazy(() => import('../features/home/panels/LotteryResultsPage.tsx')),
  ...(import.meta.env.DEV && { kit: lazy(() => import('../ui/kit/KitPage.tsx')) })
}
