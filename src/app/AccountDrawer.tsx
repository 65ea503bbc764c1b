import { useState } from 'react'
import AccountPanel from '@/features/account/AccountPanel.tsx'
import type { PendingCode } from '@/features/auth/SignIn.tsx'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { closeOverlay } from '@/services/route.ts'
import { useSignedIn } from '@/services/session.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import styles from './AccountDrawer.module.css'
import { SidePanel } from './SidePanel.tsx'

/** The sign-in for visitors, the account menu for players. */
export default function AccountDrawer({ open }: { open: boolean }) {
  const t = useTranslate()
  const signedIn = useSignedIn()
  const title = signedIn ? 'My Account' : 'login'
  const [pending, setPending] = useState<PendingCode>({})
  if (signedIn && (pending.signIn || pending.reset)) setPending({})
  return (
    <SidePanel side="end" label={t(title)} open={open}>
      <div className={styles.drawer} {...coloursFor(signedIn ? 'profile' : 'account')}>
        <Content title={title} pending={pending} onPending={setPending} />
      </div>
    </SidePanel>
  )
}

interface ContentProps {
  title: TextKey
  pending: PendingCode
  onPending: (pending: PendingCode) => void
}

/**
 * A component of its own, so that its state is reset when the panel closes. `pending` is kept outside of it, because
 * the site still waits for the code then.
 */
function Content({ title, pending, onPending }: ContentProps) {
  const t = useTranslate()
  const [forgot, setForgot] = useState(pending.reset !== undefined)
  return (
    <>
      <header className={styles.header}>
        <IconButton icon="close" label={t('Close')} onClick={() => closeOverlay()} />
        <h2 className={styles.title}>{t(forgot ? 'forgotPassword' : title)}</h2>
      </header>
      <div className={styles.content}>
        <AccountPanel forgot={forgot} onForgot={setForgot} pending={pending} onPending={onPending} />
      </div>
    </>
  )
}
