import { useState } from 'react'
import { formatAmount } from '@/core/money.ts'
import styles from './RollingAmount.module.css'

/** An amount whose changed digits roll upwards. */
export function RollingAmount({ value }: { value: number }) {
  const [{ current, previous }, setAmounts] = useState({ current: value, previous: value })
  if (current !== value) setAmounts({ current: value, previous: current })
  const text = formatAmount(current, true)
  const previousText = formatAmount(previous, true).padStart(text.length)
  return (
    <span className={styles.amount}>
      <span className="visually-hidden">{text}</span>
      <span className={styles.characters} aria-hidden>
        {[...text].map((character, index) => (
          <span
            // biome-ignore lint/suspicious/noArrayIndexKey: a new digit in the same place needs a new element, which starts the animation
            key={`${text.length - index}:${character}`}
            className={/\d/.test(character) ? styles.digit : undefined}
            data-before={previousText[index] === character ? undefined : previousText[index]}
          >
            {character}
          </span>
        ))}
      </span>
    </span>
  )
}
