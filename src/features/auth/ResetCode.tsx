import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { Form } from '@/ui/Form.tsx'
import { ResendButton } from '@/ui/ResendButton.tsx'
import { checkResetCode, type Phone, resendResetCode } from './credentials.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import styles from './panel.module.css'

export interface SentResetCode {
  phone: Phone
  /** The text message shows it too, so that the player knows which code to enter. */
  prefix: string
}

interface Props {
  sentCode: SentResetCode
  onSentCode: (sentCode?: SentResetCode) => void
}

/** Checks the code from the text message, then opens the page for a new password. */
export function ResetCode({ sentCode: { phone, prefix }, onSentCode }: Props) {
  const t = useTranslate()
  const [code, setCode] = useState('')
  const { send, busy, error, clearError } = useFormAction(
    () => checkResetCode(phone, code, prefix),
    (token) => {
      onSentCode()
      openPage('resetPassword', { mobile: phone.mobile, token })
    }
  )

  const resend = async () => {
    clearError()
    onSentCode({ phone, prefix: (await resendResetCode(phone)) || prefix })
    setCode('')
  }
  const maskedPhone = `${phone.diallingCode}-${phone.mobile.slice(0, 2)}******${phone.mobile.slice(-2)}`
  return (
    <Form className={styles.steps} onSubmit={() => void send()}>
      <h2 className={styles.title}>{t('Verification')}</h2>
      <p>{t('Please enter the one time password to verify your account')}</p>
      <p>
        {t('A code has been sent to')} {maskedPhone}
      </p>
      <CodeBoxes
        label={`${t('Code with prefix')} - ${prefix}`}
        length={6}
        value={code}
        onChange={setCode}
        disabled={busy}
        autoFocus
      />
      <FormMessage tone="error">{error}</FormMessage>
      <Button type="submit" busy={busy} disabled={code.length < 6}>
        {t('verify')}
      </Button>
      <ResendButton onResend={resend} />
      <button type="button" data-back className={styles.link} disabled={busy} onClick={() => onSentCode()}>
        {t('Back')}
      </button>
    </Form>
  )
}
