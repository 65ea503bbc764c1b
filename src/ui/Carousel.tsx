import {
  Children,
  type CSSProperties,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState
} from 'react'
import { flushSync } from 'react-dom'
import { useTranslate } from '@/services/language.ts'
import { useAutoplay, useInView } from './autoplay.ts'
import styles from './Carousel.module.css'
import { PrevNext } from './PrevNext.tsx'

/** Renders "Previous" and "Next", with the given content between them. */
type RenderArrows = (between?: ReactNode) => ReactNode

interface Props {
  /** For screen readers. */
  label: string
  /** One element for each slide. */
  children: ReactNode
  /** The width of a slide, as a fraction of the width of the row. */
  share?: number
  gap?: number
  /** Seconds until the next slide shows by itself. Only for a loop. */
  autoplay?: number
  /** The first slide follows the last one. */
  loop?: boolean
  /**
   * How many slides an arrow moves. By default one, if it fills the row. Otherwise so many that it takes one tap for every
   * four slides to get from the first to the last.
   */
  step?: number
  stepBack?: number
  /** The arrows stop at the first and the last slide, even in a loop. */
  arrowsEnd?: boolean
  /** The index of a slide to scroll to. */
  shown?: number
  dots?: boolean
  arrows?: boolean
  /** Puts the dots and arrows on the slides, not below them. */
  over?: boolean
  /** Lays out the row and its arrows. There are no arrows if all slides fit. */
  arrange?: (row: ReactNode, arrows: RenderArrows | undefined) => ReactNode
  className?: string
}

/** Slides are rendered in batches while the player scrolls, because a list can have hundreds. */
const batch = 10

/** The distance from one slide to the next, in pixels. Negative in right-to-left languages. */
function slideDistance({ children: [first, second] }: Element): number {
  const leftOf = (slide?: Element) => slide?.getBoundingClientRect().left ?? 0
  return leftOf(second) - leftOf(first) || 1
}

/** The copies in a loop can be tapped, but the keyboard reaches each slide only once. */
function skipByKeyboard(copy: HTMLLIElement | null): void {
  for (const button of copy?.querySelectorAll('button') ?? []) button.tabIndex = -1
}

