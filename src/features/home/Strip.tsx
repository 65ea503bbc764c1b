import { Children, type CSSProperties, type ReactNode, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { Colours } from '@/theme/variables.ts'
import { wear } from '@/theme/wear.ts'
import { Arrows } from '@/ui/Arrows.tsx'
import { useAutoplay, useInSight } from '@/ui/autoplay.ts'
import styles from './Strip.module.css'

interface Props {
  label: string
  children: ReactNode
  /** The part of the width that each element takes. */
  share: number
  /** Moves on by itself, at most every so many seconds, and then without an end. */
  moves?: number
  /** Buttons below it, or at its ends. */
  arrows?: 'below' | 'beside'
  /** What the row stands on, and the colours there. */
  className?: string
  'data-colours'?: string
}

/** A disc in a ring. */
const arrowColours: Colours = {
  'other-row': 'colorOutsideArrowbg',
  row: ['colorInsideArrowbg', 'colorScrollControllBg'],
  'row-ink': ['colorDashboardScreollControllerArrowIcon', 'colorDashboardScrollControllerArrowIcon']
}

/** Elements are drawn as the player comes near them, so that a list of hundreds costs no more than a short one. */
const atOnce = 10

/** A copy can be tapped like its original, but who goes by keyboard or by ear meets each element once. */
function keepForFingers(copy: HTMLLIElement | null): void {
  for (const button of copy?.querySelectorAll('button') ?? []) button.tabIndex = -1
}

/** A row that the finger scrolls, and that shows more of itself when its turn comes. */
export function Strip({ label, children, share, moves = 0, arrows, className, ...worn }: Props) {
  const [inSight, room] = useInSight()
  const row = useRef<HTMLUListElement>(null)
  const [drawn, setDrawn] = useState(atOnce)
  const [index, setIndex] = useState(0)
  const elements = Children.toArray(children)
  const count = elements.length
  const overflows = count * share > 1
  // The first elements stand once more after the last: from there the row goes on at its beginning, unseen.
  const total = moves && overflows ? count + Math.ceil(1 / share) : count

  const width = () => {
    const [first, second] = row.current?.children ?? []
    return second instanceof HTMLElement && first instanceof HTMLElement ? second.offsetLeft - first.offsetLeft : 0
  }
  const follow = () => {
    const now = Math.round((row.current?.scrollLeft ?? 0) / (width() || 1))
    setIndex(now % count)
    if (now + 2 / share > drawn && drawn < total) setDrawn(drawn + atOnce)
  }
  const startAgain = () => {
    const pass = width() * count
    if (!row.current || total === count || row.current.scrollLeft < pass - 1) return
    row.current.scrollBy({ left: -pass, behavior: 'instant' })
  }
  const step = (by: number) => row.current?.scrollBy({ left: by * width() })
  /** By one page, or one studio between arrows; else by five. A row with an end has a quarter as many steps as elements. */
  const turn = (by: 1 | -1) => {
    const stride = share === 1 || arrows === 'beside' ? 1 : 5
    if (total === count) step((by * (count - 1 / share)) / Math.max(1, Math.round(count / 4)))
    else if (by > 0) step(Math.min(stride, count - index))
    else if (index > 0) step(-Math.min(stride, index))
    else {
      flushSync(() => setDrawn(total))
      row.current?.scrollTo({ left: count * width(), behavior: 'instant' })
      step(-1)
    }
  }

  useAutoplay(inSight && overflows ? moves : 0, () => void step(1), index)

  const atStart = index === 0 && (total === count || arrows !== 'beside')
  const atEnd = total === count && index + 1 / share >= count
  const arrowsAround = (between?: ReactNode) => (
    <Arrows onStep={turn} first={atStart} last={atEnd}>
      {between}
    </Arrows>
  )
  const list = (
    <ul
      ref={row}
      className={styles.row}
      aria-label={label}
      data-pages={share === 1 || undefined}
      style={{ '--share': share } as CSSProperties}
      onScroll={follow}
      onScrollEnd={startAgain}
    >
      {Array.from({ length: Math.min(drawn, total) }, (_, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an element is its place
        <li key={at} ref={at < count ? undefined : keepForFingers} aria-hidden={at >= count}>
          {elements[at % count]}
        </li>
      ))}
    </ul>
  )

  return (
    <div ref={room}>
      <div className={className} data-arrows={arrows} {...worn}>
        {arrows === 'beside' && overflows ? arrowsAround(list) : list}
      </div>
      {arrows === 'below' && overflows && (
        <div {...wear('arrows', arrowColours)} className={styles.arrows}>
          {arrowsAround()}
        </div>
      )}
    </div>
  )
}
