import { readHtml } from '@/core/htmlToText.ts'
import { amount, limit, wholeLimits } from '@/core/money.ts'
import { flag, id, type JsonRecord, list, record, records, text } from '@/core/read.ts'
import { type AccountForm, readAccountForm, readBanks } from '@/features/bankAccounts/api.ts'
import { type PopupPromotion, readFundsBanner } from '@/features/banners/banners.ts'

interface Account {
  id: string
  bank: string
  number: string
  logo: string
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
  /** For an account that the player has not registered yet. */
  accountForm: AccountForm
  coins: { name: string; networks: Network[] }[]
  popupBanner?: PopupPromotion
}

export function readWithdrawalInfo(json: JsonRecord): WithdrawalInfo {
  const banks = [...readBanks(json.fund_methods, 'ewallet'), ...readBanks(json.banks, 'bank')]
  // An account has one of the names of its bank.
  const logoOf = (bank: string) =>
    banks.find(({ name, code, shortName }) => [name, code, shortName].includes(bank))?.logo ?? ''
  const accounts = records(json.user_banks, 'provider_name', 'acc_no')
  return {
    token: text(json.withdraw_token),
    holder: text(json.user_full_name),
    limits: wholeLimits(limit(json.min_wd), limit(json.max_wd)),
    notice: readHtml(json.withdraw_notice),
    hasPromotion: flag(json.is_user_promotion),
    accounts: accounts
      .filter(({ status }) => flag(status))
      .map((account) => ({
        id: id(account),
        bank: text(account.provider_name),
        number: text(account.acc_no),
        logo: logoOf(text(account.provider_name))
      }))
      .filter(({ id, bank }) => id !== '' && bank !== ''),
    accountForm: readNewAccountForm(json, accounts.length === 0),
    coins: text(json.ext_withdraw) === 'coin2pay' ? readCoins(record(json.cryptoTokenList)) : [],
    popupBanner: readFundsBanner(record(json.popup_banner))
  }
}

/** The first account must be at a bank. */
function readNewAccountForm(json: JsonRecord, isFirst: boolean): AccountForm {
  const mayAddEwallet = flag(json.user_ewallet_add_status)
  return readAccountForm(json, {
    banks: json.banks,
    ewallets: json.fund_methods,
    allowBank: flag(json.user_bank_add_status) || (isFirst && mayAddEwallet),
    allowEwallet: mayAddEwallet && !isFirst,
    holder: json.user_full_name
  })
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
