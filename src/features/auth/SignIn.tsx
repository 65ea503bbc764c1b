import { useState } from 'react'
import type { JsonRecord } from '@/core/read.ts'
import type { UiText } from '@/locales/keys.ts'
import type { SecondStep, SignInResult } from './api.ts'
import { completeSignIn } from './completeSignIn.ts'
import { ForgotPassword } from './ForgotPassword.tsx'
import type { SentResetCode } from './ResetCode.tsx'
import { SecurePin } from './SecurePin.tsx'
import { SignInCode } from './SignInCode.tsx'
import { SignInForm } from './SignInForm.tsx'
import { leaveSite } from './signOut.ts'

/** The step that waits for a code or PIN. If the player closes the panel to look up the code, it opens at this step again. */
export interface PendingCode {
  signIn?: { step: SecondStep; userName: string; data: JsonRecord }
  reset?: SentResetCode
}

export interface SignInState {
  /** Shows "Forgot password" in place of the sign-in. The title of the panel depends on it too. */
  forgot: boolean
  onForgot: (forgot: boolean) => void
  pending: PendingCode
  onPending: (pending: PendingCode) => void
}

export function SignIn({ forgot, onForgot, pending, onPending }: SignInState) {
  const { signIn } = pending
  const [userName, setUserName] = useState('')
  const [reason, setReason] = useState<UiText>()

  const continueSignIn = async ({ next, data }: SignInResult, name = signIn?.userName ?? '') => {
    // The response to the password may require a new one. The response to the last step need not repeat that.
    const allData = { ...signIn?.data, ...data }
    // If the response names the same step again, that step was the last one.
    if (!next || next === signIn?.step) return completeSignIn(allData, name)
    onPending({ signIn: { step: next, userName: name, data: allData } })
  }
  /** `endReason` is set if the site has ended the sign-in. */
  const startAgain = (endReason?: UiText) => {
    setUserName(signIn?.userName ?? '')
    setReason(endReason)
    onPending({})
    void leaveSite()
  }

  if (forgot) {
    const setCode = (reset?: SentResetCode) => onPending({ reset })
    return <ForgotPassword sentCode={pending.reset} onSentCode={setCode} onBack={() => onForgot(false)} />
  }
  if (!signIn)
    return <SignInForm userName={userName} reason={reason} onNext={continueSignIn} onForgot={() => onForgot(true)} />
  if (signIn.step === 'validate-2fa') return <SignInCode onNext={continueSignIn} onBack={startAgain} />
  return <SecurePin step={signIn.step} onNext={continueSignIn} onLogout={startAgain} />
}
