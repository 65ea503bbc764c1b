import { Dialog } from '@base-ui/react/dialog'
import { type ComponentType, createElement, type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showDialog } from '@/services/popups.ts'
import { useRoute } from '@/services/route.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import { useAcceptsTaps } from '@/ui/useAcceptsTaps.ts'
import { ArchedTitle } from './ArchedTitle.tsx'
import styles from './RewardsDialog.module.css'
import { shared } from './shared.ts'

interface Props {
  title: string
  onClose: () => void
  children: ReactNode
  /** The title stands in plain letters inside, for what is to be read rather than celebrated. */
  plain?: boolean
  /** Stands on the upper edge. */
  top?: ReactNode
  /** Only its button closes it. */
  staysOnTap?: boolean
}

/** The frame of everything that opens over the pages of the rewards centre. Whoever goes to another page closes it. */
export function RewardsDialog({ title, onClose, children, plain = false, top, staysOnTap = false }: Props) {
  const t = useTranslate()
  const shown = useRef<HTMLDivElement>(null)
  const settled = useAcceptsTaps()
  const close = useEffectEvent(onClose)
  useEffect(
    () => useRoute.subscribe((now, before) => (now.page !== before.page || now.args !== before.args) && close()),
    []
  )
  return (
    <Dialog.Root open onOpenChange={(stays) => stays || onClose()} disablePointerDismissal={staysOnTap || !settled}>
      <Dialog.Portal>
        <Dialog.Backdrop className="backdrop" />
        <Dialog.Popup
          ref={shown}
          initialFocus={shown}
          className={`${shared.rewards} ${styles.dialog}`}
          data-ignore-taps={!settled || undefined}
        >
          {top && <div className={styles.top}>{top}</div>}
          {!plain && (
            <Dialog.Title className={styles.arch}>
              <ArchedTitle>{title}</ArchedTitle>
            </Dialog.Title>
          )}
          <div className={styles.stage}>
            <div className={`${shared.panel} ${styles.panel}`} data-top={top ? '' : undefined}>
              {plain && <Dialog.Title className={styles.title}>{title}</Dialog.Title>}
              {children}
            </div>
            <IconButton icon="close" size={18} label={t('Close')} className={styles.close} onClick={onClose} />
          </div>
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}

/** Opens a dialog over whatever page there is. Its `onClose` tells whether it was still open. */
export function openDialog<Props extends { onClose: () => void }>(
  of: ComponentType<Props>,
  props: Omit<Props, 'onClose'>
): void {
  const onClose: Props['onClose'] = () => close()
  const close = showDialog(createElement(of, { ...props, onClose } as Props))
}
