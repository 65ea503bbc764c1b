import { changePassword } from '@/features/auth/credentials.ts'
import { configuredPasswordRule, emptyPasswords, NewPassword } from '@/features/auth/NewPassword.tsx'
import styles from '@/features/auth/panel.module.css'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { Form } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { removeTicks, rules, useAppForm } from '@/ui/useAppForm.tsx'

const currentError = (current: string): TextKey | undefined => {
  if (current === '') return 'ErrorPasswordRequired'
  return current.length < 5 ? 'passwordCondition2' : undefined
}

export function ChangePassword() {
  const t = useTranslate()
  const form = useAppForm({
    defaultValues: { current: '', new: emptyPasswords },
    onSubmit: ({ value }) => run(value.current, value.new)
  })
  const { run, busy } = useAction(
    async (current: string, passwords: typeof emptyPasswords) => {
      await changePassword(current, passwords.password, passwords.repeated).catch((failure) => {
        removeTicks(form, 'current', 'new.password', 'new.repeated')
        throw failure
      })
      void showAlert({ tone: 'success', body: 'Your password has been changed.' })
    },
    () => openPage('home')
  )
  return (
    <Form className={styles.steps} onSubmit={() => void form.handleSubmit()}>
      <h2 className={styles.title}>{t('ChangePassword')}</h2>
      <form.AppField name="current" validators={rules(currentError)}>
        {(field) => (
          <field.TextField
            label={t('CurrentPassword')}
            type="password"
            required
            icon="lock"
            maxLength={200}
            autoComplete="current-password"
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <NewPassword form={form} fields="new" {...configuredPasswordRule()} />
      <Button type="submit" busy={busy}>
        {t('Submit')}
      </Button>
    </Form>
  )
}
