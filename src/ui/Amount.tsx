import { formatAmount } from '@/core/money.ts'
import { useSite } from '@/services/configuration.ts'
import styles from './Amount.module.css'

interface Props {
  /** A dash stands for what the site does not say. */
  value: number | undefined
  /** Shows two decimals; by default only where the amount has some. */
  cents?: boolean
  /** The site's currency stands before it. */
  currency?: boolean
  /** Stands in red: a loss. */
  negative?: boolean
}

const hasCents = (value = 0): boolean => Math.round(value * 100) % 100 !== 0

/** Money. Its digits are all of one width, so that amounts below each other can be compared. */
export function Amount({ value, negative, ...format }: Props) {
  const write = useAmountText()
  return (
    <span className={styles.amount} data-negative={negative || undefined}>
      {write(value, format)}
    </span>
  )
}

/** The text of an `Amount`, for a search through what is on the screen. */
export function useAmountText() {
  const { settings } = useSite()
  return (value: Props['value'], { cents = hasCents(value), currency }: Omit<Props, 'value' | 'bad'> = {}) => {
    const code = (currency && settings?.currencyCode) || ''
    return value === undefined ? '-' : `${code} ${formatAmount(value, cents)}`.trim()
  }
}
