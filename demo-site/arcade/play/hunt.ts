/*
 * Runs a shooting game in which fish swim across the stage and a tap or key press shoots at one.
 * `swim` makes a fish and, when it reaches the far side, removes it and sends another. `shoot`
 * sends the multiplier of the fish as the bet and lets the site decide on the catch. A caught fish
 * is replaced by `shoot` itself, because its way is paused and does not come to its end.
 */
import { catches } from '../rules/hunt.ts'
import { pickByWeight } from '../rules/round.ts'
import { animate, calm, picture, place, settle, stage, texts } from './shell.ts'

// Fish cross the screen; a tap shoots at one, and the site says whether it is caught.

const sizes = [58, 62, 66, 74, 88, 118, 96]
/** Out of a hundred fish, how many are of each kind. */
const often = [30, 24, 18, 13, 9, 4, 2]

// Must come before the first fish, since setting the markup would remove those already in the
// stage.
stage.innerHTML = `<div class="cannon"></div>`
const cannon = stage.firstElementChild as HTMLElement

/** Lets a fish swim by, at any place of its way. */
function swim(begun = 0): void {
  const kind = pickByWeight(often, Math.random)
  const size = sizes[kind] ?? 60
  const fish = document.createElement('button')
  fish.type = 'button'
  fish.className = 'fish'
  fish.ariaLabel = `×${catches[kind]}`
  fish.innerHTML = `<img src="${picture(`swimmer-${kind}`)}" alt="" width="${size}" height="${size}" draggable="false"><small>×${catches[kind]}</small>`
  stage.append(fish)
  const { clientWidth, clientHeight } = stage
  const leftwards = Math.random() < 0.5
  // Keeps the start 90 pixels and the size of the fish away from the bottom. On a very low stage
  // there is still a range of 40 pixels.
  const y = Math.random() * Math.max(40, clientHeight - size - 90)
  const [start, end] = leftwards ? [clientWidth, -size - 20] : [-size - 20, clientWidth]
  if (leftwards) fish.dataset.leftwards = ''
  const sway = (Math.random() - 0.5) * 120
  const at = (x: number, down: number) => ({ transform: `translate(${x}px, ${Math.max(0, down)}px)` })
  const way = fish.animate([at(start, y), at((start + end) / 2, y + sway), at(end, y)], {
    duration: (calm ? 30_000 : 9000) + Math.random() * 7000 + kind * 900,
    easing: 'linear'
  })
  // Puts the fish part of the way along. If `begun` is beyond the duration, the animation finishes
  // at once and a new fish starts from the edge.
  way.currentTime = begun
  way.onfinish = () => {
    fish.remove()
    swim()
  }
  // Shoots when the pointer goes down, because the fish moves on before a click is complete. The
  // click that follows has a `detail` of at least 1, so it does not shoot again.
  fish.onpointerdown = (event) => {
    event.preventDefault()
    void shoot(fish, way, kind)
  }
  fish.onclick = (event) => {
    // A key was pressed on it.
    if (event.detail === 0) void shoot(fish, way, kind)
  }
}

async function shoot(fish: HTMLElement, way: Animation, kind: number): Promise<void> {
  const target = fish.getBoundingClientRect()
  const from = cannon.getBoundingClientRect()
  const [x, y] = [
    target.x + target.width / 2 - from.x - from.width / 2,
    target.y + target.height / 2 - from.y - from.height / 2
  ]
  // The angle is measured clockwise from straight up, and y is negated because it grows downwards
  // on the screen. A fish right above gives 0, and one level with the cannon on the right gives a
  // quarter turn.
  cannon.style.rotate = `${Math.atan2(x, -y)}rad`
  const net = document.createElement('i')
  net.className = 'net'
  cannon.before(net)
  const flight = animate(net, [{ transform: 'scale(.3)' }, { transform: `translate(${x}px, ${y}px)` }], {
    duration: 220
  })
  // The request and the flight of the net run together, so the result shows when the slower of the
  // two is done.
  const [outcome] = await Promise.all([place<{ caught: boolean }>(String(catches[kind])), flight])
  void animate(net, [{ opacity: 1 }, { opacity: 0, scale: 2 }], { duration: 260 }).then(() => net.remove())
  if (!outcome) return
  settle(outcome, texts.hunt)
  // The fish swims on during the request. If it has left the stage by now, `onfinish` has already
  // sent its successor, so a catch must not send another.
  if (!outcome.shows.caught || !fish.isConnected) {
    void fish.firstElementChild?.animate([{ translate: '-4px' }, { translate: '4px' }, { translate: '0' }], 160)
    return
  }
  // Without the pause, the fish could reach the end while it vanishes, and `onfinish` would
  // replace it as well.
  way.pause()
  fish.style.pointerEvents = 'none'
  await animate(fish.firstElementChild as Element, [{ scale: 1 }, { scale: 1.4 }, { scale: 0, rotate: '200deg' }], {
    duration: 500
  })
  fish.remove()
  swim()
}

// The first eleven fish start 1.1 seconds of swimming apart, from 0 to 11 seconds, so the stage is
// filled from the beginning.
for (let count = 0; count < 11; count++) swim(count * 1100)
