import type { Text } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import styles from './Failure.module.css'

interface Props {
  message?: Text
  onRetry: () => void
}

/** Stands in the place of what did not come, with a way to try again. */
export function Failure({ message = 'Something went wrong!', onRetry }: Props) {
  const t = useTranslate()
  return (
    <div className={styles.room} role="alert">
      <p>{t(message)}</p>
      <Button look="quiet" onClick={onRetry}>
        {t('Try again')}
      </Button>
    </div>
  )
}
