import { useState } from 'react'
import type { StatusReply } from '@/core/envelope.ts'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/notices.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import styles from './AccountPanel.module.css'
import { sendCode } from './api.ts'
import { Reply, useReply } from './Reply.tsx'

interface Props {
  goOn: (reply: StatusReply) => Promise<void>
  onBack: () => void
}

/** The code of the player's authenticator app, which the site wants after the password. */
export function SignInCode({ goOn, onBack }: Props) {
  const t = useTranslate()
  const [code, setCode] = useState('')
  const { send, busy, refusal } = useReply(async () => {
    const reply = await sendCode(code)
    if (!reply.ok) setCode('')
    return reply
  }, goOn)

  const submit = () =>
    code.length < 6 ? showToast(`${t('Please enter valid')} ${t('verification_code')}`) : void send()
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
      <button type="button" data-back className={styles.link} onClick={onBack}>
        {t('BackLogin')}
      </button>
    </section>
  )
}
