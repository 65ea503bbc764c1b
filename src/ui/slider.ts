import EmblaCarousel, { type EmblaCarouselType } from 'embla-carousel'
import AutoScroll from 'embla-carousel-auto-scroll'
import Autoplay from 'embla-carousel-autoplay'

interface Wishes {
  autoplay: boolean | number
  flow: boolean
  loop: boolean
}

/** Lets a row of slides be dragged, and move by itself unless the phone asks for less motion. */
export function createSlider(view: HTMLElement, { autoplay, flow, loop }: Wishes): EmblaCarouselType {
  const still = matchMedia('(prefers-reduced-motion: reduce)').matches
  const plugins = []
  if (flow && !still) plugins.push(AutoScroll({ speed: 0.8, startDelay: 600, stopOnInteraction: false }))
  else if (autoplay && !still)
    plugins.push(Autoplay({ delay: autoplay === true ? 4000 : autoplay, stopOnInteraction: false }))
  return EmblaCarousel(view, { loop: loop || flow, align: 'start', dragFree: flow, duration: still ? 0 : 22 }, plugins)
}
