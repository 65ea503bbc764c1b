import { Dialog } from '@base-ui/react/dialog'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { useRoute } from '@/services/route.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import type { DialogProps } from './Dialog.tsx'
import styles from './DialogContent.module.css'
import { IconButton } from './IconButton.tsx'
import { useAcceptsTaps } from './useAcceptsTaps.ts'

export default function DialogContent({ onClose, title, children, actions, colours, className = '' }: DialogProps) {
  const t = useTranslate()
  const close = useEffectEvent(onClose)
  const shown = useRef<HTMLDivElement>(null)
  const settled = useAcceptsTaps()
  useEffect(() => useRoute.subscribe((now, before) => now.page !== before.page && close()), [])
  return (
    <Dialog.Root open disablePointerDismissal={!settled} onOpenChange={(stays) => stays || onClose()}>
      <Dialog.Portal>
        <Dialog.Backdrop className="backdrop" />
        {/* On the window itself the focus needs no ring, which would seem to choose one of its buttons. */}
        <Dialog.Popup
          ref={shown}
          initialFocus={shown}
          className={`popup dialog ${className}`}
          data-ignore-taps={!settled || undefined}
          {...coloursFor(colours)}
        >
          <header className={styles.header}>
            <Dialog.Title className={styles.title}>{title}</Dialog.Title>
            <IconButton icon="close" label={t('Close')} onClick={onClose} />
          </header>
          <div className={styles.content}>{children}</div>
          {actions && <footer className={styles.actions}>{actions}</footer>}
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}
