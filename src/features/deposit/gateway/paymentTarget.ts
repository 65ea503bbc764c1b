import { type JsonRecord, record, text } from '@/core/read.ts'

/** Where a payment is made: an address that tells its page, or the page itself. */
export interface PaymentTarget {
  address: string
  page: string
  /** What lies at the address may be the page itself. */
  printed: boolean
  /** Addresses of the gateway's own at which the payment ends. */
  endings: string[]
}

/** Reads them from the answer to an order; each gateway has a way of its own. */
export function readPaymentTarget(answer: JsonRecord): PaymentTarget {
  const { pay_mode, host, orderNo, encrypted_data, pg_url } = record(answer.data)
  const told = text(pg_url).replaceAll('\\', '')
  const printed = text(pay_mode) === 'print'
  const parts = `${text(host)}?trans_id=${text(orderNo)}&pay=${text(encrypted_data)}`
  return {
    address: printed ? text(host) && parts : told,
    page: typeof answer.popup === 'string' ? text(answer.popup) : '',
    printed,
    endings: printed ? endingsIn(told) : []
  }
}

/** Instead of an address, `pg_url` holds a form. Two of its inputs have the addresses as their values. */
const endingsIn = (form: string): string[] =>
  (form.match(/<input\b[^>]*>/gi) ?? [])
    .filter((input) => ['SuccessURI', 'FailedURI'].includes(attribute(input, 'name')))
    .map((input) => attribute(input, 'value'))
    .filter(Boolean)

function attribute(tag: string, name: string): string {
  const found = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s"'>]+))`, 'i').exec(tag)
  return (found?.slice(1).find(Boolean) ?? '').replaceAll('&amp;', '&')
}
