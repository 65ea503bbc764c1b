import { Drawer } from '@base-ui/react/drawer'
import type { PointerEvent, ReactNode } from 'react'
import { isWrittenRightToLeft } from '@/core/languages.ts'
import { useLocale } from '@/services/configuration.ts'
import { closeOverlay } from '@/services/route.ts'
import { useAcceptsTaps } from '@/ui/useAcceptsTaps.ts'
import styles from './SidePanel.module.css'

interface Props {
  side: 'start' | 'end'
  /** Its name, for those who do not see it slide in. */
  label: string
  open: boolean
  className?: string
  children: ReactNode
}

const page = () => document.querySelector<HTMLElement>('[data-frame]')

/** While a thumb drags the panel, the page beside it goes along. */
function pullPage({ currentTarget }: PointerEvent<HTMLElement>): void {
  const moved = currentTarget.style.getPropertyValue('--drawer-swipe-movement-x') || '0px'
  page()?.style.setProperty('translate', `calc(var(--aside) * var(--forward) + ${moved}) 0`)
  page()?.style.setProperty('transition', 'none')
}

const releasePage = (): void => page()?.removeAttribute('style')

/** A panel at the edge of the screen. It leaves by a swipe, a tap beside it, Escape or "back". */
export function SidePanel({ side, label, open, className = '', children }: Props) {
  const settled = useAcceptsTaps(open)
  const isRightToLeft = isWrittenRightToLeft(useLocale())
  return (
    <Drawer.Root
      open={open}
      disablePointerDismissal={!settled}
      onOpenChange={(stays) => stays || closeOverlay()}
      swipeDirection={(side === 'start') === isRightToLeft ? 'right' : 'left'}
    >
      <Drawer.Portal>
        <Drawer.Backdrop className={`backdrop ${styles.backdrop}`} />
        <Drawer.Viewport className={styles.room} data-side={side}>
          <Drawer.Popup
            className={`${styles.panel} ${className}`}
            data-side={side}
            data-settled={settled}
            aria-label={label}
            onPointerMove={pullPage}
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
