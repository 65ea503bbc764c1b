import { useTranslate } from '@/services/language.ts'
import styles from './Spinner.module.css'

export function Spinner({ size = 28 }: { size?: number }) {
  const t = useTranslate()
  return (
    <span className={styles.spinner} style={{ width: size, height: size }} role="status" aria-label={t('Loading')} />
  )
}
