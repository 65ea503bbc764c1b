import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import styles from './ErrorState.module.css'

interface Props {
  /** The subject of the error, if other content shows beside it. */
  title?: UiText
  message?: UiText
  onRetry: () => void
}

export function ErrorState({ title, message = 'Something went wrong!', onRetry }: Props) {
  const t = useTranslate()
  return (
    <div className={styles.state} role="alert">
      {title && <strong>{t(title)}</strong>}
      <p>{t(message)}</p>
      <Button variant="secondary" onClick={onRetry}>
        {t('Try again')}
      </Button>
    </div>
  )
}
