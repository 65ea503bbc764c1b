/*
 * Shows a round of baccarat: it places the bet on the chosen side and deals out the cards that
 * come back. The site has decided the round before the first card moves, so the page just replays
 * the answer. `deal` lays one card at a time and is awaited, which keeps the cards in order and
 * holds back the winner until the last one lies.
 */
import { type BaccaratShow, type Card, points } from '../rules/baccarat.ts'
import { animate, choose, onPlay, pause, placeBet, showResult, stage, texts } from './shell.ts'

/**
 * Indexed by the suit of a card. The even places are red, and `deal` relies on this when it marks
 * a card as red.
 */
const suits = [
  '<path fill="#d8142e" d="M0 40Q-50 4-44-22-34-48 0-24 34-48 44-22 50 4 0 40z"/>',
  '<path fill="#1a1430" d="M0-44Q50-4 42 18 26 36 6 18L14 42H-14L-6 18Q-26 36-42 18-50-4 0-44z"/>',
  '<path fill="#d8142e" d="M0-48 34 0 0 48-34 0z"/>',
  '<path fill="#1a1430" d="M0-46Q30-46 20-14 52-18 42 14 22 32 6 14L14 42H-14L-6 14Q-22 32-42 14-52-18-20-14-30-46 0-46z"/>'
]
/**
 * The empty first entry lets a rank serve as the index: 1 is A, 11 is J and 13 is K.
 */
const ranks = ['', 'A', 2, 3, 4, 5, 6, 7, 8, 9, 10, 'J', 'Q', 'K']
const sides = ['player', 'banker'] as const

stage.innerHTML = sides
  .map(
    (side) => `<section data-side="${side}"><h2>${texts[side]} <output></output></h2><div class="hand"></div></section>`
  )
  .join('')

let choice = ''
choose(
  [
    ['player', `${texts.player}<small>×2</small>`],
    ['tie', `${texts.tie}<small>×9</small>`],
    ['banker', `${texts.banker}<small>×1.95</small>`]
  ],
  (value) => {
    choice = value
  }
)

async function deal(side: string, cards: Card[], count: number): Promise<void> {
  // `count` starts at 1. A hand of two cards has nothing at count 3, so the call returns at once,
  // without a pause.
  const card = cards[count - 1]
  const seat = stage.querySelector(`[data-side="${side}"]`)
  if (!card || !seat) return
  const face = document.createElement('span')
  face.className = 'card'
  face.dataset.red = String(card.suit % 2 === 0)
  face.innerHTML = `${ranks[card.rank]}<svg viewBox="-52 -52 104 104">${suits[card.suit]}</svg>`
  seat.querySelector('.hand')?.append(face)
  const far = { transform: 'translate(30vw, -50vh) rotate(50deg) rotateY(180deg)', opacity: 0 }
  await animate(face, [far, { transform: 'none', opacity: 1 }], { duration: 380, easing: 'ease-out' })
  const sum = seat.querySelector('output')
  // Adds up the cards laid so far, not the whole hand, so the total does not give away what is
  // still to come.
  if (sum) sum.textContent = String(points(cards.slice(0, count)))
  await pause(160)
}

onPlay(texts.deal, async () => {
  delete stage.dataset.winner
  for (const part of stage.querySelectorAll('.hand, output')) part.textContent = ''
  const outcome = await placeBet<BaccaratShow>(choice)
  if (!outcome) return
  // Goes player, banker, player, banker, and then the third cards of those who have one.
  for (const count of [1, 2, 3]) for (const side of sides) await deal(side, outcome.shows[side], count)
  stage.dataset.winner = outcome.shows.winner
  showResult(outcome)
})
