import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { linkPageRule, type NavigationRule } from '@/core/links.ts'
import { useTranslate } from '@/services/language.ts'
import { goBack } from '@/services/navigation.ts'
import { showAlert } from '@/services/notices.ts'
import { holdBack, showWebPage } from '@/services/webPage.ts'
import { IconButton } from './IconButton.tsx'
import { overPage } from './overPage.ts'
import { Spinner } from './Spinner.tsx'
import styles from './WebPage.module.css'

interface Props {
  /** An address, or a page as HTML. */
  address: string
  title: string
  /** What becomes of the addresses that the page wants to go to. Links of other apps leave it, if nothing is said. */
  rule?: NavigationRule
  /** Asks before the page closes. */
  ask?: boolean
  headers?: Record<string, string>
  /** Where closing leads: back, if nothing is said. */
  onClose?: () => void
}

/** A page of others over the whole screen, without any access to the app. */
export function WebPage({ address, title, rule = linkPageRule, ask = false, headers, onClose = goBack }: Props) {
  const t = useTranslate()
  const box = useRef<HTMLDivElement>(null)
  const [loading, setLoading] = useState(true)

  const show = useEffectEvent((content: string) =>
    showWebPage(box.current as HTMLElement, {
      content,
      title,
      rule,
      ask,
      headers,
      onLoad: () => setLoading(false),
      onClose: () => onClose()
    })
  )
  useEffect(() => show(address), [address])

  // What lies beneath is out of reach, also for the keyboard and for screen readers.
  useEffect(() => {
    const app = document.getElementById('app') as HTMLElement
    app.inert = true
    return () => {
      app.inert = false
    }
  }, [])

  const leave = async () => {
    const question = { title, body: 'Are you sure want to exit?', confirm: 'Yes', cancel: 'cancel' }
    if (!ask || (await showAlert({ tone: 'warning', ...question }))) onClose()
  }
  const leaveByBack = useEffectEvent(() => void leave())
  useEffect(() => (ask ? holdBack(() => leaveByBack()) : undefined), [ask])

  return createPortal(
    <section className={styles.page} aria-label={title}>
      <header className={styles.bar}>
        <IconButton icon="close" label={t('Close')} onClick={() => void leave()} />
        <h1 className={styles.title}>{title}</h1>
      </header>
      <div ref={box} className={styles.box}>
        {loading && (
          <div className={styles.loading}>
            <Spinner />
          </div>
        )}
      </div>
    </section>,
    overPage
  )
}
