import { useStore } from '@tanstack/react-form'
import { useState } from 'react'
import { openAddAccount } from '@/features/bankAccounts/openAddAccount.ts'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { required, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { type ActivationDetails, type Application, applyForReferral, type Proof } from './activation.ts'
import { ContactProof } from './ContactProof.tsx'
import { Terms } from './Terms.tsx'

const nameError = (name: string): UiText | undefined => {
  const letters = name.trim().length
  if (letters === 0) return 'FullNameValidationError'
  return letters === 1 ? 'Please enter your full name' : undefined
}

/** A valid form opens the terms. The application is sent when the player accepts them. */
export function ActivationForm({ form: offered }: { form: ActivationDetails }) {
  const t = useTranslate()
  const player = usePlayer()
  const knownName = player?.firstName.trim() ?? ''
  const [application, setApplication] = useState<Application>()
  const form = useAppForm({
    defaultValues: {
      proof: undefined as Proof | undefined,
      account: '',
      name: knownName,
      picture: undefined as File | undefined
    },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: ({ value: { proof, picture, ...others } }) => {
      if (proof && picture) setApplication({ proof, picture, ...others, name: others.name.trim() })
    }
  })
  const name = useStore(form.store, ({ values }) => values.name)
  const { run, busy } = useAction(
    async (application: Application) => {
      const message = await applyForReferral(application)
      void showAlert({ tone: 'success', body: message ? { literal: message } : 'referralInprogress' })
    },
    () => openPage('home')
  )
  if (application)
    return <Terms busy={busy} onAccept={() => void run(application)} onBack={() => setApplication(undefined)} />
  return (
    <Form onSubmit={() => void form.handleSubmit()}>
      <form.AppField name="proof" validators={required('Verification process must be done')}>
        {(field) => (
          <ContactProof
            name={name.trim()}
            countries={offered.countries}
            proof={field.state.value}
            onProof={field.handleChange}
            missing={form.state.submissionAttempts > 0 && !field.state.value}
          />
        )}
      </form.AppField>
      <form.AppField
        name="account"
        validators={rules((account) =>
          offered.accounts.some(({ id }) => id === account) ? undefined : 'Bank not selected'
        )}
      >
        {(field) => (
          <field.SelectField
            label={t('Bank')}
            required
            placeholder={t('PleaseSelectBank')}
            empty={t('No approved account yet')}
            options={offered.accounts.map(({ id, name, number }) => ({ value: id, label: name, note: number }))}
          />
        )}
      </form.AppField>
      {offered.mayAddAccount && (
        <Button variant="secondary" onClick={() => void openAddAccount('bank')}>
          {t('Add Bank')}
        </Button>
      )}
      <form.AppField name="name" validators={knownName ? {} : rules(nameError)}>
        {(field) => (
          <field.TextField
            label={t('fullname')}
            required
            readOnly={knownName !== ''}
            icon="player"
            maxLength={100}
            autoComplete="name"
            autoCapitalize="words"
            enterKeyHint="done"
          />
        )}
      </form.AppField>
      <form.AppField name="picture" validators={required('IC / Passport file must be selected')}>
        {(field) => <field.PictureField label={t('IC / Passport')} required />}
      </form.AppField>
      <Button type="submit">{t('Continue')}</Button>
    </Form>
  )
}
