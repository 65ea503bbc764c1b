import { useEffect, useState } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { fetchCsrfToken } from '@/services/site/siteRequest.ts'
import { Button } from '@/ui/Button.tsx'
import { Form } from '@/ui/Form.tsx'
import { removeTicks, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { logIn, type SignInResult } from './api.ts'
import { FormMessage, useFormAction } from './FormMessage.tsx'
import { GoogleButton } from './GoogleButton.tsx'
import styles from './panel.module.css'
import { RegisterPrompt } from './RegisterPrompt.tsx'

interface Props {
  userName: string
  /** Why the site has ended the last sign-in before it was complete. */
  reason?: UiText
  onNext: (result: SignInResult, userName: string) => Promise<void>
  onForgot: () => void
}

export function SignInForm({ userName, reason, onNext, onForgot }: Props) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  const [hasTried, setHasTried] = useState(false)
  const form = useAppForm({ defaultValues: { userName, password: '' }, onSubmit: ({ value }) => send(value) })
  const { send, busy, error } = useFormAction(
    async ({ userName, password }: { userName: string; password: string }) => {
      setHasTried(true)
      const result = await logIn(userName, password).catch((failure) => {
        removeTicks(form, 'userName', 'password')
        throw failure
      })
      // Part of the action: the sign-in completes even if the player goes to another page meanwhile.
      await onNext(result, userName.trim())
    }
  )
  // After a long time without requests, the CSRF token has expired.
  useEffect(() => void fetchCsrfToken(), [])

  return (
    <Form className={styles.steps} onSubmit={() => void form.handleSubmit()}>
      <form.AppField name="userName" validators={rules((name) => (name === '' ? 'UserNameValidToast' : undefined))}>
        {(field) => (
          <field.TextField
            label={t('username')}
            required
            icon="player"
            minLength={5}
            maxLength={50}
            autoComplete="username"
            autoCapitalize="none"
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <form.AppField
        name="password"
        validators={rules((text) => (text === '' ? 'PasswordValidationError' : undefined))}
      >
        {(field) => (
          <field.TextField
            label={t('password')}
            required
            type="password"
            warn={(text) => (text !== '' && text.length < 6 ? 'ErrorPassword' : undefined)}
            icon="lock"
            autoComplete="current-password"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
      <FormMessage tone="error">{error || (!hasTried && reason && t(reason))}</FormMessage>
      <Button type="submit" busy={busy}>
        {t('login')}
      </Button>
      <button type="button" className={styles.link} onClick={onForgot}>
        {t('ForgotPassword')}
      </button>
      {settings?.social_login && <GoogleButton />}
      <RegisterPrompt />
      {import.meta.env.DEV && (
        <p className={styles.demo}>
          Try <b>demo</b> with <b>demo1234</b>. The page <a href="/demo">/demo</a> names the other players.
        </p>
      )}
    </Form>
  )
}
