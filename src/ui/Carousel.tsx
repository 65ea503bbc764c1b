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

/** Renders "previous" and "next", around the content that it is given. */
type RenderArrows = (between?: ReactNode) => ReactNode

interface Props {
  /** The name of the row for screen readers. */
  label: string
  /** The slides, each one element. */
  children: ReactNode
  /** The part of the width that each slide takes. */
  share?: number
  gap?: number
  /** Seconds until a loop moves on by itself, at the earliest. */
  autoplay?: number
  /** The first slide follows the last one. */
  loop?: boolean
  /**
   * How many slides an arrow moves. By default one that fills the row; of others so many that the end is as many taps away
   * as the row has groups of four.
   */
  step?: number
  stepBack?: number
  /** The arrows end at the first and the last slide, even in a loop. */
  arrowsEnd?: boolean
  /** The slide that has to be in view. */
  shown?: number
  dots?: boolean
  arrows?: boolean
  /** Dots and arrows lie on the slides, not below them: the dots in the middle, the arrows at the edges. */
  over?: boolean
  /** Places the row and its arrows. There are no arrows if all slides fit. */
  arrange?: (row: ReactNode, arrows: RenderArrows | undefined) => ReactNode
  className?: string
}

/** Slides are rendered as the player comes near them, so a list of hundreds costs no more than a short one. */
const batch = 10

/** The width of a slide with its gap, in fractions of a pixel. It is negative where the row runs from right to left. */
function pitchOf({ children: [first, second] }: Element): number {
  const leftOf = (slide?: Element) => slide?.getBoundingClientRect().left ?? 0
  return leftOf(second) - leftOf(first) || 1
}

/** The copies in a loop can be tapped, but keyboards and screen readers meet each slide once. */
function skipByKeyboard(copy: HTMLLIElement | null): void {
  for (const button of copy?.querySelectorAll('button') ?? []) button.tabIndex = -1
}

/** A row that slides, such as banners or games. The browser scrolls it, also by itself, so no script runs meanwhile. */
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
  const fitting = 1 / share
  const overflows = count > fitting + 0.01
  const row = useRef<HTMLUListElement>(null)
  const [inSight, room] = useInView()
  const [rendered, setRendered] = useState(batch)
  // In slides. At the end of a row without a loop it can be a fraction.
  const [place, setPlace] = useState(0)
  // Where the row scrolls to: in a loop also a copy, which is `count` slides away from `place`.
  const heading = useRef(0)
  // A loop has copies of its last slides before the first one, and of its first slides after the last one. They can wait
  // until the page is on the screen.
  const copies = useDeferredValue(loop && overflows ? Math.ceil(fitting) : 0, 0)

  const position = () => (row.current ? row.current.scrollLeft / pitchOf(row.current) - copies : 0)
  const scrollTo = (goal: number, behavior?: 'instant') =>
    row.current?.scrollTo({ left: (goal + copies) * pitchOf(row.current), behavior })

  const go = (goal: number) => {
    if (heading.current !== place) scrollTo(position() + place - heading.current, 'instant')
    scrollTo(goal)
    heading.current = goal
    setPlace(loop ? (goal + count) % count : goal)
  }

  /** Reads where the row has stopped. From a copy, the row jumps to the same slide itself, which looks alike. */
  const settle = () => {
    const now = position()
    const slide = Math.round(now)
    const turned = loop ? Math.floor(slide / count) * count : 0
    // Backwards, the row jumps to its last slides, which may not be rendered yet.
    if (turned < 0 && rendered < count) flushSync(() => setRendered(count))
    if (turned !== 0) scrollTo(now - turned, 'instant')
    heading.current = loop ? slide - turned : now
    setPlace(heading.current)
  }

  const renderNear = () => {
    const near = rendered < count ? Math.ceil(position() + fitting) + 2 : 0
    if (near > rendered) setRendered(near + batch)
  }

  const showSlide = useEffectEvent(() => {
    if (shown !== undefined && shown >= 0) go(Math.min(shown, Math.max(0, count - fitting)))
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: another slide has to be in view
  useEffect(() => showSlide(), [shown])

  const stayInPlace = useEffectEvent(() => copies > 0 && scrollTo(place, 'instant'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: new copies move the slides after them
  useLayoutEffect(() => void stayInPlace(), [copies])

  // The browser loads a picture beside the row only once it is in view.
  useEffect(() => {
    if (!inSight) return
    const next = [...(row.current?.children ?? [])].slice(copies + Math.floor(place), copies + place + 2 * fitting)
    const idle = requestIdleCallback(() => {
      for (const picture of next.flatMap((slide) => [...slide.querySelectorAll('img')]))
        if (picture.loading === 'lazy') Object.assign(picture, { fetchPriority: 'low', loading: 'eager' })
    })
    return () => cancelIdleCallback(idle)
  }, [inSight, place, copies, fitting])

  // A row without buttons takes the focus itself, so that the arrow keys can scroll it.
  useEffect(() => {
    if (overflows && !row.current?.querySelector('button, a')) row.current?.setAttribute('tabindex', '0')
  }, [overflows])

  useAutoplay(inSight && overflows ? autoplay : 0, () => go(place + 1), place)

  const quarter = Math.ceil((count - fitting) / Math.max(1, Math.round(count / 4)))
  const last = loop ? count - 1 : count - fitting
  const goalOf = (by: 1 | -1) => {
    const goal = Math.round(place + by * ((by < 0 ? stepBack : undefined) ?? step ?? quarter))
    if (arrowsEnd) return Math.min(Math.max(goal, 0), last)
    // Steps of several slides stop at the first one before the next round.
    return step === 1 ? goal : Math.min(Math.max(goal, 0), count)
  }
  const isEnd = (by: 1 | -1) => Math.abs(goalOf(by) - place) < 0.1
  const renderArrows: RenderArrows = (between) => (
    <PrevNext onStep={(by) => go(goalOf(by))} first={isEnd(-1)} last={isEnd(1)}>
      {between}
    </PrevNext>
  )

  const allDots =
    dots &&
    slides.map((_, dot) => (
      // Beside arrows they only show the place; alone they are buttons.
      <button
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
        key={dot}
        type="button"
        className={styles.dot}
        disabled={arrows}
        aria-label={t('Slide {place} of {count}', { place: dot + 1, count })}
        aria-current={dot === Math.round(place)}
        onClick={() => go(dot)}
      />
    ))

  const copy = (slide: ReactNode, index: number) => (
    <li key={`copy ${index}`} ref={skipByKeyboard} aria-hidden>
      {slide}
    </li>
  )
  const list = (
    <ul
      ref={row}
      className={styles.row}
      aria-label={label}
      data-pages={share === 1 || undefined}
      style={{ '--share': share, '--gap': `${gap}px` } as CSSProperties}
      onScroll={renderNear}
      // A touch can begin before the row has stopped. On a copy it would soon come to the end of the loop.
      onTouchStart={settle}
      onScrollEnd={settle}
    >
      {copies > 0 && slides.slice(-copies).map((slide, index) => copy(slide, index - copies))}
      {slides.slice(0, rendered).map((slide, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a slide is its place
        <li key={index}>{slide}</li>
      ))}
      {rendered < count && (
        <li className={styles.rest} style={{ '--rest': count - rendered } as CSSProperties} aria-hidden />
      )}
      {slides.slice(0, copies).map(copy)}
    </ul>
  )

  return (
    <section
      ref={room}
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
