import { queryOptions } from '@tanstack/react-query'
import { kindCodes } from '@/core/accountKinds.ts'
import { describeError, type ErrorReader, errorIn } from '@/core/envelope.ts'
import { amount, formatAmount, limit, wholeLimits } from '@/core/money.ts'
import { filled, type JsonRecord, list, number, record, text, texts } from '@/core/read.ts'
import { fundsState } from '@/features/wallet/api.ts'
import { queryClient } from '@/services/queryClient.ts'
import { site } from '@/services/site.ts'
import { HandledError, SiteError } from '@/services/siteErrors.ts'
import { loadForm } from '../api.ts'
import { type Gateway, gatewaysIn } from '../paymentSections.ts'
import { type Promotion, readOffers } from '../promotions.ts'
import { formKey, trackDeposit } from '../trackDeposit.ts'
import { type PaymentTarget, readPaymentTarget } from './paymentTarget.ts'

// Deposits through a payment gateway: the player pays on the gateway's own page.

export const gatewayForm = (id: string) =>
  queryOptions({
    queryKey: [formKey, 'gateway', id],
    meta: { isOneTime: true },
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: async () => {
      const gateway = gatewaysIn((await queryClient.fetchQuery(fundsState)).json).find((gateway) => gateway.id === id)
      if (!gateway) throw new SiteError('This payment method is closed. Please choose another one.')
      const query = { isgateway: gateway.code, method: kindCodes[gateway.kind], provider: '0', pgmethod: '0' }
      return loadForm((data) => ({ gateway, ...readForm(gateway, data) }), query).catch(explainFormError)
    }
  })

/** Puts a general message first. The reason follows, if the site gives one. Without a response, the message is about that. */
function explainFormError(failure: SiteError): never {
  if (failure instanceof HandledError || failure.status === 0) throw failure
  const details = failure.isUnexplained ? [] : [failure.text]
  throw new SiteError('Failed to load Payment Gateway Data', { ...failure, details })
}

export type GatewayForm = { gateway: Gateway } & ReturnType<typeof readForm>
export type GatewayBank = GatewayForm['banks'][number]

function readForm(gateway: Gateway, data: JsonRecord) {
  const hasRates = text(data.pgmethod).trim() === 'coin2pay'
  return {
    method: String(number(data.method) || kindCodes[gateway.kind]),
    token: text(data.deposit_token),
    banks: hasRates
      ? []
      : list(data.bank, (bank) => readBank(bank, record(data.bank_setting))).filter(({ name }) => name !== ''),
    /** The exchange rates of a crypto gateway, which has no banks. */
    rates: hasRates ? list(data.bank, readRate).filter(({ coin }) => coin !== '') : [],
    phones: texts(filled(data.user_hp, data.userhp)),
    offers: readOffers(data)
  }
}

const readBank = (json: JsonRecord, setting: JsonRecord) => {
  const max = Math.min(...[json.max_amount, setting.max].map((value) => limit(value) || Number.POSITIVE_INFINITY))
  const code = text(json.bank_code)
  return {
    json,
    /** A gateway may have several accounts with one bank. */
    id: [code, text(json.acc_code), text(json.bank_name)].join(' '),
    code,
    name: text(json.bank_name) || code,
    limits: wholeLimits(
      Math.max(limit(json.min_amount) ?? 0, limit(setting.min) ?? 0),
      Number.isFinite(max) ? max : undefined
    ),
    allowsPromotions: text(json.payment_type).trim() !== 'VA'
  }
}

const readRate = (json: JsonRecord) => ({
  coin: text(json.Token),
  network: text(json.Network),
  /** In dollars. */
  price: amount(json.Price_Deposit),
  /** In the site's currency. */
  credit: amount(json.Estimate_Given_Credit)
})

/** One gateway needs the phone number of the e-wallet, if the player has one. With QRIS it finds the number itself. */
export const needsPhoneNumber = ({ gateway, method, phones }: GatewayForm, bank: GatewayBank | undefined): boolean =>
  gateway.code === 'zenpay88' &&
  method === kindCodes.ewallet &&
  phones.length > 0 &&
  !!bank &&
  bank.name.toLowerCase() !== 'qris'

export interface Payment {
  bank?: GatewayBank
  amount: string
  /** The phone number of the e-wallet that pays. */
  phone: string
  promotion?: Promotion
}

export const orderPayment = (form: GatewayForm, payment: Payment): Promise<PaymentTarget> =>
  trackDeposit(
    form,
    site.send('gatewaystore', fieldsOf(form, payment), readPaymentTarget, {
      title: 'MenuDeposit',
      success: orderError,
      // The statement does not say that the player still has to pay.
      ifUnclear:
        'The site did not confirm this. Your payment may be under Transfer, next to Withdraw: please look there before you try again.'
    })
  )

/** An order without a payment page has failed, even if the site states a success. Its message is the reason. */
const orderError: ErrorReader = (body, status) => {
  const { address, page } = readPaymentTarget(record(body))
  return address || page ? errorIn(body, status, 'httpStatus') : describeError(body, status)
}

function fieldsOf(form: GatewayForm, { bank, amount, phone, promotion }: Payment): JsonRecord {
  const { gateway, method, token } = form
  const { bank_code = null, acc_code, standard_code = null, min_amount, max_amount } = bank?.json ?? {}
  const sendsAccount = gateway.code === 'pay24u'
  return {
    gateway_method: gateway.code,
    method,
    ...((gateway.kind !== 'crypto' || sendsAccount) && {
      bank_name: sendsAccount ? `${text(bank_code)}^^${text(acc_code)}` : bank_code,
      standard: standard_code,
      min_amount: limit(min_amount) ?? null,
      max_amount: limit(max_amount) ?? null,
      deposite_amount: formatAmount(Number(amount), true)
    }),
    promo_event: promotion?.code ?? '0',
    termcondition: 'on',
    ...(gateway.code === 'zenpay88' &&
      method === kindCodes.ewallet && { acc_no: needsPhoneNumber(form, bank) ? phone : '' }),
    deposit_token: token
  }
}
