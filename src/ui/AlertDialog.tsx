import { AlertDialog as Dialog } from '@base-ui/react/alert-dialog'
import { type MouseEvent, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import type { OpenAlert } from '@/services/popups.ts'
import styles from './AlertDialog.module.css'
import { IconCircle } from './IconCircle.tsx'
import { ignoreSecondTap } from './ignoreSecondTap.ts'
import { useAcceptsTaps } from './useAcceptsTaps.ts'

/** A dialog that wants an answer: a badge in the colour of its tone, a title, one text or several, one or two buttons. */
export default function AlertDialog({ tone, title, body, confirm = 'Ok', cancel, close }: OpenAlert) {
  const t = useTranslate()
  const settled = useAcceptsTaps()
  const shown = useRef<HTMLDivElement>(null)
  const answer = (confirmed: boolean) => (event: MouseEvent) => {
    ignoreSecondTap(event)
    close(confirmed)
  }
  const texts = [body].flat().map((text) => t(text))
  return (
    <Dialog.Root open onOpenChange={(open) => open || close(false)}>
      <Dialog.Portal>
        <Dialog.Backdrop className={`backdrop ${styles.backdrop}`} />
        {/* On a button the focus would wear a ring whenever the dialog comes by itself. */}
        <Dialog.Popup
          ref={shown}
          initialFocus={shown}
          className={`popup dialog ${styles.dialog}`}
          data-tone={tone}
          data-ignore-taps={!settled || undefined}
        >
          <IconCircle icon={tone} size={68} className={styles.badge} />
          <Dialog.Title className={styles.title}>{t(title)}</Dialog.Title>
          <Dialog.Description className={styles.text} render={texts.length > 1 ? <ul /> : <p />}>
            {texts.length > 1 ? texts.map((text) => <li key={text}>{text}</li>) : texts[0]}
          </Dialog.Description>
          <div className={styles.actions}>
            {cancel && (
              <button type="button" className={styles.cancel} onClick={answer(false)}>
                {t(cancel)}
              </button>
            )}
            <button type="button" className={styles.confirm} onClick={answer(true)}>
              {t(confirm)}
            </button>
          </div>
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}
