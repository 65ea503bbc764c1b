import { useState } from 'react'
import type { StatusReply } from '../../core/envelope.ts'
import { renewToken } from '../../services/site.ts'
import { type SecondStep, secondStepOf } from './api.ts'
import { completeSignIn } from './completeSignIn.ts'
import { ForgotPassword } from './ForgotPassword.tsx'
import { SecurePin } from './SecurePin.tsx'
import { SignInCode } from './SignInCode.tsx'
import { SignInForm } from './SignInForm.tsx'
import { leaveSite } from './signOut.ts'

/** The way into the site, one step at a time. */
export function SignIn() {
  const [step, setStep] = useState<'form' | 'forgot' | SecondStep>('form')
  const [userName, setUserName] = useState('')

  /** The site has accepted what the player gave. It may want one thing more. */
  const goOn = async (reply: StatusReply) => {
    const next = secondStepOf(reply)
    if (!next || next === step) return completeSignIn(reply, userName)
    await renewToken()
    setStep(next)
  }
  const startAgain = () => {
    setStep('form')
    void leaveSite().then(renewToken)
  }

  if (step === 'form') {
    return <SignInForm userName={userName} setUserName={setUserName} goOn={goOn} onForgot={() => setStep('forgot')} />
  }
  if (step === 'forgot') return <ForgotPassword onBack={() => setStep('form')} />
  if (step === 'validate-2fa') return <SignInCode goOn={goOn} onBack={startAgain} />
  return <SecurePin step={step} goOn={goOn} onLogout={startAgain} />
}
