import { findGame } from '@/core/game.ts'
import { openGame } from '@/features/games/openGame.ts'
import { configuration } from '@/services/configuration.ts'
import { askToSignIn, openPage, openPanel } from '@/services/navigation.ts'
import { isSignedIn } from '@/services/session.ts'
import { openWebPage } from '@/services/webPage.ts'
import { type Banner, bannerTarget } from './banners.ts'

export function openBanner(banner: Pick<Banner, 'link' | 'promotion' | 'title'>): void {
  const target = bannerTarget(banner)
  if (!target) return
  if ('promotion' in target) openPage('promotions', target)
  else if ('page' in target) openPage(target.page)
  else if ('address' in target) openWebPage({ content: target.address, title: banner.title })
  else if ('game' in target) {
    const game = findGame(configuration().siteRecord, target.game.category, target.game.code)
    if (game) void openGame(game)
  } else if (target.needsPlayer && !isSignedIn()) void askToSignIn()
  else openPanel(target.panel)
}
