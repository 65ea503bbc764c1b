import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { useAppForm } from '@/ui/useAppForm.tsx'
import { AccountFields, newAccount } from './AccountFields.tsx'
import styles from './AddAccountForm.module.css'
import { type AccountForm, addAccount } from './api.ts'
import { NoAccount } from './NoAccount.tsx'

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
    onSubmit: async ({ value }) => {
      const message = await addAccount(value.account)
      void showAlert({ tone: 'success', body: message ? { literal: message } : 'Your account is added.' })
      onAdded()
    }
  })
  const { run, busy } = useAction(() => form.handleSubmit())

  if (offered.kinds.length === 0) return <NoAccount title="No account can be added now" />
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