/** The browser does the scrolling, also for autoplay, so that no script runs during the movement. */
export function Carousel({
  label,
  children,
  share = 1,
  gap = share === 1 ? 24 : 10,
  autoplay = 0,
  loop = false,
  step = share === 1 ? 1 : undefined,
  stepBack,
  arrowsEnd = !loop,
  shown,
  dots = false,
  arrows = false,
  over = false,
  arrange,
  className = ''
}: Props) {
  const t = useTranslate()
  const slides = Children.toArray(children)
  const count = slides.length
  const visibleCount = 1 / share
  const overflows = count > visibleCount + 0.01
  const row = useRef<HTMLUListElement>(null)
  const [inView, section] = useInView()
  const [rendered, setRendered] = useState(batch)
  // An index. At the end of a row without a loop, it can be a fraction.
  const [firstVisible, setFirstVisible] = useState(0)
  // The index that the row scrolls to. In a loop it can be that of a copy, which is `count` slides away from `firstVisible`.
  const scrollTarget = useRef(0)
  // A loop has copies of its last slides before the first one, and of its first slides after the last one. They are
  // rendered after the rest of the page.
  const copies = useDeferredValue(loop && overflows ? Math.ceil(visibleCount) : 0, 0)

  /** How far the row is scrolled, in slides. */
  const position = () => (row.current ? row.current.scrollLeft / slideDistance(row.current) - copies : 0)
  const scrollTo = (index: number, behavior?: 'instant') =>
    row.current?.scrollTo({ left: (index + copies) * slideDistance(row.current), behavior })

  const go = (index: number) => {
    // If the row is still scrolling to a copy, move it to the same point near the original first.
    if (scrollTarget.current !== firstVisible) scrollTo(position() + firstVisible - scrollTarget.current, 'instant')
    scrollTo(index)
    scrollTarget.current = index
    setFirstVisible(loop ? (index + count) % count : index)
  }

  /** Updates the state after scrolling. If the row has stopped at a copy, it jumps to the original, which looks the same. */
  const updatePosition = () => {
    const now = position()
    const slide = Math.round(now)
    const roundOffset = loop ? Math.floor(slide / count) * count : 0
    // Before the first slide, the row jumps to the last ones, which may not be rendered yet.
    if (roundOffset < 0 && rendered < count) flushSync(() => setRendered(count))
    if (roundOffset !== 0) scrollTo(now - roundOffset, 'instant')
    scrollTarget.current = loop ? slide - roundOffset : now
    setFirstVisible(scrollTarget.current)
  }

  const renderNextBatch = () => {
    const needed = rendered < count ? Math.ceil(position() + visibleCount) + 2 : 0
    if (needed > rendered) setRendered(needed + batch)
  }

  const showSlide = useEffectEvent(() => {
    if (shown !== undefined && shown >= 0) go(Math.min(shown, Math.max(0, count - visibleCount)))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only if another slide should show
  useEffect(() => showSlide(), [shown])

  const keepPosition = useEffectEvent(() => copies > 0 && scrollTo(firstVisible, 'instant'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: new copies move the slides after them
  useLayoutEffect(() => void keepPosition(), [copies])

  // The browser loads lazy pictures only once they are in view, so load those of the next slides in advance.
  useEffect(() => {
    if (!inView) return
    const next = [...(row.current?.children ?? [])].slice(
      copies + Math.floor(firstVisible),
      copies + firstVisible + 2 * visibleCount
    )
    const idle = requestIdleCallback(() => {
      for (const picture of next.flatMap((slide) => [...slide.querySelectorAll('img')]))
        if (picture.loading === 'lazy') Object.assign(picture, { fetchPriority: 'low', loading: 'eager' })
    })
    return () => cancelIdleCallback(idle)
  }, [inView, firstVisible, copies, visibleCount])

  // A row without buttons takes the focus itself, so that the arrow keys can scroll it.
  useEffect(() => {
    if (overflows && !row.current?.querySelector('button, a')) row.current?.setAttribute('tabindex', '0')
  }, [overflows])

  useAutoplay(inView && overflows ? autoplay : 0, () => go(firstVisible + 1), firstVisible)

  const defaultStep = Math.ceil((count - visibleCount) / Math.max(1, Math.round(count / 4)))
  const last = loop ? count - 1 : count - visibleCount
  const targetOf = (direction: 1 | -1) => {
    const distance = (direction < 0 ? stepBack : undefined) ?? step ?? defaultStep
    const target = Math.round(firstVisible + direction * distance)
    if (arrowsEnd) return Math.min(Math.max(target, 0), last)
    // A step of several slides does not skip the start of the next round.
    return step === 1 ? target : Math.min(Math.max(target, 0), count)
  }
  const isEnd = (direction: 1 | -1) => Math.abs(targetOf(direction) - firstVisible) < 0.1
  const renderArrows: RenderArrows = (between) => (
    <PrevNext onStep={(direction) => go(targetOf(direction))} first={isEnd(-1)} last={isEnd(1)}>
      {between}
    </PrevNext>
  )

  const current = Math.round(firstVisible)
  const nameOf = (index: number) => t('Slide {place} of {count}', { place: index + 1, count })
  // With arrows, the dots only show the position. Without arrows, they are buttons.
  const Dot = arrows ? 'span' : 'button'
  const allDots = dots && (
    <div className={styles.dots} {...(arrows && { role: 'img', 'aria-label': nameOf(current) })}>
      {slides.map((_, index) => (
        <Dot
          // biome-ignore lint/suspicious/noArrayIndexKey: dots have no other key
          key={index}
          className={styles.dot}
          {...(!arrows && { type: 'button', 'aria-label': nameOf(index), onClick: () => go(index) })}
          aria-current={index === current}
        />
      ))}
    </div>
  )

  const copy = (slide: ReactNode, index: number) => (
    <li key={`copy ${index}`} ref={skipByKeyboard} aria-hidden>
      {slide}
    </li>
  )
  const list = (
    <ul
      ref={row}
      className={styles.row}
      data-pages={share === 1 || undefined}
      style={{ '--share': share, '--gap': `${gap}px` } as CSSProperties}
      onScroll={renderNextBatch}
      // A touch can begin before the row has stopped. From a copy, it would soon reach the end of the copies.
      onTouchStart={updatePosition}
      onScrollEnd={updatePosition}
    >
      {copies > 0 && slides.slice(-copies).map((slide, index) => copy(slide, index - copies))}
      {slides.slice(0, rendered).map((slide, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: slides have no other key
        <li key={index}>{slide}</li>
      ))}
      {rendered < count && (
        <li className={styles.notRendered} style={{ '--rest': count - rendered } as CSSProperties} aria-hidden />
      )}
      {slides.slice(0, copies).map(copy)}
    </ul>
  )

  return (
    <section
      ref={section}
      className={`${styles.carousel} ${className}`}
      aria-roledescription="carousel"
      aria-label={label}
    >
      {arrange ? arrange(list, overflows ? renderArrows : undefined) : list}
      {(arrows || dots) && count > 1 && (
        <div className={styles.controls} data-over={over || undefined}>
          {arrows ? renderArrows(allDots) : allDots}
        </div>
      )}
    </section>
  )
}
