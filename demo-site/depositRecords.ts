/*
 * Turns site accounts into the record shapes that the app reads. `paymentMethods` picks the
 * accounts by method number: 5 becomes a map of banks with nested settings, 6 two lists, 7 and 8 a
 * list each plus one shared list of pictures. `detailsOf` describes a single account and shares
 * `settingOf` with the bank map, so both report the same status, limits and fees. The records are
 * built anew at each call, because the status depends on the world.
 */
import { areGatewaysFirst, isClosed, qrOf, type SiteAccount, siteAccounts } from './depositMethods.ts'
import { gatewayGroups, gatewayLogos } from './gateways.ts'
import type { World } from './world.ts'

// The payment methods, as the site sends them to the app.

const times = {
  created_at: '2025-03-02 10:00:00',
  update_at: '2025-11-20 08:30:00',
  updated_at: '2025-11-20 08:30:00'
}

/**
 * Keyed by the account's logo. A bank whose logo has no entry here is sent with an empty
 * `swift_code`.
 */
const clearing: Record<string, string> = { bca: '014', bni: '009', mandiri: '008', bri: '002', cimb: '022' }

/**
 * An account marked offline gets 2 whatever its method. The world is asked only about method 5,
 * and by logo, so bank accounts that share a logo close together.
 */
const statusOf = (world: World, { logo, method, isOffline }: SiteAccount) =>
  isOffline || (method === 5 && isClosed(world, logo)) ? 2 : 1

/**
 * `shows` drives both flags: 'nothing' gives false and false, 'masked' gives true and true, and
 * another value gives true and false.
 */
const holderOf = ({ holder, shows }: SiteAccount) => ({
  acc_name: holder,
  o_acc_name: holder,
  is_show_acc_name: shows !== 'nothing',
  is_mask_acc_name: shows === 'masked'
})

/**
 * The two check flags test whether the key exists, not its value: an account with `feePercent: 0`
 * sends 1 and '0', one without the key sends 0 and '0'. Leave the key out of an account that has
 * no percentage.
 */
const settingOf = (world: World, account: SiteAccount) => ({
  id: { $oid: account.id },
  bank_group_type: 1,
  status: statusOf(world, account),
  ...holderOf(account),
  acc_no: account.number,
  o_acc_no: account.number,
  is_show_acc_no: true,
  is_mask_acc_no: false,
  min_deposit: String(account.min),
  max_deposit: String(account.max),
  percent_check: Number('feePercent' in account),
  percentage: String(account.feePercent ?? 0),
  admin_fee: String(account.fee ?? 0),
  s_percent_check: Number('subsidyPercent' in account),
  s_percentage: String(account.subsidyPercent ?? 0),
  subsidi: String(account.subsidy ?? 0),
  account_image: qrOf(account)
})

/**
 * `index` counts from 0 within the list of method 5, so the first bank gets sequence '1'. The
 * short name loses the first 'Bank ' only, and a name without it stays whole.
 */
const siteBank = (world: World, account: SiteAccount, index: number) => ({
  bank_name: account.name,
  bank_name_slug: account.logo,
  short_bank_name: account.name.replace('Bank ', ''),
  url: `https://${account.logo}.example`,
  swift_code: clearing[account.logo] ?? '',
  status: '1',
  bank_image: account.logo,
  bank_code: account.code,
  trx_type_name: 'Bank',
  provider_name: '',
  logo_image: '',
  sequence: String(index + 1),
  ...times,
  setting: settingOf(world, account)
})

/**
 * `o_acc_name` is taken out because this shape does not carry it. For method 6 the spread of
 * `false` adds nothing, so `o_acc_no` is absent there rather than empty.
 */
const fundMethod = (world: World, account: SiteAccount) => {
  const { o_acc_name, ...holder } = holderOf(account)
  return {
    id: { $oid: account.id },
    bank_name: account.name,
    img: account.logo,
    status: statusOf(world, account),
    ...holder,
    acc_no: account.number,
    ...(account.method !== 6 && { o_acc_no: account.number }),
    bank_acc_no: null,
    min_deposit: String(account.min),
    max_deposit: String(account.max)
  }
}

/**
 * Whatever is not method 7 is labelled 'Crypto', so pass only accounts of methods 7 and 8. The
 * sequence runs through the joined list: after two e-wallets, the first crypto account gets '3'.
 */
const pictureOf = (account: SiteAccount, index: number) => ({
  provider_name: account.name,
  provider_name_slug: account.logo,
  url: '',
  status: '1',
  method: String(account.method),
  img_src: account.logo,
  trx_type_name: account.method === 7 ? 'E-Wallet' : 'Crypto',
  logo_image: account.logo,
  sequence: String(index + 1),
  created_at: times.created_at,
  update_at: times.update_at,
  setting: { account_image: qrOf(account) }
})

/** Everything that the app needs for the list of payment methods. */
export function paymentMethods(world: World) {
  const of = (method: number) => siteAccounts.filter((account) => account.method === method)
  const funds = (accounts: SiteAccount[]) => accounts.map((account) => fundMethod(world, account))
  // `Object.groupBy` creates no key for a group without members, hence the `?? []` below. The app
  // receives both lists even if one is empty, with credit first; an account without `isTopUp`
  // counts as credit.
  const phones = Object.groupBy(of(6), ({ isTopUp }) => (isTopUp ? 'topUp' : 'credit'))
  return {
    is_auto_approved_on_top: areGatewaysFirst(world),
    has_bank: true,
    has_ewallet: true,
    has_pulsa: true,
    has_crypto: true,
    sequence: {
      bank_manual: 1,
      ewallet_manual: 2,
      pulsa: 3,
      crypto: 4,
      payment_gateways: { bank: 5, ewallet: 6, qris: 7, crypto: 8 }
    },
    site_bank_list: Object.fromEntries(of(5).map((account, index) => [account.logo, siteBank(world, account, index)])),
    ewallet_fundmethod_list: funds(of(7)),
    pulsa_fundmethod_list_group: [funds(phones.credit ?? []), funds(phones.topUp ?? [])],
    crypto_fundmethod_list: funds(of(8)),
    newFundMethodList: [...of(7), ...of(8)].map(pictureOf),
    gateways_lists: gatewayGroups(world),
    pg_logos: gatewayLogos
  }
}

/** One account, with all details for the deposit form. */
export const detailsOf = (world: World, account: SiteAccount) => ({
  type: String(account.method),
  percent_check: String(Number('feePercent' in account)),
  s_percent_check: String(Number('subsidyPercent' in account)),
  detailsArray: {
    bank_name: account.name,
    provider_name: account.name,
    bank_code: account.code,
    img_src: account.logo,
    url: `https://${account.logo}.example`,
    status: '1',
    method: account.method,
    setting: settingOf(world, account)
  }
})
