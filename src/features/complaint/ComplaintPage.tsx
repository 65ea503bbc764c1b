import { captchaError, emailError, lettersAndDigits, userNameError } from '@/core/fieldRules.ts'
import type { TextKey } from '@/locales/keys.ts'
import { useFamily } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { emptyCaptcha } from '@/ui/CaptchaField.tsx'
import { Form } from '@/ui/Form.tsx'
import { Page } from '@/ui/Page.tsx'
import { useAction } from '@/ui/useAction.ts'
import { captchaRule, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { isKnownEmail, isKnownUserName, sendComplaint } from './api.ts'
import styles from './ComplaintPage.module.css'

const reasons = ['transaction_constraints', 'bad_service', 'other'] as const
const instructions = ['ComplaintFormInstruction1', 'ComplaintFormInstruction2', 'ComplaintFormInstruction3'] as const

const emptyForm = {
  name: '',
  email: '',
  subject: '',
  reason: reasons[0] as string,
  message: '',
  captcha: emptyCaptcha
}

const required = (text: string): TextKey | undefined => (text.trim() === '' ? 'This field is required.' : undefined)

/** Some sites accept complaints from their players only, and require a reason in place of a subject. */
export default function ComplaintPage() {
  const t = useTranslate()
  const { complaintsOfPlayersOnly: forPlayers } = useFamily()
  const player = usePlayer()
  const form = useAppForm({
    defaultValues: { ...emptyForm, name: player?.userName ?? '', email: player?.email ?? '' },
    canSubmitWhenInvalid: true,
    onSubmit: ({ value }) => run(value)
  })
  const { run, busy } = useAction(
    async ({ reason, captcha, ...complaint }: typeof emptyForm) => {
      const subject = forPlayers ? t(reason as (typeof reasons)[number]) : complaint.subject
      const siteMessage = await sendComplaint({ ...complaint, subject, captcha: captcha.code }).finally(() =>
        // The site accepts a captcha code only once.
        form.resetField('captcha')
      )
      form.reset()
      void showAlert({ tone: 'success', body: { literal: siteMessage } })
    },
    undefined,
    { tone: 'warning' }
  )

  // One of the two is enough to identify the player.
  const isKnownPlayer = async () => {
    const { name, email } = form.state.values
    return (
      (name !== '' && name === player?.userName) ||
      (!userNameError(name.trim()) && (await isKnownUserName(name.trim()))) ||
      (!emailError(email.trim()) && (await isKnownEmail(email.trim())))
    )
  }
  const unlessKnownPlayer = (error: TextKey) =>
    forPlayers ? async () => ((await isKnownPlayer()) ? undefined : error) : undefined
  /** A value from the profile is valid, even if it is masked or older than the rules. */
  const unlessOwn = (own: string | undefined, errorOf: (text: string) => TextKey | undefined) => (text: string) =>
    own && text === own ? undefined : errorOf(text)

  return (
    <Page title={t('ComplaintFormHeader')} colours="contact">
      <Form className={styles.form} onSubmit={() => void form.handleSubmit()}>
        <form.AppField
          name="name"
          // Otherwise an error of the linked field, such as an empty one, would stop the check of this one.
          asyncAlways
          validators={{
            ...rules(
              unlessOwn(player?.userName, forPlayers ? (name) => userNameError(name.trim()) : required),
              unlessKnownPlayer('username_is_not_registered_for_this_site_please_check_again.')
            ),
            onChangeListenTo: forPlayers && ['email']
          }}
        >
          {(field) => (
            <field.TextField
              label={t('ComplaintFormUsername')}
              required
              icon="player"
              clean={forPlayers && lettersAndDigits}
              maxLength={forPlayers && 12}
              disabled={!forPlayers && Boolean(player?.userName)}
              autoComplete="username"
              autoCapitalize="none"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
        <form.AppField
          name="email"
          asyncAlways
          validators={{
            ...rules(
              unlessOwn(player?.email, (email) => emailError(email.trim())),
              unlessKnownPlayer('email_is_not_registered_for_this_site_please_check_again.')
            ),
            onChangeListenTo: forPlayers && ['name']
          }}
        >
          {(field) => (
            <field.TextField
              label={t('ComplaintFormEmail')}
              required
              icon="mail"
              type="email"
              disabled={!forPlayers && Boolean(player?.email)}
              autoComplete="email"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
        {forPlayers ? (
          <form.AppField name="reason">
            {(field) => (
              <field.SelectField
                label={t('complaint_category')}
                options={reasons.map((value) => ({ value, label: t(value) }))}
              />
            )}
          </form.AppField>
        ) : (
          <form.AppField name="subject" validators={rules(required)}>
            {(field) => <field.TextField required label={t('ComplaintFormSubject')} enterKeyHint="next" />}
          </form.AppField>
        )}
        <form.AppField name="message" validators={rules(required)}>
          {(field) => <field.TextField required label={t('ComplaintFormMessage')} multiline />}
        </form.AppField>
        <form.AppField name="captcha" validators={captchaRule(({ code }) => captchaError(code))}>
          {(field) => <field.CaptchaField kind="complaint" clearWrongCode={forPlayers} />}
        </form.AppField>
        <ul className={styles.instructions}>
          {instructions.map((instruction) => (
            <li key={instruction}>{t(instruction)}</li>
          ))}
        </ul>
        <Button type="submit" busy={busy}>
          {t('Send complaint')}
        </Button>
      </Form>
    </Page>
  )
}
