import styles from '@/features/auth/panel.module.css'
import { SignIn, type SignInState } from '@/features/auth/SignIn.tsx'
import { useSignedIn } from '@/services/session.ts'
import { AccountMenu } from './AccountMenu.tsx'

/** What the panel on the right holds: the way in, or the player's own menu. */
export default function AccountPanel(state: SignInState) {
  return <div className={styles.panel}>{useSignedIn() ? <AccountMenu /> : <SignIn {...state} />}</div>
}
