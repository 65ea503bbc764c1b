// Small animated pictures for the app's menus.

/** One cycle of an animation. `turn` runs from 0 to 1. */
interface Moving {
  /**
   * Times `framesPerSecond` this gives the number of frames: 1.6 seconds make 24.
   */
  seconds: number
  /**
   * Has to look the same at 0 and 1, because the frames stop just short of 1 and then start again.
   */
  draw: (turn: number) => string
}

/**
 * Swings between -1 and 1, and is 0 at the start, middle and end of a cycle.
 */
const wave = (turn: number) => Math.sin(turn * 2 * Math.PI)
const rotated = (degrees: number, around: string, drawing: string) =>
  `<g transform="rotate(${degrees} ${around})">${drawing}</g>`

const pictures: Record<string, Moving> = {
  'live_game_icon.gif': {
    seconds: 1.6,
    // The inner arcs vary in opacity from 0.2 to 1, the outer ones from 0.1 to 0.9 and a fifth of
    // a cycle later, so the signal seems to spread outwards.
    draw: (turn) => `<circle cx="24" cy="24" r="7" fill="#ff4d4d"/>
      <g fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round">
        <path d="M13 13a15.6 15.6 0 0 0 0 22M35 13a15.6 15.6 0 0 1 0 22" opacity="${0.6 + 0.4 * wave(turn)}"/>
        <path d="M7 7a24 24 0 0 0 0 34M41 7a24 24 0 0 1 0 34" opacity="${0.5 + 0.4 * wave(turn - 0.2)}"/>
      </g>`
  },
  'fifa-icon-gif.gif': {
    // The ball looks the same after a fifth of a turn, so the cycle ends there.
    seconds: 1.2,
    draw: (turn) =>
      rotated(
        turn * 72,
        '24 24',
        `<circle cx="24" cy="24" r="17" fill="#fff"/>
        <path d="M24 15l8.5 6.2-3.2 10H18.7l-3.2-10zM24 7v8M40 20l-7.5 1.2M34 38l-4.7-6.8M14 38l4.7-6.8M8 20l7.5 1.2" fill="#1c2430" stroke="#1c2430" stroke-width="2"/>`
      )
  },
  'gift.gif': {
    seconds: 3,
    // One full swing fits into the first quarter, 0.75 seconds, followed by rest. It ends at angle
    // 0, so there is no jump.
    draw: (turn) =>
      rotated(
        turn < 0.25 ? -5 * wave(turn * 4) : 0,
        '24 42',
        `<path d="M8 22h32v20H8z" fill="#e5383b"/><path d="M5 14h38v9H5z" fill="#f25c5f"/><path d="M20 14h8v28h-8z" fill="#ffd166"/>
        <path d="M24 14c-4-9-14-9-12-2 1 3 8 2 12 2zM24 14c4-9 14-9 12-2-1 3-8 2-12 2z" fill="none" stroke="#ffd166" stroke-width="3"/>`
      )
  },
  'menu-event.png': {
    seconds: 4,
    draw: (turn) =>
      rotated(
        6 * wave(turn),
        '24 2',
        `<path d="M24 2v8M18 10h12M18 38h12M24 38v8" stroke="#ffd166" stroke-width="3" stroke-linecap="round"/>
        <ellipse cx="24" cy="24" rx="16" ry="13" fill="#e5383b"/><path d="M24 11v26M16 13c-5 7-5 15 0 22M32 13c5 7 5 15 0 22" fill="none" stroke="#ffd166" stroke-width="1.6"/>`
      )
  }
}

export const framesPerSecond = 15

/** Undefined if the path is not that of an animated picture. */
export function drawMoving(path: string): string[] | undefined {
  // Only the part after the last slash counts, and it must equal a key exactly, extension
  // included.
  const moving = pictures[path.split('/').at(-1) ?? '']
  const count = Math.round((moving?.seconds ?? 0) * framesPerSecond)
  return moving && Array.from({ length: count }, (_, frame) => drawFrame(moving.draw(frame / count)))
}

/**
 * Coordinates are on a grid of 48, shown at double size.
 */
const drawFrame = (drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 48 48">${drawing}</svg>`
