import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf, replyText } from '@/core/envelope.ts'
import { flag, type JsonRecord, record, records, text, texts } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { isSignedIn } from '@/services/session.ts'
import { SiteError, site, toFormData } from '@/services/site.ts'
import { bankLogoFile } from '@/ui/BankLogo.tsx'
import type { HolderRule, Method } from './bankAccountRules.ts'

/** What a player may register an account with. */
export interface AccountForm {
  /** Only those that the site offers, with at least one bank or e-wallet each. */
  kinds: { method: Method; banks: Bank[] }[]
  /** Who the site knows the player as; empty where it does not know yet. */
  holder: string
  holderRule: HolderRule
}

export interface Bank {
  name: string
  code: string
  logo: string
}

interface Offered {
  banks: unknown
  ewallets: unknown
  allowBank: unknown
  allowEwallet: unknown
  holder?: unknown
}

/** Each of the site's forms calls these things by names of its own. `answer` has what all of them call alike. */
export function readAccountForm(answer: JsonRecord, offered: Offered): AccountForm {
  const kinds = [
    { method: '5' as const, banks: flag(offered.allowBank) ? readBanks(offered.banks, 'bank') : [] },
    { method: '7' as const, banks: flag(offered.allowEwallet) ? readBanks(offered.ewallets, 'ewallet') : [] }
  ]
  return {
    kinds: kinds.filter(({ banks }) => banks.length > 0),
    holder: text(offered.holder).trim(),
    holderRule: { pattern: text(answer.accname_regex), message: text(record(answer.accname_requirement).message) }
  }
}

/** E-wallets may come as bare names. */
function readBanks(value: unknown, kind: 'bank' | 'ewallet'): Bank[] {
  const named = texts(value).map((name) => ({ name, code: name.toLowerCase().replaceAll(' ', '-') }))
  const described = records(value, 'bank_name', 'provider_name').map((bank) => ({
    name: text(bank.bank_name) || text(bank.provider_name),
    code: text(bank.bank_code) || text(bank.provider_name_slug)
  }))
  return [...described, ...named]
    .filter(({ name }) => name !== '')
    .map((bank) => ({ ...bank, logo: bankLogoFile(bank.code, kind) }))
}

/** For who has no account yet. */
export const firstAccountForm = queryOptions({
  queryKey: ['register-acc'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'register-acc',
      ({ data }) => {
        const answer = record(data)
        return readAccountForm(answer, {
          banks: answer.agent_banks,
          ewallets: answer.new_fund_banks_list,
          allowBank: answer.is_user_allow_bank,
          allowEwallet: answer.is_user_allow_e_wallet,
          holder: answer.fullName
        })
      },
      undefined,
      { success: 'data' }
    )
})

/** For one more account. */
export const accountForm = queryOptions({
  queryKey: ['regaccform'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'regaccform',
      (answer) =>
        readAccountForm(answer, {
          banks: answer.bank_arr,
          ewallets: answer.new_fund_banks_list,
          allowBank: answer.is_user_allow_bank,
          allowEwallet: answer.is_user_allow_e_wallet,
          holder: answer.user_full_name
        }),
      { type: '5' }
    )
})

const numberCheck = (method: string, acc_no: string) =>
  queryOptions({
    queryKey: ['checkAccNo', method, acc_no],
    retry: false,
    queryFn: async () => {
      const word = replyText(await site.sendRaw('checkAccNo', toFormData({ acc_no, method })))
      // Whoever tries again asks again.
      if (word === '') throw new SiteError('AccountNumberValidToast')
      return word
    }
  })

/** Why no money can go to a number. Only a yes of the site for this very number lets it pass. */
export async function validateAccountNumber(method: string, number: string): Promise<UiText | undefined> {
  const word = await queryClient.fetchQuery(numberCheck(method, number)).catch(() => undefined)
  if (word === undefined) return 'AccountNumberValidToast'
  if (word === 'true') return undefined
  return word === 'false' ? 'AccountNumberValidationError3' : { site: word }
}

export interface Account {
  method: string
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

/** Registers an account, and gives what the site says to that. */
export const addAccount = ({ method, bank, number, holder }: Account): Promise<string> =>
  site
    .send('add-user-bank', { method, acc_no: number, new_bank: bank, acc_name: holder.trim() }, messageOf, {
      success: accountError,
      dedupe: true,
      scope: 'item'
    })
    .finally(() => {
      // Whatever shows accounts asks for them anew. Also without an answer the new one may be there.
      void queryClient.invalidateQueries()
      void refreshProfile()
    })
