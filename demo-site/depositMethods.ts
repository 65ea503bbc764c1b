import { addChoice } from './controls.ts'
import type { World } from './world.ts'

// The accounts of the site, to which players transfer deposits by hand.

export interface SiteAccount {
  id: string
  /** 5: bank, 6: phone credit, 7: e-wallet, 8: crypto. */
  method: 5 | 6 | 7 | 8
  /** The player tops up the site's phone number instead of transferring credit to it. */
  isTopUp?: boolean
  name: string
  /** The file name of the logo and of the QR code. */
  logo: string
  code: string
  number: string
  holder: string
  /** How much of the holder's name the app shows. */
  shows?: 'all' | 'masked' | 'nothing'
  min: number
  max: number
  /** The site subtracts a fee and adds a subsidy, each in rupiah or in percent. */
  fee?: number
  feePercent?: number
  subsidy?: number
  subsidyPercent?: number
  isOffline?: boolean
}

type Row = [name: string, logo: string, number: string, holder: string, min: number, max: number, rest?: Options]
type Options = Partial<SiteAccount>

const account = (
  method: SiteAccount['method'],
  index: number,
  [name, logo, number, holder, min, max, rest]: Row
): SiteAccount => ({
  id: `66c0a1d27f1b2c0012ab${method}${String(index + 1).padStart(3, '0')}`,
  method,
  name,
  logo,
  code: logo.toUpperCase(),
  number,
  holder,
  min,
  max,
  ...rest
})

const banks: Row[] = [
  ['BCA', 'bca', '5220304411', 'SITI RAHAYU', 25_000, 100_000_000],
  ['BNI', 'bni', '0387714520', 'AGUS PRASETYO', 25_000, 100_000_000, { subsidy: 2500 }],
  ['Bank Mandiri', 'mandiri', '1370011926640', 'DEWI LESTARI', 25_000, 100_000_000, { code: 'MDR', shows: 'masked' }],
  ['BRI', 'bri', '034101000743303', 'RIZKY RAMADHAN', 25_000, 50_000_000, { isOffline: true }],
  ['CIMB Niaga', 'cimb', '761344059900', 'PT LENTERA DIGITAL', 50_000, 50_000_000, { code: 'CIMBN', shows: 'nothing' }]
]

const wallets: Row[] = [
  ['DANA', 'dana', '081298764410', 'SITI RAHAYU', 20_000, 10_000_000],
  ['OVO', 'ovo', '081377205518', 'WULAN PERMATA', 20_000, 10_000_000, { feePercent: 1 }],
  ['GoPay', 'gopay', '085711903364', 'FAJAR NUGROHO', 20_000, 5_000_000, { subsidyPercent: 1, shows: 'masked' }]
]

const phones: Row[] = [
  ['Telkomsel', 'telkomsel', '081300112233', 'Pulsa 1', 50_000, 1_000_000, { feePercent: 15 }],
  ['XL', 'xl', '081700445566', 'Pulsa 2', 50_000, 1_000_000, { feePercent: 18 }],
  ['Telkomsel', 'telkomsel', '081311897702', 'Top up 1', 20_000, 500_000, { fee: 1500, isTopUp: true }],
  ['XL', 'xl', '081799001234', 'Top up 2', 20_000, 500_000, { fee: 1500, isTopUp: true, isOffline: true }]
]

const coins: Row[] = [
  ['USDT', 'usdt', 'TXk3Qh7mVd2pWc9RzLb5Ns8Ya4Ge6Fu1Jt', 'USDT TRC20', 100_000, 500_000_000],
  ['IDRT', 'idrt', '0x7c3Ab91E4d0F52c86aA1e7D94f3B60d2E85C17fa', 'IDRT BEP20', 50_000, 500_000_000]
]

export const siteAccounts: SiteAccount[] = (
  [
    [5, banks],
    [6, phones],
    [7, wallets],
    [8, coins]
  ] as const
).flatMap(([method, rows]) => rows.map((row, index) => account(method, index, row)))

export const siteAccount = (id: string): SiteAccount | undefined => siteAccounts.find((account) => account.id === id)

/** The amount that is added to the player's balance. */
export const creditOf = (account: SiteAccount, amount: number): number =>
  amount -
  (account.fee ?? 0) -
  Math.round((amount * (account.feePercent ?? 0)) / 100) +
  (account.subsidy ?? 0) +
  Math.round((amount * (account.subsidyPercent ?? 0)) / 100)

/** Phone credit has no QR code. */
export const qrOf = ({ method, logo }: SiteAccount): string => (method === 6 ? '' : `${logo}-qr.png`)

/** The account number in a QR code of the site. */
export const numberInPicture = (file: string): string | undefined =>
  siteAccounts.find((account) => qrOf(account) === `${file}.png`)?.number

const control = addChoice('deposits', 'Ways to deposit', {
  open: 'All are open',
  bca: 'The BCA account is offline',
  starspay: 'The gateway STARSPAY is closed',
  gatewaysFirst: 'Payment gateways stand first'
})

/** Whether the account or gateway is closed by the control on `/demo`. */
export const isClosed = (world: World, name: string): boolean => control(world) === name

export const areGatewaysFirst = (world: World): boolean => control(world) === 'gatewaysFirst'
