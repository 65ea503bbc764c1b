import { useState } from 'react'
import { captchaError, emailError, nationalNumber } from '@/core/fieldRules.ts'
import type { UiText } from '@/locales/keys.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { emptyCaptcha } from '@/ui/CaptchaField.tsx'
import { Form } from '@/ui/Form.tsx'
import { defaultDiallingCode } from '@/ui/PhoneField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import { captchaRule, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { requestPasswordReset } from './credentials.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import styles from './panel.module.css'
import { RegisterPrompt } from './RegisterPrompt.tsx'
import { ResetCode, type SentResetCode } from './ResetCode.tsx'

const emptyForm = { email: '', mobile: '', captcha: emptyCaptcha }

interface Props {
  sentCode?: SentResetCode
  onSentCode: (sentCode?: SentResetCode) => void
  onBack: () => void
}

/** Requests a password reset: the site sends a link by e-mail, or a code by text message. */
export function ForgotPassword({ sentCode, onSentCode, onBack }: Props) {
  const t = useTranslate()
  const { passwordResetBySms } = useSiteRecord()
  const [channel, setChannel] = useState<'email' | 'mobile'>('email')
  const [diallingCode, setDiallingCode] = useState(defaultDiallingCode)
  const [done, setDone] = useState<UiText>()

  const form = useAppForm({
    defaultValues: emptyForm,
    // The errors can still be those of the other tab.
    canSubmitWhenInvalid: true,
    onSubmit: ({ value }) => send(value)
  })
  const { send, busy, error, clearError } = useFormAction(async ({ email, mobile, captcha }: typeof emptyForm) => {
    setDone(undefined)
    const phone = { mobile: nationalNumber(mobile, diallingCode), diallingCode }
    const { message, prefix } = await requestPasswordReset({
      channel,
      ...phone,
      email,
      captcha: captcha.code
    }).finally(() =>
      // A captcha is valid for one request, even if that fails.
      form.resetField('captcha')
    )
    // Part of the action: the player may have closed the panel to read the text message.
    if (prefix !== undefined) onSentCode({ phone, prefix })
    else if (message) setDone({ literal: message })
    else setDone(channel === 'email' ? 'We have sent you an e-mail with a link for a new password.' : 'Success')
  })
  if (sentCode) return <ResetCode sentCode={sentCode} onSentCode={onSentCode} />
  const choose = (chosen: typeof channel) => {
    setChannel(chosen)
    setDone(undefined)
    clearError()
  }
  return (
    <Form className={styles.steps} onSubmit={() => void form.handleSubmit()}>
      <p>{t('forgotPasswordText')}</p>
      {passwordResetBySms && (
        <Tabs
          label={t('forgotPassword')}
          value={channel}
          onChange={choose}
          items={[
            { value: 'email', label: t('EmailAddress') },
            { value: 'mobile', label: t('Cellphone') }
          ]}
        />
      )}
      {channel === 'email' ? (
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
        // For a reset by text message, only the site checks the number and the captcha.
        <form.AppField key="mobile" name="mobile">
          {(field) => (
            <field.PhoneField
              required
              label={t('Cellphone')}
              diallingCode={diallingCode}
              onDiallingCode={setDiallingCode}
              enterKeyHint="next"
            />
          )}
        </form.AppField>
      )}
      <form.AppField
        name="captcha"
        validators={captchaRule(({ code }) => (channel === 'email' ? captchaError(code) : undefined))}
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
