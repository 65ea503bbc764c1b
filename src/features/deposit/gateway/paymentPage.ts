import { brand } from '@/core/brand.ts'
import { paymentPageRule, webContentOf } from '@/core/links.ts'
import { record, text } from '@/core/read.ts'
import { configuration } from '@/services/configuration.ts'
import { exchange } from '@/services/exchange.ts'
import { openPage } from '@/services/navigation.ts'
import { leaveFor } from '@/services/outside.ts'
import { sessionNumber } from '@/services/session.ts'
import { headers, SessionLost, SiteError } from '@/services/site.ts'
import { openWebPage } from '@/services/webPage.ts'
import { refreshMoney } from '../payIn.ts'
import type { Directions } from './directions.ts'
import { gatewayName } from './names.ts'

const apiAddress = () => configuration().remote?.baseUrl ?? ''

/** The payment is ordered, and only the list of payments leads to it now. */
export const noPaymentPage =
  'The payment page did not open. Your payment waits under Transfer: please look there first.'

/** The page on which the player pays, as an address or as HTML. */
export async function findPaymentPage({ address, page, printed }: Directions): Promise<string> {
  if (address === '') return page
  const session = sessionNumber()
  const found = await ask(address).catch(() => undefined)
  if (session !== sessionNumber()) throw new SessionLost('Session Expired')
  const { html, url } = record(record(found?.body).data)
  const isPage = printed && found?.status === 200 && found.body === undefined
  const content = text(html) || text(url) || (isPage ? address : '')
  if (content !== '') return content
  throw new SiteError(noPaymentPage)
}

/** A gateway gets nothing that speaks for the player at the site. */
async function ask(address: string) {
  const isOwn = new URL(address).origin === new URL(apiAddress()).origin
  const { 'X-CSRF-TOKEN': _, 'x-api-key': __, ...common } = headers(true)
  const init: RequestInit = { headers: isOwn ? headers(true) : common, credentials: isOwn ? 'include' : 'omit' }
  return exchange(address, { ...init, cache: 'no-store' }, 30_000)
}

/** Lets the player pay. How it stands afterwards, the list of payments shows, however the page was left. */
export function openPaymentPage(gateway: string, content: string, endings: string[]): void {
  const page = webContentOf(content)
  if (gateway === brand.outsideGateway && page && 'address' in page) {
    void leaveFor(page.address)
    openPage('transfer')
    return
  }
  openWebPage({
    content,
    title: gatewayName(gateway),
    ask: true,
    headers: { 'pg-custom': apiAddress() },
    rule: paymentPageRule(apiAddress(), ...endings),
    onClose: () => {
      void refreshMoney()
      openPage('transfer')
    }
  })
}
