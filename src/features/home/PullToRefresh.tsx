import { useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { queryClient } from '@/services/queryClient.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { Icon } from '@/ui/Icon.tsx'
import { portalRoot } from '@/ui/portalRoot.ts'
import { Spinner } from '@/ui/Spinner.tsx'
import styles from './PullToRefresh.module.css'

/** In pixels. */
const requiredDistance = 130

export function PullToRefresh() {
  const indicator = useRef<HTMLDivElement>(null)
  const [busy, setBusy] = useState(false)

  useEffect(() => {
    const page = document.querySelector('main')
    let start: Touch | undefined
    let pull = 0
    let isRefreshing = false
    const setPull = (value: number) => {
      // Every tap calls this, so do not touch the style without a reason.
      if (value === pull) return
      pull = value
      indicator.current?.style.setProperty('--pull', String(value))
    }
    const begin = ({ touches }: TouchEvent) => {
      start = window.scrollY <= 0 && touches.length === 1 ? touches[0] : undefined
    }
    const move = ({ touches: [now] }: TouchEvent) => {
      if (!start || !now) return
      const down = now.clientY - start.clientY
      const sideways = Math.abs(now.clientX - start.clientX)
      setPull(window.scrollY <= 0 && down > sideways ? Math.min(down / requiredDistance, 1.3) : 0)
    }
    const end = async () => {
      const isFarEnough = pull >= 1
      setPull(0)
      if (!isFarEnough || isRefreshing) return
      isRefreshing = true
      setBusy(true)
      await Promise.all([reloadSite(), queryClient.refetchQueries({ type: 'active' })])
      isRefreshing = false
      setBusy(false)
    }
    const cancel = () => setPull(0)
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
    <div ref={indicator} className={styles.indicator} data-busy={busy || undefined}>
      {busy ? <Spinner size={20} /> : <Icon name="refresh" size={20} />}
    </div>,
    portalRoot
  )
}
