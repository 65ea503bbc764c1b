/*
 * Draws a roulette wheel and spins it to the pocket that the site has chosen. The wheel stops at a
 * random angle, and the ball is turned so that it ends over the right pocket wherever that has
 * come to rest. Both animations take the same time, and the number and the result appear when both
 * are done.
 */
import { fields, isRed, pockets } from '../rules/roulette.ts'
import { animate, choose, onPlay, place, settle, stage, texts } from './shell.ts'

const step = 360 / pockets.length
const colourOf = (pocket: number) => (pocket === 0 ? '#12a050' : isRed(pocket) ? '#d8142e' : '#1a1424')
/**
 * The pocket at index n is turned by n steps clockwise from the top. The target of the ball below
 * depends on this order.
 */
const slices = pockets.map(
  (pocket, place) =>
    `<g transform="rotate(${place * step})"><path d="M0 0-8.05-94.6A95 95 0 0 1 8.05-94.6z" fill="${colourOf(pocket)}" stroke="#f0c24a" stroke-width=".8"/><text y="-81" text-anchor="middle">${pocket}</text></g>`
)

stage.innerHTML = `<div class="wheel">
  <svg viewBox="-110 -110 220 220">
    <defs><radialGradient id="wood" cx=".4" cy=".35"><stop stop-color="#e09a5a"/><stop offset=".6" stop-color="#8a4218"/><stop offset="1" stop-color="#42160a"/></radialGradient>
    <linearGradient id="gold" x2="1" y2="1"><stop stop-color="#fff3b0"/><stop offset=".5" stop-color="#ffc933"/><stop offset="1" stop-color="#d97a06"/></linearGradient></defs>
    <circle r="108" fill="url(#wood)"/><circle r="98" fill="url(#gold)"/>
    <g class="turning">${slices.join('')}<circle r="66" fill="url(#wood)" stroke="url(#gold)" stroke-width="3"/>
      ${[0, 90, 180, 270].map((turn) => `<path d="M-4 0V-44Q0-52 4-44V0z" fill="url(#gold)" transform="rotate(${turn})"/>`).join('')}</g>
    <g class="ball"><circle cy="-70" r="5.5" fill="#fff" stroke="#0006"/></g>
  </svg><output></output></div>`

const wheel = stage.querySelector('.turning') as SVGGElement
const ball = stage.querySelector('.ball') as SVGGElement
const number = stage.querySelector('output') as HTMLOutputElement

/**
 * Stays empty until a field is chosen, and is sent as it is with the bet.
 */
let choice = ''
/**
 * Fields without a text of their own show their name.
 */
const label = (name: string) => texts[name as keyof typeof texts] ?? name
choose(
  Object.entries(fields).map(([name, { pays }]) => [name, `${label(name)}<small>×${pays}</small>`]),
  (value) => {
    choice = value
  }
)

/**
 * Keeps the angle between spins, so the wheel starts where it last stopped instead of jumping
 * back.
 */
let turned = 0
onPlay(texts.spin, async () => {
  number.textContent = ''
  const outcome = await place<{ pocket: number }>(choice)
  if (!outcome) return
  const { pocket } = outcome.shows
  const from = turned
  // At least two full turns, plus up to 359 degrees.
  turned += 720 + Math.floor(Math.random() * 360)
  // The ball is drawn at the top, so its angle is that of the wheel plus the place of the pocket.
  // If the wheel stops at 800 degrees and the pocket has index 2, the ball ends at 800 plus two
  // steps. It starts 1800 degrees further on and so makes five turns against the direction of the
  // wheel.
  const end = turned + pockets.indexOf(pocket) * step
  const easing = 'cubic-bezier(.15, .7, .2, 1)'
  await Promise.all([
    animate(wheel, [{ rotate: `${from}deg` }, { rotate: `${turned}deg` }], { duration: 4200, easing }),
    animate(ball, [{ rotate: `${end + 1800}deg` }, { rotate: `${end}deg` }], { duration: 4200, easing })
  ])
  number.textContent = String(pocket)
  number.style.background = colourOf(pocket)
  settle(outcome)
})
