import { useState } from 'react'
import { passwordPattern } from '@/core/accountRules.ts'
import type { PageKey } from '@/core/pages.ts'
import { showAlert, showToast } from '@/services/notices.ts'
import { dropDemands } from '@/services/reloadSite.ts'
import { demandNewPassword, usePlayer } from '@/services/session.ts'
import { FormPage } from '@/ui/FormPage.tsx'
import { useAction } from '@/ui/useAction.ts'
import { NewPassword, type Passwords, passwordRule, repeatedError } from './NewPassword.tsx'
import { forceReset } from './newDetails.ts'

/**
 * The player needs a new password before anything else: because this sign-in asked for it ("ResetPasswordPath", where
 * the site alone judges the password), or because the site wants one from everybody ("Password", with its own rule).
 */
export default function ForcedPasswordPage({ page }: { page: PageKey }) {
  const player = usePlayer()
  const [value, setValue] = useState<Passwords>({ password: '', repeated: '' })
  const [tried, setTried] = useState(false)
  const siteWide = page === 'Password'
  const configured = passwordRule()
  const pattern = passwordPattern(player?.passwordPattern ?? '')
  const rule = (password: string) => {
    if (!siteWide) return configured.rule(password)
    if (password === '') return 'ErrorPasswordRequired'
    return pattern.test(password) ? undefined : 'InvalidFormat'
  }

  const { run, busy } = useAction(async () => {
    const { ok, message } = await forceReset({ password: value.password, password_confirmation: value.repeated })
    if (!ok) return void (await showAlert({ tone: 'warning', body: message }))
    demandNewPassword(false)
    dropDemands('force_reset_pwd')
    void showAlert({ tone: 'success', body: 'Your password has been changed.' })
  })
  const submit = () => {
    setTried(true)
    if (siteWide && value.password === '') showToast('InputValidToast')
    else if (siteWide && rule(value.password)) showToast('InvalidFormatPassword')
    else if (siteWide && repeatedError(value)) showToast('PasswordValidToast')
    else void run()
  }
  return (
    <FormPage
      icon="lock"
      title={siteWide ? 'update_Password' : 'resetPasswordTitle'}
      text={siteWide ? 'password_change_condition' : 'resetPasswordDesc'}
      hints={
        siteWide
          ? ['password_condition_1', 'password_condition_2', 'password_condition_3']
          : ['resetPasswordHint1', 'resetPasswordHint2', 'resetPasswordHint3']
      }
      busy={busy}
      onSubmit={submit}
    >
      <NewPassword
        value={value}
        onChange={setValue}
        rule={rule}
        hint={siteWide ? undefined : configured.hint}
        tried={tried}
      />
    </FormPage>
  )
}
