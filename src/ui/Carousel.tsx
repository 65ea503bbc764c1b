import {
  Children,
  type CSSProperties,
  cloneElement,
  type HTMLAttributes,
  type ReactElement,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useLayoutEffect,
  useRef,
  useState
} from 'react'
import { useTranslate } from '@/services/language.ts'
import { Arrows } from './Arrows.tsx'
import { useAutoplay, useInSight } from './autoplay.ts'
import styles from './Carousel.module.css'

interface Props {
  /** What slides here, for those who do not see it. */
  label: string
  /** The slides, each one element. */
  children: ReactNode
  /** Moves on by itself when its turn comes, at most every so many seconds. */
  autoplay?: number
  /** For slides as wide as the row. */
  loop?: boolean
  dots?: boolean
  arrows?: boolean
  /** Dots and arrows lie on the slides, not below them: the dots in the middle, the arrows at the edges. */
  over?: boolean
  /** The width of a slide; `auto` leaves it to the slide. */
  size?: string
  gap?: number
  className?: string
}

/**
 * A row that slides, such as banners. The phone itself scrolls it, whether by a finger or in its turn, so nothing else
 * has to wait meanwhile.
 */
export function Carousel({
  label,
  children,
  autoplay = 0,
  loop = false,
  dots = false,
  arrows = false,
  over = false,
  size = '100%',
  gap = 12,
  className = ''
}: Props) {
  const t = useTranslate()
  const slides = Children.toArray(children) as ReactElement<HTMLAttributes<HTMLElement>>[]
  const count = slides.length
  const row = useRef<HTMLDivElement>(null)
  const [inSight, room] = useInSight()
  const [now, setNow] = useState(0)
  // A loop goes on to a copy of the slide that comes next, and from there without a move to the slide itself. The
  // copies can wait until the page is drawn.
  const before = useDeferredValue(loop && count > 1 ? 1 : 0, 0)
  const copy = (slide: ReactElement<HTMLAttributes<HTMLElement>> | undefined, key: string) =>
    before > 0 && slide && cloneElement(slide, { key, tabIndex: -1, 'aria-hidden': true })

  const leftOf = (index: number) => (row.current?.children[index + before] as HTMLElement | undefined)?.offsetLeft ?? 0
  const scrollTo = (index: number, behavior?: 'instant') => row.current?.scrollTo({ left: leftOf(index), behavior })
  const go = (index: number) => {
    const left = row.current?.scrollLeft ?? 0
    // On its way to a copy it goes on to the end: from there it would run back past all slides.
    if (left < leftOf(0) - 2 || left > leftOf(count - 1) + 2) return
    scrollTo(index)
    setNow((index + count) % count)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new copy before the slides moves them
  useLayoutEffect(() => {
    if (before > 0) scrollTo(now, 'instant')
  }, [before])

  // Pictures beside the row count as far away, and would come only once their slide is there.
  useEffect(() => {
    const next = row.current?.children[now + before + 1]?.querySelector('img')
    const idle = requestIdleCallback(() => next && Object.assign(next, { fetchPriority: 'low', loading: 'eager' }))
    return () => cancelIdleCallback(idle)
  }, [now, before])

  /** Where the row has come to rest, by whatever means. */
  const rest = ({ currentTarget: { children, scrollLeft } }: { currentTarget: HTMLElement }) => {
    const distance = (slide: Element) => Math.abs((slide as HTMLElement).offsetLeft - scrollLeft)
    const nearest = [...children].reduce((best, slide) => (distance(slide) < distance(best) ? slide : best))
    const index = [...children].indexOf(nearest) - before
    const slide = (index + count) % count
    if (slide !== index) scrollTo(slide, 'instant')
    setNow(slide)
  }

  useAutoplay(inSight && count > 1 ? autoplay : 0, () => go(loop ? now + 1 : (now + 1) % count), now)

  const allDots =
    dots &&
    slides.map((_, dot) => (
      // Beside arrows they only say where one is; alone they are what a thumb has to hit.
      <button
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        key={dot}
        type="button"
        className={styles.dot}
        disabled={arrows}
        aria-label={t('Slide {place} of {count}', { place: dot + 1, count })}
        aria-current={dot === now}
        onClick={() => go(dot)}
      />
    ))

  return (
    <section
      ref={room}
      className={`${styles.carousel} ${className}`}
      aria-roledescription="carousel"
      aria-label={label}
    >
      <div
        ref={row}
        className={styles.row}
        style={{ '--size': size, '--gap': `${gap}px` } as CSSProperties}
        // A quick finger comes before the row has come to rest, and must not find its end.
        onTouchStart={rest}
        onScrollEnd={rest}
      >
        {copy(slides.at(-1), 'before')}
        {slides}
        {copy(slides[0], 'after')}
      </div>
      {(arrows || dots) && count > 1 && (
        <div className={styles.controls} data-over={over || undefined}>
          {arrows ? (
            <Arrows onStep={(by) => go(now + by)} first={!loop && now === 0} last={!loop && now === count - 1}>
              {allDots}
            </Arrows>
          ) : (
            allDots
          )}
        </div>
      )}
    </section>
  )
}
