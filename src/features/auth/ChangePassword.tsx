import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/notices.ts'
import { Button } from '@/ui/Button.tsx'
import { Field } from '@/ui/Field.tsx'
import { Form } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import styles from './AccountPanel.module.css'
import { NewPassword, type Passwords, passwordRule, repeatedError } from './NewPassword.tsx'
import { changePassword } from './newDetails.ts'

const currentError = (current: string) => {
  if (current === '') return 'ErrorPasswordRequired'
  return current.length < 5 ? 'passwordCondition2' : undefined
}

/** A new password in place of one that the player knows. */
export function ChangePassword() {
  const t = useTranslate()
  const [current, setCurrent] = useState('')
  const [value, setValue] = useState<Passwords>({ password: '', repeated: '' })
  const [tried, setTried] = useState(false)
  const { rule, hint } = passwordRule()
  const wrong = currentError(current)

  const { run, busy } = useAction(async () => {
    const { ok, message } = await changePassword(current, value.password, value.repeated)
    if (!ok) return void (await showAlert({ tone: 'warning', body: message }))
    openPage('Home')
    void showAlert({ tone: 'success', body: 'Your password has been changed.' })
  })
  const submit = () => {
    setTried(true)
    if (!wrong && !rule(value.password) && !repeatedError(value)) void run()
  }
  return (
    <Form className={styles.steps} onSubmit={submit}>
      <h2 className={styles.title}>{t('ChangePassword')}</h2>
      <Field
        label={t('CurrentPassword')}
        type="password"
        value={current}
        onChange={setCurrent}
        error={wrong && (tried || current !== '') ? t(wrong) : undefined}
        icon="lock"
        maxLength={200}
        autoComplete="current-password"
        enterKeyHint="next"
      />
      <NewPassword value={value} onChange={setValue} rule={rule} hint={hint} tried={tried} />
      <Button type="submit" busy={busy}>
        {t('Submit')}
      </Button>
    </Form>
  )
}
