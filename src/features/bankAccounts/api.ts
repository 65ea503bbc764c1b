import { queryOptions } from '@tanstack/react-query'
import { type AccountKind, kindCodes } from '@/core/accountKinds.ts'
import { type ErrorReader, errorIn, messageOf, replyText } from '@/core/envelope.ts'
import { flag, type JsonRecord, record, records, text, texts } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { site, toFormData } from '@/services/site.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { bankLogoFile } from '@/ui/BankLogo.tsx'
import type { HolderRule } from './bankAccountRules.ts'

/** The choices and rules of a form that adds an account. */
export interface AccountForm {
  /** Only those that the site offers, with at least one bank or e-wallet each. */
  kinds: { kind: AccountKind; banks: Bank[] }[]
  /** The player's name, if the site knows it; otherwise empty. */
  holder: string
  holderRule: HolderRule
}

export interface Bank {
  name: string
  code: string
  /** Empty if the bank has none. */
  shortName: string
  logo: string
}

interface Offered {
  banks: unknown
  ewallets: unknown
  allowBank: unknown
  allowEwallet: unknown
  holder?: unknown
}

/** The fields in `offered` have other names in each endpoint. The fields that all endpoints share come from `response`. */
export function readAccountForm(response: JsonRecord, offered: Offered): AccountForm {
  const kinds = [
    { kind: 'bank' as const, banks: flag(offered.allowBank) ? readBanks(offered.banks, 'bank') : [] },
    { kind: 'ewallet' as const, banks: flag(offered.allowEwallet) ? readBanks(offered.ewallets, 'ewallet') : [] }
  ]
  return {
    kinds: kinds.filter(({ banks }) => banks.length > 0),
    holder: text(offered.holder).trim(),
    holderRule: { pattern: text(response.accname_regex), message: text(record(response.accname_requirement).message) }
  }
}

/** Some sites send e-wallets as plain names. */
export function readBanks(value: unknown, kind: AccountKind): Bank[] {
  const named = texts(value).map((name) => ({ name, code: name.toLowerCase().replaceAll(' ', '-'), shortName: '' }))
  const described = records(value, 'bank_name', 'provider_name').map((bank) => ({
    name: text(bank.bank_name) || text(bank.provider_name),
    code: text(bank.bank_code) || text(bank.provider_name_slug),
    shortName: text(bank.short_bank_name)
  }))
  return [...described, ...named]
    .filter(({ name }) => name !== '')
    .map((bank) => ({ ...bank, logo: bankLogoFile(bank.code, kind) }))
}

export const firstAccountForm = queryOptions({
  queryKey: ['register-acc'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'register-acc',
      ({ data }) => {
        const response = record(data)
        return readAccountForm(response, {
          banks: response.agent_banks,
          ewallets: response.new_fund_banks_list,
          allowBank: response.is_user_allow_bank,
          allowEwallet: response.is_user_allow_e_wallet,
          holder: response.fullName
        })
      },
      undefined,
      { success: 'data' }
    )
})

/** For all accounts after the first. */
export const accountForm = queryOptions({
  queryKey: ['regaccform'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'regaccform',
      (response) =>
        readAccountForm(response, {
          banks: response.bank_arr,
          ewallets: response.new_fund_banks_list,
          allowBank: response.is_user_allow_bank,
          allowEwallet: response.is_user_allow_e_wallet,
          holder: response.user_full_name
        }),
      { type: kindCodes.bank }
    )
})

const numberCheck = (kind: AccountKind, acc_no: string) =>
  queryOptions({
    queryKey: ['checkAccNo', kind, acc_no],
    retry: false,
    queryFn: async () => {
      const reply = replyText(await site.sendRaw('checkAccNo', toFormData({ acc_no, method: kindCodes[kind] })))
      // Throw, so that an empty response is not cached.
      if (reply === '') throw new SiteError('AccountNumberValidToast')
      return reply
    }
  })

/** Returns an error unless the site confirms the number. No response is an error too. */
export async function validateAccountNumber(kind: AccountKind, number: string): Promise<UiText | undefined> {
  const reply = await queryClient.fetchQuery(numberCheck(kind, number)).catch(() => undefined)
  if (reply === undefined) return 'AccountNumberValidToast'
  if (reply === 'true') return undefined
  return reply === 'false' ? 'AccountNumberValidationError3' : { literal: reply }
}

export interface Account {
  kind: AccountKind
  bank: string
  number: string
  holder: string
}

/** A success has "data", which may be an empty list, and its text in "m". A "message" is always an error. */
const accountError: ErrorReader = (body, status) => {
  const { data, message } = record(body)
  const isAdded = data !== undefined && data !== null && text(message) === ''
  return errorIn(body, status, isAdded ? 'httpStatus' : 'stated')
}

export const addAccount = ({ kind, bank, number, holder }: Account): Promise<string> =>
  site.send(
    'add-user-bank',
    { method: kindCodes[kind], acc_no: number, new_bank: bank, acc_name: holder.trim() },
    messageOf,
    { title: kind === 'bank' ? 'New bank account' : 'newBank', success: accountError }
  )
