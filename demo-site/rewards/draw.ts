import { addControl } from '../controls.ts'
import { allPlayers } from '../players.ts'
import { perWorld, type World } from '../world.ts'
import { addPrize } from './deliveries.ts'
import { type DrawPrize, drawPrizes } from './prizes.ts'
import { purseOf } from './purse.ts'

// The draw at the end of each month. Afterwards, all tickets are void.

interface Winner {
  userName: string
  rank: string
  prize: string
}

const names = 'sitirahma89 agusw01 dewilestari7 rizkyp88 putriayu12 ekoprast99 wulans23 fajarh45 intanm67 jokosus10'

const winners = perWorld((): Winner[] => {
  const won = drawPrizes.flatMap((prize) => Array<DrawPrize>(Math.min(prize.quantity, 4)).fill(prize))
  return names.split(' ').flatMap((userName, index) => {
    const prize = won[index]
    return prize ? [{ userName, rank: prize.rank, prize: prize.name }] : []
  })
})

/** Starts with the greatest prizes. */
export const lastWinners = (world: World): Winner[] =>
  drawPrizes.flatMap(({ rank }) => winners(world).filter((winner) => winner.rank === rank))

/** Follows the control "luck". By chance, every player with a ticket wins one of the prizes. */
function drawFor({ luck }: World): DrawPrize | undefined {
  if (luck === 'lose') return undefined
  if (luck === 'win') return drawPrizes[0]
  const prizes = drawPrizes.flatMap((prize) => Array<DrawPrize>(prize.quantity).fill(prize))
  return prizes[Math.floor(Math.random() * prizes.length)]
}

addControl({
  name: 'draw',
  title: 'Hold the lucky draw now',
  change: (world) => {
    for (const player of allPlayers(world)) {
      const purse = purseOf(world, player)
      const prize = purse.tickets > 0 ? drawFor(world) : undefined
      purse.tickets = 0
      if (!prize) continue
      addPrize(world, player, 'lucky-draw', prize)
      winners(world).unshift({ userName: player.userName, rank: prize.rank, prize: prize.name })
    }
  }
})
