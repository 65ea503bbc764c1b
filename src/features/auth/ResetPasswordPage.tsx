import { useState } from 'react'
import { siteRegex } from '@/core/accountRules.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage, openPanel, type PageArgs } from '@/services/navigation.ts'
import { showAlert } from '@/services/notices.ts'
import { Button } from '@/ui/Button.tsx'
import { Field } from '@/ui/Field.tsx'
import { FormPage } from '@/ui/FormPage.tsx'
import { MessagePage } from '@/ui/MessagePage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { NewPassword, type Passwords } from './NewPassword.tsx'
import { resetWithToken } from './newDetails.ts'

/** The end of a forgotten password: a new one. The site judges it. A right code has brought the `token`. */
export default function ResetPasswordPage({ args: { token = '', mobile: given = '' } }: { args: PageArgs }) {
  const t = useTranslate()
  const pattern = siteRegex(useSite().passwordPattern)
  const [mobile, setMobile] = useState(given)
  const [value, setValue] = useState<Passwords>({ password: '', repeated: '' })
  const { run, busy } = useAction(async () => {
    const { ok, message } = await resetWithToken(token, mobile, value.password, value.repeated)
    if (!ok) return void (await showAlert({ tone: 'warning', title: 'Alert', body: message }))
    openPage('Home')
    await showAlert({ tone: 'success', body: message || 'Your password has been changed.' })
    openPanel('account')
  })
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
      onSubmit={() => void run()}
    >
      <Field
        label={t('Cellphone')}
        type="tel"
        inputMode="numeric"
        value={mobile}
        onChange={(text) => setMobile(text.replace(/\D/g, ''))}
        icon="phone"
      />
      <NewPassword
        value={value}
        onChange={setValue}
        rule={(password) =>
          pattern && !pattern.test(password)
            ? 'Password must contain at least 8 characters, including uppercase, lowercase letters and numbers.'
            : undefined
        }
        tried={false}
      />
    </FormPage>
  )
}
