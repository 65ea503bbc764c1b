import { formatAmountPlain, formatBalance } from '@/core/money.ts'
import styles from './Amount.module.css'

interface Props {
  value: number
  /** With it the amount reads as a balance: "IDR 1,234.00". */
  currency?: string
}

/** Money. Its digits are all of one width, so that a growing amount stands still. */
export const Amount = ({ value, currency }: Props) => (
  <span className={styles.amount}>
    {currency === undefined ? formatAmountPlain(value) : formatBalance(value, currency)}
  </span>
)
