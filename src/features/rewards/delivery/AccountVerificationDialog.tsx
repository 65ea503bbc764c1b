import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { emailError, nationalNumber, onlyDigits, phoneError, withoutDiallingCode } from '@/core/fieldRules.ts'
import type { Contact, SentCode } from '@/features/auth/oneTimeCode.ts'
import { useTranslate } from '@/services/language.ts'
import { showToast } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { Button } from '@/ui/Button.tsx'
import { Form } from '@/ui/Form.tsx'
import { ResendButton } from '@/ui/ResendButton.tsx'
import { Chips } from '@/ui/Tabs.tsx'
import { useAction } from '@/ui/useAction.ts'
import { required, rules, useAppForm } from '@/ui/useAppForm.tsx'
import { NoticeDialog } from '../NoticeDialog.tsx'
import { openDialog, RewardsDialog } from '../RewardsDialog.tsx'
import styles from './AccountVerificationDialog.module.css'
import { knownContact, maskContact, sendVerificationCode, verifyAccount } from './verification.ts'

const channels = {
  email: { label: 'Email', icon: 'mail', type: 'email', autoComplete: 'email', rule: emailError },
  mobile: { label: 'Phone Number', icon: 'phone', type: 'tel', autoComplete: 'tel-national', rule: phoneError }
} as const

/** The site gives rewards only to players with a verified e-mail address or phone number. */
export function AccountVerificationDialog({ onClose }: { onClose: () => void }) {
  const t = useTranslate()
  const player = usePlayer()
  const { data: known } = useQuery(knownContact)
  const [channel, setChannel] = useState<Contact['channel']>(player?.email ? 'email' : 'mobile')
  const [sent, setSent] = useState<SentCode>()
  const { label, icon, type, autoComplete, rule } = channels[channel]
  const emptyForm = (of: Contact['channel']) => ({ contact: known?.[of] || player?.[of] || '', code: '' })
  const form = useAppForm({
    // If the contact arrives later, it fills the field, unless the player has typed there.
    defaultValues: emptyForm(channel),
    onSubmit: ({ value: { contact, code } }) => {
      const country = known?.country ?? ''
      const typed = channel === 'mobile' ? nationalNumber(contact.trim(), country) : contact.trim()
      const value = isKnown(contact) ? contact : typed
      return sent ? verify.run(sent, code.trim()) : send.run({ channel, value, country })
    }
  })
  const sendTo = async (contact: Contact) => {
    const code = await sendVerificationCode(contact)
    setSent(code)
    form.resetField('code')
    if (code.message) showToast({ literal: code.message })
  }
  const send = useAction(sendTo)
  const verify = useAction(async (sent: SentCode, code: string) => {
    await verifyAccount(sent, code)
    onClose()
    openDialog(NoticeDialog, {
      icon: 'security',
      title: 'rewards_verified',
      text: 'rewards_verification_success',
      button: 'rewards_done'
    })
  })
  const busy = send.busy || verify.busy
  // The site may mask a contact that it knows. It accepts the masked text, which no rule would.
  const isKnown = (contact: string) => [known?.[channel], player?.[channel]].includes(contact)
  const changeChannel = (next: Contact['channel']) => {
    if (busy) return
    setChannel(next)
    setSent(undefined)
    form.reset(emptyForm(next))
  }
  return (
    <RewardsDialog plain staysOnTap title={t('rewards_account_verification')} onClose={onClose}>
      <p>{t('rewards_verify_phone_notice', { type: t(label).toLowerCase() })}</p>
      <Chips
        label={t('rewards_account_verification')}
        className={styles.channels}
        value={channel}
        onChange={changeChannel}
        items={(['email', 'mobile'] as const).map((value) => ({ value, label: t(channels[value].label) }))}
      />
      <Form className={styles.form} onSubmit={() => void form.handleSubmit()}>
        {sent ? (
          <>
            <p className={styles.sent}>
              {t('rewards_enter_verification_code_notice', { contact: maskContact(sent.contact) })}
            </p>
            <form.AppField name="code" validators={required('Please enter the verification code.')}>
              {(field) => (
                <field.TextField
                  label={t('rewards_phone_verification_code', { type: t(label).toLowerCase() })}
                  required
                  clean={onlyDigits}
                  start={sent.prefix && <b className={styles.prefix}>{sent.prefix}</b>}
                  inputMode="numeric"
                  autoComplete="one-time-code"
                  enterKeyHint="done"
                  autoFocus
                />
              )}
            </form.AppField>
            <Button type="submit" busy={verify.busy}>
              {t('rewards_verify_otp')}
            </Button>
            <ResendButton onResend={() => sendTo(sent.contact)} />
          </>
        ) : (
          <>
            <form.AppField
              name="contact"
              validators={rules((text) => (text && isKnown(text) ? undefined : rule(text.trim())))}
            >
              {(field) => (
                <field.TextField
                  label={t(label)}
                  required
                  clean={(text) => (channel === 'mobile' ? withoutDiallingCode(text, known?.country ?? '') : text)}
                  icon={icon}
                  type={type}
                  autoComplete={autoComplete}
                  enterKeyHint="send"
                />
              )}
            </form.AppField>
            <Button type="submit" busy={send.busy}>
              {t('rewards_get_verification_code')}
            </Button>
          </>
        )}
      </Form>
    </RewardsDialog>
  )
}
