import { useState } from 'react'
import AccountPanel from '@/features/account/AccountPanel.tsx'
import type { SecondStep } from '@/features/auth/api.ts'
import type { PendingCode } from '@/features/auth/SignIn.tsx'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { closeOverlay } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import styles from './AccountDrawer.module.css'
import { SidePanel } from './SidePanel.tsx'

const stepNames: Record<SecondStep, TextKey> = {
  'setup-pin': 'securePin',
  'validate-pin': 'securePin',
  'validate-2fa': 'enter_2fa_code'
}

/** The sign-in for visitors, the account menu for players. */
export default function AccountDrawer({ open }: { open: boolean }) {
  const t = useTranslate()
  const signedIn = useSignedIn()
  // The site still waits for a code when the panel has been closed.
  const [pending, setPending] = useState<PendingCode>({})
  if (signedIn && (pending.signIn || pending.reset)) setPending({})
  const [forgot, setForgot] = useState(false)
  const [wasOpen, setWasOpen] = useState(open)
  if (open !== wasOpen) {
    setWasOpen(open)
    // Not when it closes: during the closing animation, the panel stays as it is.
    if (open) setForgot(pending.reset !== undefined)
  }
  const title = signedIn ? 'My Account' : forgot ? 'forgotPassword' : 'login'
  return (
    <SidePanel side="end" label={t(pending.signIn ? stepNames[pending.signIn.step] : title)} open={open}>
      <div className={styles.drawer} {...coloursFor(signedIn ? 'profile' : 'account')}>
        <header className={styles.header}>
          <IconButton icon="close" label={t('Close')} onClick={() => closeOverlay()} />
          <h2 className={styles.title}>{t(title)}</h2>
        </header>
        <div className={styles.content}>
          <AccountPanel forgot={forgot} onForgot={setForgot} pending={pending} onPending={setPending} />
        </div>
      </div>
    </SidePanel>
  )
}
