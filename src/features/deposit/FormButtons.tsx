import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import styles from './FormButtons.module.css'
import { leaveForm } from './leaveForm.ts'

export function FormButtons({ busy, disabled }: { busy: boolean; disabled: boolean }) {
  const t = useTranslate()
  return (
    <div className={styles.buttons}>
      <Button variant="secondary" onClick={leaveForm}>
        {t('Back')}
      </Button>
      <Button type="submit" busy={busy} disabled={disabled}>
        {t('Deposit')}
      </Button>
    </div>
  )
}
