import { useState } from 'react'
import { flag, record } from '@/core/read.ts'
import type { SignInResult } from '@/features/auth/api.ts'
import { AccountFields, newAccount } from '@/features/bankAccounts/AccountFields.tsx'
import { useFamily, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, useAppForm } from '@/ui/useAppForm.tsx'
import { accountNumberTaken, codeUnknown, type RegisterSettings, register } from './api.ts'
import { ConsentFields, emptyConsent } from './ConsentFields.tsx'
import { ContactFields, chosenContact, newContact } from './ContactFields.tsx'
import { emptyLogin, LoginFields } from './LoginFields.tsx'
import styles from './RegistrationForm.module.css'

interface Props {
  settings: RegisterSettings
  onAccepted: (result: SignInResult, userName: string) => Promise<void>
  onFailed: () => void
}

/**
 * Has one step or two. Each part is a form of its own, so that a step is validated alone and the next one opens without
 * errors.
 */
export function RegistrationForm({ settings, onAccepted, onFailed }: Props) {
  const t = useTranslate()
  const { allContactFields } = useFamily()
  const { json } = useSiteRecord()
  const formOptions = { canSubmitWhenInvalid: true, onSubmitInvalid: showFirstError }
  const player = useAppForm({ defaultValues: { login: emptyLogin, contact: newContact(settings) }, ...formOptions })
  const account = useAppForm({ defaultValues: { account: newAccount(settings.account) }, ...formOptions })
  const consent = useAppForm({ defaultValues: { consent: emptyConsent }, ...formOptions })
  const referral = useAppForm({ defaultValues: { code: '' }, ...formOptions })
  // An unknown code stops the form once, so that the player sees the error. Then the site decides: it may know the code.
  const [refusedCode, setRefusedCode] = useState('')
  const forms = { player, account, consent }

  const [step, setStep] = useState(0)
  const needsAccount = settings.account.kinds.length > 0
  const inSteps = needsAccount && !flag(record(json.website_settings).register_form_no_steps)
  const shown: (keyof typeof forms)[] = inSteps
    ? ([['player' as const], ['account' as const, 'consent' as const]][step] ?? [])
    : ['player', ...(needsAccount ? ['account' as const] : []), 'consent']

  const goTo = (next: number) => {
    setStep(next)
    window.scrollTo(0, 0)
    document.querySelector('main')?.focus({ preventScroll: true })
  }

  const { run, busy } = useAction(async () => {
    const shownForms = shown.map((part) => forms[part])
    const values = shownForms.map((form) => form.state.values)
    await Promise.all(shownForms.map((form) => form.handleSubmit()))
    if (!shownForms.every((form) => form.state.isValid)) return
    // If a value changed while the site checked the others, the new value has not been checked.
    if (shownForms.some((form, index) => form.state.values !== values[index])) return
    const { code } = referral.state.values
    if (shown.includes('player') && code !== refusedCode) {
      await referral.handleSubmit()
      if (!referral.state.isValid) return setRefusedCode(code)
    }
    if (!shown.includes('consent')) return goTo(step + 1)

    const { login, contact } = player.state.values
    const result = await register(settings.token, {
      userName: login.userName,
      password: login.passwords.password,
      email: contact.email,
      subscribe: contact.subscribe,
      ...chosenContact(settings, contact, allContactFields),
      code,
      ...(needsAccount && account.state.values),
      captcha: consent.state.values.consent.captcha.code
    }).catch((failure) => {
      // A captcha is valid for one request.
      consent.resetField('consent.captcha')
      onFailed()
      throw failure
    })
    await onAccepted(result, login.userName)
  })

  return (
    <Form className={styles.form} onSubmit={() => void run()}>
      {inSteps && (
        <ol className={styles.steps}>
          {([t('My Account'), t('Bank account')] as const).map((title, index) => (
            <li key={title} aria-current={index === step ? 'step' : undefined} data-done={index < step || undefined}>
              {title}
            </li>
          ))}
        </ol>
      )}
      {shown.includes('player') && (
        <>
          <section className={styles.part}>
            <h2>{t('accountDetails')}</h2>
            <LoginFields form={player} fields="login" settings={settings} />
          </section>
          <section className={styles.part}>
            <h2>{t('contactInfo')}</h2>
            <ContactFields form={player} fields="contact" settings={settings} />
            <referral.AppField name="code" validators={rules(() => undefined, codeUnknown)}>
              {(field) => (
                <field.TextField
                  label={t('Refferal / Affiliate Code')}
                  hint={t('reffCodeCondition')}
                  icon="referral"
                  maxLength={100}
                  autoComplete="off"
                  autoCapitalize="none"
                  enterKeyHint="next"
                />
              )}
            </referral.AppField>
          </section>
        </>
      )}
      {shown.includes('account') && (
        <section className={styles.part}>
          <h2>{t('BankIndoHint')}</h2>
          <AccountFields
            form={account}
            fields="account"
            offered={settings.account}
            hasNextField={settings.captcha}
            check={accountNumberTaken}
          />
        </section>
      )}
      {shown.includes('consent') && <ConsentFields form={consent} fields="consent" withCaptcha={settings.captcha} />}
      <div className={styles.actions}>
        {inSteps && step > 0 && (
          <Button variant="secondary" data-back disabled={busy} onClick={() => goTo(step - 1)}>
            {t('Previous')}
          </Button>
        )}
        <Button type="submit" busy={busy}>
          {t(shown.includes('consent') ? 'SignUp' : 'Next')}
        </Button>
      </div>
    </Form>
  )
}
