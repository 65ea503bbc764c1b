import { paymentPageRule } from '@/core/links.ts'
import { configuration, siteAddress } from '@/services/configuration.ts'
import { showToast } from '@/services/popups.ts'
import { openWebPage } from '@/services/webPage.ts'

/** Opens the page where a transfer is paid. `actions` is HTML of the site that contains the link. */
export function openPayment(actions: string): void {
  const link = new DOMParser().parseFromString(actions, 'text/html').querySelector('a')?.getAttribute('href')
  const address = link ? siteAddress(link) : ''
  const baseUrl = configuration().remote?.baseUrl ?? ''
  if (!/^https?:/.test(address)) showToast('This link cannot be opened here.')
  else
    openWebPage({
      content: address,
      title: '',
      confirmClose: true,
      savesPictures: true,
      headers: { 'pg-custom': baseUrl },
      rule: paymentPageRule(baseUrl)
    })
}
