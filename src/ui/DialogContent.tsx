import { Dialog } from '@base-ui/react/dialog'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { useRoute } from '@/services/route.ts'
import { onSessionChange } from '@/services/session.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import type { DialogProps } from './Dialog.tsx'
import styles from './DialogContent.module.css'
import { IconButton } from './IconButton.tsx'
import { useOpener } from './keepFocus.ts'
import { pauseTaps } from './pauseTaps.ts'

export default function DialogContent({ onClose, title, children, actions, colours, className = '' }: DialogProps) {
  const t = useTranslate()
  const close = useEffectEvent(onClose)
  const popup = useRef<HTMLDivElement>(null)
  useEffect(pauseTaps, [])
  useEffect(() => useRoute.subscribe((now, before) => now.page !== before.page && close()), [])
  useEffect(() => onSessionChange((signedIn) => signedIn || close()), [])
  return (
    <Dialog.Root open onOpenChange={(open) => open || onClose()}>
      <Dialog.Portal>
        <Dialog.Backdrop className="backdrop" />
        {/* Focus the dialog, not a button: its focus ring would look like a selection. */}
        <Dialog.Popup
          ref={popup}
          initialFocus={popup}
          finalFocus={useOpener()}
          className={`popup dialog ${className}`}
          {...coloursFor(colours)}
        >
          <header className={styles.header}>
            <Dialog.Title className={styles.title}>{title}</Dialog.Title>
            <IconButton icon="close" label={t('Close')} onClick={() => onClose()} />
          </header>
          <div className={styles.content}>{children}</div>
          {actions && <footer className={styles.actions}>{actions}</footer>}
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}
