/*
 * Lets the player mark numbers on a slip and then shows the draw ball by ball. The marks live in
 * the `ariaPressed` state of the buttons; there is no separate list of chosen numbers. A draw
 * needs a full slip, sends its numbers joined by commas, and marks the balls, the slip and the
 * prize from the answer.
 */
import { highest, picked, prices } from '../rules/lottery.ts'
import { animate, choices, onPlay, pause, place, say, settle, stage, texts } from './shell.ts'

const numbers = Array.from({ length: highest }, (_, place) => place + 1)
/**
 * The index of a price is the number of hits, so hits without a price are left out here rather
 * than filtered beforehand, which would shift the index.
 */
const prizes = prices.flatMap((price, hits) => (price ? [`<span data-hits="${hits}">${hits} = ×${price}</span>`] : []))
stage.innerHTML = `<div class="prizes">${prizes.join('')}</div><div class="balls"></div><div class="slip">${numbers
  .map((number) => `<button type="button" aria-pressed="false">${number}</button>`)
  .join('')}</div>`
const slip = [...stage.querySelectorAll<HTMLButtonElement>('.slip button')]
const balls = stage.querySelector('.balls') as HTMLElement
const chosen = () => slip.filter((button) => button.ariaPressed === 'true')

function clear(): void {
  balls.textContent = ''
  for (const button of slip) delete button.dataset.drawn
  for (const prize of stage.querySelectorAll('.prizes span')) prize.className = ''
}

for (const button of slip) {
  button.onclick = () => {
    if ('playing' in document.body.dataset) return
    clear()
    // A marked number can be unmarked at any time, but a new one is accepted only while fewer than
    // `picked` are marked.
    button.ariaPressed = String(button.ariaPressed !== 'true' && chosen().length < picked)
    say(texts.lottery)
  }
}

const quick = document.createElement('button')
quick.type = 'button'
quick.textContent = texts.quickPick
quick.onclick = () => {
  clear()
  // Sorts a copy, so `numbers` keeps its order. The comparison is random, which mixes the numbers.
  const lucky = numbers.toSorted(() => Math.random() - 0.5).slice(0, picked)
  for (const button of slip) button.ariaPressed = String(lucky.includes(Number(button.textContent)))
}
choices.append(quick)
// Fills the slip once at the start, so that the first draw is possible without marking anything.
quick.click()

onPlay(texts.draw, async () => {
  clear()
  if (chosen().length < picked) return say(texts.lottery, 'bad')
  // Taken before the request, so the hits are judged by the numbers that were sent. They are
  // strings, hence the conversion of each ball below.
  const mine = chosen().map((button) => button.textContent)
  const outcome = await place<{ balls: number[]; hits: number }>(mine.join(','))
  if (!outcome) return
  for (const number of outcome.shows.balls) {
    const hit = mine.includes(String(number))
    const ball = document.createElement('i')
    ball.textContent = String(number)
    ball.className = hit ? 'hit' : ''
    balls.append(ball)
    // The slip starts at number 1, so number 7 is at index 6.
    const button = slip[number - 1]
    if (button) button.dataset.drawn = String(hit)
    // Not awaited: the pause below sets the pace. After a miss the next ball follows in 260 ms,
    // while this one is still moving for 420 ms; a hit gets the time to land.
    void animate(
      ball,
      [
        { transform: 'translateY(-90px) rotate(-260deg)', opacity: 0 },
        { transform: 'none', opacity: 1 }
      ],
      {
        duration: 420,
        easing: 'cubic-bezier(.3, 1.5, .5, 1)'
      }
    )
    await pause(hit ? 520 : 260)
  }
  // A number of hits without a price has no element here, and then nothing is marked.
  stage.querySelector(`[data-hits="${outcome.shows.hits}"]`)?.classList.add('hit')
  settle(outcome)
})
