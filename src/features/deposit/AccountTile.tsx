import { BankLogo } from '@/ui/BankLogo.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import styles from './AccountTile.module.css'
import { MethodStatus } from './MethodStatus.tsx'
import { kinds, type SiteAccount } from './siteAccounts.ts'

interface Props {
  account: SiteAccount
  busy: boolean
  onChoose: () => void
}

/** For brands that show no more than the logo of an account before the player chooses it. */
export function AccountTile({ account, busy, onChoose }: Props) {
  const { kind, name, holder, logo, offline } = account
  return (
    <li>
      <button type="button" className={`card ${styles.tile}`} aria-busy={busy} onClick={onChoose}>
        <BankLogo kind={kinds[kind].logos} code={logo} name={name} />
        <MethodStatus state={offline ? 'offline' : 'online'} />
        {/* Names the network: coins that are sent over another one are lost. */}
        {kind === 'crypto' && <small className={styles.network}>{holder}</small>}
        {busy && (
          <span className={styles.busy}>
            <Spinner size={20} />
          </span>
        )}
      </button>
    </li>
  )
}
