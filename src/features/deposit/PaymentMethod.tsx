import type { ReactNode } from 'react'
import { Icon } from '@/ui/Icon.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { type MethodState, MethodStatus } from './MethodStatus.tsx'
import styles from './PaymentMethod.module.css'

interface Props {
  logo: ReactNode
  name: string
  /** Limits, fees or banks, shown below the name. */
  children: ReactNode
  state: MethodState
  busy: boolean
  onChoose: () => void
}

export function PaymentMethod({ logo, name, children, state, busy, onChoose }: Props) {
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
          <MethodStatus state={state} />
        </span>
        <span className={styles.end}>{busy ? <Spinner size={18} /> : <Icon name="right" size={18} />}</span>
      </button>
    </li>
  )
}
