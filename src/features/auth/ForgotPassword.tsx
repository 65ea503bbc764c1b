import { useState } from 'react'
import { captchaError, emailError, nationalNumber } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { emptyCaptcha } from '@/ui/CaptchaField.tsx'
import { Form } from '@/ui/Form.tsx'
import { homeDiallingCode } from '@/ui/PhoneField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { captchaRule, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { askForPasswordReset } from './credentials.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import styles from './panel.module.css'
import { RegisterPrompt } from './RegisterPrompt.tsx'
import { ResetCode, type SentResetCode } from './ResetCode.tsx'

interface Props {
  sentCode?: SentResetCode
  onSentCode: (sentCode?: SentResetCode) => void
  onBack: () => void
}

/** Asks the site for a way to a new password: a link by e-mail, or a code by text message. */
export function ForgotPassword({ sentCode, onSentCode, onBack }: Props) {
  const t = useTranslate()
  const { passwordResetBySms } = useSite()
  const [way, setWay] = useState<'email' | 'mobile'>('email')
  const [diallingCode, setDiallingCode] = useState(homeDiallingCode)
  const [done, setDone] = useState<UiText>()

  const form = useAppForm({
    defaultValues: { email: '', mobile: '', captcha: emptyCaptcha },
    // What was wrong for the other way may be right for this one.
    canSubmitWhenInvalid: true,
    onSubmit: () => void send()
  })
  const { send, busy, error, clearError } = useFormAction(
    async () => {
      setDone(undefined)
      const { email, mobile, captcha } = form.state.values
      const phone = { mobile: nationalNumber(mobile, diallingCode), diallingCode }
      try {
        return { phone, ...(await askForPasswordReset({ way, ...phone, email, captcha: captcha.code })) }
      } finally {
        // A picture is good for one request, whatever comes of it.
        form.resetField('captcha')
      }
    },
    ({ phone, message, prefix }) => {
      if (prefix !== undefined) onSentCode({ phone, prefix })
      else if (message) setDone({ site: message })
      else setDone(way === 'email' ? 'We have sent you an e-mail with a link for a new password.' : 'Success')
    }
  )
  if (sentCode) return <ResetCode sentCode={sentCode} onSentCode={onSentCode} />
  const choose = (chosen: typeof way) => {
    setWay(chosen)
    setDone(undefined)
    clearError()
  }
  return (
    <Form className={styles.steps} onSubmit={() => void form.handleSubmit()}>
      <p>{t('forgotPasswordText')}</p>
      {passwordResetBySms && (
        <Tabs
          label={t('forgotPassword')}
          value={way}
          onChange={choose}
          items={[
            { value: 'email', label: t('EmailAddress') },
            { value: 'mobile', label: t('Cellphone') }
          ]}
        />
      )}
      {way === 'email' ? (
        <form.AppField key="email" name="email" validators={rules((text) => emailError(text.trim()))}>
          {(field) => (
            <field.TextField
              label={t('EmailAddress')}
              required
              type="email"
              icon="mail"
              autoComplete="email"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
      ) : (
        // The site itself judges a number, and the code that comes with it.
        <form.AppField key="mobile" name="mobile">
          {(field) => (
            <field.PhoneField
              required
              label={t('Cellphone')}
              diallingCode={diallingCode}
              onDiallingCode={setDiallingCode}
            />
          )}
        </form.AppField>
      )}
      <form.AppField
        name="captcha"
        validators={captchaRule(({ code }) => (way === 'email' ? captchaError(code) : undefined))}
      >
        {(field) => <field.CaptchaField kind="forgotPassword" />}
      </form.AppField>
      <FormMessage tone="error">{error}</FormMessage>
      <FormMessage>{done && t(done)}</FormMessage>
      <Button type="submit" busy={busy}>
        {t('Reset1')}
      </Button>
      <button type="button" data-back className={styles.link} onClick={onBack}>
        {t('BackLogin')}
      </button>
      <RegisterPrompt />
    </Form>
  )
}
