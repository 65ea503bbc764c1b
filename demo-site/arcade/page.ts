/*
 * Builds the HTML page in which an arcade game is played. The kind of game picks the style sheet,
 * the script and the opening message, while the subject of the game gives the colours as CSS
 * variables. The state of the seat and the texts travel to the script as JSON inside the page, so
 * the script has them without another request.
 */
import type { DemoGame } from '../catalogue.ts'
import { deep } from '../pictures/defs.ts'
import { subjectOf } from '../pictures/subjects.ts'
import type { Kind } from './kinds.ts'
import { texts } from './texts.ts'

interface SeatData {
  seat: string
  /** Undefined if the session has ended. */
  balance?: number
  /**
   * Chooses the label of the balance: play money or the ordinary one.
   */
  demo: boolean
}

/** The data that the page passes to its script. */
export interface GameData extends SeatData {
  game: string
  texts: typeof texts.en
}

/**
 * The amounts and the play button are left empty here, to be filled in by script.
 */
const bar = ({ texts, demo }: GameData) => `
<footer class="bar">
  <div class="money"><span>${demo ? texts.playMoney : texts.balance}</span><output id="balance"></output></div>
  <div class="bet">
    <button type="button" class="step" id="less" aria-label="${texts.less}">−</button>
    <div class="money"><span>${texts.bet}</span><output id="bet"></output></div>
    <button type="button" class="step" id="more" aria-label="${texts.more}">+</button>
  </div>
  <button type="button" id="play"></button>
</footer>`

export function gamePage(game: DemoGame, kind: Kind, seatData: SeatData, language: string): string {
  const { colours } = subjectOf(game.name, game.category)
  // Any language but `id` gets the English texts, and the `lang` attribute follows the same rule.
  // An undefined balance disappears from the JSON.
  const gameData: GameData = { game: game.id, ...seatData, texts: language === 'id' ? texts.id : texts.en }
  const art = `/arcade/art/${game.id}`
  // Each `<` in the JSON is written as an escape, because a `</script>` within a name or text
  // would otherwise end the element early; parsing gives the same character back. The message
  // compares the balance with undefined, so a balance of 0 still counts as a running session.
  return `<!doctype html>
<html lang="${language === 'id' ? 'id' : 'en'}">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, viewport-fit=cover">
<title>${game.name}</title>
<link rel="icon" href="data:,">
<link rel="stylesheet" href="/arcade/play/shell.css">
<link rel="stylesheet" href="/arcade/play/${kind}.css">
<style>:root { --sky: ${colours.sky}; --ground: ${deep(colours.ground, 0.5)}; --glow: ${colours.glow}; --scene: url("${art}/scene.svg") }</style>
<body data-kind="${kind}">
<h1><img src="${art}/title.svg" alt="${game.name}" width="300" height="68"></h1>
<main id="stage"></main>
<p id="message" role="status">${seatData.balance === undefined ? gameData.texts.ended : gameData.texts[kind]}</p>
<div id="choices"></div>${bar(gameData)}
<script type="application/json" id="game-data">${JSON.stringify(gameData).replaceAll('<', '\\u003c')}</script>
<script type="module" src="/arcade/play/${kind}.ts"></script>
</body>
</html>`
}
