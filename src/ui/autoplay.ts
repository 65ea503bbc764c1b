import { type RefCallback, useCallback, useEffect, useEffectEvent, useState } from 'react'
import { isAppVisible, useRoute } from '@/services/route.ts'

// One timer for everything that moves by itself, so that only one thing moves at a time. Nothing moves while the player
// touches or scrolls the page, while the app is in the background or below an external page, or if the phone is set to
// reduced motion.

interface Mover {
  wait: number
  since: number
  move: () => void
}

const movers = new Set<Mover>()
const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)')
const interval = 500
let timer: ReturnType<typeof setInterval> | undefined
let lastTouch = 0
let fingers = 0

function startOrStop(): void {
  if (movers.size > 0 && isAppVisible() && !reducedMotion.matches) timer ??= setInterval(moveNext, interval)
  else {
    clearInterval(timer)
    timer = undefined
  }
}

/** Moves only the one that is the longest overdue. */
function moveNext(): void {
  const now = performance.now()
  const overdue = ({ since, wait }: Mover) => now - since - wait
  const [next] = [...movers].sort((one, other) => overdue(other) - overdue(one))
  if (!next || overdue(next) < 0 || fingers > 0 || now - lastTouch < interval) return
  next.since = now
  next.move()
}

document.addEventListener('visibilitychange', startOrStop)
useRoute.subscribe(startOrStop)
reducedMotion.addEventListener('change', startOrStop)
for (const touch of ['scroll', 'touchmove', 'pointerdown']) {
  const rememberTouch = () => {
    lastTouch = performance.now()
  }
  document.addEventListener(touch, rememberTouch, { capture: true, passive: true })
}
// A finger that rests on the screen fires no further events, so count the fingers.
for (const touch of ['touchstart', 'touchend', 'touchcancel'] as const) {
  const countFingers = ({ touches }: TouchEvent) => {
    fingers = touches.length
  }
  document.addEventListener(touch, countFingers, { capture: true, passive: true })
}

/**
 * Calls `move` every few seconds, or later if something else is due first. With 0 seconds, autoplay is off. A change of
 * `index`, also by the player, restarts the wait.
 */
export function useAutoplay(seconds: number, move: () => void, index?: number): void {
  const onTurn = useEffectEvent(move)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new index restarts the wait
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

/** Whether an element is on the screen. The second value is the `ref` for that element. */
export function useInView(): [boolean, RefCallback<Element>] {
  const [inView, setInView] = useState(false)
  const watch = useCallback((element: Element) => {
    const observer = new IntersectionObserver(([entry]) => setInView(entry?.isIntersecting ?? false))
    observer.observe(element)
    return () => observer.disconnect()
  }, [])
  return [inView, watch as RefCallback<Element>]
}
