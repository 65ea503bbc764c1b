import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { SignInResult } from '@/features/auth/api.ts'
import { completeSignIn } from '@/features/auth/completeSignIn.ts'
import { SecurePin } from '@/features/auth/SecurePin.tsx'
import { leaveSite } from '@/features/auth/signOut.ts'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { showAlert, showToast } from '@/services/popups.ts'
import { Page } from '@/ui/Page.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { registerSettings } from './api.ts'
import { Benefits } from './Benefits.tsx'
import styles from './RegisterPage.module.css'
import { RegistrationForm } from './RegistrationForm.tsx'

export default function RegisterPage() {
  const t = useTranslate()
  const settings = useQuery(registerSettings)
  const [pin, setPin] = useState<{ step: 'setup-pin' | 'validate-pin'; userName: string }>()

  const finishSignIn = async (data: SignInResult['data'], userName: string) => {
    await completeSignIn(data, userName)
    showToast('Welcome! Your account is open.')
  }
  const continueSignIn = async ({ next, data }: SignInResult, userName: string) => {
    // A new account has no authenticator app yet, so there is no code to enter.
    if (!next || next === 'validate-2fa') return finishSignIn(data, userName)
    setPin({ step: next, userName })
  }
  if (pin) {
    /** The account exists already. `reason` is set if the site has ended the sign-in: the player then has to sign in again. */
    const leave = async (reason?: UiText) => {
      void leaveSite()
      openPage('home')
      if (reason && (await showAlert({ tone: 'error', body: reason }))) openPanel('account')
    }
    return (
      <Page colours="register" className={styles.page}>
        <SecurePin
          step={pin.step}
          onNext={({ data }) => finishSignIn(data, pin.userName)}
          onLogout={(reason) => void leave(reason)}
        />
      </Page>
    )
  }
  return (
    <Page colours="register" className={styles.page}>
      <header className={styles.header}>
        <h1>{t('CreateAccount')}</h1>
        <Benefits titles={settings.data?.benefits ?? []} />
      </header>
      <QueryContent query={settings}>
        {(data) => (
          <RegistrationForm settings={data} onAccepted={continueSignIn} onFailed={() => void settings.refetch()} />
        )}
      </QueryContent>
    </Page>
  )
}
