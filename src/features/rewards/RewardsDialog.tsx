import { Dialog } from '@base-ui/react/dialog'
import { type ComponentType, createElement, type ReactNode, useEffect, useEffectEvent, useRef } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showDialog } from '@/services/popups.ts'
import { useRoute } from '@/services/route.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import { useOpener } from '@/ui/keepFocus.ts'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import { ArchedTitle } from './ArchedTitle.tsx'
import styles from './RewardsDialog.module.css'
import { shared } from './shared.ts'

interface Props {
  title: string
  onClose: () => void
  children: ReactNode
  /** Shows the title as normal text in the panel, instead of on an arch above it. */
  plain?: boolean
  /** Overlaps the upper edge of the panel. */
  top?: ReactNode
  /** A tap outside does not close the dialog. */
  staysOnTap?: boolean
}

/** The frame of all dialogs of the rewards centre. Opening another page closes the dialog. */
export function RewardsDialog({ title, onClose, children, plain = false, top, staysOnTap = false }: Props) {
  const t = useTranslate()
  const popup = useRef<HTMLDivElement>(null)
  useEffect(pauseTaps, [])
  const close = useEffectEvent(onClose)
  useEffect(
    () => useRoute.subscribe((now, before) => (now.page !== before.page || now.args !== before.args) && close()),
    []
  )
  return (
    <Dialog.Root open onOpenChange={(open) => open || onClose()} disablePointerDismissal={staysOnTap}>
      <Dialog.Portal>
        <Dialog.Backdrop className="backdrop" />
        <Dialog.Popup
          ref={popup}
          initialFocus={popup}
          finalFocus={useOpener()}
          className={`${shared.rewards} ${styles.dialog}`}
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

/** Opens a dialog over the current page. Its `onClose` returns whether the dialog was still open. */
export function openDialog<Props extends { onClose: () => void }>(
  component: ComponentType<Props>,
  props: Omit<Props, 'onClose'>
): void {
  const onClose: Props['onClose'] = () => close()
  const close = showDialog(createElement(component, { ...props, onClose } as Props))
}
