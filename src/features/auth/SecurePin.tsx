import { useState } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Spinner } from '@/ui/Spinner.tsx'
import { type SignInResult, sendPin } from './api.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import { isSignInOver } from './isSignInOver.ts'
import styles from './SecurePin.module.css'

interface Props {
  step: 'setup-pin' | 'validate-pin'
  onNext: (result: SignInResult) => Promise<void> | void
  /** Leaves the sign-in. `reason` is set if the site has ended it. Not passed if the player is signed in already. */
  onLogout?: (reason?: UiText) => void
}

const length = 6

/** Sets or checks the PIN. It has its own keys, because the phone's keyboard may remember what is typed. */
export function SecurePin({ step, onNext, onLogout }: Props) {
  const t = useTranslate()
  const [pin, setPin] = useState('')
  const { send, busy, error, setError, clearError } = useFormAction(async () => {
    try {
      await onNext(await sendPin(step, pin))
    } catch (failure) {
      if (!onLogout || !isSignInOver(failure)) throw failure
      onLogout(failure.text)
    }
  })

  const clear = () => {
    setPin('')
    clearError()
  }
  const submit = () => (pin.length < length ? setError('Please fill out this field') : void send())
  return (
    <section className={styles.prompt}>
      <h2 className={styles.title}>{t('securePin')}</h2>
      {/* An error replaces the text above the keys, so that the keys do not move while the player types. */}
      <div className={styles.message}>
        {error ? (
          <FormMessage tone="error">{error}</FormMessage>
        ) : (
          t(step === 'setup-pin' ? 'securePinMsg' : 'securePinCaption')
        )}
      </div>
      <p className={styles.boxes}>
        {Array.from({ length }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the boxes never change places
          <span key={index} className={styles.box} data-filled={index < pin.length || undefined} />
        ))}
        <span className="visually-hidden" role="status">
          {t('{count} of {length} digits', { count: pin.length, length })}
        </span>
      </p>
      <div className={styles.keys} aria-busy={busy}>
        {[...'123456789'].map((digit) => digitKey(digit))}
        <button type="button" className={styles.clear} disabled={busy} onClick={clear}>
          {t('Clear')}
        </button>
        {digitKey('0')}
        <button type="button" className={styles.submit} disabled={busy} onClick={submit}>
          {busy ? <Spinner size={22} /> : t('SubmitHint')}
        </button>
      </div>
      {onLogout && (
        <button type="button" data-back className={styles.logout} disabled={busy} onClick={() => onLogout()}>
          {t('Logout')}
        </button>
      )}
    </section>
  )

  function digitKey(digit: string) {
    const press = () => {
      if (pin.length < length) setPin(pin + digit)
      else if (error) {
        // A refused PIN can be sent again. The next digit begins a new one.
        clearError()
        setPin(digit)
      }
    }
    return (
      <button key={digit} type="button" className={styles.digit} disabled={busy} onClick={press}>
        {digit}
      </button>
    )
  }
}
