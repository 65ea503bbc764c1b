import { useState } from 'react'
import { flag, record } from '@/core/read.ts'
import type { SignInResult } from '@/features/auth/api.ts'
import { AccountFields, newAccount } from '@/features/bankAccounts/AccountFields.tsx'
import { useFamily, useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { useAction } from '@/ui/useAction.ts'
import { rules, useAppForm } from '@/ui/useAppForm.tsx'
import { accountNumberTaken, codeUnknown, type RegisterSettings, register } from './api.ts'
import { ConsentFields, emptyConsent } from './ConsentFields.tsx'
import { ContactFields, chosenWay, newContact } from './ContactFields.tsx'
import { emptyLogin, LoginFields } from './LoginFields.tsx'
import styles from './RegistrationForm.module.css'

interface Props {
  settings: RegisterSettings
  onAccepted: (accepted: SignInResult, userName: string) => Promise<void>
  onRefused: () => void
}

/**
 * What a site asks of a new player, in one step or two. Each part is a form of its own: a step is judged alone, and the
 * next one does not open full of complaints.
 */
export function RegistrationForm({ settings, onAccepted, onRefused }: Props) {
  const t = useTranslate()
  const { allContactFields } = useFamily()
  const { json } = useSite()
  const judged = { canSubmitWhenInvalid: true, onSubmitInvalid: showFirstError }
  const player = useAppForm({ defaultValues: { login: emptyLogin, contact: newContact(settings) }, ...judged })
  const money = useAppForm({ defaultValues: { account: newAccount(settings.account) }, ...judged })
  const end = useAppForm({ defaultValues: { consent: emptyConsent }, ...judged })
  // Never judged: who has a wrong code may join all the same, if the site says so.
  const invitation = useAppForm({ defaultValues: { code: '' } })
  const parts = { player, money, end }

  const [step, setStep] = useState(0)
  const asksForAccount = settings.account.kinds.length > 0
  const inSteps = asksForAccount && !flag(record(json.website_settings).register_form_no_steps)
  const shown: (keyof typeof parts)[] = inSteps
    ? ([['player' as const], ['money' as const, 'end' as const]][step] ?? [])
    : ['player', ...(asksForAccount ? ['money' as const] : []), 'end']

  const goTo = (next: number) => {
    setStep(next)
    window.scrollTo(0, 0)
    document.querySelector('main')?.focus({ preventScroll: true })
  }

  const { run, busy } = useAction(async () => {
    const judgedNow = shown.map((part) => parts[part])
    const values = judgedNow.map((part) => part.state.values)
    await Promise.all(judgedNow.map((part) => part.handleSubmit()))
    if (!judgedNow.every((part) => part.state.isValid)) return
    // If a value changed while the site checked the others, the new value has not been checked.
    if (judgedNow.some((part, index) => part.state.values !== values[index])) return
    if (!shown.includes('end')) return goTo(step + 1)

    const { login, contact } = player.state.values
    const accepted = await register(settings.token, {
      userName: login.userName,
      password: login.passwords.password,
      email: contact.email,
      subscribe: contact.subscribe,
      ...chosenWay(settings, contact, allContactFields),
      code: invitation.state.values.code,
      ...(asksForAccount && money.state.values),
      captcha: end.state.values.consent.captcha.code
    }).catch((failure) => {
      // A picture is good for one try.
      end.resetField('consent.captcha')
      onRefused()
      throw failure
    })
    await onAccepted(accepted, login.userName)
  })

  return (
    <Form className={styles.form} onSubmit={() => void run()}>
      {inSteps && (
        <ol className={styles.steps}>
          {([t('My Account'), t('Bank account')] as const).map((title, place) => (
            <li key={title} aria-current={place === step ? 'step' : undefined} data-done={place < step || undefined}>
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
            <invitation.AppField name="code" validators={rules(() => undefined, codeUnknown)}>
              {(field) => (
                <field.TextField
                  label={t('Refferal / Affiliate Code')}
                  hint={t('reffCodeCondition')}
                  icon="referral"
                  maxLength={100}
                  autoComplete="off"
                  enterKeyHint="next"
                />
              )}
            </invitation.AppField>
          </section>
        </>
      )}
      {shown.includes('money') && (
        <section className={styles.part}>
          <h2>{t('BankIndoHint')}</h2>
          <AccountFields
            form={money}
            fields="account"
            offered={settings.account}
            goesOn={settings.captcha}
            check={accountNumberTaken}
          />
        </section>
      )}
      {shown.includes('end') && <ConsentFields form={end} fields="consent" withCaptcha={settings.captcha} />}
      <div className={styles.actions}>
        {inSteps && step > 0 && (
          <Button variant="secondary" data-back disabled={busy} onClick={() => goTo(step - 1)}>
            {t('Previous')}
          </Button>
        )}
        <Button type="submit" busy={busy}>
          {t(shown.includes('end') ? 'SignUp' : 'Next')}
        </Button>
      </div>
    </Form>
  )
}
