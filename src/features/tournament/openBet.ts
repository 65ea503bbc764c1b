import { withScheme } from '@/core/contactLinks.ts'
import { destinationOf, gamePageRule } from '@/core/links.ts'
import type { UiText } from '@/locales/keys.ts'
import { configuration, siteAddress } from '@/services/configuration.ts'
import { followLink } from '@/services/links.ts'
import { showToast } from '@/services/popups.ts'
import { HandledError, SiteError } from '@/services/siteErrors.ts'
import { openWebPage } from '@/services/webPage.ts'
import { type Odd, type Provider, requestBet } from './api.ts'

/** How long the toast with an error stays, in ms. */
const toastDuration = 4000

/**
 * Returns a function that opens the bookmaker's page or, if there is none, shows the reason and loads the odds again: the
 * price may have changed.
 */
export async function findBet(
  provider: Provider,
  market: string,
  odd: Odd,
  reloadOdds: () => unknown
): Promise<() => void> {
  const refuse = (reason: UiText) => () => {
    showToast(reason, toastDuration)
    void reloadOdds()
  }
  try {
    const { address, message } = await requestBet(provider.key, market, odd)
    return address ? () => showBetPage(address, provider.name) : refuse({ literal: message })
  } catch (failure) {
    if (failure instanceof HandledError) return () => {}
    return refuse(failure instanceof SiteError ? failure.text : 'Something went wrong!')
  }
}

function showBetPage(link: string, title: string): void {
  const address = link.startsWith('/') ? siteAddress(link) : withScheme(link)
  if (destinationOf(address) !== 'internal') return void followLink(address, title)
  openWebPage({
    title,
    content: address,
    rule: gamePageRule(configuration().remote?.baseUrl ?? ''),
    confirmClose: true
  })
}
