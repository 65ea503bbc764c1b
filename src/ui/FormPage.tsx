import type { ReactNode } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import { Form } from './Form.tsx'
import styles from './FormPage.module.css'
import { Icon, type IconName } from './Icon.tsx'
import { IconCircle } from './IconCircle.tsx'

interface Props {
  icon: IconName
  title: TextKey
  text: TextKey
  /** The rules for the new value. */
  hints: TextKey[]
  busy: boolean
  onSubmit: () => void
  children: ReactNode
}

/** A page that requires one new value of the player, such as a password. */
export function FormPage({ icon, title, text, hints, busy, onSubmit, children }: Props) {
  const t = useTranslate()
  return (
    <Form colours="register" className={styles.page} onSubmit={onSubmit}>
      <header className={styles.header}>
        <IconCircle icon={icon} size={60} />
        <h1 className={styles.title}>{t(title)}</h1>
        <p>{t(text)}</p>
      </header>
      <ul className={styles.hints}>
        {hints.map((hint) => (
          <li key={hint}>
            <Icon name="check" size={16} />
            {t(hint)}
          </li>
        ))}
      </ul>
      {children}
      <Button type="submit" busy={busy}>
        {t('Submit')}
      </Button>
    </Form>
  )
}
