import { useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import styles from './RollingAmount.module.css'

/** An amount whose changed digits roll upwards. Every digit has the same width, so the text stands still. */
export function RollingAmount({ value }: { value: number }) {
  const [{ now, before }, setAmounts] = useState({ now: value, before: value })
  if (now !== value) setAmounts({ now: value, before: now })
  const text = formatAmount(now, true)
  const old = formatAmount(before, true).padStart(text.length)
  return (
    <span className={styles.amount}>
      <span className="visually-hidden">{text}</span>
      <span className={styles.signs} aria-hidden>
        {[...text].map((sign, index) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a digit is its place, and a new one rolls in anew
            key={`${text.length - index}:${sign}`}
            className={/\d/.test(sign) ? styles.digit : undefined}
            data-before={old[index] === sign ? undefined : old[index]}
          >
            {sign}
          </span>
        ))}
      </span>
    </span>
  )
}
