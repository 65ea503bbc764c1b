import { Popover } from '@base-ui/react/popover'
import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { closeOverlay } from '@/services/route.ts'
import styles from './BarPopover.module.css'

interface Props {
  /** The panel that it is, by whose name the bar's button is found. */
  panel: string
  label: string
  open: boolean
  children: ReactNode
}

/** Choices that open over a button of the bottom bar. */
export function BarPopover({ panel, label, open, children }: Props) {
  const t = useTranslate()
  const button = () => document.querySelector(`[data-opens=${panel}]`)
  return (
    <Popover.Root
      open={open}
      modal="trap-focus"
      onOpenChange={(stays, { event }) => {
        // The bar's own buttons say themselves what a tap on them means.
        const onBar = event.target instanceof Element && event.target.closest('[data-opens]')
        if (!stays && !onBar) closeOverlay()
      }}
    >
      <Popover.Portal>
        <Popover.Backdrop className={`backdrop ${styles.backdrop}`} />
        <Popover.Positioner className={styles.place} anchor={button} side="top" sideOffset={14} collisionPadding={12}>
          <Popover.Popup className="popover" aria-label={label} data-panel={panel}>
            {children}
            {/* For ears and keyboards; only with it does the focus stay inside. */}
            <Popover.Close className="visually-hidden">{t('Close')}</Popover.Close>
          </Popover.Popup>
        </Popover.Positioner>
      </Popover.Portal>
    </Popover.Root>
  )
}
