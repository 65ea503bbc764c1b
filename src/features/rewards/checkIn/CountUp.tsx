import { useEffect, useRef } from 'react'
import { formatAmount } from '@/core/money.ts'

const lessMotion = matchMedia('(prefers-reduced-motion: reduce)')
const duration = 900

/** A number of coins or tickets. When it changes, it runs there, so that the eye sees what has come or gone. */
export function CountUp({ value }: { value: number }) {
  const element = useRef<HTMLSpanElement>(null)
  const shown = useRef(value)
  useEffect(() => {
    const from = shown.current
    const start = performance.now()
    let frame = 0
    const draw = (now: number) => {
      const done = lessMotion.matches || from === value ? 1 : Math.min(1, Math.max(0, (now - start) / duration))
      shown.current = Math.round(from + (value - from) * (1 - (1 - done) ** 3))
      if (element.current) element.current.textContent = formatAmount(shown.current)
      if (done < 1) frame = requestAnimationFrame(draw)
    }
    draw(start)
    return () => cancelAnimationFrame(frame)
  }, [value])
  return <span ref={element} />
}
