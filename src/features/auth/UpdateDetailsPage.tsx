import { useState } from 'react'
import { emailError, lettersAndDigits, nationalNumber, phoneError, userNameError } from '@/core/fieldRules.ts'
import { requiredDetails } from '@/core/siteRecord.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/popups.ts'
import { FormPage } from '@/ui/FormPage.tsx'
import { defaultDiallingCode } from '@/ui/PhoneField.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, useAppForm } from '@/ui/useAppForm.tsx'
import { completeDetails, emailTaken, mobileTaken, userNameTaken } from './credentials.ts'

const emptyForm = { userName: '', email: '', mobile: '' }

/** Blocks the app until the player has given the details that the site requires. */
export default function UpdateDetailsPage() {
  const t = useTranslate()
  const required = requiredDetails(useSiteRecord())
  const [diallingCode, setDiallingCode] = useState(defaultDiallingCode)
  const form = useAppForm({
    defaultValues: emptyForm,
    canSubmitWhenInvalid: true,
    onSubmit: ({ value }) => run(value)
  })
  const { run, busy } = useAction(async ({ userName, email, mobile }: typeof emptyForm) => {
    await completeDetails({
      ...(required.email && { email: email.trim() }),
      ...(required.mobile && { mobile_no: nationalNumber(mobile, diallingCode), contact_country: diallingCode }),
      ...(required.userName && { user_name: userName })
    })
    showToast('Your changes are saved.')
  })
  return (
    <FormPage
      icon="account"
      title="please_update_the_details_below"
      text="we would strongly suggest to update your user name now in order to protect your account. Make sure your user name is :"
      hints={['Is Longer than 6 characters', 'Contains alphanumeric characters only.']}
      busy={busy}
      onSubmit={() => void form.handleSubmit()}
    >
      {required.userName && (
        <form.AppField name="userName" validators={rules(userNameError, userNameTaken)}>
          {(field) => (
            <field.TextField
              label={t('username')}
              required
              clean={lettersAndDigits}
              cutHint={(name) => t('Your user name is {name}.', { name })}
              icon="player"
              maxLength={50}
              autoComplete="username"
              autoCapitalize="none"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
      )}
      {required.email && (
        <form.AppField name="email" validators={rules((text) => emailError(text.trim()), emailTaken)}>
          {(field) => (
            <field.TextField
              label={t('EmailAddress')}
              required
              icon="mail"
              type="email"
              autoComplete="email"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
      )}
      {required.mobile && (
        <form.AppField
          name="mobile"
          validators={rules(phoneError, (mobile) => mobileTaken(nationalNumber(mobile, diallingCode)))}
        >
          {(field) => (
            <field.PhoneField
              label={t('Cellphone')}
              required
              diallingCode={diallingCode}
              onDiallingCode={setDiallingCode}
              maxLength={15}
              enterKeyHint="done"
            />
          )}
        </form.AppField>
      )}
    </FormPage>
  )
}
