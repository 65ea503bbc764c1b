import { Popover } from '@base-ui/react/popover'
import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { closeOverlay } from '@/services/route.ts'
import styles from './BarPopover.module.css'

interface Props {
  /** The popover opens above the button that has this name in `data-opens`. */
  panel: string
  label: string
  open: boolean
  children: ReactNode
}

export function BarPopover({ panel, label, open, children }: Props) {
  const t = useTranslate()
  const button = () => document.querySelector(`[data-opens=${panel}]`)
  return (
    <Popover.Root
      open={open}
      modal="trap-focus"
      onOpenChange={(opens, { event }) => {
        // A button of the bottom bar decides itself what a tap does.
        const isOnBar = event.target instanceof Element && event.target.closest('[data-opens]')
        if (!opens && !isOnBar) closeOverlay()
      }}
    >
      <Popover.Portal>
        <Popover.Backdrop className={`backdrop ${styles.backdrop}`} />
        <Popover.Positioner
          className={styles.positioner}
          anchor={button}
          side="top"
          sideOffset={14}
          collisionPadding={12}
        >
          <Popover.Popup className="popover" aria-label={label} data-panel={panel}>
            {children}
            {/* For screen readers and keyboards. Base UI keeps the focus inside only if there is a close button. */}
            <Popover.Close className="visually-hidden">{t('Close')}</Popover.Close>
          </Popover.Popup>
        </Popover.Positioner>
      </Popover.Portal>
    </Popover.Root>
  )
}
