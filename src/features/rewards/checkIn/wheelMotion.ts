// How the wheel turns. Its whole way is told to the browser beforehand, so that it stays smooth whatever else happens.

const turn = 360
const spinUp = 500
/** Degrees in a millisecond, once it is up to speed. */
const speed = 0.58
/** Longer than the site may take to answer. */
const longest = 40_000
const landing = 3000

const wantsCalm = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** Where a wheel stands that was let go so long ago. */
const turnedAfter = (time: number): number =>
  time < spinUp ? (speed * time ** 2) / (2 * spinUp) : speed * (time - spinUp / 2)

/**
 * How far the wheel still has to turn so that the middle of a segment stands at the pointer: two whole turns and the
 * rest. The first segment begins at the pointer, the others follow clockwise.
 */
export function wayTo(segment: number, count: number, from: number): number {
  const goal = turn - ((segment + 0.5) * turn) / count
  const rest = (((goal - from) % turn) + turn) % turn
  return 2 * turn + (rest || turn)
}

/** Slows down from full speed to nothing: the share of the way after a share of the time. */
const slowDown = (way: number) => {
  const power = (speed * landing) / way
  return {
    at: (time: number) => 1 - (1 - time) ** power,
    timeOf: (share: number) => 1 - (1 - share) ** (1 / power)
  }
}

const curve = (at: (time: number) => number): string =>
  `linear(${Array.from({ length: 61 }, (_, step) => at(step / 60).toFixed(4)).join()})`

/** The pointer is pushed aside by each edge between two segments, and falls back. */
function pushes(segments: number, from: number, way: number, timeOf: (share: number) => number): Keyframe[] {
  const size = turn / segments
  const first = size - (from % size)
  const times = Array.from({ length: Math.floor((way - first) / size) + 1 }, (_, edge) =>
    timeOf((first + edge * size) / way)
  )
  return times.flatMap((offset, edge) => [
    { offset, rotate: '-17deg' },
    { offset: Math.min(offset + 0.03, (offset + (times[edge + 1] ?? 1)) / 2), rotate: '0deg' }
  ])
}

export interface WheelMotion {
  /** Turns until it is told where to stop. */
  start: () => void
  /** Stops at a segment; a wheel that is gone is there at once. */
  landAt: (segment: number, count: number) => Promise<void>
  /** Comes to rest where it is. */
  stop: () => void
}

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

export function wheelMotion(wheel: HTMLElement, pointer: HTMLElement): WheelMotion {
  let angle = 0
  let moving: Animation | undefined
  const rest = (at: number) => {
    angle = at % turn
    wheel.style.rotate = `${angle}deg`
    moving?.cancel()
    moving = undefined
  }
  const now = () => angle + turnedAfter(Number(moving?.currentTime ?? 0))

  return {
    start() {
      if (wantsCalm()) return
      const upTo = angle + turnedAfter(spinUp)
      moving = wheel.animate(
        [
          { rotate: `${angle}deg`, easing: curve((time) => time ** 2) },
          { rotate: `${upTo}deg`, offset: spinUp / longest },
          { rotate: `${angle + turnedAfter(longest)}deg` }
        ],
        longest
      )
    },

    async landAt(segment, count) {
      if (moving) await pause(spinUp - Number(moving.currentTime ?? 0))
      if (!wheel.isConnected) return
      const from = moving ? now() : angle
      const way = wayTo(segment, count, from)
      if (moving) {
        const { at, timeOf } = slowDown(way)
        moving.cancel()
        moving = wheel.animate([{ rotate: `${from}deg` }, { rotate: `${from + way}deg` }], {
          duration: landing,
          easing: curve(at),
          fill: 'forwards'
        })
        pointer.animate(pushes(count, from, way, timeOf), landing)
        await moving.finished.catch(() => {})
        await pause(300)
      }
      rest(from + way)
    },

    stop() {
      if (moving) rest(now())
    }
  }
}
