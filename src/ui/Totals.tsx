import type { ReactNode } from 'react'
import styles from './Totals.module.css'

interface Props {
  items: { label: string; value: ReactNode }[]
}

export const Totals = ({ items }: Props) => (
  <dl className={`card ${styles.totals}`}>
    {items.map(({ label, value }) => (
      <div key={label}>
        <dt className={styles.label}>{label}</dt>
        <dd className={styles.value}>{value}</dd>
      </div>
    ))}
  </dl>
)
