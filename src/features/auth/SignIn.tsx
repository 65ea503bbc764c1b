import { useState } from 'react'
import type { JsonRecord } from '@/core/read.ts'
import { renewToken } from '@/services/site.ts'
import type { Accepted, SecondStep } from './api.ts'
import { completeSignIn } from './completeSignIn.ts'
import { ForgotPassword } from './ForgotPassword.tsx'
import { SecurePin } from './SecurePin.tsx'
import { SignInCode } from './SignInCode.tsx'
import { SignInForm } from './SignInForm.tsx'
import { leaveSite } from './signOut.ts'

/** Whether the player is on the way to a new password. The panel's title says so too. */
export interface ForgotPasswordState {
  forgot: boolean
  onForgot: (forgot: boolean) => void
}

/** The way into the site, one step at a time. */
export function SignIn({ forgot, onForgot }: ForgotPasswordState) {
  const [step, setStep] = useState<'form' | SecondStep>('form')
  const [userName, setUserName] = useState('')
  const [gathered, setGathered] = useState<JsonRecord>({})

  /** The site has accepted what the player gave. It may want one thing more. */
  const goOn = async ({ next, data }: Accepted, name = userName) => {
    // A demand that came with the password holds, also where the last step does not repeat it.
    const all = { ...gathered, ...data }
    if (!next || next === step) return completeSignIn(all, name)
    await renewToken()
    setUserName(name)
    setGathered(all)
    setStep(next)
  }
  const startAgain = () => {
    setStep('form')
    setGathered({})
    void leaveSite().then(renewToken)
  }

  if (forgot) return <ForgotPassword onBack={() => onForgot(false)} />
  if (step === 'form') return <SignInForm userName={userName} goOn={goOn} onForgot={() => onForgot(true)} />
  if (step === 'validate-2fa') return <SignInCode goOn={goOn} onBack={startAgain} />
  return <SecurePin step={step} goOn={goOn} onLogout={startAgain} />
}
