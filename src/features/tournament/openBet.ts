import { destinationOf, gamePageRule } from '@/core/links.ts'
import { refreshBalance } from '@/features/wallet/api.ts'
import { configuration } from '@/services/configuration.ts'
import { followLink } from '@/services/links.ts'
import { showToast } from '@/services/popups.ts'
import { HandledError, SiteError } from '@/services/siteErrors.ts'
import { openWebPage } from '@/services/webPage.ts'
import { type Odd, type Provider, requestBet } from './api.ts'

/** How long the toast with an error stays, in ms. */
const toastDuration = 4000

/** Returns a function that opens the bookmaker's page or, if there is none, shows the reason. */
export async function findBet(provider: Provider, market: string, odd: Odd): Promise<() => void> {
  try {
    const { address, message } = await requestBet(provider.key, market, odd)
    if (address) return () => showBetPage(address, provider.name)
    return () => showToast({ site: message }, toastDuration)
  } catch (failure) {
    if (failure instanceof HandledError) return () => {}
    return () => showToast(failure instanceof SiteError ? failure.text : 'Something went wrong!', toastDuration)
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
