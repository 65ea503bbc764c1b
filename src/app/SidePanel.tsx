import { Drawer } from '@base-ui/react/drawer'
import { type PointerEvent, type ReactNode, useEffect } from 'react'
import { isWrittenRightToLeft } from '@/core/languages.ts'
import { useLocale } from '@/services/configuration.ts'
import { closeOverlay } from '@/services/route.ts'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import styles from './SidePanel.module.css'

interface Props {
  side: 'start' | 'end'
  /** For screen readers. */
  label: string
  open: boolean
  className?: string
  children: ReactNode
}

const page = () => document.querySelector<HTMLElement>('[data-frame]')

/** While the player drags the panel, the page beside it moves along. */
function movePage({ currentTarget }: PointerEvent<HTMLElement>): void {
  const moved = currentTarget.style.getPropertyValue('--drawer-swipe-movement-x') || '0px'
  page()?.style.setProperty('translate', `calc(var(--aside) * var(--forward) + ${moved}) 0`)
  page()?.style.setProperty('transition', 'none')
}

const releasePage = (): void => page()?.removeAttribute('style')

/** A panel at the edge of the screen. A swipe, a tap beside it, Escape and "back" close it. */
export function SidePanel({ side, label, open, className = '', children }: Props) {
  useEffect(() => {
    if (!open) return
    pauseTaps()
    // "Back" can close the panel while a finger still drags it.
    return releasePage
  }, [open])
  const isRightToLeft = isWrittenRightToLeft(useLocale())
  return (
    <Drawer.Root
      open={open}
      onOpenChange={(opens) => opens || closeOverlay()}
      swipeDirection={(side === 'start') === isRightToLeft ? 'right' : 'left'}
    >
      <Drawer.Portal>
        <Drawer.Backdrop className={`backdrop ${styles.backdrop}`} />
        <Drawer.Viewport className={styles.viewport} data-side={side}>
          <Drawer.Popup
            className={`${styles.panel} ${className}`}
            data-side={side}
            aria-label={label}
            onPointerMove={open ? movePage : undefined}
            onPointerUp={releasePage}
            onPointerCancel={releasePage}
          >
            {children}
          </Drawer.Popup>
        </Drawer.Viewport>
      </Drawer.Portal>
    </Drawer.Root>
  )
}
