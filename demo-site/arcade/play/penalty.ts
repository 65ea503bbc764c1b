/*
 * Plays a penalty: a click on a corner of the goal is both the choice and the start of the shot.
 * The site answers with the side of the dive and whether the ball goes over, and the page moves
 * ball and keeper to match. The `playing` mark on the body spans the whole shot, including the
 * return to the start.
 */
import { columns, type PenaltyShow, prices } from '../rules/penalty.ts'
import { animate, pause, picture, place, settle, stage, texts } from './shell.ts'

const corners = (['high', 'low'] as const).flatMap((row) =>
  columns.map(
    (column) => `<button type="button" data-corner="${column} ${row}"><small>×${prices[row]}</small></button>`
  )
)
stage.innerHTML = `<div class="goal"><img class="keeper" src="${picture('keeper')}" alt="">${corners.join('')}</div>
  <img class="ball" src="${picture('ball')}" alt="">`

const keeper = stage.querySelector('.keeper') as HTMLElement
const ball = stage.querySelector('.ball') as HTMLElement

async function shoot(corner: HTMLElement): Promise<void> {
  const outcome = await place<PenaltyShow>(corner.dataset.corner)
  if (!outcome) return
  const { dive, over } = outcome.shows
  // Both are measured while the ball is at rest, because the shift is relative to that place.
  const [from, to] = [ball.getBoundingClientRect(), corner.getBoundingClientRect()]
  const x = to.x + to.width / 2 - from.x - from.width / 2
  // A ball that goes over ends 1.2 corner heights above the corner.
  const y = to.y + to.height / 2 - from.y - from.height / 2 - (over ? to.height * 1.2 : 0)
  // Turns a dive of 0, 1 or 2 into -1, 0 or 1. For 0 the keeper moves by his full width to the
  // left and tilts by -48 degrees; for 1 he stays in the middle.
  const side = dive - 1
  const leap = `translate(${side * 100}%, ${corner.dataset.corner?.endsWith('high') ? -26 : -4}%) rotate(${side * 48}deg)`
  await Promise.all([
    animate(ball, [{}, { transform: `translate(${x}px, ${y}px) rotate(540deg) scale(.5)` }], {
      duration: 520,
      easing: 'ease-out'
    }),
    animate(keeper, [{}, { transform: leap }], { duration: 460, delay: 60, easing: 'cubic-bezier(.2, .8, .4, 1)' })
  ])
  settle(outcome, over ? texts.over : texts.saved)
  await pause(1100)
  // Cancelling removes what the animations still do to the ball and the keeper, so the next shot
  // starts from the same place.
  for (const moved of [ball, keeper]) for (const animation of moved.getAnimations()) animation.cancel()
}

for (const corner of stage.querySelectorAll<HTMLElement>('[data-corner]')) {
  corner.onclick = async () => {
    if ('playing' in document.body.dataset) return
    // Set before the first `await`, so a second click during the shot finds it and does nothing.
    document.body.dataset.playing = ''
    await shoot(corner)
    delete document.body.dataset.playing
  }
}
