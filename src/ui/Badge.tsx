import { useTranslate } from '@/services/language.ts'
import styles from './Badge.module.css'

/** Marks a game, a studio or a category. It lies over its surroundings; the class says where, and how large it is. */
export function Badge({ label, className = '' }: { label: 'HOT' | 'New'; className?: string }) {
  const t = useTranslate()
  return (
    <span className={`${styles.badge} ${className}`} data-label={label}>
      {t(label)}
    </span>
  )
}
