import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Checkbox } from '@/ui/Checkbox.tsx'
import { Form } from '@/ui/Form.tsx'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import styles from './Terms.module.css'

const terms = [
  'I provide accurate and correct Personal Information, and am responsible for any incorrect data I provide',
  'I am committed not to carry out phishing actions. Phishing is the act of promoting a website using the name of another person`s website',
  'I am committed not to carry out promotions or create SEO / create back links using Government Link sites or any related methods or other detrimental activities.',
  'I am aware that violating these terms and conditions can result in account closure and data blocking, and I am willing to accept all consequences arising from such violation',
  'All decisions of the Admin / website organizer are final and the website Admin has the right to change these terms and conditions at any time, please read these terms and conditions carefully from time to time.'
] as const

interface Props {
  busy: boolean
  onAccept: () => void
  onBack: () => void
}

export function Terms({ busy, onAccept, onBack }: Props) {
  const t = useTranslate()
  const [accepted, setAccepted] = useState(false)
  const [tried, setTried] = useState(false)
  const submit = () => {
    setTried(true)
    if (accepted) onAccept()
  }
  useEffect(pauseTaps, [])
  // The terms replace a form that was scrolled to its end.
  useEffect(() => void window.scrollTo(0, 0), [])
  return (
    <Form onSubmit={submit}>
      <h2>{t('General Referral Terms and Conditions')}</h2>
      <ul className={styles.terms}>
        {terms.map((term) => (
          <li key={term}>{t(term)}</li>
        ))}
      </ul>
      <Checkbox
        label={t('By selecting the SUBMIT button')}
        checked={accepted}
        onChange={setAccepted}
        error={tried && !accepted ? t('Confirmation of Terms & Conditions is required') : undefined}
      />
      <Button type="submit" busy={busy}>
        {t('Send')}
      </Button>
      <Button variant="secondary" data-back disabled={busy} onClick={onBack}>
        {t('Back')}
      </Button>
    </Form>
  )
}
