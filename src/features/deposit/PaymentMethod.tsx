import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { Status } from '@/ui/Status.tsx'
import styles from './PaymentMethod.module.css'

interface Props {
  logo: ReactNode
  name: string
  /** Limits, fees or banks, shown below the name. */
  children: ReactNode
  state: 'online' | 'offline' | 'closed'
  busy: boolean
  onChoose: () => void
}

/** A method that is offline can still be chosen; a closed one cannot. */
export function PaymentMethod({ logo, name, children, state, busy, onChoose }: Props) {
  const t = useTranslate()
  return (
    <li>
      <button type="button" className={styles.method} disabled={state === 'closed'} aria-busy={busy} onClick={onChoose}>
        {/* Screen readers read the name beside the logo. */}
        <span className={styles.logo} aria-hidden>
          {logo}
        </span>
        <span className={styles.middle}>
          <span className={styles.text}>
            <strong>{name}</strong>
            {children}
          </span>
          {state === 'online' ? (
            <span className={styles.online}>
              <span className="visually-hidden">{t('Online')}</span>
            </span>
          ) : (
            <Status tone={state === 'offline' ? 'error' : 'warning'}>
              {t(state === 'offline' ? 'Offline' : 'Maintenance')}
            </Status>
          )}
        </span>
        <span className={styles.end}>{busy ? <Spinner size={18} /> : <Icon name="right" size={18} />}</span>
      </button>
    </li>
  )
}
