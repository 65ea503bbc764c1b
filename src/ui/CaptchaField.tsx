import { useQuery } from '@tanstack/react-query'
import { useId, useState } from 'react'
import { record, text } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { refreshToken, site } from '@/services/site.ts'
import styles from './CaptchaField.module.css'
import { Field } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { Spinner } from './Spinner.tsx'

// The site asks for the code in a picture where a visitor may send a form. Two kinds of form have one of their own.

const kinds = {
  form: { image: 'captcha-image-form', check: 'checkFormCaptcha', field: 'captcha' },
  /** The same picture, whose code has digits only. */
  complaint: { image: 'captcha-image-form', check: 'checkFormCaptcha', field: 'captcha' },
  forgotPassword: { image: 'captcha-image-forgotpw', check: 'checkForgotPwCaptcha', field: 'forgotPwCaptchaimg' }
}

type CaptchaKind = keyof typeof kinds

async function loadPicture(kind: CaptchaKind): Promise<string> {
  await refreshToken()
  const data = await site.get(kinds[kind].image, (body) => text(record(body).data))
  return data.slice(Math.max(0, data.indexOf('data:image/')))
}

/** Whether the site takes a code for its present picture. Undefined when it does not say. */
async function checkCaptcha(kind: CaptchaKind, code: string): Promise<boolean | undefined> {
  const { check, field } = kinds[kind]
  const answer = text(await site.ask(check, { [field]: code }))
  return answer === 'true' || (answer === 'false' ? false : undefined)
}

interface Props {
  kind: CaptchaKind
  value: string
  onChange: (value: string) => void
  error?: string
  /** Learns of a code that the site does not take. */
  onRefuse?: (code: string) => void
}

export function CaptchaField({ kind, value, onChange, error, onRefuse }: Props) {
  const t = useTranslate()
  const { data, isFetching, refetch } = useQuery({
    // Each form that opens has a picture of its own.
    queryKey: ['captcha', kind, useId()],
    queryFn: () => loadPicture(kind),
    gcTime: 0
  })
  const [accepted, setAccepted] = useState('')
  const picture = data?.startsWith('data:image/') && data

  /** A new picture has a new code. */
  const renew = () => {
    onChange('')
    setAccepted('')
    void refetch()
  }
  const type = async (code: string) => {
    onChange(code)
    if (code.length !== 4) return
    // No answer is no objection: the site looks at the code once more when it comes with the form.
    const right = await checkCaptcha(kind, code).catch(() => null)
    if (right) setAccepted(code)
    if (right === false) onRefuse?.(code)
    if (right === undefined) renew()
  }
  return (
    <Field
      label={t('CaptchaHint')}
      value={value}
      onChange={(code) => void type(code)}
      error={error ?? (picture || isFetching ? undefined : t('Failed to load data!'))}
      valid={value !== '' && value === accepted}
      maxLength={8}
      inputMode={kind === 'form' ? undefined : 'numeric'}
      autoComplete="off"
      enterKeyHint="done"
      end={
        <button type="button" className={styles.picture} disabled={isFetching} onClick={renew}>
          {isFetching ? <Spinner size={20} /> : picture && <img src={picture} alt="" />}
          <Icon name="refresh" size={18} />
          <span className="visually-hidden">{t('New picture')}</span>
        </button>
      }
    />
  )
}
