import { formatAmount } from '@/core/money.ts'
import { useSite } from '@/services/configuration.ts'
import styles from './Amount.module.css'

interface Props {
  /** A dash stands for what the site does not say. */
  value: number | undefined
  /** Shows two decimals. */
  cents?: boolean
  /** The site's currency stands before it. */
  currency?: boolean
  /** Stands in red: a loss. */
  bad?: boolean
}

/** Money. Its digits are all of one width, so that amounts below each other can be compared. */
export function Amount({ value, cents, currency, bad }: Props) {
  const { settings } = useSite()
  const code = (currency && settings?.currencyCode) || ''
  return (
    <span className={styles.amount} data-bad={bad || undefined}>
      {value === undefined ? '-' : `${code} ${formatAmount(value, cents)}`.trim()}
    </span>
  )
}
