import { useTranslate } from '@/services/language.ts'
import { Status } from '@/ui/Status.tsx'
import styles from './MethodStatus.module.css'

/** A method that is offline can still be chosen; a closed one cannot. */
export type MethodState = 'online' | 'offline' | 'closed'

export function MethodStatus({ state }: { state: MethodState }) {
  const t = useTranslate()
  return state === 'online' ? (
    <span className={styles.online}>
      <span className="visually-hidden">{t('Online')}</span>
    </span>
  ) : (
    <Status tone={state === 'offline' ? 'error' : 'warning'}>
      {t(state === 'offline' ? 'Offline' : 'Maintenance')}
    </Status>
  )
}
