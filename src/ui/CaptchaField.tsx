import { useEffect, useRef, useState } from 'react'
import { text } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { onNetworkReturn } from '@/services/network.ts'
import { useSession } from '@/services/session.ts'
import { fetchCsrfToken, site } from '@/services/site.ts'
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

/** A code and its picture. The form holds both, so that they stay together when the field is away for a while. */
export interface Captcha {
  code: string
  /** A data address; empty until there is one. */
  picture: string
}

export const emptyCaptcha: Captcha = { code: '', picture: '' }

async function loadPicture(kind: CaptchaKind): Promise<string> {
  await fetchCsrfToken()
  return site.get(kinds[kind].image, ({ data }) => /data:image\/.*/s.exec(text(data))?.[0])
}

/** Whether the site takes a code for its present picture. Undefined when it does not say. */
async function checkCaptcha(kind: CaptchaKind, code: string): Promise<boolean | undefined> {
  const { check, field } = kinds[kind]
  const answer = text(await site.sendRaw(check, { [field]: code }))
  return answer === 'true' || (answer === 'false' ? false : undefined)
}

interface Props {
  kind: CaptchaKind
  value: Captcha
  onChange: (value: Captcha) => void
  /** There is another picture, and with it no code yet. */
  onNewPicture: (picture: string) => void
  error?: string
  /** The site does not accept this code. */
  onWrongCode?: (refused: Captcha) => void
  /** Empties the field at once when the site does not accept the code, and says so. */
  clearWrongCode?: boolean
}

export function CaptchaField({ kind, value, onChange, onNewPicture, error, onWrongCode, clearWrongCode }: Props) {
  const t = useTranslate()
  const { code, picture } = value
  const [loading, setLoading] = useState(false)
  const [failed, setFailed] = useState(false)
  const [accepted, setAccepted] = useState<Captcha>()
  /** Why the field is empty again. */
  const [note, setNote] = useState<'newPicture' | 'wrongCode'>()
  const session = useSession(({ id }) => id)
  const shown = useRef({ value, session, requests: picture === '' ? 0 : 1 })
  useEffect(() => {
    shown.current.value = value
  })

  const load = async (reason?: typeof note) => {
    const request = ++shown.current.requests
    setLoading(true)
    const found = await loadPicture(kind).catch(() => '')
    // Only the picture that was requested last has a valid code.
    if (request !== shown.current.requests) return
    setLoading(false)
    setFailed(found === '')
    if (found === '') return
    setNote(reason)
    onNewPicture(found)
  }

  const isMissing = picture === ''
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new session has no valid picture yet
  useEffect(() => {
    const isOver = shown.current.session !== session
    shown.current.session = session
    if (isMissing || isOver) void load(shown.current.requests > 0 ? 'newPicture' : undefined)
  }, [isMissing, session])
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first picture is requested again, a later one is not replaced
  useEffect(() => (failed && isMissing ? onNetworkReturn(() => void load()) : undefined), [failed, isMissing])
  // The response to a request that is still pending belongs to no field.
  useEffect(
    () => () => {
      shown.current.requests += 1
    },
    []
  )

  const type = async (typed: string) => {
    const entered = { picture, code: typed }
    onChange(entered)
    if (typed.length !== 4) return
    // Without a response the code may be right: the site checks it again when it comes with the form.
    const right = await checkCaptcha(kind, typed).catch(() => null)
    const now = shown.current.value
    if (now.picture !== picture || now.code !== typed) return
    if (right) setAccepted(entered)
    if (right === false) onWrongCode?.(entered)
    if (right === false && clearWrongCode) {
      setNote('wrongCode')
      onNewPicture(picture)
    }
    if (right === undefined) void load('newPicture')
  }
  const isAccepted = accepted?.code === code && accepted.picture === picture
  const why = code === '' ? note : undefined
  const ownError = failed && isMissing ? 'Failed to load data!' : why === 'wrongCode' && 'CaptchaValidToast'
  return (
    <Field
      label={t('CaptchaHint')}
      value={code}
      onChange={(typed) => void type(typed)}
      error={ownError ? t(ownError) : error}
      hint={why === 'newPicture' && t('This is a new picture: please enter its code.')}
      valid={isAccepted}
      required
      maxLength={8}
      inputMode={kind === 'form' ? undefined : 'numeric'}
      autoComplete="off"
      enterKeyHint="done"
      end={
        <button type="button" className={styles.picture} disabled={loading} onClick={() => void load()}>
          {loading ? <Spinner size={20} /> : picture && <img src={picture} alt="" />}
          <Icon name="refresh" size={18} />
          <span className="visually-hidden">{t('New picture')}</span>
        </button>
      }
    />
  )
}
