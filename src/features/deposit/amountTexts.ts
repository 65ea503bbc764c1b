import { formatAmount, type Limits } from '@/core/money.ts'
import type { Share } from './siteAccounts.ts'

/** "1%" of a deposit, or "2,500" whatever its size. */
export const shareText = ({ value, inPercent }: Share): string => (inPercent ? `${value}%` : formatAmount(value))

/** "25,000 – 100,000,000", or "25,000+". */
export const rangeText = ({ min = 0, max }: Limits): string =>
  max === undefined ? `${formatAmount(min)}+` : `${formatAmount(min)} – ${formatAmount(max)}`
