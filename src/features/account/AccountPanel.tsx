import styles from '@/features/auth/panel.module.css'
import { SignIn, type SignInState } from '@/features/auth/SignIn.tsx'
import { useSignedIn } from '@/services/session.ts'
import { AccountMenu } from './AccountMenu.tsx'

export default function AccountPanel(state: SignInState) {
  return <div className={styles.panel}>{useSignedIn() ? <AccountMenu /> : <SignIn {...state} />}</div>
}
