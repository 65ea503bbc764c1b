import { useTranslate } from '@/services/language.ts'
import styles from './Badge.module.css'

/** Absolutely positioned: `className` sets the place and the size. */
export function Badge({ label, className = '' }: { label: 'HOT' | 'New'; className?: string }) {
  const t = useTranslate()
  return (
    <span className={`${styles.badge} ${className}`} data-label={label}>
      {t(label)}
    </span>
  )
}
