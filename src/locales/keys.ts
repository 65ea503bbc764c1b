// Each feature has a file of texts in every language. The Indonesian tables are whole, so their keys are all there are.

type Tables = typeof import('./id/app.json') &
  typeof import('./id/auth.json') &
  typeof import('./id/categories.json') &
  typeof import('./id/clients.json') &
  typeof import('./id/deposit.json') &
  typeof import('./id/games.json') &
  typeof import('./id/help.json') &
  typeof import('./id/history.json') &
  typeof import('./id/home.json') &
  typeof import('./id/inbox.json') &
  typeof import('./id/member.json') &
  typeof import('./id/promotions.json') &
  typeof import('./id/referral.json') &
  typeof import('./id/register.json') &
  typeof import('./id/rewards.json') &
  typeof import('./id/tournament.json') &
  typeof import('./id/ui.json') &
  typeof import('./id/wallet.json') &
  typeof import('./id/withdraw.json')

/** The site's key of a text, or the English sentence itself. */
export type TextKey = keyof Tables & string

/** A text of the app; or any other text, such as a sentence of the site, which is translated if it is a key too. */
export type UiText = TextKey | { site: string }
