import { queryOptions } from '@tanstack/react-query'
import { describeError, type ErrorReader, errorIn } from '@/core/envelope.ts'
import { amount, formatAmount, optionalAmount } from '@/core/money.ts'
import { filled, type JsonRecord, list, number, record, text, texts } from '@/core/read.ts'
import { fundsState } from '@/features/wallet/api.ts'
import { queryClient } from '@/services/queryClient.ts'
import { HandledError, SiteError, site } from '@/services/site.ts'
import { withToken } from '../api.ts'
import { type Gateway, gatewaysIn } from '../paymentSections.ts'
import { type Promotion, readOffers } from '../promotions.ts'
import { formKey, trackDeposit } from '../trackDeposit.ts'
import { type PaymentTarget, readPaymentTarget } from './paymentTarget.ts'

// Deposits through a payment gateway, which asks for the money on a page of its own.

/** What it takes to deposit through one gateway. */
export const gatewayForm = (id: string) =>
  queryOptions({
    queryKey: [formKey, 'gateway', id],
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: async () => {
      const gateway = gatewaysIn((await queryClient.fetchQuery(fundsState)).json).find((gateway) => gateway.id === id)
      if (!gateway) throw new SiteError('This payment method is closed. Please choose another one.')
      return site
        .get(
          'account/load_deposit_form',
          ({ data }) => withToken({ gateway, ...readForm(gateway, record(data)) }),
          { isgateway: gateway.code, method: String(gateway.method), provider: '0', pgmethod: '0' },
          { success: 'data', scope: 'item' }
        )
        .catch(explain)
    }
  })

/** The reason follows, if there is one. */
function explain(failure: SiteError): never {
  if (failure instanceof HandledError) throw failure
  const details = failure.text === 'Failed to load data!' ? [] : [failure.message]
  throw new SiteError('Failed to load Payment Gateway Data', { ...failure, details })
}

export type GatewayForm = { gateway: Gateway } & ReturnType<typeof readForm>
export type GatewayBank = GatewayForm['banks'][number]

function readForm(gateway: Gateway, data: JsonRecord) {
  const hasRates = text(data.pgmethod).trim() === 'coin2pay'
  return {
    method: String(number(data.method, gateway.method)),
    token: text(data.deposit_token),
    banks: hasRates
      ? []
      : list(data.bank, (bank) => readBank(bank, record(data.bank_setting))).filter(({ name }) => name !== ''),
    /** What coins are worth, in place of banks. */
    rates: hasRates ? list(data.bank, readRate).filter(({ coin }) => coin !== '') : [],
    phones: texts(filled(data.user_hp, data.userhp)),
    offers: readOffers(data)
  }
}

const readBank = (told: JsonRecord, site: JsonRecord) => {
  const max = Math.min(...[told.max_amount, site.max].map((limit) => amount(limit) || Number.POSITIVE_INFINITY))
  const code = text(told.bank_code)
  return {
    told,
    /** A gateway may have several accounts with one bank. */
    id: [code, text(told.acc_code), text(told.bank_name)].join(' '),
    code,
    name: text(told.bank_name) || code,
    limits: {
      min: Math.max(amount(told.min_amount), amount(site.min)),
      max: Number.isFinite(max) ? max : undefined
    },
    takesPromotions: text(told.payment_type).trim() !== 'VA'
  }
}

const readRate = (json: JsonRecord) => ({
  coin: text(json.Token),
  network: text(json.Network),
  /** In dollars. */
  price: number(json.Price_Deposit),
  /** In the money of the site. */
  credit: number(json.Estimate_Given_Credit)
})

/** One gateway has to know from which number an e-wallet pays, if the player has one; a QR code tells it by itself. */
export const asksForNumber = ({ gateway, method, phones }: GatewayForm, bank: GatewayBank | undefined): boolean =>
  gateway.code === 'zenpay88' && method === '7' && phones.length > 0 && !!bank && bank.name.toLowerCase() !== 'qris'

export interface Payment {
  bank?: GatewayBank
  amount: string
  /** The number that an e-wallet pays from. */
  phone: string
  promotion?: Promotion
}

/** Orders a payment, and learns where it is paid. */
export const orderPayment = (form: GatewayForm, payment: Payment): Promise<PaymentTarget> =>
  trackDeposit(site.send('gatewaystore', fieldsOf(form, payment), readPaymentTarget, { success, movesMoney: true }))

/** An order without a payment page has failed, even if the site states a success. Its message is the reason. */
const success: ErrorReader = (body, status) => {
  const { address, page } = readPaymentTarget(record(body))
  return address || page ? errorIn(body, status, 'httpStatus') : describeError(body, status)
}

function fieldsOf(form: GatewayForm, { bank, amount, phone, promotion }: Payment): JsonRecord {
  const { gateway, method, token } = form
  const { bank_code = null, acc_code, standard_code = null, min_amount, max_amount } = bank?.told ?? {}
  const namesAccount = gateway.code === 'pay24u'
  return {
    gateway_method: gateway.code,
    method,
    ...((gateway.method !== 8 || namesAccount) && {
      bank_name: namesAccount ? `${text(bank_code)}^^${text(acc_code)}` : bank_code,
      standard: standard_code,
      min_amount: optionalAmount(min_amount) ?? null,
      max_amount: optionalAmount(max_amount) ?? null,
      deposite_amount: formatAmount(Number(amount), true)
    }),
    promo_event: promotion?.code ?? '0',
    termcondition: 'on',
    ...(gateway.code === 'zenpay88' && method === '7' && { acc_no: asksForNumber(form, bank) ? phone : '' }),
    deposit_token: token
  }
}
