import { type JsonRecord, record, text } from '@/core/read.ts'

/** Where the player pays: an address that returns JSON with the payment page, or the page itself. */
export interface PaymentTarget {
  address: string
  page: string
  /** The address may return the payment page itself instead of JSON. */
  mayBePage: boolean
  /** Addresses of the gateway that mean the payment has ended. */
  endings: string[]
}

/** The response to an order differs from gateway to gateway. */
export function readPaymentTarget(response: JsonRecord): PaymentTarget {
  const { pay_mode, host, orderNo, encrypted_data, pg_url } = record(response.data)
  const url = text(pg_url).replaceAll('\\', '')
  const isPrinted = text(pay_mode) === 'print'
  const parts = `${text(host)}?trans_id=${text(orderNo)}&pay=${text(encrypted_data)}`
  return {
    address: isPrinted ? text(host) && parts : url,
    page: typeof response.popup === 'string' ? text(response.popup) : '',
    mayBePage: isPrinted,
    endings: isPrinted ? endingsIn(url) : []
  }
}

/** If `pay_mode` is "print", `pg_url` is an HTML form. Its inputs SuccessURI and FailedURI contain the addresses. */
const endingsIn = (form: string): string[] =>
  (form.match(/<input\b[^>]*>/gi) ?? [])
    .filter((input) => ['SuccessURI', 'FailedURI'].includes(attribute(input, 'name')))
    .map((input) => attribute(input, 'value'))
    .filter(Boolean)

function attribute(tag: string, name: string): string {
  const found = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(tag)
  return (found?.slice(1).find(Boolean) ?? '').replaceAll('&amp;', '&')
}
