import { AlertDialog as Dialog } from '@base-ui/react/alert-dialog'
import { useEffect, useRef, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import type { OpenAlert } from '@/services/popups.ts'
import styles from './AlertDialog.module.css'
import { IconCircle } from './IconCircle.tsx'
import { focusPageAfterDialog, useOpener } from './keepFocus.ts'
import { pauseTaps } from './pauseTaps.ts'

export default function AlertDialog({ tone, title, body, confirm = 'Ok', cancel, close }: OpenAlert) {
  const t = useTranslate()
  const popup = useRef<HTMLDivElement>(null)
  // After a success, the form is done. A return to its field would open the keyboard.
  const [returnsToPage] = useState(() => tone === 'success' && document.activeElement?.matches('main :read-write'))
  const findOpener = useOpener()
  useEffect(pauseTaps, [])
  const closeWith = (confirmed: boolean) => () => {
    pauseTaps()
    close(confirmed)
  }
  const texts = [body].flat().map((text) => t(text))
  return (
    <Dialog.Root open onOpenChange={(open) => open || close(false)}>
      <Dialog.Portal>
        <Dialog.Backdrop className={`backdrop ${styles.backdrop}`} />
        {/* Focus the dialog, not a button: if it opens without a tap, the button would have a focus ring. */}
        <Dialog.Popup
          ref={popup}
          initialFocus={popup}
          finalFocus={() => {
            if (returnsToPage) focusPageAfterDialog()
            return !returnsToPage && findOpener()
          }}
          className={`popup dialog ${styles.dialog}`}
          data-tone={tone}
        >
          <IconCircle icon={tone} size={68} className={styles.icon} />
          <Dialog.Title className={styles.title}>{t(title)}</Dialog.Title>
          <Dialog.Description className={styles.text} render={texts.length > 1 ? <ul /> : <p />}>
            {texts.length > 1 ? texts.map((text) => <li key={text}>{text}</li>) : texts[0]}
          </Dialog.Description>
          <div className={styles.actions}>
            {cancel && (
              <button type="button" className={styles.cancel} onClick={closeWith(false)}>
                {t(cancel)}
              </button>
            )}
            <button type="button" className={styles.confirm} onClick={closeWith(true)}>
              {t(confirm)}
            </button>
          </div>
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}
