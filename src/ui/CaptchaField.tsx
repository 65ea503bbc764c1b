import { useEffect, useRef, useState } from 'react'
import { text } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { onNetworkReturn } from '@/services/phone/network.ts'
import { useSession } from '@/services/session.ts'
import { fetchCsrfToken } from '@/services/site/siteRequest.ts'
import { site } from '@/services/site.ts'
import styles from './CaptchaField.module.css'
import { Field } from './Field.tsx'
import { Icon } from './Icon.tsx'
import { Spinner } from './Spinner.tsx'

type CaptchaKind = 'form' | 'complaint' | 'forgotPassword'

interface Endpoints {
  image: string
  check: string
  /** The name under which `check` expects the code. */
  field: string
  onlyDigits?: true
}

const formEndpoints: Endpoints = { image: 'captcha-image-form', check: 'checkFormCaptcha', field: 'captcha' }

const kinds: Record<CaptchaKind, Endpoints> = {
  form: formEndpoints,
  complaint: { ...formEndpoints, onlyDigits: true },
  forgotPassword: {
    image: 'captcha-image-forgotpw',
    check: 'checkForgotPwCaptcha',
    field: 'forgotPwCaptchaimg',
    onlyDigits: true
  }
}

/** The form stores the code with its picture, so that both are still there if the field is hidden for a while. */
export interface Captcha {
  code: string
  /** A data URL, or empty until the picture has loaded. */
  picture: string
}

export const emptyCaptcha: Captcha = { code: '', picture: '' }

async function loadPicture(kind: CaptchaKind): Promise<string> {
  await fetchCsrfToken()
  return site.get(kinds[kind].image, ({ data }) => /data:image\/.*/s.exec(text(data))?.[0])
}

/** Whether the code matches the current picture. The result is unclear if the site responds with anything else. */
async function checkCaptcha(kind: CaptchaKind, code: string): Promise<'right' | 'wrong' | 'unclear'> {
  const { check, field } = kinds[kind]
  const response = text(await site.sendRaw(check, { [field]: code }))
  if (response === 'true') return 'right'
  return response === 'false' ? 'wrong' : 'unclear'
}

interface Props {
  kind: CaptchaKind
  value: Captcha
  onChange: (value: Captcha) => void
  /** Has to store the picture and empty the code. */
  onNewPicture: (picture: string) => void
  error?: string
  onWrongCode?: (wrong: Captcha) => void
  /** If the code is wrong, empties the field and shows an error. */
  clearWrongCode?: boolean
}

export function CaptchaField({ kind, value, onChange, onNewPicture, error, onWrongCode, clearWrongCode }: Props) {
  const t = useTranslate()
  const { code, picture } = value
  const [loading, setLoading] = useState(false)
  const [failed, setFailed] = useState(false)
  const [accepted, setAccepted] = useState<Captcha>()
  /** Why the field was emptied. */
  const [note, setNote] = useState<'newPicture' | 'wrongCode'>()
  const session = useSession(({ id }) => id)
  // `requests` counts those for a picture. One that the form already has counts as the first.
  const latest = useRef({ value, session, requests: picture === '' ? 0 : 1 })
  useEffect(() => {
    latest.current.value = value
  })

  const load = async (reason?: typeof note) => {
    const request = ++latest.current.requests
    setLoading(true)
    const found = await loadPicture(kind).catch(() => '')
    // Only the picture that was requested last has a valid code.
    if (request !== latest.current.requests) return
    setLoading(false)
    setFailed(found === '')
    if (found === '') return
    setNote(reason)
    onNewPicture(found)
  }

  const isMissing = picture === ''
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new session has no valid picture yet
  useEffect(() => {
    const isNewSession = latest.current.session !== session
    latest.current.session = session
    if (isMissing || isNewSession) void load(latest.current.requests > 0 ? 'newPicture' : undefined)
  }, [isMissing, session])
  // biome-ignore lint/correctness/useExhaustiveDependencies: the first picture is requested again, a later one is not replaced
  useEffect(() => (failed && isMissing ? onNetworkReturn(() => void load()) : undefined), [failed, isMissing])
  // Ignore a response that arrives after the field was removed.
  useEffect(
    () => () => {
      latest.current.requests += 1
    },
    []
  )

  const enterCode = async (typed: string) => {
    const entered = { picture, code: typed }
    onChange(entered)
    if (typed.length !== 4) return
    // If the check fails, the code may still be right: the site checks it again when the form is sent.
    const result = await checkCaptcha(kind, typed).catch(() => 'unchecked')
    const now = latest.current.value
    if (now.picture !== picture || now.code !== typed) return
    if (result === 'right') setAccepted(entered)
    if (result === 'unclear') void load('newPicture')
    if (result !== 'wrong') return
    onWrongCode?.(entered)
    if (clearWrongCode) {
      setNote('wrongCode')
      // Keeps the picture and empties the code.
      onNewPicture(picture)
    }
  }
  const isAccepted = accepted?.code === code && accepted.picture === picture
  const shownNote = code === '' ? note : undefined
  const ownError = failed && isMissing ? 'Failed to load data!' : shownNote === 'wrongCode' && 'CaptchaValidToast'
  return (
    <Field
      label={t('CaptchaHint')}
      value={code}
      onChange={(typed) => void enterCode(typed)}
      error={ownError ? t(ownError) : error}
      hint={shownNote === 'newPicture' && t('This is a new picture: please enter its code.')}
      valid={isAccepted}
      required
      maxLength={8}
      inputMode={kinds[kind].onlyDigits && 'numeric'}
      autoComplete="off"
      autoCapitalize="none"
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
