import { Amount } from '@/ui/Amount.tsx'
import type { SiteAccount } from './siteAccounts.ts'

/** A fee or subsidy: "1%" of a deposit, or "IDR 2,500" for each one. */
export const FeeAmount = ({ fee: { value, inPercent } }: { fee: SiteAccount['fee'] }) =>
  inPercent ? `${value}%` : <Amount value={value} currency />
