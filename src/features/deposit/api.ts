import { queryOptions } from '@tanstack/react-query'
import { kindCodes } from '@/core/accountKinds.ts'
import { type ErrorReader, errorIn } from '@/core/envelope.ts'
import { filled, flag, id, isEmpty, type JsonRecord, number, record, records, text } from '@/core/read.ts'
import { fundsState } from '@/features/wallet/api.ts'
import { showAlert } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn, onNextPlayer } from '@/services/session.ts'
import { site, toFormData } from '@/services/site.ts'
import { fallbackMessage, SiteError } from '@/services/siteErrors.ts'
import { type Promotion, promotionsFor, readOffers } from './promotions.ts'
import { type SiteAccount, siteAccounts, updateAccount } from './siteAccounts.ts'
import { formKey, renewForm, trackDeposit } from './trackDeposit.ts'

// Deposits by bank transfer, e-wallet, phone credit or crypto, which the player then reports to the site.

const listedAccount = async (id: string): Promise<SiteAccount | undefined> =>
  siteAccounts((await queryClient.fetchQuery(fundsState)).json).find((account) => account.id === id)

/** The current data of an account to which players pay, so an old number must not show. Null if the site has closed it. */
export const currentAccount = (id: string) =>
  queryOptions({
    queryKey: ['bank_details', id],
    meta: { isProof: true },
    enabled: isSignedIn,
    refetchInterval: 5 * 60_000,
    queryFn: async () => {
      const listed = await listedAccount(id)
      if (!listed) return null
      return site
        .send(
          'bank_details',
          toFormData({ select_name: id, type: kindCodes[listed.kind] }),
          ({ data }) => updateAccount(listed, record(record(data).detailsArray)),
          { isRepeatable: true }
        )
        .catch(() => listed)
    }
  })

/** Settles with the response to the last transfer. */
let pendingTransfer: Promise<unknown> = Promise.resolve()
onNextPlayer(() => {
  pendingTransfer = Promise.resolve()
})

/** The site accepts only the form that it sent last. So a transfer that is still being sent comes first. */
export async function loadForm<Form extends { token: string }>(
  read: (data: JsonRecord) => Form,
  query: Record<string, string>
): Promise<Form> {
  await pendingTransfer
  // The other forms load again when they open.
  void queryClient.invalidateQueries({ queryKey: [formKey], type: 'inactive', refetchType: 'none' })
  const readWithToken = ({ data }: JsonRecord) => {
    const form = read(record(data))
    // The site accepts no deposit without the token of its form, so a form without one counts as not loaded.
    return form.token === '' ? undefined : form
  }
  return site.get('account/load_deposit_form', readWithToken, query, { success: 'data' })
}

/** The form for a deposit to one account of the site, with its promotions. */
export const depositForm = (id: string) =>
  queryOptions({
    queryKey: [formKey, id],
    meta: { isOneTime: true },
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: async () => {
      const listed = await listedAccount(id)
      if (!listed) throw new SiteError('This account is closed. Please choose another one.')
      const method = kindCodes[listed.kind]
      const [form, promotions, account] = await Promise.all([
        loadForm(readForm, { isgateway: '0', method, provider: id }),
        promotionsFor(id, method),
        queryClient.fetchQuery(currentAccount(id))
      ])
      // If the form has no promotions, none can be chosen, even if the other response lists some.
      const list = form.offers.list.length > 0 && promotions ? promotions : form.offers.list
      return { ...form, account: account ?? listed, offers: { ...form.offers, list } }
    }
  })

const readForm = (data: JsonRecord) => ({
  token: text(data.deposit_token),
  ownAccounts: records(data.userBanks, 'provider_name', 'acc_no')
    .map((json) => ({
      id: id(json, '_id'),
      bank: text(filled(json.provider_name, json.bank_name)),
      number: text(json.acc_no),
      method: number(json.method)
    }))
    .filter(({ id, method }) => id !== '' && method !== 0),
  mayAddAccount:
    flag(data.is_allow_add_fundacc) && (flag(data.user_bank_add_status) || flag(data.user_ewallet_add_status)),
  offers: readOffers(data)
})

export type DepositForm = { account: SiteAccount } & ReturnType<typeof readForm>

export interface Deposit {
  amount: string
  /** The id of the player's account that the money comes from. Only bank transfers need it. */
  from: string
  reference: string
  receipt?: File
  promotion?: Promotion
}

export function sendDeposit(form: DepositForm, deposit: Deposit): Promise<void> {
  const { account, token } = form
  const { amount, from, reference, receipt, promotion } = deposit
  const { kind, id } = account
  const fields = toFormData({
    deposite_amount: amount,
    bank_name: id,
    ref_no: reference.trim(),
    ...(promotion && { promo_event: promotion.id }),
    bank_user_id: kind === 'bank' ? from : '0',
    deposite_method: kindCodes[kind],
    termcondition: 'on',
    deposit_token: token,
    ...(kind === 'phoneCredit' && { deposit_type: '0' }),
    ...(kind === 'topUp' && { deposit_type: '1' }),
    // The site accepts every kind of picture, but only under this type.
    ...(receipt && { receipt: new File([receipt], receipt.name, { type: 'image/png' }) })
  })
  const sent = site.send('deposits_store', fields, undefined, {
    title: 'MenuDeposit',
    success: depositError,
    movesMoney: true
  })
  pendingTransfer = sent.catch(() => {})
  return trackDeposit(form, sent).catch(explainDepositError)
}

/** A message alone is no error here. Field errors are, unless the response also states a success. */
const depositError: ErrorReader = (body, status) =>
  errorIn(body, status, isEmpty(record(body).errors) ? 'httpStatus' : 'stated')

/** The site sends this sentence as a part of longer messages, but only the sentence itself has a translation. */
const unfinished = 'Deposit anda belum selesai, Harap tunggu atau kirim lagi setelah 5 menit.'

function explainDepositError(failure: SiteError): never {
  if (failure.message.includes(unfinished)) throw new SiteError({ literal: unfinished }, failure)
  return fallbackMessage('PaymentDepositError')(failure)
}

/** Always fetches a new form, since the site accepts each one only once. */
export const fetchDepositForm = (account: string): Promise<DepositForm> =>
  queryClient.fetchQuery({ ...depositForm(account), staleTime: 0 }).catch((failure) => {
    // The site may have sent it all the same. Then it no longer accepts the form on the screen.
    void renewForm()
    throw failure
  })

export const confirmIfOffline = async ({ account }: DepositForm): Promise<boolean> =>
  !account.offline || showAlert({ tone: 'warning', body: 'offlineBankError', cancel: 'cancel' })
