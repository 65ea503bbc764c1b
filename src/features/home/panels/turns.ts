import { type RefCallback, useCallback, useEffect, useEffectEvent, useState } from 'react'

// One timer moves all that moves by itself on the home screen: one thing at a time, so that the eye follows it, and
// nothing while the player scrolls, looks elsewhere or has asked the phone for less motion.

interface Mover {
  wait: number
  since: number
  move: () => void
}

const movers = new Set<Mover>()
const lessMotion = matchMedia('(prefers-reduced-motion: reduce)')
const beat = 500
let timer: ReturnType<typeof setTimeout> | undefined
let lastScroll = 0

function goOn(): void {
  clearTimeout(timer)
  timer = movers.size > 0 && !document.hidden && !lessMotion.matches ? setTimeout(takeTurn, beat) : undefined
}

/** Moves whatever is the longest overdue. */
function takeTurn(): void {
  const now = performance.now()
  const overdue = ({ since, wait }: Mover) => now - since - wait
  const [next] = [...movers].sort((one, other) => overdue(other) - overdue(one))
  if (next && overdue(next) >= 0 && now - lastScroll > beat) {
    next.since = now
    next.move()
  }
  goOn()
}

document.addEventListener('visibilitychange', goOn)
lessMotion.addEventListener('change', goOn)
document.addEventListener(
  'scroll',
  () => {
    lastScroll = performance.now()
  },
  { capture: true, passive: true }
)

/** Moves something each time its turn has come, at most every so many seconds; with 0 it stands still. */
export function useTurns(seconds: number, move: () => void): void {
  const onTurn = useEffectEvent(move)
  useEffect(() => {
    if (seconds === 0) return
    const mover = { wait: seconds * 1000, since: performance.now(), move: () => onTurn() }
    movers.add(mover)
    goOn()
    return () => {
      movers.delete(mover)
      goOn()
    }
  }, [seconds])
}

/** Whether the player can see the element that takes the second value as its `ref`. */
export function useInSight(): [boolean, RefCallback<Element>] {
  const [inSight, setInSight] = useState(false)
  const watch = useCallback((element: Element) => {
    const observer = new IntersectionObserver(([entry]) => setInSight(entry?.isIntersecting ?? false))
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return [inSight, watch as RefCallback<Element>]
}
