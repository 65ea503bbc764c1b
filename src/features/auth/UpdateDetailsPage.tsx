import { useForm } from '@tanstack/react-form'
import { useState } from 'react'
import { emailError, phoneError, userNameError } from '@/core/accountRules.ts'
import { wantedDetails } from '@/core/siteRecord.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert, showToast } from '@/services/notices.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { dropDemands } from '@/services/reloadSite.ts'
import { changeProfile } from '@/services/session.ts'
import { Field } from '@/ui/Field.tsx'
import { FormPage } from '@/ui/FormPage.tsx'
import { rules, tie } from '@/ui/formField.ts'
import { homeDiallingCode, PhoneField } from '@/ui/PhoneField.tsx'
import { useAction } from '@/ui/useAction.ts'
import { emailTaken, forceReset, mobileTaken, userNameTaken } from './newDetails.ts'

/** The site wants details of the player that it does not have: a name, an e-mail address, a phone number. */
export default function UpdateDetailsPage() {
  const t = useTranslate()
  const wanted = wantedDetails(useSite())
  const [diallingCode, setDiallingCode] = useState(homeDiallingCode)
  const form = useForm({
    defaultValues: { userName: '', email: '', mobile: '' },
    canSubmitWhenInvalid: true,
    onSubmit: async ({ value: { userName, email, mobile } }) => {
      const { ok, message } = await forceReset({
        ...(wanted.email && { email: email.trim() }),
        ...(wanted.mobile && { mobile_no: mobile, contact_country: diallingCode }),
        ...(wanted.userName && { user_name: userName.trim() })
      })
      if (!ok) return void (await showAlert({ tone: 'warning', title: 'Alert', body: message }))
      if (wanted.userName) changeProfile({ User: { user_name: userName.trim() } })
      dropDemands('force_reset_username', 'force_reset_email_phone')
      void refreshProfile()
      showToast('Your changes are saved.')
    }
  })
  const { run, busy } = useAction(() => form.handleSubmit())
  return (
    <FormPage
      icon="account"
      title="please_update_the_details_below"
      text="we would strongly suggest to update your user name now in order to protect your account. Make sure your user name is :"
      hints={['Is Longer than 6 characters', 'Contains alphanumeric characters only.']}
      busy={busy}
      onSubmit={() => void run()}
    >
      {wanted.userName && (
        <form.Field name="userName" validators={rules(userNameError, userNameTaken)}>
          {(field) => (
            <Field
              {...tie(field, t)}
              label={t('username')}
              icon="player"
              maxLength={50}
              autoComplete="username"
              autoCapitalize="none"
              enterKeyHint="next"
            />
          )}
        </form.Field>
      )}
      {wanted.email && (
        <form.Field name="email" validators={rules(emailError, emailTaken)}>
          {(field) => (
            <Field
              {...tie(field, t)}
              label={t('EmailAddress')}
              icon="mail"
              type="email"
              autoComplete="email"
              enterKeyHint="next"
            />
          )}
        </form.Field>
      )}
      {wanted.mobile && (
        <form.Field name="mobile" validators={rules(phoneError, mobileTaken)}>
          {(field) => (
            <PhoneField
              {...tie(field, t)}
              label={t('Cellphone')}
              diallingCode={diallingCode}
              onDiallingCode={setDiallingCode}
              maxLength={15}
              enterKeyHint="done"
            />
          )}
        </form.Field>
      )}
    </FormPage>
  )
}
