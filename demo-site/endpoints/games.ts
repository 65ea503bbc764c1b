/*
 * Serves the list of games of one studio and turns a game's id into the address where it runs.
 * Three routes accept the id in different forms, as query, path or JSON body, and all of them end
 * in launch, which alone decides whether the game may start. Nothing is stored here: the player
 * and the ticket come from the session, and the maintenance state from the world.
 */
import type { Context } from 'hono'
import { record, text } from '../../src/core/read.ts'
import { demoGame, demoGames, studioName } from '../catalogue.ts'
import { maintenanceError } from '../maintenance.ts'
import type { AddEndpoints, SiteVariables } from '../site.ts'

// The games of a studio, and the launch of a game.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/getPGIDs', (context) => context.json({ data: [0] }))

  server.get('/:category{slots|fish-hunter}/:studio', (context) => {
    const { category, studio } = context.req.param()
    const origin = new URL(context.req.url).origin
    const games = demoGames.filter((game) => game.category === category && game.studio === studio)
    // An unknown studio and a studio without games in this category get the same answer, with
    // status 200.
    if (games.length === 0) return context.json({ message: 'Ug396 no response' })
    // The filter types are the union over the listed games, in order of first appearance: games
    // with Top, New and with New, Fun give Top, New, Fun.
    return context.json({
      data: {
        device: 'mobile',
        this_category: category,
        brand: studio,
        data: {
          Title: studioName(studio),
          HasDemo: 1,
          IsMaintenance: false,
          GameFilterTypes: [...new Set(games.flatMap(({ types }) => types))],
          Slots: games.map(({ id, name, types }) => ({
            ID: id,
            SubID: null,
            Name: name,
            Provider: studioName(studio),
            ImgSrc: `${origin}/files/games/i/220x220/${id}.webp`,
            FilterTypes: types
          }))
        }
      }
    })
  })

  server.post('/v2/crash-report/report-error.php', (context) => context.text('Thank you'))

  // This must stay above the route for category and game, which also matches lottery/sunda-pools
  // and would try to launch it as a game.
  server.get('/lottery/sunda-pools', (context) => context.json({ data: Object.fromEntries(draws.map(drawOf)) }))

  // A known gameID wins, and gameCode is used only if gameID finds no game. Just the text '1' asks
  // for a trial.
  server.get('/subGameLaunch', (context) => {
    const { gameID = '', gameCode = '', isDemo } = context.req.query()
    return launch(context, demoGame(gameID)?.id ?? gameCode, isDemo === '1')
  })

  server.get(
    '/:category{casino|live|sports|poker|rng|cockfight|keno|3d-games|e-games|lottery|others}/:game',
    (context) => launch(context, context.req.param('game'))
  )

  // Only the JSON value true asks for a trial. The text 'true' or the number 1 starts a normal
  // game, which needs a player.
  server.post('/getGameViewByID', async (context) => {
    const sent = record(await context.req.json())
    return launch(context, text(sent.GameBrand), sent.IsDemo === true)
  })
}

export default addEndpoints

/** The draws of the one lottery that has several. */
const draws = ['karsa-4d', 'night-draw-2d', 'lucky-shio']

/**
 * Gives a pair of key and value for Object.fromEntries. The double braces in ImgSrc are plain text
 * and go out unchanged; only the id is filled in.
 */
const drawOf = (id: string) => [
  id,
  {
    Name: demoGame(id)?.name,
    game_id: id,
    play_type: 'lottery',
    ImgSrc: `lottery/{{device}}/{{type}}/${id}.png`,
    brand_slug: id,
    category_slug: 'lottery'
  }
]

/** The address of the running game. Visitors can only start free trials. */
function launch(
  { req, var: { world, session } }: Context<{ Variables: SiteVariables }>,
  id: string,
  demo = false
): Response {
  // The login is tested before the game is looked up, so without a player an unknown id also gets
  // this message. Its status is 200, unlike the failures below.
  if (!demo && !session.player) {
    return Response.json({ message: 'Please login to proceed. Your session may have expired.' })
  }
  const game = demoGame(id)
  const lang = req.header('lang-code') ?? 'en'
  if (!game) return Response.json({ message: 'This game is not available right now.' }, { status: 404 })
  const closed = maintenanceError(world, 'studio', studioName(game.studio))
  if (closed) return Response.json({ message: closed }, { status: 500 })
  // This one game fails for players and trials alike, but only after the maintenance check, whose
  // message comes first.
  if (id === 'final-whistle') {
    const message =
      lang === 'id'
        ? 'Penyedia permainan tidak menjawab. Silakan coba lagi nanti.'
        : 'The game provider does not answer. Please try again later.'
    return Response.json({ message }, { status: 500 })
  }
  // A trial uses the ticket 'demo' even when a player is logged in, so the session's ticket stays
  // out of the address. The query then reads ticket=demo&lang=en.
  const query = new URLSearchParams({ ticket: demo ? 'demo' : session.ticket, lang })
  return Response.json({ data: { Title: game.name, GameUrlSrc: `${new URL(req.url).origin}/arcade/${id}?${query}` } })
}
