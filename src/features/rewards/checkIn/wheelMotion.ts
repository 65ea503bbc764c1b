// The browser gets the whole animation in advance, so the wheel turns smoothly even while scripts are busy.

const fullTurn = 360
const spinUp = 500
/** Degrees per millisecond after the spin-up. */
const speed = 0.58
/** Longer than the timeout of a request. */
const maxDuration = 40_000
const landing = 3000

const prefersReducedMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** The degrees that the wheel has turned, by the milliseconds since its start. */
const turnedAfter = (time: number): number =>
  time < spinUp ? (speed * time ** 2) / (2 * spinUp) : speed * (time - spinUp / 2)

/**
 * The degrees until the middle of a segment is at the pointer, after two full turns. The first segment begins at the
 * pointer, the others follow clockwise.
 */
export function degreesTo(segment: number, count: number, from: number): number {
  const goal = fullTurn - ((segment + 0.5) * fullTurn) / count
  const rest = (((goal - from) % fullTurn) + fullTurn) % fullTurn
  return 2 * fullTurn + (rest || fullTurn)
}

/** Slows down from full speed to a stop. `at` gives the share of the distance after a share of the time. */
const slowDown = (distance: number) => {
  const power = (speed * landing) / distance
  return {
    at: (time: number) => 1 - (1 - time) ** power,
    timeOf: (share: number) => 1 - (1 - share) ** (1 / power)
  }
}

const curve = (at: (time: number) => number): string =>
  `linear(${Array.from({ length: 61 }, (_, step) => at(step / 60).toFixed(4)).join()})`

/** Each edge between two segments pushes the pointer aside. */
function pointerKeyframes(
  segments: number,
  from: number,
  distance: number,
  timeOf: (share: number) => number
): Keyframe[] {
  const size = fullTurn / segments
  const first = size - (from % size)
  const times = Array.from({ length: Math.floor((distance - first) / size) + 1 }, (_, edge) =>
    timeOf((first + edge * size) / distance)
  )
  return times.flatMap((offset, edge) => [
    { offset, rotate: '-17deg' },
    { offset: Math.min(offset + 0.03, (offset + (times[edge + 1] ?? 1)) / 2), rotate: '0deg' }
  ])
}

export interface WheelMotion {
  /** Turns until `landAt()` or `stop()` is called. */
  start: () => void
  /** Resolves when the wheel has stopped at the segment. Does not wait for a wheel that is no longer rendered. */
  landAt: (segment: number, count: number) => Promise<void>
  stop: () => void
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

export function wheelMotion(wheel: HTMLElement, pointer: HTMLElement): WheelMotion {
  let angle = 0
  let animation: Animation | undefined
  const stopAt = (degrees: number) => {
    angle = degrees % fullTurn
    wheel.style.rotate = `${angle}deg`
    animation?.cancel()
    animation = undefined
  }
  const currentAngle = () => angle + turnedAfter(Number(animation?.currentTime ?? 0))

  return {
    start() {
      if (prefersReducedMotion()) return
      const upTo = angle + turnedAfter(spinUp)
      animation = wheel.animate(
        [
          { rotate: `${angle}deg`, easing: curve((time) => time ** 2) },
          { rotate: `${upTo}deg`, offset: spinUp / maxDuration },
          { rotate: `${angle + turnedAfter(maxDuration)}deg` }
        ],
        maxDuration
      )
    },

    async landAt(segment, count) {
      if (animation) await pause(spinUp - Number(animation.currentTime ?? 0))
      if (!wheel.isConnected) return
      const from = animation ? currentAngle() : angle
      const distance = degreesTo(segment, count, from)
      if (animation) {
        const { at, timeOf } = slowDown(distance)
        animation.cancel()
        animation = wheel.animate([{ rotate: `${from}deg` }, { rotate: `${from + distance}deg` }], {
          duration: landing,
          easing: curve(at),
          fill: 'forwards'
        })
        pointer.animate(pointerKeyframes(count, from, distance, timeOf), landing)
        await animation.finished.catch(() => {})
        await pause(300)
      }
      stopAt(from + distance)
    },

    stop() {
      if (animation) stopAt(currentAngle())
    }
  }
}
