/*
 * Serves the arcade games: the page, its scripts and styles, the drawings, and the rounds. Opening
 * a page takes a seat for the ticket and writes the seat's id into the page; each round sends that
 * id back to find the seat again. `gameBehind` turns the name in the address into a game and its
 * kind, and gives a playable one even for an unknown name.
 */
import { readFile } from 'node:fs/promises'
import { number, text } from '../../src/core/read.ts'
import { drawScene, drawSymbol, drawTitle } from '../arcade/art.ts'
import { type Kind, kindOf, rulesOf } from '../arcade/kinds.ts'
import { gamePage } from '../arcade/page.ts'
import { playRound, seatNamed, takeSeat } from '../arcade/seats.ts'
import { type DemoGame, demoGame } from '../catalogue.ts'
import type { AddEndpoints } from '../site.ts'

// The arcade games. They run in frames and web views without the cookies of the app.

const addEndpoints: AddEndpoints = (server) => {
  server.use('/arcade/*', async (context, next) => {
    // The header is set after the handler has run, so it is added to whatever response came out.
    await next()
    // A sandboxed frame has an opaque origin, so its scripts and requests need this header.
    context.header('Access-Control-Allow-Origin', '*')
  })

  server.get('/arcade/:game', (context) => {
    const { ticket = 'demo', lang = 'en' } = context.req.query()
    const { game, kind } = gameBehind(context.req.param('game'))
    // A request without a ticket plays as 'demo'. If the seat has no purse, the page receives no
    // balance.
    const { id, seat } = takeSeat(context.var.world, ticket, game.id)
    return context.html(
      gamePage(game, kind, { seat: id, balance: seat.purse()?.balance, demo: ticket === 'demo' }, lang)
    )
  })

  // The pattern admits two folders, and names of small letters that end in .ts or .css.
  server.get('/arcade/:folder{play|rules}/:file{[a-z]+\\.(ts|css)}', async (context) => {
    const { folder, file } = context.req.param()
    const content = await readFile(new URL(`../arcade/${folder}/${file}`, import.meta.url), 'utf8')
    if (file.endsWith('.css')) return context.body(content, 200, { 'Content-Type': 'text/css' })
    // Vite is loaded only when a script is first requested. The transformation removes the types,
    // since browsers cannot run TypeScript.
    const { transformWithOxc } = await import('vite')
    const { code } = await transformWithOxc(content, file)
    return context.body(code, 200, { 'Content-Type': 'text/javascript' })
  })

  server.get('/arcade/art/:game/:thing{[a-z]+(-\\d+)?\\.svg}', (context) => {
    const { game } = gameBehind(context.req.param('game'))
    // 'symbol-3.svg' splits into 'symbol', '3' and 'svg', so the index is 3. For 'scene.svg' the
    // second part is 'svg' and the index becomes NaN. A name without a drawing gives an empty
    // body.
    const [thing = '', index] = context.req.param('thing').split(/[-.]/)
    return context.body(drawings[thing]?.(game, Number(index)) ?? '', 200, {
      'Content-Type': 'image/svg+xml',
      'Cache-Control': 'max-age=86400'
    })
  })

  server.post('/arcade/:game/round', async (context) => {
    const { seat: id, bet, choice } = await context.req.parseBody()
    const seat = seatNamed(text(id))
    // An unknown seat is answered with a problem that the page can show, not with an error status.
    if (!seat) return context.json({ problem: 'ended' })
    const { kind } = gameBehind(context.req.param('game'))
    return context.json(playRound(seat, rulesOf[kind], number(bet), text(choice)))
  })
}

export default addEndpoints

const drawings: Record<string, (game: DemoGame, index: number) => string> = {
  scene: drawScene,
  title: drawTitle,
  symbol: drawSymbol
}

/** The id of a game in the catalogue, or of a type of arcade game. */
function gameBehind(id: string): { game: DemoGame; kind: Kind } {
  // The catalogue comes first, then the kinds. An id found in neither, such as 'xyz', keeps its id
  // but plays as 'reels' under the name 'Lucky Reels'.
  const game = demoGame(id)
  if (game) return { game, kind: kindOf(game) }
  const kind = id in rulesOf ? (id as Kind) : 'reels'
  const name = `Lucky ${kind.charAt(0).toUpperCase()}${kind.slice(1)}`
  return { game: { id, name, studio: '', category: '', types: [] }, kind }
}
