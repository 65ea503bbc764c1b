import { useState } from 'react'
import { captchaError, emailError } from '@/core/accountRules.ts'
import { text } from '@/core/read.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { CaptchaField } from '@/ui/CaptchaField.tsx'
import { Field } from '@/ui/Field.tsx'
import { Form } from '@/ui/Form.tsx'
import { homeDiallingCode, PhoneField } from '@/ui/PhoneField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './AccountPanel.module.css'
import { askForPasswordReset } from './newDetails.ts'
import { Reply, useReply } from './Reply.tsx'
import { ResetCode } from './ResetCode.tsx'

/** Asks the site for a way to a new password: a link by e-mail, or a code by text message. */
export function ForgotPassword({ onBack }: { onBack: () => void }) {
  const t = useTranslate()
  const { passwordResetBySms } = useSite()
  const [way, setWay] = useState<'email' | 'mobile'>('email')
  const [email, setEmail] = useState('')
  const [mobile, setMobile] = useState('')
  const [diallingCode, setDiallingCode] = useState(homeDiallingCode)
  const [captcha, setCaptcha] = useState('')
  const [tried, setTried] = useState(false)
  const [done, setDone] = useState('')
  const [answers, setAnswers] = useState(0)
  const [codePrefix, setCodePrefix] = useState<string>()

  const { send, busy, refusal, forget } = useReply(
    async () => {
      setDone('')
      const reply = await askForPasswordReset({ way, email, mobile, diallingCode, captcha })
      setCaptcha('')
      setAnswers(answers + 1)
      setTried(false)
      return reply
    },
    ({ message, action, data }) => {
      setDone(message)
      if (way === 'mobile' && action === 'fpw-verify-otp') setCodePrefix(text(data.otp_prefix))
    }
  )
  if (codePrefix !== undefined) {
    return <ResetCode phone={{ mobile, diallingCode }} prefix={codePrefix} onBack={() => setCodePrefix(undefined)} />
  }

  // The site itself judges a number.
  const wrong = way === 'email' ? { email: emailError(email), captcha: captchaError(captcha) } : {}
  const submit = () => {
    setTried(true)
    if (!wrong.email && !wrong.captcha) void send()
  }
  return (
    <Form className={styles.steps} onSubmit={submit}>
      <p>{t('forgotPasswordText')}</p>
      {passwordResetBySms && (
        <Tabs
          label={t('forgotPassword')}
          value={way}
          onChange={(chosen) => {
            setWay(chosen)
            setTried(false)
            setDone('')
            forget()
          }}
          items={[
            { value: 'email', label: t('EmailAddress') },
            { value: 'mobile', label: t('Cellphone') }
          ]}
        />
      )}
      {way === 'email' ? (
        <Field
          label={t('EmailAddress')}
          type="email"
          value={email}
          onChange={setEmail}
          error={tried && wrong.email ? t(wrong.email) : undefined}
          valid={!emailError(email)}
          icon="mail"
          autoComplete="email"
          enterKeyHint="next"
        />
      ) : (
        <PhoneField
          label={t('Cellphone')}
          value={mobile}
          onChange={setMobile}
          diallingCode={diallingCode}
          onDiallingCode={setDiallingCode}
        />
      )}
      <CaptchaField
        // A picture is good for one request, whatever comes of it.
        key={answers}
        kind="forgotPassword"
        value={captcha}
        onChange={setCaptcha}
        error={tried && wrong.captcha ? t(wrong.captcha) : undefined}
      />
      <Reply bad>{refusal}</Reply>
      <Reply>{done && t(done)}</Reply>
      <Button type="submit" busy={busy}>
        {t('Reset1')}
      </Button>
      <button type="button" data-back className={styles.link} onClick={onBack}>
        {t('BackLogin')}
      </button>
    </Form>
  )
}
