import { brand } from '@/core/brand.ts'
import { messageOf } from '@/core/envelope.ts'
import { paymentPageRule, webContentOf } from '@/core/links.ts'
import { record, text } from '@/core/read.ts'
import { configuration, loadableUrl } from '@/services/configuration.ts'
import { openPage } from '@/services/navigation.ts'
import { openExternalOrWarn } from '@/services/phone/openExternal.ts'
import { isStillOn, useRoute } from '@/services/route.ts'
import { sessionId } from '@/services/session.ts'
import { fetchJson } from '@/services/site/fetchJson.ts'
import { publicHeaders, siteHeaders } from '@/services/site/siteTransport.ts'
import { HandledError, SessionLost, SiteError } from '@/services/siteErrors.ts'
import { openWebPage } from '@/services/webPage.ts'
import { renewForm } from '../trackDeposit.ts'
import { type GatewayForm, orderPayment, type Payment } from './api.ts'
import { gatewayName } from './names.ts'
import type { PaymentTarget } from './paymentTarget.ts'

const apiAddress = () => configuration().remote?.baseUrl ?? ''

interface OrderedPage {
  page: string
  /** Addresses that mean the payment has ended. */
  endings: string[]
}

let lastOrder: Promise<OrderedPage> | undefined

/**
 * Orders a payment and finds its page. If this fails, but the page of a newer payment has opened meanwhile, the error is not
 * shown: it would seem to be about the newer payment. The list of payments has both.
 */
export async function orderPage(form: GatewayForm, payment: Payment): Promise<OrderedPage> {
  const order = orderAndFind(form, payment)
  lastOrder = order
  try {
    return await order
  } catch (failure) {
    const newerPage = lastOrder !== order && (await lastOrder.catch(() => undefined))
    throw newerPage ? new HandledError(noPaymentPage) : failure
  }
}

async function orderAndFind(form: GatewayForm, payment: Payment): Promise<OrderedPage> {
  const formRoute = useRoute.getState()
  const target = await orderPayment(form, payment)
  try {
    const page = await findPaymentPage(target)
    // The payment page opens only over the form that has ordered it.
    if (!isStillOn(formRoute)) throw new SiteError(noPaymentPage)
    return { page, endings: target.endings }
  } catch (failure) {
    // The site has accepted the form, which stays open.
    void renewForm()
    throw failure
  }
}

/** The payment is ordered already, and the player can still open it from the list of payments. */
const noPaymentPage =
  'The payment page did not open. Your payment waits under Transfer: please look there before you try again.'

/** Returns the address of the page, or the page itself as HTML. */
async function findPaymentPage({ address, page, mayBePage }: PaymentTarget): Promise<string> {
  if (address === '') return page
  const session = sessionId()
  const found = await fetchPageInfo(address).catch(() => undefined)
  if (session !== sessionId()) throw new SessionLost()
  const { html, url } = record(record(found?.body).data)
  const isPage = mayBePage && found?.status === 200 && found.body === undefined
  const content = text(html) || text(url) || (isPage ? address : '')
  if (content !== '') return content
  const reason = messageOf(record(found?.body))
  throw new SiteError(noPaymentPage, { details: reason ? [{ literal: reason }] : [] })
}

/** Cookies and tokens go only to the site itself, never to a gateway. */
async function fetchPageInfo(address: string) {
  const isOwn = new URL(address).origin === new URL(apiAddress()).origin
  const init: RequestInit = isOwn
    ? { headers: siteHeaders(), credentials: 'include' }
    : { headers: publicHeaders(), credentials: 'omit' }
  return fetchJson(loadableUrl(address), { ...init, cache: 'no-store' }, 30_000)
}

/** However the player leaves the page, the list of payments follows, as it shows whether the payment has arrived. */
export function openPaymentPage(gateway: string, content: string, endings: string[]): void {
  const page = webContentOf(content)
  if (gateway === brand.externalGateway && page && 'address' in page) {
    void openExternalOrWarn(page.address)
    openPage('transfer')
    return
  }
  openWebPage({
    content,
    title: gatewayName(gateway),
    confirmClose: true,
    savesPictures: true,
    headers: { 'pg-custom': apiAddress() },
    rule: paymentPageRule(apiAddress(), ...endings),
    onClose: () => openPage('transfer')
  })
}
