import { amount, limit, wholeLimits } from '@/core/money.ts'
import { flag, id, type JsonRecord, list, record, records, text } from '@/core/read.ts'
import { type PopupPromotion, readFundsBanner } from '@/features/banners/banners.ts'
import { bankLogoFile } from '@/ui/BankLogo.tsx'

interface Account {
  id: string
  bank: string
  number: string
  logo: string
}

export type BankKind = 'bank' | 'ewallet'

interface Bank {
  name: string
  /** Decides how many digits an account number has. Empty for e-wallets. */
  code: string
  logo: string
  /** All names that the site uses for this bank. */
  names: string[]
}

interface Network {
  name: string
  /** The name that the player sees. */
  label: string
  /** The price that the site pays for one coin; 0 if it is unknown. */
  rate: number
}

export interface WithdrawalInfo {
  /** Valid for one withdrawal. */
  token: string
  holder: string
  limits: { min: number; max?: number }
  notice: string
  /** While a promotion runs, nothing can be withdrawn. */
  hasPromotion: boolean
  accounts: Account[]
  banks: Record<BankKind, Bank[]>
  /** The kinds of account that the player may add. */
  newKinds: BankKind[]
  coins: { name: string; networks: Network[] }[]
  popupBanner?: PopupPromotion
}

const readBank = (kind: BankKind, name: unknown, code: unknown, ...others: unknown[]): Bank => ({
  name: text(name),
  code: kind === 'bank' ? text(code) : '',
  logo: bankLogoFile(text(code), kind),
  names: [name, code, ...others].map((named) => text(named))
})

export function readWithdrawalInfo(json: JsonRecord): WithdrawalInfo {
  const banks = {
    bank: records(json.banks, 'bank_name').map((bank) =>
      readBank('bank', bank.bank_name, bank.bank_code, bank.short_bank_name)
    ),
    ewallet: records(json.fund_methods, 'provider_name').map((wallet) =>
      readBank('ewallet', wallet.provider_name, wallet.provider_name_slug)
    )
  }
  const accounts = records(json.user_banks, 'provider_name', 'acc_no')
  const known = [...banks.ewallet, ...banks.bank]
  return {
    token: text(json.withdraw_token),
    holder: text(json.user_full_name),
    limits: wholeLimits(limit(json.min_wd), limit(json.max_wd)),
    notice: text(json.withdraw_notice),
    hasPromotion: flag(json.is_user_promotion),
    accounts: accounts
      .filter(({ status }) => flag(status))
      .map((account) => ({
        id: id(account),
        bank: text(account.provider_name),
        number: text(account.acc_no),
        logo: known.find(({ names }) => names.includes(text(account.provider_name)))?.logo ?? ''
      }))
      .filter(({ id, bank }) => id !== '' && bank !== ''),
    banks: {
      bank: banks.bank.filter(({ name }) => name !== ''),
      ewallet: banks.ewallet.filter(({ name }) => name !== '')
    },
    newKinds: readNewKinds(json, accounts.length === 0),
    coins: text(json.ext_withdraw) === 'coin2pay' ? readCoins(record(json.cryptoTokenList)) : [],
    popupBanner: readFundsBanner(record(json.popup_banner))
  }
}

/** The first account must be at a bank. */
function readNewKinds(json: JsonRecord, isFirst: boolean): BankKind[] {
  const bank = flag(json.user_bank_add_status)
  const ewallet = flag(json.user_ewallet_add_status)
  if (isFirst) return bank || ewallet ? ['bank'] : []
  return [...(bank ? ['bank' as const] : []), ...(ewallet ? ['ewallet' as const] : [])]
}

const readCoins = (coins: JsonRecord) =>
  Object.entries(coins)
    .map(([name, networks]) => ({
      name,
      networks: list(networks, (network) => network)
        .filter(({ CanWithdrawal }) => flag(CanWithdrawal, true))
        .map(({ Network, Network_detail, Estimate_Withdrawal_Credit }) => ({
          name: text(Network),
          label: text(Network_detail) || text(Network),
          rate: amount(Estimate_Withdrawal_Credit)
        }))
        // The request needs the name of the network.
        .filter(({ name }) => name !== '')
    }))
    .filter(({ networks }) => networks.length > 0)
