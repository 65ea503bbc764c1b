import { formatAmount, formatRate } from '@/core/money.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import styles from './Amount.module.css'

interface Props {
  /** If undefined, a dash shows. */
  value: number | undefined
  /** Shows two decimals. By default, only if the amount has any. */
  cents?: boolean
  /** For the price of a coin, which can be far below 0.01. */
  rate?: boolean
  /** Puts the site's currency before the amount. */
  currency?: boolean
  /** Shows the amount in red, for a loss. */
  negative?: boolean
}

const hasCents = (value = 0): boolean => Math.round(value * 100) % 100 !== 0

/** All digits have the same width, so that amounts in a column line up. */
export function Amount({ value, negative, ...options }: Props) {
  const amountText = useAmountText()
  return (
    <span className={styles.amount} data-negative={negative || undefined}>
      {amountText(value, options)}
    </span>
  )
}

/** The text of an `Amount`, so that a search finds what is on the screen. */
export function useAmountText() {
  const { settings } = useSiteRecord()
  return (
    value: Props['value'],
    { cents = hasCents(value), rate, currency }: Omit<Props, 'value' | 'negative'> = {}
  ) => {
    const code = (currency && settings?.currencyCode) || ''
    return value === undefined ? '-' : `${code} ${rate ? formatRate(value) : formatAmount(value, cents)}`.trim()
  }
}
