import { destinationOf, gamePageRule } from '@/core/links.ts'
import { refreshBalance } from '@/features/wallet/api.ts'
import { configuration } from '@/services/configuration.ts'
import { followLink } from '@/services/links.ts'
import { showToast } from '@/services/popups.ts'
import { HandledError, NoResponse, SiteError } from '@/services/site.ts'
import { openWebPage } from '@/services/webPage.ts'
import { type Odd, type Provider, requestBet } from './api.ts'

/** How long a player may read why there is no bet, in milliseconds. */
const readingTime = 4000

/** What a bet on an outcome leads to: the bookmaker's own page, or the reason why there is none. */
export async function findBet(provider: Provider, market: string, odd: Odd): Promise<() => void> {
  try {
    const { address, message } = await requestBet(provider.key, market, odd)
    if (address) return () => showBetPage(address, provider.name)
    return () => showToast({ site: message }, readingTime)
  } catch (failure) {
    if (failure instanceof HandledError) return () => {}
    // Nothing was staked yet, so nobody has to look whether a lost question has arrived.
    const knowsWhy = failure instanceof SiteError && !(failure instanceof NoResponse)
    return () => showToast(knowsWhy ? failure.text : 'Something went wrong!', readingTime)
  }
}

function showBetPage(address: string, title: string): void {
  if (destinationOf(address) !== 'internal') return void followLink(address, title)
  openWebPage({
    title,
    content: address,
    rule: gamePageRule(configuration().remote?.baseUrl ?? ''),
    confirmClose: true,
    onClose: () => void refreshBalance()
  })
}
