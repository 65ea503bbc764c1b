import { Amount } from '@/ui/Amount.tsx'
import type { SiteAccount } from './siteAccounts.ts'

/** What the site keeps or adds: "1%" of a deposit, or "IDR 2,500" whatever its size. */
export const FeeAmount = ({ fee: { value, inPercent } }: { fee: SiteAccount['fee'] }) =>
  inPercent ? `${value}%` : <Amount value={value} currency />
