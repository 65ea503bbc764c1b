/*
 * Turns the path of a picture into its drawing. An ordered table of patterns picks the drawing
 * function, which receives a readable name made from the file name as well as the path itself. A
 * path that matches no pattern is taken for a game: its file name is looked up in the catalogue
 * and drawn as a tile, with the studio and category read from the path if the catalogue has no
 * such game.
 */
import { demoGame, studioName } from './catalogue.ts'
import { numberInPicture } from './depositMethods.ts'
import { drawLevelLabel, drawNewTag, drawSeal, drawThing, drawTournamentLabel } from './pictures/emblems.ts'
import { drawFlag } from './pictures/flags.ts'
import { drawRoundLogo, drawSiteLogo, drawStackedLogo, drawWideLogo } from './pictures/logos.ts'
import { drawDivider, drawJackpot, drawMarket, drawPlayer } from './pictures/panels.ts'
import { drawPaper } from './pictures/papers.ts'
import { drawAvatar } from './pictures/players.ts'
import { drawPromotion } from './pictures/promotions.ts'
import { drawHomeEdge, drawPattern, drawStadium } from './pictures/themes.ts'
import { drawTile } from './pictures/tiles.ts'
import { drawQr } from './qr.ts'

// Every picture of the demo site is drawn from its path, so each path has one and it never changes.

const fileOf = (path: string) => path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '')

/**
 * `sugarbyte_slot.png` gives "Sugarbyte Slot". The capitals matter, because studioOf and the
 * removal of " Col" match them exactly.
 */
const nameOf = (path: string) =>
  fileOf(path)
    .replaceAll(/[-_]+/g, ' ')
    .replace(/\b\w/g, (letter) => letter.toUpperCase())

type Draw = (name: string, path: string) => string

/**
 * The first match wins, so narrow patterns stand above wide ones: a mail attachment with "slip" in
 * its path has to reach drawPaper before the promotions row takes it. Functions whose second
 * parameter is not the path are wrapped, such as drawWideLogo with its `card`.
 */
const drawings: [path: RegExp, draw: Draw][] = [
  [/^\/ImageFile\/logo|platform-logo/, drawSiteLogo],
  [/^\/AvatarImages\/|\/(profile|user|online)\.png/, drawPlayer],
  [/^\/progressive_img\//, drawJackpot],
  [/\/hkgp_game_logos\//, drawMarket],
  [/logo-bottom-border/, drawDivider],
  [/^\/ImageFile\/signal/, (_, path) => drawQr(`sgnl:${path}`)],
  [/^\/avatars\//, drawAvatar],
  [/^\/flags\//, drawFlag],
  [/^\/mail_attachments\/.*(slip|schedule)/, drawPaper],
  [/^\/(banners|home_info|promotions?|mail_attachments)\//, drawPromotion],
  [/\/game_providers_(round_logo|logos_sm)\/|authy|googleAuth/, drawRoundLogo],
  [/\/game_providers_logos\//, (name) => drawWideLogo(name)],
  [/\/game_logos\//, (name) => drawStackedLogo(studioOf(name))],
  [/^\/(payment|sprites\/bank_logos)\//, (name) => drawWideLogo(name.replace(/ Col$/, ''), true)],
  [
    /^\/(bank|e-wallet|crypto_currency)\//,
    (_, path) => drawQr(numberInPicture(fileOf(path)) ?? `pay:${path}`.slice(0, 78))
  ],
  [/^\/qr\//, (_, path) => drawQr(path.slice(4, 82))],
  [/-theme-\d+\.|-bg/, (_, path) => (path.includes('title-bg') ? drawPattern(path) : drawHomeEdge(path))],
  [/_game_bg/, (_, path) => drawPattern(path)],
  [/\/bg_/, drawLevelLabel],
  [/\/backgrounds\//, drawStadium],
  [/new-tag/, drawNewTag],
  [/tournament_label/, drawTournamentLabel],
  [/daily win/, drawSeal],
  [/^\/(assets\/im(g|age)s|rewards|prizes)\/(?!Pellam)/, drawThing]
]

export function drawPicture(asked: string): string {
  // The code of this studio does not contain its name.
  const path = asked.replace(/(MGLogo|mg_slot)(?=\.\w+$)/, 'moonharbour_slot')
  const name = nameOf(path)
  const known = drawings.find(([pattern]) => pattern.test(path))
  // The two calls take their strings in opposite order, and the compiler cannot notice a swap.
  return known ? known[1](name, path) : drawGame(path, name)
}

/** In some lists, the code of an entry is the studio and its type, such as "sugarbyte_slot". */
const studioOf = (name: string) => name.replace(/ (Slot|Fishing)$/, '')

function drawGame(path: string, title: string): string {
  const code = fileOf(path)
  const game = demoGame(code)
  const studio = code.split('_')[0] ?? ''
  if (game) return drawTile({ title: game.name, studio: game.studio, category: game.category })
  // The category is the folder three levels above the file: `/slots/a/b/x_1.png` gives "slots".
  // With fewer folders it is empty or undefined.
  return drawTile({ title: studioName(studio) || title, studio, category: path.split('/').at(-4) })
}
