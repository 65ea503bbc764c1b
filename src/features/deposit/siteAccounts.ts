import { amount } from '@/core/money.ts'
import { flag, id, isEmpty, type JsonRecord, list, number, record, records, text } from '@/core/read.ts'

// The site's own accounts, into which players transfer by hand.

/** Each kind with the site's number for it, and where its logos and QR pictures lie. */
export const kinds = {
  bank: { method: 5, name: 'Bank', number: 'bankAccNo', logos: 'bank', pictures: '/bank/' },
  ewallet: { method: 7, name: 'E-Wallet', number: 'bankEWalletAccNo', logos: 'ewallet', pictures: '/e-wallet/' },
  phoneCredit: { method: 6, name: 'Pulsa', number: 'bankPulsaAccNo', logos: 'ewallet', pictures: '/bank/' },
  topUp: { method: 6, name: 'Pulsa--TOP UP', number: 'bankPulsaAccNo', logos: 'ewallet', pictures: '/bank/' },
  crypto: {
    method: 8,
    name: 'Crypto Currency',
    number: 'walletAddress',
    logos: 'ewallet',
    pictures: '/crypto_currency/'
  }
} as const

export type Kind = keyof typeof kinds

export type SiteAccount = ReturnType<typeof readAccount>

/** What the site keeps of a deposit, or adds to it: an amount, or a part. */
const shareOf = (inPercent: boolean, percent: unknown, fixed: unknown) => ({
  value: inPercent ? number(percent) : amount(fixed),
  inPercent
})

/** What players see of an account number of their own. */
export const maskTail = (number: string): string => `XXXX - XXXX -${number.slice(-4)}`

/** Here only a plain no is one. */
const isYes = (value: unknown): boolean => text(value) !== 'false'

/** Leaves the end of a name, unless the site has hidden some of it itself. */
const mask = (name: string): string =>
  /\*\*\*|xxx/i.test(name) || name.length < 5 ? name : `XXX-XXX-${name.slice(-4)}`

function holderOf(kind: Kind, { acc_name, bank_acc_name, is_show_acc_name, is_mask_acc_name }: JsonRecord): string {
  const name = text(acc_name) || text(bank_acc_name)
  // Coins that are sent over another network than the one named here are lost.
  if (kind === 'crypto') return name
  if (!isYes(is_show_acc_name)) return ''
  return isYes(is_mask_acc_name) ? mask(name) : name
}

function readAccount(kind: Kind, told: JsonRecord) {
  const picture = text(told.account_image)
  return {
    kind,
    told,
    id: id(told),
    name: text(told.bank_name) || text(told.provider_name),
    logo: text(told.bank_image) || text(told.img) || text(told.img_src),
    /** As players may see it; empty where they may not. */
    holder: holderOf(kind, told),
    number: text(told.o_acc_no) || text(told.acc_no),
    offline: number(told.status) === 2,
    limits: { min: amount(told.min_deposit), max: amount(told.max_deposit) || undefined },
    fee: shareOf(flag(told.percent_check), told.percentage, told.admin_fee),
    subsidy: shareOf(flag(told.s_percent_check), told.s_percentage, told.subsidi),
    /** Its QR picture. */
    picture: picture && kinds[kind].pictures + picture
  }
}

const withoutEmpty = (json: JsonRecord): JsonRecord =>
  Object.fromEntries(Object.entries(json).filter(([, value]) => !isEmpty(value)))

/** Banks have the data of their account, and its id, in "setting". */
function flat(json: JsonRecord): JsonRecord {
  const setting = record(json.setting)
  return withoutEmpty({ ...json, ...withoutEmpty(setting), id: id(setting) || id(json) })
}

/** Phone credit comes in two groups, 0 to send and 1 to top up. A list without groups is all to send. */
function phoneAccounts(value: unknown): [phoneCredit: unknown, topUp?: unknown] {
  const hasGroups = list(value, ({ bank_name }) => bank_name).every(isEmpty)
  const groups = Object(value)
  return hasGroups ? [groups[0], groups[1]] : [value]
}

/** The accounts in the response to "account/deposit". Without an id or a name, nobody can pay into an account. */
export function siteAccounts(data: JsonRecord): SiteAccount[] {
  const pictures = new Map(
    list(data.newFundMethodList, ({ method, provider_name, setting }): [string, string] => [
      `${number(method)} ${text(provider_name)}`,
      text(record(setting).account_image)
    ]).filter(([, picture]) => picture !== '')
  )
  const [phoneCredit, topUp] = phoneAccounts(data.pulsa_fundmethod_list_group)
  const lists: [Kind, unknown][] = [
    ['bank', data.site_bank_list],
    ['ewallet', data.ewallet_fundmethod_list],
    ['phoneCredit', phoneCredit],
    ['topUp', topUp],
    ['crypto', data.crypto_fundmethod_list]
  ]
  return lists
    .flatMap(([kind, value]) =>
      records(value, 'bank_name', 'provider_name').map((json) =>
        readAccount(kind, {
          account_image: pictures.get(`${kinds[kind].method} ${text(json.bank_name)}`),
          ...flat(json)
        })
      )
    )
    .filter(({ id, name }) => id !== '' && name !== '')
}

/** The account as the site tells of it now. What it leaves out stays, and so does the QR picture. */
export function updateAccount({ kind, told }: SiteAccount, news: JsonRecord): SiteAccount {
  const now = flat(news)
  const { acc_no, o_acc_no, ...rest } = told
  // An old number must not outlive a new one under another name.
  const number = now.acc_no || now.o_acc_no ? {} : { acc_no, o_acc_no }
  return readAccount(kind, { ...rest, ...number, ...now, account_image: told.account_image || now.account_image })
}
