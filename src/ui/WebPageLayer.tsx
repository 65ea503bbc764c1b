import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { confirmBack, showWebPage } from '@/services/webPage/showWebPage.ts'
import { closeWebPage, type WebPage } from '@/services/webPage.ts'
import { IconButton } from './IconButton.tsx'
import { portalRoot } from './portalRoot.ts'
import { Spinner } from './Spinner.tsx'
import styles from './WebPageLayer.module.css'

/** Shows an external page on the whole screen. The page has no access to the app. */
export default function WebPageLayer({ page }: { page: WebPage }) {
  const t = useTranslate()
  const { title, confirmClose = false, fullScreen = false } = page
  const layer = useRef<HTMLElement>(null)
  const box = useRef<HTMLDivElement>(null)
  const [loading, setLoading] = useState(true)
  useEffect(() => showWebPage(box.current as HTMLElement, page, () => setLoading(false)), [page])

  // Move the focus into the page, and afterwards back to where it was, such as the card of a game.
  useEffect(() => {
    const app = document.getElementById('app') as HTMLElement
    const before = document.activeElement
    app.inert = true
    layer.current?.focus()
    return () => {
      app.inert = false
      if (before instanceof HTMLElement) before.focus({ preventScroll: true })
    }
  }, [])

  const leave = async () => {
    const message = { title: { literal: title }, body: 'Are you sure want to exit?' } as const
    if (!confirmClose || (await showAlert({ tone: 'warning', ...message, confirm: 'Yes', cancel: 'cancel' })))
      closeWebPage()
  }
  const leaveByBack = useEffectEvent(() => void leave())
  useEffect(() => (confirmClose ? confirmBack(() => leaveByBack()) : undefined), [confirmClose])

  return createPortal(
    <section ref={layer} className={styles.page} aria-label={title} tabIndex={-1}>
      {!fullScreen && (
        <header className={styles.bar}>
          <IconButton icon="close" label={t('Close')} onClick={() => void leave()} />
          <h1 className={styles.title}>{title}</h1>
        </header>
      )}
      <div ref={box} className={styles.box}>
        {loading && (
          <div className={styles.loading}>
            <Spinner />
          </div>
        )}
      </div>
    </section>,
    portalRoot
  )
}
