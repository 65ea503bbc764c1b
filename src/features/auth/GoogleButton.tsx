import { siGoogle } from 'simple-icons'
import { useTranslate } from '@/services/language.ts'
import { chooseGoogleAccount, leaveGoogle } from '@/services/phone/googleSignIn.ts'
import { Button } from '@/ui/Button.tsx'
import { useAction } from '@/ui/useAction.ts'
import { logInWithGoogle } from './api.ts'
import { completeSignIn } from './completeSignIn.ts'
import styles from './GoogleButton.module.css'

/** A sign-in with Google has no second step. */
export function GoogleButton() {
  const t = useTranslate()
  const { run, busy } = useAction(async () => {
    const account = await chooseGoogleAccount()
    if (!account) return
    try {
      const { data } = await logInWithGoogle(account)
      await completeSignIn(data, account.name, account.id)
    } catch (failure) {
      void leaveGoogle()
      throw failure
    }
  })
  return (
    <>
      <p className={styles.or}>{t('Or Continue With')}</p>
      <Button variant="secondary" busy={busy} onClick={() => void run()}>
        <svg viewBox="0 0 24 24" width={18} height={18} fill="currentcolor" aria-hidden>
          <path d={siGoogle.path} />
        </svg>
        Google
      </Button>
    </>
  )
}
