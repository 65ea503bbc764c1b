import { type RefCallback, useCallback, useEffect, useEffectEvent, useState } from 'react'

// One timer moves all that moves by itself: one thing at a time, so that the eye can follow, and nothing while the
// player scrolls or swipes, looks elsewhere, or has asked the phone for less motion.

interface Mover {
  wait: number
  since: number
  move: () => void
}

const movers = new Set<Mover>()
const lessMotion = matchMedia('(prefers-reduced-motion: reduce)')
const beat = 500
let timer: ReturnType<typeof setInterval> | undefined
let lastTouch = 0
let fingers = 0

function startOrStop(): void {
  if (movers.size > 0 && !document.hidden && !lessMotion.matches) timer ??= setInterval(takeTurn, beat)
  else {
    clearInterval(timer)
    timer = undefined
  }
}

/** Moves whatever is the longest overdue. */
function takeTurn(): void {
  const now = performance.now()
  const overdue = ({ since, wait }: Mover) => now - since - wait
  const [next] = [...movers].sort((one, other) => overdue(other) - overdue(one))
  if (!next || overdue(next) < 0 || fingers > 0 || now - lastTouch < beat) return
  next.since = now
  next.move()
}

document.addEventListener('visibilitychange', startOrStop)
lessMotion.addEventListener('change', startOrStop)
for (const touch of ['scroll', 'touchmove', 'pointerdown']) {
  const remember = () => {
    lastTouch = performance.now()
  }
  document.addEventListener(touch, remember, { capture: true, passive: true })
}
// What lies under a finger stays there, also when the finger rests.
for (const touch of ['touchstart', 'touchend', 'touchcancel'] as const) {
  const count = ({ touches }: TouchEvent) => {
    fingers = touches.length
  }
  document.addEventListener(touch, count, { capture: true, passive: true })
}

/**
 * Moves something each time its turn has come, at most every so many seconds; with 0 it stands still. A change of its
 * place, also one by the player's hand, starts the wait anew.
 */
export function useAutoplay(seconds: number, move: () => void, index?: number): void {
  const onTurn = useEffectEvent(move)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the place is what starts the wait anew
  useEffect(() => {
    if (seconds === 0) return
    const mover = { wait: seconds * 1000, since: performance.now(), move: () => onTurn() }
    movers.add(mover)
    startOrStop()
    return () => {
      movers.delete(mover)
      startOrStop()
    }
  }, [seconds, index])
}

/** Whether the player can see the element that takes the second value as its `ref`. */
export function useInView(): [boolean, RefCallback<Element>] {
  const [inSight, setInSight] = useState(false)
  const watch = useCallback((element: Element) => {
    const observer = new IntersectionObserver(([entry]) => setInSight(entry?.isIntersecting ?? false))
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return [inSight, watch as RefCallback<Element>]
}
