import { useState } from 'react'
import type { Text } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import styles from './AccountPanel.module.css'
import { type Accepted, sendCode } from './api.ts'
import { isSignInOver } from './isSignInOver.ts'
import { Reply, useReply } from './Reply.tsx'

interface Props {
  goOn: (accepted: Accepted) => Promise<void>
  /** The site may have ended the sign-in, and says why. */
  onBack: (reason?: Text) => void
}

/** The code of the player's authenticator app, which the site wants after the password. */
export function SignInCode({ goOn, onBack }: Props) {
  const t = useTranslate()
  const [code, setCode] = useState('')
  const { send, busy, refusal, refuse } = useReply(async () => {
    try {
      await goOn(await sendCode(code))
    } catch (failure) {
      setCode('')
      if (!isSignInOver(failure)) throw failure
      onBack(failure.text)
    }
  })

  const submit = () => (code.length < 6 ? refuse('Please enter all six digits') : void send())
  return (
    <section className={styles.steps}>
      <h2 className={styles.title}>{t('enter_2fa_code')}</h2>
      <p>{t('enter_the_verification_code_generated_by_authenticator_app_on_your_phone')}</p>
      <CodeBoxes
        label={t('verifaction_code_from_app')}
        length={6}
        value={code}
        onChange={setCode}
        disabled={busy}
        first
      />
      <Reply bad>{refusal}</Reply>
      <Button busy={busy} onClick={submit}>
        {t('submit')}
      </Button>
      <button type="button" data-back className={styles.link} disabled={busy} onClick={() => onBack()}>
        {t('BackLogin')}
      </button>
    </section>
  )
}
