import { kindCodes } from '@/core/accountKinds.ts'
import { limit, percentage, wholeLimits } from '@/core/money.ts'
import { flag, id, isEmpty, type JsonRecord, list, number, record, records, text } from '@/core/read.ts'

// The site's accounts, to which players transfer money.

/** `logos` and `pictures` are the folders of logos and QR codes. */
export const kinds = {
  bank: { name: 'Bank', number: 'bankAccNo', logos: 'bank', pictures: '/bank/' },
  ewallet: { name: 'E-Wallet', number: 'bankEWalletAccNo', logos: 'ewallet', pictures: '/e-wallet/' },
  phoneCredit: { name: 'Pulsa', number: 'bankPulsaAccNo', logos: 'ewallet', pictures: '/bank/' },
  topUp: { name: 'Pulsa--TOP UP', number: 'bankPulsaAccNo', logos: 'ewallet', pictures: '/bank/' },
  crypto: {
    name: 'Crypto Currency',
    number: 'walletAddress',
    logos: 'ewallet',
    pictures: '/crypto_currency/'
  }
} as const

export type Kind = keyof typeof kinds

export type SiteAccount = ReturnType<typeof readAccount>

/** A fee or subsidy: a percentage of the deposit, or a fixed amount. */
const readFee = (inPercent: boolean, percent: unknown, fixed: unknown) => ({
  value: inPercent ? percentage(percent) : (limit(fixed) ?? 0),
  inPercent
})

export const maskTail = (number: string): string => `XXXX - XXXX -${number.slice(-4)}`

/** In the two fields about account names, only "false" means no. */
const isYes = (value: unknown): boolean => text(value) !== 'false'

/** Hides all but the last four letters, unless the site has masked the name already. */
const mask = (name: string): string =>
  /\*\*\*|xxx/i.test(name) || name.length < 5 ? name : `XXX-XXX-${name.slice(-4)}`

function holderOf(kind: Kind, { acc_name, bank_acc_name, is_show_acc_name, is_mask_acc_name }: JsonRecord): string {
  const name = text(acc_name) || text(bank_acc_name)
  // Always shown, as it names the network: coins that are sent over another one are lost.
  if (kind === 'crypto') return name
  if (!isYes(is_show_acc_name)) return ''
  return isYes(is_mask_acc_name) ? mask(name) : name
}

function readAccount(kind: Kind, json: JsonRecord) {
  const picture = text(json.account_image)
  return {
    kind,
    json,
    id: id(json),
    name: text(json.bank_name) || text(json.provider_name),
    logo: text(json.bank_image) || text(json.img) || text(json.img_src),
    /** Masked or empty if the site hides the name. */
    holder: holderOf(kind, json),
    number: text(json.o_acc_no) || text(json.acc_no),
    offline: number(json.status) === 2,
    limits: wholeLimits(limit(json.min_deposit), limit(json.max_deposit) || undefined),
    fee: readFee(flag(json.percent_check), json.percentage, json.admin_fee),
    subsidy: readFee(flag(json.s_percent_check), json.s_percentage, json.subsidi),
    /** Shown as available, unless the site denies it. */
    subsidyAvailable: flag(json.s_percent_check, true),
    /** The path of the QR code. */
    picture: picture && kinds[kind].pictures + picture
  }
}

const withoutEmpty = (json: JsonRecord): JsonRecord =>
  Object.fromEntries(Object.entries(json).filter(([, value]) => !isEmpty(value)))

/** For banks, `setting` has the data and the id of the account. */
function flatten(json: JsonRecord): JsonRecord {
  const setting = record(json.setting)
  return withoutEmpty({ ...json, ...withoutEmpty(setting), id: id(setting) || id(json) })
}

/** Group 0 is for phone credit, group 1 for top-ups. A list without groups has only phone credit. */
function phoneAccounts(value: unknown): [phoneCredit: unknown, topUp?: unknown] {
  const hasGroups = list(value, ({ bank_name }) => bank_name).every(isEmpty)
  const groups = Object(value)
  return hasGroups ? [groups[0], groups[1]] : [value]
}

/** The accounts in the response to "account/deposit". Those without an id or a name are left out. */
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
          account_image: pictures.get(`${kindCodes[kind]} ${text(json.bank_name)}`),
          ...flatten(json)
        })
      )
    )
    .filter(({ id, name }) => id !== '' && name !== '')
}

/** Applies newer data to an account. Missing fields and the QR code stay as they were. */
export function updateAccount({ kind, json }: SiteAccount, update: JsonRecord): SiteAccount {
  const changes = flatten(update)
  const { acc_no, o_acc_no, ...rest } = json
  // The number can be in either of two fields. If one is new, drop both old ones, or the old number could be shown.
  const number = changes.acc_no || changes.o_acc_no ? {} : { acc_no, o_acc_no }
  return readAccount(kind, {
    ...rest,
    ...number,
    ...changes,
    account_image: json.account_image || changes.account_image
  })
}
