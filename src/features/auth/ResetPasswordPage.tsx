import { onlyDigits, siteRegex } from '@/core/fieldRules.ts'
import type { ArgsOf } from '@/core/pages.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage, openPanel } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { Button } from '@/ui/Button.tsx'
import { FormPage } from '@/ui/FormPage.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { removeTicks, useAppForm } from '@/ui/useAppForm.tsx'
import { resetWithToken } from './credentials.ts'
import { emptyPasswords, NewPassword } from './NewPassword.tsx'

/** The last step after "Forgot password". The site has sent the `token` in return for a valid code. */
export default function ResetPasswordPage({
  args: { token = '', mobile = '' }
}: {
  args: Partial<ArgsOf<'resetPassword'>>
}) {
  const t = useTranslate()
  const pattern = siteRegex(useSiteRecord().passwordPattern)
  const form = useAppForm({ defaultValues: { mobile, new: emptyPasswords }, onSubmit: ({ value }) => run(value) })
  const { run, busy } = useAction(
    async ({ mobile, new: passwords }: { mobile: string; new: typeof emptyPasswords }) => {
      const message = await resetWithToken(token, mobile, passwords.password, passwords.repeated).catch((failure) => {
        removeTicks(form, 'new.password', 'new.repeated')
        throw failure
      })
      await showAlert({ tone: 'success', body: message ? { literal: message } : 'Your password has been changed.' })
    },
    () => {
      openPage('home')
      openPanel('account')
    }
  )
  if (token === '') {
    return (
      <MessagePage
        icon="lock"
        title={t('forgotPassword')}
        actions={<Button onClick={() => openPanel('account')}>{t('login')}</Button>}
      >
        {t('This page opens with a code that we send you.')}
      </MessagePage>
    )
  }
  return (
    <FormPage
      icon="lock"
      title="Reset Password"
      text="Choose a new password for your account."
      hints={[]}
      busy={busy}
      onSubmit={() => void form.handleSubmit()}
    >
      <form.AppField name="mobile">
        {(field) => (
          <field.TextField
            label={t('Cellphone')}
            type="tel"
            inputMode="numeric"
            clean={onlyDigits}
            icon="phone"
            autoComplete="tel-national"
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <NewPassword
        form={form}
        fields="new"
        advisory
        rule={(password) =>
          pattern && !pattern.test(password)
            ? 'Password must contain at least 8 characters, including uppercase, lowercase letters and numbers.'
            : undefined
        }
      />
    </FormPage>
  )
}
