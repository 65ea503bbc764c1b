import { useEffect, useState } from 'react'
import type { Text } from '@/locales/keys.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { refreshToken } from '@/services/site.ts'
import { Button } from '@/ui/Button.tsx'
import { Form } from '@/ui/Form.tsx'
import { rules, useAppForm, withoutTick } from '@/ui/useAppForm.tsx'
import styles from './AccountPanel.module.css'
import { type Accepted, logIn } from './api.ts'
import { GoogleButton } from './GoogleButton.tsx'
import { JoinLine } from './JoinLine.tsx'
import { Reply, useReply } from './Reply.tsx'

interface Props {
  userName: string
  /** Why the last sign-in has ended before its last step. */
  reason?: Text
  goOn: (accepted: Accepted, userName: string) => Promise<void>
  onForgot: () => void
}

export function SignInForm({ userName, reason, goOn, onForgot }: Props) {
  const t = useTranslate()
  const { settings } = useSite()
  const form = useAppForm({ defaultValues: { userName, password: '' }, onSubmit: () => void send() })
  // Who looks elsewhere meanwhile has still asked to be let in.
  const { send, busy, refusal } = useReply(async () => {
    setHasTried(true)
    const { userName, password } = form.state.values
    const accepted = await logIn(userName, password).catch((failure) => {
      withoutTick(form, 'userName', 'password')
      throw failure
    })
    await goOn(accepted, userName.trim())
  })
  const [hasTried, setHasTried] = useState(false)
  // The token of a visitor who has been away for long is no longer good.
  useEffect(() => void refreshToken(), [])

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
            advice={(text) => (text !== '' && text.length < 6 ? 'ErrorPassword' : undefined)}
            icon="lock"
            autoComplete="current-password"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
      <Reply bad>{refusal || (!hasTried && reason && t(reason))}</Reply>
      <Button type="submit" busy={busy}>
        {t('login')}
      </Button>
      <button type="button" className={styles.link} onClick={onForgot}>
        {t('ForgotPassword')}
      </button>
      {settings?.social_login && <GoogleButton />}
      <JoinLine />
      {import.meta.env.DEV && (
        <p className={styles.demo}>
          Try <b>demo</b> with <b>demo1234</b>. The page <a href="/demo">/demo</a> names the other players.
        </p>
      )}
    </Form>
  )
}
