import { share } from '../pictures.ts'
import type { AddEndpoints } from '../site.ts'

// What the home screen shows. Deposits and withdrawals follow the clock, so that there is always a new one.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/getHomeView', (context) => {
    const now = Date.now()
    return context.json({
      data: {
        hotGames: games.slice(0, 16).map(playedGame),
        new_games: games.slice(12).map((game) => ({ ...playedGame(game), game_types: [{ name: 'New games' }] })),
        recommended_games: games.slice(6, 20).map(recommendedGame),
        hot_recomend_games: games.slice(2, 18).map(recommendedGame),
        homeInfoList: infoCards,
        last_deposits: transactions('deposit', now),
        last_withdrawals: transactions('withdrawal', now),
        hkgp_lottery_results: [],
        is_show_hkb_lottery_results: true,
        total_users: 48_260,
        ttl_deposit: 129_400
      }
    })
  })
}

export default addEndpoints

type Game = [name: string, studio: string, category: string]

const games: Game[] = [
  ['Gates of Meru', 'Lumina Play', 'slots'],
  ['Candy Volcano', 'Sugarbyte', 'slots'],
  ['Mahjong Dynasty', 'Jade Orbit', 'slots'],
  ['Lucky Komodo', 'Archipelago', 'slots'],
  ['Royal Baccarat', 'Velvet Table', 'casino'],
  ['Ocean King Deluxe', 'Blue Harpoon', 'fish-hunter'],
  ['Borneo Gold', 'Archipelago', 'slots'],
  ['Speed Roulette', 'Velvet Table', 'casino'],
  ['Starlight Koi', 'Lumina Play', 'slots'],
  ['Dragon Hatchery', 'Ember Forge', 'slots'],
  ['Monkey Temple', 'Sugarbyte', 'slots'],
  ['Sic Bo Palace', 'Velvet Table', 'casino'],
  ['Wild Batik', 'Archipelago', 'slots'],
  ['Phoenix Rise', 'Ember Forge', 'slots'],
  ['Fishing Titans', 'Blue Harpoon', 'fish-hunter'],
  ['Aztec Thunder', 'Ember Forge', 'slots'],
  ['Jungle Drums', 'Sugarbyte', 'slots'],
  ['Moon Rabbit', 'Jade Orbit', 'slots'],
  ['Pirate Cove', 'Blue Harpoon', 'slots'],
  ['Neon Samurai', 'Lumina Play', 'slots'],
  ['Golden Garuda', 'Archipelago', 'slots'],
  ['Blackjack Lounge', 'Velvet Table', 'casino'],
  ['Spice Market', 'Sugarbyte', 'slots'],
  ['Tiger Eclipse', 'Jade Orbit', 'slots']
]

const slug = (name: string) => name.toLowerCase().replaceAll(' ', '-')

const names = ([name, studio, category]: Game) => ({
  game_name: name,
  game_code: slug(name),
  category_slug: category,
  brand_slug: slug(studio),
  game_provider_name: studio
})

const playedGame = (game: Game) => ({
  ...names(game),
  img_src: `${slug(game[0])}.webp`,
  provider_logo_img_src: `${slug(game[1])}.png`
})

/** In the recommended lists the site names the studio's logo where the others name the picture. */
const recommendedGame = (game: Game) => ({
  ...names(game),
  img_src: `${slug(game[1])}.png`,
  game_icon: `${slug(game[0])}.webp`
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

/** Money moves every forty seconds or so: the same moment always gives the same twelve rows. */
function transactions(kind: string, now: number) {
  const newest = Math.floor(now / 40_000)
  return Array.from({ length: 12 }, (_, place) => {
    const id = `${kind}-${newest - place}`
    const player = players[Math.floor(share(id, 'player') * players.length)] ?? ''
    return {
      _id: id,
      amount: 50_000 * Math.ceil(share(id, 'amount') ** 3 * 200),
      user_fund_accname: `${player.slice(0, 3)}***${player.slice(-1)}`,
      created_at: new Date((newest - place) * 40_000 + Math.floor(share(id, 'delay') * 30_000)).toISOString()
    }
  })
}
