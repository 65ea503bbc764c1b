/*
 * Combines game lists that are chosen once, when the module loads, with transactions that are
 * computed for each request. Both use seededRandom instead of stored data, with the name of a game
 * or the id of a row as the seed. The helpers named, playedGame and recommendedGame then shape
 * catalogue entries into the two record formats that the lists need.
 */
import { type DemoGame, demoGames, studioName } from '../catalogue.ts'
import { seededRandom } from '../seededRandom.ts'
import type { AddEndpoints } from '../site.ts'

// The data of the home page. The latest deposits and withdrawals depend on the time, so there are always new ones.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/getHomeView', (context) => {
    // The clock is read once, so both lists of transactions start from the same moment.
    const now = Date.now()
    return context.json({
      data: {
        hotGames: hotGames.map(playedGame),
        new_games: newGames.map(playedGame),
        recommended_games: recommendedGames.map(recommendedGame),
        hot_recomend_games: [...hotGames.slice(0, 9), ...recommendedGames].map(recommendedGame),
        homeInfoList: infoCards,
        last_deposits: transactions('deposit', now),
        last_withdrawals: transactions('withdrawal', now),
        is_show_hkb_lottery_results: true,
        total_users: 48_260,
        ttl_deposit: 129_400
      }
    })
  })
}

export default addEndpoints

/** Games of some categories, in an order that alternates the studios: some rows show only the studios' logos. */
const ofKind = (kinds: string[], fits: (types: string[]) => boolean, count: number) =>
  demoGames
    .filter(({ category, studio, types }) => kinds.includes(category) && studio !== 'tin-parrot' && fits(types))
    .toSorted((a, b) => seededRandom(a.name, 'home') - seededRandom(b.name, 'home'))
    .map((game, index, all) => ({
      game,
      turn: all.slice(0, index).filter(({ studio }) => studio === game.studio).length
    }))
    .toSorted((a, b) => a.turn - b.turn)
    .map(({ game }) => game)
    .slice(0, count)

/**
 * These lists are built while the module loads, so ofKind must be defined above them. It gives
 * each game the number of earlier games from its studio and sorts by that: studios A, A, B, A, C
 * get 0, 1, 0, 2, 0 and come out as A, B, C, A, A. The sort is stable, so the shuffled order holds
 * within a round. The count is a maximum; fewer matches give a shorter list.
 */
const hotGames = ofKind(['slots', 'fish-hunter', 'casino', 'live'], (types) => types.includes('Top'), 24)
const newGames = ofKind(['slots', 'rng', '3d-games', 'e-games'], (types) => types.includes('New'), 18)
/**
 * Only games without any type fit, so this list shares no game with the two above.
 */
const recommendedGames = ofKind(['slots', 'casino', 'live', 'poker', 'fish-hunter'], (types) => types.length === 0, 18)

const named = ({ id, name, studio, category }: DemoGame) => ({
  game_name: name,
  game_code: id,
  category_slug: category,
  brand_slug: studio,
  game_provider_name: studioName(studio)
})

/**
 * Top wins over New: a game with both types is called hot_game even in the list of new games.
 */
const playedGame = (game: DemoGame) => ({
  ...named(game),
  game_type: game.types.includes('Top') ? 'hot_game' : 'new_game',
  img_src: `${game.id}.webp`,
  provider_logo_img_src: `${game.studio}.png`,
  game_types: game.types.map((name) => ({ name }))
})

/** In these lists, the real site sends the studio's logo as `img_src`. */
const recommendedGame = (game: DemoGame) => ({
  ...named(game),
  img_src: `${game.studio}.png`,
  game_icon: `${game.id}.webp`
})

const infoCards = [
  {
    image: 'welcome-bonus.webp',
    title: 'Welcome Bonus 100%',
    description: 'Double your first deposit.',
    type: 'bonus'
  },
  { image: 'daily-cashback.webp', title: 'Daily Cashback 5%', description: 'Every morning at nine.', type: 'bonus' },
  { image: 'invite-a-friend.webp', title: 'Invite a Friend', description: 'A share of every bet.', type: 'referral' }
]

const players = 'budi sari agus dewi rizky putri eko wulan fajar intan joko maya hendra ratna yoga lestari'.split(' ')

/** There is a new transaction every 40 s. The same time always gives the same rows. */
function transactions(kind: string, now: number) {
  // Time is cut into slots of 40,000 ms, and the slot number becomes part of the id. At 100,000 ms
  // the newest slot is 2.
  const newest = Math.floor(now / 40_000)
  return Array.from({ length: 12 }, (_, index) => {
    // The id is the seed for everything in the row, so a row keeps its values while it moves down
    // the list. The kind is part of it, which gives deposits and withdrawals different rows.
    const id = `${kind}-${newest - index}`
    const player = players[Math.floor(seededRandom(id, 'player') * players.length)] ?? ''
    // The third power makes small amounts more frequent: 0.5 becomes 0.125, times 200 is 25, so
    // the amount is 1,250,000. The largest is 10,000,000. The delay stays below 30 s, within the
    // slot, so the rows remain in order of time. The name maya is shown as may***a.
    return {
      _id: id,
      amount: 50_000 * Math.ceil(seededRandom(id, 'amount') ** 3 * 200),
      user_fund_accname: `${player.slice(0, 3)}***${player.slice(-1)}`,
      created_at: new Date((newest - index) * 40_000 + Math.floor(seededRandom(id, 'delay') * 30_000)).toISOString()
    }
  })
}
