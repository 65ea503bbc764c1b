import { demoGame, studioName } from './catalogue.ts'
import { drawJackpot, drawMarket, drawPlayer } from './panelPictures.ts'
import { drawRoundLogo, drawStackedLogo, drawWideLogo } from './pictures/marks.ts'
import { drawPromotion } from './pictures/promotions.ts'
import { drawTile } from './pictures/tiles.ts'

// Pictures of the stand-in site are drawn from their names, so that every path has one and it is always the same.

export { share } from './share.ts'

export const nameOf = (path: string) =>
  (path.split('/').at(-1) ?? '')
    .replace(/\.\w+$/, '')
    .replaceAll(/[-_]+/g, ' ')
    .replace(/\b\w/g, (letter) => letter.toUpperCase())

export const escapeXml = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;')

const drawings: [path: RegExp, draw: (name: string, path: string) => string][] = [
  [/^\/ImageFile\/logo/, drawLogo],
  [/^\/AvatarImages\//, drawPlayer],
  [/^\/progressive_img\//, drawJackpot],
  [/^\/assets\/imgs\/hkgp_game_logos\//, (_, path) => drawMarket(path)],
  [/^\/(banners|home_info)\//, drawPromotion],
  [/^\/assets\/imgs\/game_providers_(round_logo|logos_sm)\//, drawRoundLogo],
  [/^\/assets\/imgs\/game_providers_logos\//, (name) => drawWideLogo(name)],
  [/^\/assets\/imgs\/game_logos\//, (name) => drawStackedLogo(studioOf(name))],
  [/^\/(payment|sprites\/bank_logos)\//, (name) => drawWideLogo(name.replace(/ Col$/, ''))]
]

export function drawPicture(path: string): string {
  const name = nameOf(path)
  const known = drawings.find(([pattern]) => pattern.test(path))
  return known ? known[1](name, path) : drawGame(path, name)
}

/** In some lists an entry is a studio: its code is the studio's name and what it makes. */
const studioOf = (name: string) => name.replace(/ (Slot|Fishing)$/, '')

function drawGame(path: string, title: string): string {
  const code =
    path
      .split('/')
      .at(-1)
      ?.replace(/\.\w+$/, '') ?? ''
  const game = demoGame(code)
  const studio = code.split('_')[0] ?? ''
  if (game) return drawTile({ title: game.name, studio: game.studio, category: game.category })
  return drawTile({ title: studioName(studio) || title, studio, category: path.split('/').at(-4) })
}

function drawLogo(): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 60">
  <defs>
    <linearGradient id="gold" x2="0" y2="1"><stop stop-color="#ffe9a8"/><stop offset=".55" stop-color="#f2b632"/><stop offset="1" stop-color="#c47a12"/></linearGradient>
  </defs>
  <g fill="url(#gold)">
    <path d="M32 6l7 13 15 2-11 10 3 15-14-7-14 7 3-15L10 21l15-2z"/>
    <text x="66" y="40" font-family="Montserrat, Verdana, sans-serif" font-size="28" font-weight="800" letter-spacing="-.5">DemoPlay</text>
  </g>
</svg>`
}
