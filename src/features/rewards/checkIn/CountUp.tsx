import { useEffect, useRef } from 'react'
import { formatAmount } from '@/core/money.ts'

const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)')
const duration = 900

/** When the number changes, it counts to the new value, so that the player notices the difference. */
export function CountUp({ value }: { value: number }) {
  const element = useRef<HTMLSpanElement>(null)
  const shown = useRef(value)
  useEffect(() => {
    const from = shown.current
    const start = performance.now()
    let frame = 0
    const render = (now: number) => {
      const done = reducedMotion.matches || from === value ? 1 : Math.min(1, Math.max(0, (now - start) / duration))
      shown.current = Math.round(from + (value - from) * (1 - (1 - done) ** 3))
      if (element.current) element.current.textContent = formatAmount(shown.current)
      if (done < 1) frame = requestAnimationFrame(render)
    }
    render(start)
    return () => cancelAnimationFrame(frame)
  }, [value])
  return <span ref={element} />
}
