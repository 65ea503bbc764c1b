import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { useAppForm } from '@/ui/useAppForm.tsx'
import { AccountFields, newAccount } from './AccountFields.tsx'
import styles from './AddAccountForm.module.css'
import { type AccountForm, addAccount } from './api.ts'

interface Props {
  offered: AccountForm
  onAdded: () => void
  /** Absent if there is nothing to go back to. */
  onCancel?: () => void
}

export function AddAccountForm({ offered, onAdded, onCancel }: Props) {
  const t = useTranslate()
  const form = useAppForm({
    defaultValues: { account: newAccount(offered) },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmitMeta: undefined as unknown,
    onSubmit: async ({ value, meta: checked }) => {
      // If a value changed during validation, do not send it: the new value is not validated.
      if (value !== checked) return
      const message = await addAccount(value.account)
      void showAlert({ tone: 'success', body: message ? { site: message } : 'Your account is added.' })
      onAdded()
    }
  })
  const { run, busy } = useAction(() => form.handleSubmit(form.state.values))

  if (offered.kinds.length === 0) {
    return (
      <MessagePage
        icon="funds"
        title={t('No account can be added now')}
        actions={<Button onClick={() => openPage('contact')}>{t('MenuContactUs')}</Button>}
      >
        {t('Our customer service helps you with it.')}
      </MessagePage>
    )
  }
  return (
    <Form className={styles.form} onSubmit={() => void run()}>
      <AccountFields form={form} fields="account" offered={offered} />
      <div className={styles.actions}>
        {onCancel && (
          <Button variant="secondary" onClick={onCancel}>
            {t('cancel')}
          </Button>
        )}
        <Button type="submit" busy={busy}>
          {t('Add account')}
        </Button>
      </div>
    </Form>
  )
}
