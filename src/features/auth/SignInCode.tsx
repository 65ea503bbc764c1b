import { useState } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { Form } from '@/ui/Form.tsx'
import { type SignInResult, submitCode } from './api.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import { isSignInOver } from './isSignInOver.ts'
import styles from './panel.module.css'

interface Props {
  onNext: (result: SignInResult) => Promise<void>
  /** `reason` is set if the site has ended the sign-in. */
  onBack: (reason?: UiText) => void
}

/** The second step for players with an authenticator app. */
export function SignInCode({ onNext, onBack }: Props) {
  const t = useTranslate()
  const [code, setCode] = useState('')
  const { send, busy, error, setError } = useFormAction(async () => {
    try {
      await onNext(await submitCode(code))
    } catch (failure) {
      setCode('')
      if (!isSignInOver(failure)) throw failure
      onBack(failure.text)
    }
  })

  const submit = () => (code.length < 6 ? setError('Please enter all six digits') : void send())
  return (
    <Form className={styles.steps} onSubmit={submit}>
      <h2 className={styles.title}>{t('enter_2fa_code')}</h2>
      <p>{t('enter_the_verification_code_generated_by_authenticator_app_on_your_phone')}</p>
      <CodeBoxes
        label={t('verifaction_code_from_app')}
        length={6}
        value={code}
        onChange={setCode}
        disabled={busy}
        autoFocus
      />
      <FormMessage tone="error">{error}</FormMessage>
      <Button type="submit" busy={busy}>
        {t('submit')}
      </Button>
      <button type="button" data-back className={styles.link} disabled={busy} onClick={() => onBack()}>
        {t('BackLogin')}
      </button>
    </Form>
  )
}
