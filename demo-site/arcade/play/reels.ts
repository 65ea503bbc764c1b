/*
 * Spins five reels and marks the winning symbols. The site chooses the result, and the random
 * symbols that rush past are decoration. Each strip holds three symbols at rest; `spin` puts more
 * above them, slides the strip down and cuts off the old ones, after which the rows of the wins
 * fit the children of the strip again.
 */
import type { ReelsShow } from '../rules/reels.ts'
import { animate, onPlay, picture, placeBet, reducedMotion, showResult, stage, texts } from './shell.ts'

const height = 3
const kinds = 9

const cell = (symbol: number) => `<img src="${picture(`symbol-${symbol}`)}" alt="" draggable="false">`
/**
 * Gives 0 to 7. The last kind, the wild, does not appear among the random symbols.
 */
const anySymbol = () => Math.floor(Math.random() * (kinds - 1))

stage.innerHTML = `<img class="mascot" src="${picture('symbol-0')}" alt=""><div class="machine">${'<div class="reel"><div class="strip"></div></div>'.repeat(5)}</div>`
const strips = [...stage.querySelectorAll<HTMLElement>('.strip')]
for (const strip of strips) strip.innerHTML = [anySymbol(), anySymbol(), anySymbol()].map(cell).join('')

/** Runs a reel past many symbols to its new ones. The later reels run longer. */
async function spin(strip: HTMLElement, symbols: number[], reel: number): Promise<void> {
  // The first reel passes 14 symbols and the fifth 38. With reduced motion there are none, just
  // the new symbols above the old.
  const passing = Array.from({ length: reducedMotion ? 0 : 14 + reel * 6 }, anySymbol)
  strip.insertAdjacentHTML('afterbegin', [...symbols, ...passing].map(cell).join(''))
  const rows = strip.children.length
  // The percentage refers to the strip itself. On the first reel there are 3 + 14 + 3 = 20 rows,
  // so the start is -85%, which still shows the old three at the bottom.
  const start = `translateY(${(-100 * (rows - height)) / rows}%)`
  await animate(strip, [{ transform: start }, { transform: 'translateY(0)' }], {
    duration: 800 + reel * 260,
    easing: 'cubic-bezier(.3, .1, .25, 1.04)'
  })
  while (strip.children.length > height) strip.lastElementChild?.remove()
}

onPlay(texts.spin, async () => {
  for (const symbol of stage.querySelectorAll('.hit')) symbol.className = ''
  delete stage.dataset.won
  const outcome = await placeBet<ReelsShow>()
  if (!outcome) return
  await Promise.all(strips.map((strip, reel) => spin(strip, outcome.shows.reels[reel] ?? [], reel)))
  if (outcome.won > 0) stage.dataset.won = ''
  // Comes after all reels have been trimmed, since only then is the row also the index of the
  // child.
  for (const [reel, row] of outcome.shows.wins) strips[reel]?.children[row]?.classList.add('hit')
  showResult(outcome)
})
