import { useState } from 'react'
import type { JsonRecord } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import { resetCsrfToken } from '@/services/site.ts'
import type { SecondStep, SignInResult } from './api.ts'
import { completeSignIn } from './completeSignIn.ts'
import { ForgotPassword } from './ForgotPassword.tsx'
import type { SentResetCode } from './ResetCode.tsx'
import { SecurePin } from './SecurePin.tsx'
import { SignInCode } from './SignInCode.tsx'
import { SignInForm } from './SignInForm.tsx'
import { leaveSite } from './signOut.ts'

/** A code or PIN that the site waits for. The panel opens again there, however it was closed. */
export interface PendingCode {
  signIn?: { step: SecondStep; userName: string; data: JsonRecord }
  reset?: SentResetCode
}

export interface SignInState {
  /** Whether the player is on the way to a new password. The panel's title says so too. */
  forgot: boolean
  onForgot: (forgot: boolean) => void
  pending: PendingCode
  onPending: (pending: PendingCode) => void
}

/** The way into the site, one step at a time. */
export function SignIn({ forgot, onForgot, pending, onPending }: SignInState) {
  const { signIn } = pending
  const [userName, setUserName] = useState('')
  const [reason, setReason] = useState<UiText>()

  /** The site has accepted what the player gave. It may want one thing more. */
  const goOn = async ({ next, data }: SignInResult, name = signIn?.userName ?? '') => {
    // A demand that came with the password holds, also where the last step does not repeat it.
    const all = { ...signIn?.data, ...data }
    if (!next || next === signIn?.step) return completeSignIn(all, name)
    await resetCsrfToken()
    onPending({ signIn: { step: next, userName: name, data: all } })
  }
  /** Goes back to the password, and says why if the site has ended the sign-in. */
  const startAgain = (why?: UiText) => {
    setUserName(signIn?.userName ?? '')
    setReason(why)
    onPending({})
    void leaveSite().then(resetCsrfToken)
  }

  if (forgot) {
    const setCode = (reset?: SentResetCode) => onPending({ reset })
    return <ForgotPassword sentCode={pending.reset} onSentCode={setCode} onBack={() => onForgot(false)} />
  }
  if (!signIn) return <SignInForm userName={userName} reason={reason} onNext={goOn} onForgot={() => onForgot(true)} />
  if (signIn.step === 'validate-2fa') return <SignInCode onNext={goOn} onBack={startAgain} />
  return <SecurePin step={signIn.step} onNext={goOn} onLogout={startAgain} />
}
