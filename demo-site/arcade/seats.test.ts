import { expect, test } from 'vitest'
import { playerNamed } from '../players.ts'
import { newSession, worldNamed } from '../world.ts'
import { playBaccarat } from './rules/baccarat.ts'
import { playRound, takeSeat } from './seats.ts'

const world = worldNamed('arcade test')
const player = playerNamed(world, 'demo')
const session = newSession(world)

test('a bet leaves the balance of the player, and a win is added to it', () => {
  Object.assign(session, { player })
  Object.assign(player ?? {}, { balance: 1000 })
  const { seat } = takeSeat(worldNamed('another'), session.ticket)

  world.luck = 'win'
  expect(playRound(seat, playBaccarat, 400, 'player')).toMatchObject({ won: 800, balance: 1400 })
  world.luck = 'lose'
  expect(playRound(seat, playBaccarat, 400, 'player')).toMatchObject({ won: 0, balance: 1000 })
  expect(player?.balance).toBe(1000)
})

test('an invalid bet costs nothing', () => {
  const { seat } = takeSeat(world, session.ticket)
  expect(playRound(seat, playBaccarat, 1001, 'player')).toEqual({ problem: 'balance', balance: 1000 })
  expect(playRound(seat, playBaccarat, -500, 'player')).toEqual({ problem: 'balance', balance: 1000 })
  expect(playRound(seat, playBaccarat, 100, 'purple')).toEqual({ problem: 'refused' })

  session.player = undefined
  expect(playRound(seat, playBaccarat, 100, 'player')).toEqual({ problem: 'ended' })
})
