import type { PageKey } from '@/core/pages.ts'
import type { PageArgs } from '@/services/navigation.ts'
import type { PieceOf } from '@/ui/Piece.tsx'

/** What a screen is given: the page it stands for, since one screen may draw several, and what it was opened with. */
export interface ScreenProps {
  page: PageKey
  args: PageArgs
}

const category = () => import('@/features/games/CategoryPage.tsx')
const forcedPassword = () => import('@/features/auth/ForcedPasswordPage.tsx')
const studio = () => import('@/features/games/StudioPage.tsx')

/** What players open first from the home page. */
export const likelyNext = [category, studio]

// Which screen draws which page. Each is loaded when it is first opened; only the home page comes with the app.
export const screens: Partial<Record<PageKey, PieceOf<ScreenProps>>> = {
  slots: category,
  lottery: category,
  casino: category,
  live: category,
  p2p: category,
  others: category,
  sports: category,
  rng: category,
  cockfight: category,
  'fish-hunter': category,
  king4d: category,
  keno: category,
  '3d-games': category,
  'e-games': category,
  SlotsProvider: studio,
  FishProvider: studio,
  gamesBehind: () => import('@/features/games/GamesBehindPage.tsx'),
  game: () => import('@/features/games/GamePage.tsx'),
  'Hasil Togel': () => import('@/features/home/panels/LotteryResultsPage.tsx'),
  ForgotResetPassword: () => import('@/features/auth/ResetPasswordPage.tsx'),
  ResetPasswordPath: forcedPassword,
  Password: forcedPassword,
  ChangeUsernamePath: () => import('@/features/auth/NewUserNamePage.tsx'),
  getPhoneNumber: () => import('@/features/auth/UpdateDetailsPage.tsx'),
  security: () => import('@/features/auth/TwoFactorPage.tsx'),
  webPage: () => import('./LinkPage.tsx'),
  webviewScreenPath: () => import('./CustomPage.tsx'),
  ...(import.meta.env.DEV && { kit: () => import('@/ui/kit/KitPage.tsx') })
}
