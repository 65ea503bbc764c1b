import { useState } from 'react'
import { emailError, nationalNumber, phoneError, withoutDiallingCode } from '@/core/fieldRules.ts'
import type { CountryDialCode } from '@/core/siteRecord.ts'
import { type Contact, requestCode, type SentCode } from '@/features/auth/oneTimeCode.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { usePlayer } from '@/services/profile.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { Button } from '@/ui/Button.tsx'
import { CodeBoxes } from '@/ui/CodeBoxes.tsx'
import { Field, FieldNote } from '@/ui/Field.tsx'
import { defaultDiallingCode, PhoneField } from '@/ui/PhoneField.tsx'
import { ResendButton } from '@/ui/ResendButton.tsx'
import { Status } from '@/ui/Status.tsx'
import { Chips } from '@/ui/Tabs.tsx'
import { useAction } from '@/ui/useAction.ts'
import { type Proof, proveContact } from './activation.ts'
import styles from './ContactProof.module.css'

interface Props {
  /** The player's full name. The site requires it together with the code. */
  name: string
  countries: CountryDialCode[]
  proof: Proof | undefined
  onProof: (proof: Proof | undefined) => void
  /** The player has tried to send the form without a verified contact. */
  missing: boolean
}

/** A code may be shorter than the six boxes. */
const minCodeLength = 4

/** The profile may contain only a part of the contact. The site can still send a code to it. */
const isMasked = (contact: string) => contact.includes('***')

/** Verifies a phone number or an e-mail address with a code that is sent there. */
export function ContactProof({ name, countries, proof, onProof, missing }: Props) {
  const t = useTranslate()
  const player = usePlayer()
  const { settings } = useSiteRecord()
  const byPhone = settings?.has_otp_refferal ?? false
  const [channel, setChannel] = useState<Contact['channel']>(byPhone ? 'mobile' : 'email')
  const ownNumber = player?.mobile ?? ''
  const ownCountry = countries.find(({ phone }) => phone !== '' && ownNumber.startsWith(`+${phone}`)) ?? countries[0]
  const [country, setCountry] = useState(ownCountry?.phone ?? defaultDiallingCode)
  const [values, setValues] = useState({
    mobile: isMasked(ownNumber) ? ownNumber : withoutDiallingCode(ownNumber, country),
    email: player?.email ?? ''
  })
  const [sent, setSent] = useState<SentCode>()
  const [code, setCode] = useState('')
  const [tried, setTried] = useState(false)
  const value = values[channel].trim()
  const valueError = channel === 'email' ? (isMasked(value) ? undefined : emailError(value)) : phoneError(value)
  const error = tried && valueError ? t(valueError) : undefined
  const change = (text: string) => setValues({ ...values, [channel]: text })

  const sendCode = async () => {
    const contact: Contact =
      channel === 'mobile'
        ? { channel, value: nationalNumber(value, country), country }
        : { channel, value, country: '' }
    setSent(await requestCode('is_activate_referral', contact))
    setCode('')
  }
  const send = useAction(sendCode)
  const verify = useAction(async (otp: string) => {
    if (!sent) return
    if (name === '') throw new SiteError('FullNameValidationError')
    onProof(await proveContact(sent, otp, name))
  })
  const busy = send.busy || verify.busy
  const submit = () => {
    setTried(true)
    if (sent) void (code.length >= minCodeLength && verify.run(code))
    else if (!valueError) void send.run()
  }
  if (proof) {
    return (
      <div className={`card ${styles.proven}`}>
        <span>{proof.contact.value}</span>
        <Status tone="success">{t('Verified')}</Status>
        <Button
          variant="secondary"
          onClick={() => {
            setSent(undefined)
            onProof(undefined)
          }}
        >
          {t('Change')}
        </Button>
      </div>
    )
  }
  return (
    // The Enter key sends or checks the code, and does not submit the form around this fieldset.
    <fieldset
      className={styles.proof}
      data-error={missing ? '' : undefined}
      onKeyDown={(event) => {
        if (event.key !== 'Enter' || !(event.target instanceof HTMLInputElement)) return
        event.preventDefault()
        submit()
      }}
    >
      {byPhone && (
        <Chips
          label={t('Contact')}
          value={channel}
          onChange={(chosen) => {
            if (busy) return
            setChannel(chosen)
            setSent(undefined)
            setTried(false)
          }}
          items={[
            { value: 'mobile', label: t('Cellphone') },
            { value: 'email', label: t('EmailAddress') }
          ]}
        />
      )}
      {channel === 'mobile' ? (
        <PhoneField
          label={t('Cellphone')}
          required
          value={values.mobile}
          onChange={change}
          error={error}
          countries={countries}
          diallingCode={country}
          onDiallingCode={setCountry}
          enterKeyHint="send"
          disabled={busy || sent !== undefined}
        />
      ) : (
        <Field
          label={t('EmailAddress')}
          required
          type="email"
          icon="mail"
          value={values.email}
          onChange={change}
          error={error}
          autoComplete="email"
          enterKeyHint="send"
          disabled={busy || sent !== undefined}
        />
      )}
      {sent ? (
        <>
          <p role="status">{sent.message ? t({ literal: sent.message }) : t('A code is on its way to you.')}</p>
          <CodeBoxes
            label={`${t('OTP')}${sent.prefix && ` - ${sent.prefix}`}`}
            length={6}
            value={code}
            onChange={setCode}
            disabled={verify.busy}
            autoFocus
          />
          <Button busy={verify.busy} disabled={code.length < minCodeLength} onClick={submit}>
            {t('Verify')}
          </Button>
          <div className={styles.actions}>
            <ResendButton onResend={sendCode} />
            <Button variant="secondary" data-back onClick={() => setSent(undefined)}>
              {t('Change')}
            </Button>
          </div>
        </>
      ) : (
        <Button variant="secondary" busy={send.busy} onClick={submit}>
          {t('Send OTP')}
        </Button>
      )}
      <FieldNote id="proof-note" error={missing ? t('Verification process must be done') : undefined} />
    </fieldset>
  )
}
