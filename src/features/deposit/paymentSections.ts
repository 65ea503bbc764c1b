import { filled, flag, type JsonRecord, record, records, text, texts } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { type SiteAccount, siteAccounts } from './siteAccounts.ts'

type GatewayKind = (typeof gatewayKinds)[number]

export interface Gateway {
  /** Code and kind, since a gateway can be in several sections with another kind in each. */
  id: string
  code: string
  kind: GatewayKind
  closed: boolean
  /** The banks and e-wallets that the gateway accepts. */
  banks: { code: string; logo: string }[]
}

/** The site checks transfers to its accounts by hand; payments through gateways are credited at once. */
export type Section = { title: TextKey } & (
  | { accounts: SiteAccount[]; gateways?: undefined }
  | { gateways: Gateway[]; accounts?: undefined }
)

/** `section` is the site's name for a section; `open` is the field that says whether to show it. */
const accountSections = [
  { section: 'bank_manual', open: 'has_bank', kind: 'bank', title: 'bankTransferConfirmation' },
  { section: 'ewallet_manual', open: 'has_ewallet', kind: 'ewallet', title: 'E-Wallet' },
  { section: 'pulsa', open: 'has_pulsa', kind: 'phoneCredit', title: 'Pulsa' },
  { section: 'pulsa', open: 'has_pulsa', kind: 'topUp', title: 'Pulsa--TOP UP' },
  { section: 'crypto', open: 'has_crypto', kind: 'crypto', title: 'Crypto' }
] as const

const gatewayTitles: Record<string, TextKey> = {
  bank: 'bankPaymentService',
  ewallet: 'e-WalletPaymentService',
  qris: 'QRIS Gateway',
  crypto: 'Crypto'
}

const gatewayKinds = ['bank', 'ewallet', 'crypto', 'qris'] as const

function readGateway(json: JsonRecord, logos: JsonRecord): Gateway {
  const { bank, ewallet, qris, crypto } = record(json.banklist)
  const code = text(json.gateway)
  const kind = gatewayKinds.find((kind) => kind === text(json.method).trim()) ?? 'bank'
  return {
    id: `${code} ${kind}`,
    code,
    kind,
    closed: flag(json.maintenance),
    banks: [...new Set(texts(filled(bank, ewallet, qris, crypto)))].map((code) => ({ code, logo: text(logos[code]) }))
  }
}

const gatewaySections = (data: JsonRecord): Section[] =>
  Object.entries(record(data.gateways_lists)).flatMap(([group, value]) => {
    const title = gatewayTitles[group]
    const gateways = records(value, 'gateway')
      .map((json) => readGateway(json, record(data.pg_logos)))
      .filter(({ code }) => code !== '')
    return title && gateways.length > 0 ? [{ title, gateways }] : []
  })

/** The sections in the site's order, without empty ones. If there is no `sequence`, no deposits are possible. */
export function paymentSections(data: JsonRecord, withGateways: boolean): Section[] {
  if (!data.sequence) return []
  const all = siteAccounts(data)
  const accounts = Object.keys(record(data.sequence)).flatMap((name) =>
    accountSections
      .filter(({ section, open }) => section === name && flag(data[open]))
      .map(({ kind, title }) => ({ title, accounts: all.filter((account) => account.kind === kind) }))
      .filter(({ accounts }) => accounts.length > 0)
  )
  const gateways = withGateways ? gatewaySections(data) : []
  return flag(data.is_auto_approved_on_top) ? [...gateways, ...accounts] : [...accounts, ...gateways]
}

export const gatewaysIn = (data: JsonRecord): Gateway[] =>
  gatewaySections(data).flatMap(({ gateways = [] }) => gateways)
