import { useEffect, useState } from 'react'
import type { StatusReply } from '@/core/envelope.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showToast } from '@/services/notices.ts'
import { refreshToken } from '@/services/site.ts'
import { Button } from '@/ui/Button.tsx'
import { Field } from '@/ui/Field.tsx'
import { Form } from '@/ui/Form.tsx'
import styles from './AccountPanel.module.css'
import { logIn } from './api.ts'
import { GoogleButton } from './GoogleButton.tsx'
import { Reply, useReply } from './Reply.tsx'

interface Props {
  userName: string
  setUserName: (userName: string) => void
  goOn: (reply: StatusReply) => Promise<void>
  onForgot: () => void
}

export function SignInForm({ userName, setUserName, goOn, onForgot }: Props) {
  const t = useTranslate()
  const { settings } = useSite()
  const [password, setPassword] = useState('')
  const [left, setLeft] = useState(false)
  const { send, busy, refusal } = useReply(() => logIn(userName, password), goOn)
  // The token of a visitor who has been away for long is no longer good.
  useEffect(() => void refreshToken(), [])

  const submit = () => {
    if (userName.trim() === '') showToast('UserNameValidToast')
    else if (password === '') showToast('PasswordValidationError')
    else void send()
  }
  return (
    <Form className={styles.steps} onSubmit={submit}>
      <Field
        label={t('username')}
        value={userName}
        onChange={setUserName}
        icon="player"
        maxLength={50}
        valid={userName.length >= 5}
        autoComplete="username"
        autoCapitalize="none"
        enterKeyHint="next"
      />
      <Field
        label={t('password')}
        type="password"
        value={password}
        onChange={setPassword}
        onBlur={() => setLeft(true)}
        error={left && password !== '' && password.length < 6 ? t('ErrorPassword') : undefined}
        icon="lock"
        autoComplete="current-password"
        enterKeyHint="done"
      />
      <Reply bad>{refusal}</Reply>
      <Button type="submit" busy={busy}>
        {t('login')}
      </Button>
      <button type="button" className={styles.link} onClick={onForgot}>
        {t('ForgotPassword')}
      </button>
      {settings?.social_login && <GoogleButton />}
      <footer className={styles.footer}>
        {t('NotRegister')}
        <button type="button" className={styles.link} onClick={() => openPage('Register')}>
          {t('SignUp')}
        </button>
      </footer>
      {import.meta.env.DEV && (
        <p className={styles.demo}>
          Try <b>demo</b> with <b>demo1234</b>. The page <a href="/demo">/demo</a> names the other players.
        </p>
      )}
    </Form>
  )
}
