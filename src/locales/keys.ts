// The Indonesian tables are complete, so they define the keys. A new file in `id/` has to be added here.

type Tables = typeof import('./id/app.json') &
  typeof import('./id/auth.json') &
  typeof import('./id/categories.json') &
  typeof import('./id/clients.json') &
  typeof import('./id/controls.json') &
  typeof import('./id/deposit.json') &
  typeof import('./id/games.json') &
  typeof import('./id/help.json') &
  typeof import('./id/history.json') &
  typeof import('./id/home.json') &
  typeof import('./id/inbox.json') &
  typeof import('./id/member.json') &
  typeof import('./id/panels.json') &
  typeof import('./id/promotions.json') &
  typeof import('./id/referral.json') &
  typeof import('./id/register.json') &
  typeof import('./id/rewards.json') &
  typeof import('./id/tournament.json') &
  typeof import('./id/ui.json') &
  typeof import('./id/wallet.json') &
  typeof import('./id/withdraw.json')

/** A key that the site uses, or the English sentence itself. */
export type TextKey = keyof Tables & string

/** A text of the app; or a literal one, such as a message of the site, which is translated if it is also a key. */
export type UiText = TextKey | { literal: string }
