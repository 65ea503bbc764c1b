import type { EmblaCarouselType } from 'embla-carousel'
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react'
import { useTranslate } from '../services/language.ts'
import styles from './Carousel.module.css'
import { IconButton } from './IconButton.tsx'
import { useInSight, useTurns } from './turns.ts'

interface Props {
  /** What slides here, for those who do not see it. */
  label: string
  /** The slides, each one element. */
  children: ReactNode
  /** Moves on by itself when its turn comes, at most every four seconds. */
  autoplay?: boolean
  loop?: boolean
  dots?: boolean
  arrows?: boolean
  /** Dots and arrows lie on the lower edge of the slides, not below them. */
  over?: boolean
  /** The width of a slide; `auto` leaves it to the slide. */
  size?: string
  gap?: number
  className?: string
}

/** A row that slides, such as banners. It scrolls by itself until its code has arrived. */
export function Carousel({
  label,
  children,
  autoplay = false,
  loop = false,
  dots = false,
  arrows = false,
  over = false,
  size = '100%',
  gap = 12,
  className = ''
}: Props) {
  const t = useTranslate()
  const view = useRef<HTMLDivElement>(null)
  const [slider, setSlider] = useState<EmblaCarouselType>()
  const [inSight, room] = useInSight()
  const [place, setPlace] = useState({ now: 0, count: 0, back: false, on: false })

  useEffect(() => {
    let left = false
    let made: EmblaCarouselType | undefined
    const start = async () => {
      const { default: EmblaCarousel } = await import('embla-carousel')
      if (left || !view.current) return
      const still = matchMedia('(prefers-reduced-motion: reduce)').matches
      made = EmblaCarousel(view.current, { loop, align: 'start', duration: still ? 0 : 22 })
      const follow = (api: EmblaCarouselType) =>
        setPlace({
          now: api.selectedScrollSnap(),
          count: api.scrollSnapList().length,
          back: api.canScrollPrev(),
          on: api.canScrollNext()
        })
      made.on('select', follow).on('reInit', follow)
      follow(made)
      setSlider(made)
    }
    // The first picture scrolls without it; the page has more urgent things to load.
    const idle = requestIdleCallback(() => void start(), { timeout: 2000 })
    return () => {
      left = true
      cancelIdleCallback(idle)
      made?.destroy()
    }
  }, [loop])

  useTurns(autoplay && inSight && slider ? 4 : 0, () => slider?.scrollNext(), place.now)

  return (
    <section
      ref={room}
      className={`${styles.carousel} ${className}`}
      aria-roledescription="carousel"
      aria-label={label}
    >
      <div ref={view} className={styles.view} data-ready={slider ? '' : undefined}>
        <div className={styles.row} style={{ '--size': size, '--gap': `${gap}px` } as CSSProperties}>
          {children}
        </div>
      </div>
      {(arrows || dots) && place.count > 1 && (
        <div className={styles.controls} data-over={over || undefined}>
          {arrows && (
            <IconButton icon="left" label={t('Previous')} disabled={!place.back} onClick={() => slider?.scrollPrev()} />
          )}
          {dots &&
            Array.from({ length: place.count }, (_, dot) => (
              // Beside arrows they only say where one is; alone they are what a thumb has to hit.
              <button
                // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
                key={dot}
                type="button"
                className={styles.dot}
                disabled={arrows}
                aria-label={t('Slide {place} of {count}', { place: dot + 1, count: place.count })}
                aria-current={dot === place.now}
                onClick={() => slider?.scrollTo(dot)}
              />
            ))}
          {arrows && (
            <IconButton icon="right" label={t('Next')} disabled={!place.on} onClick={() => slider?.scrollNext()} />
          )}
        </div>
      )}
    </section>
  )
}
