import { type CSSProperties, type RefObject, useEffect, useRef } from 'react'
import { formatThousandsAsK } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { Picture } from '@/ui/Picture.tsx'
import type { Segment } from '../api.ts'
import hub from '../art/wheel.svg'
import { rewardKinds } from '../reward.ts'
import styles from './SpinWheel.module.css'
import { type WheelMotion, wheelMotion } from './wheelMotion.ts'

interface Props {
  segments: Segment[]
  /** Receives the functions that turn the wheel. Empty while the wheel is not rendered. */
  motion: RefObject<WheelMotion | undefined>
  busy: boolean
  onSpin: () => void
}

const radius = 90
const bulbs = Array.from({ length: 18 }, (_, index) => index)

/** A point by its distance from the centre and its share of a full turn, clockwise from the top. */
const point = (distance: number, share: number): string => {
  const angle = share * 2 * Math.PI
  return `${(Math.sin(angle) * distance).toFixed(2)} ${(-Math.cos(angle) * distance).toFixed(2)}`
}

const isOdd = ({ place = 0 }: Segment) => place % 2 === 1

export function SpinWheel({ segments, motion, busy, onSpin }: Props) {
  const t = useTranslate()
  const count = segments.length
  const wheel = useRef<HTMLDivElement>(null)
  const pointer = useRef<HTMLSpanElement>(null)
  useEffect(() => {
    if (!wheel.current || !pointer.current) return
    const controls = wheelMotion(wheel.current, pointer.current)
    motion.current = controls
    return () => {
      motion.current = undefined
      controls.stop()
    }
  }, [motion])
  const label = ({ kind, amount }: Segment) => {
    if (kind === 'spin') return t('Spin again')
    if (kind === 'ticket') return t('Ticket')
    // Rounded down, so that the wheel never promises more than it gives.
    return kind === 'empty' ? t('No items') : formatThousandsAsK(Math.floor(amount / 1000) * 1000 || Math.round(amount))
  }
  return (
    <div className={styles.container} style={{ '--count': count } as CSSProperties}>
      <div ref={wheel} className={styles.wheel}>
        <svg viewBox="-100 -100 200 200" aria-hidden>
          <radialGradient id="wheel-rim">
            <stop offset="0.8" stopColor="#ffe082" />
            <stop offset="0.93" stopColor="#f5a623" />
            <stop offset="1" stopColor="#b96a00" />
          </radialGradient>
          <circle r="100" fill="url(#wheel-rim)" />
          {segments.map((segment, index) => (
            <path
              key={segment.place ?? index}
              d={
                count === 1
                  ? `M0-${radius}A${radius} ${radius} 0 1 1 -.01-${radius}z`
                  : `M0 0L${point(radius, index / count)}A${radius} ${radius} 0 0 1 ${point(radius, (index + 1) / count)}z`
              }
              className={isOdd(segment) ? styles.odd : styles.even}
            />
          ))}
          <circle r={radius - 2} className={styles.shade} />
        </svg>
        {segments.map((segment, index) => (
          <span
            key={segment.place ?? index}
            className={styles.label}
            data-odd={isOdd(segment) || undefined}
            data-word={segment.kind === 'spin' || segment.kind === 'empty' || undefined}
            style={{ rotate: `${((index + 0.5) * 360) / count}deg` }}
          >
            {segment.kind !== 'empty' && <img src={rewardKinds[segment.kind].picture} alt="" />}
            <b>{label(segment)}</b>
          </span>
        ))}
      </div>
      <svg viewBox="-100 -100 200 200" className={styles.lights} data-busy={busy || undefined} aria-hidden>
        {bulbs.map((bulb) => (
          <circle key={bulb} r="3.6" transform={`translate(${point(95, bulb / 18)})`} />
        ))}
      </svg>
      <span ref={pointer} className={styles.pointer} />
      <button type="button" className={styles.hub} disabled={busy} aria-label={t('rewards_spin')} onClick={onSpin}>
        <Picture
          src="/assets/imgs/rewards/spin_wheel.gif?v=0.2"
          alt=""
          eager
          className={styles.picture}
          fallback={<img src={hub} alt="" className={styles.picture} />}
        />
      </button>
    </div>
  )
}
