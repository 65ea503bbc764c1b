import { useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { queryClient } from '@/services/queryClient.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { Icon } from '@/ui/Icon.tsx'
import { portalRoot } from '@/ui/portalRoot.ts'
import { Spinner } from '@/ui/Spinner.tsx'
import styles from './PullToRefresh.module.css'

/** How far the finger has to go, in pixels. */
const far = 130

/** Whoever pulls the page down at its top wants to know what is new. */
export function PullToRefresh() {
  const sign = useRef<HTMLDivElement>(null)
  const [busy, setBusy] = useState(false)

  useEffect(() => {
    const page = document.querySelector('main')
    let start: Touch | undefined
    let pull = 0
    const show = (to: number) => {
      // An ordinary tap ends here too.
      if (to === pull) return
      pull = to
      sign.current?.style.setProperty('--pull', String(to))
    }
    const begin = ({ touches }: TouchEvent) => {
      start = window.scrollY <= 0 && touches.length === 1 ? touches[0] : undefined
    }
    const move = ({ touches: [now] }: TouchEvent) => {
      if (!start || !now) return
      const down = now.clientY - start.clientY
      const aside = Math.abs(now.clientX - start.clientX)
      show(window.scrollY <= 0 && down > aside ? Math.min(down / far, 1.3) : 0)
    }
    const end = async () => {
      const wanted = pull >= 1
      show(0)
      if (!wanted) return
      setBusy(true)
      await Promise.all([reloadSite(), queryClient.refetchQueries({ type: 'active' })])
      setBusy(false)
    }
    const cancel = () => show(0)
    const passive = { passive: true }
    page?.addEventListener('touchstart', begin, passive)
    page?.addEventListener('touchmove', move, passive)
    page?.addEventListener('touchend', end, passive)
    page?.addEventListener('touchcancel', cancel, passive)
    return () => {
      page?.removeEventListener('touchstart', begin)
      page?.removeEventListener('touchmove', move)
      page?.removeEventListener('touchend', end)
      page?.removeEventListener('touchcancel', cancel)
    }
  }, [])

  return createPortal(
    <div ref={sign} className={styles.sign} data-busy={busy || undefined}>
      {busy ? <Spinner size={20} /> : <Icon name="refresh" size={20} />}
    </div>,
    portalRoot
  )
}
