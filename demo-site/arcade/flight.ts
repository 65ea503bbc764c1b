import { payWin, placeBet } from '../players.ts'
import { burstHeight, heightAfter, timeTo } from './rules/rocket.ts'
import { type Answer, type Seat, writeBet } from './seats.ts'

// A flight of the rocket. Only the site knows beforehand when it ends, so the answer comes with the end.

/** Takes the bet and waits until the player leaves or the rocket bursts. */
export async function launch(seat: Seat, bet: number): Promise<Answer> {
  const purse = seat.purse()
  if (!purse) return { problem: 'ended' }
  if (seat.flight || !Number.isInteger(bet)) return { problem: 'refused' }
  if (!placeBet(purse, bet)) return { problem: 'balance', balance: purse.balance }
  const height = { win: 20, lose: 1, chance: burstHeight(Math.random) }[seat.world.luck]
  const flight: NonNullable<Seat['flight']> = { bet, height, start: Date.now(), won: 0, end: () => {} }
  seat.flight = flight
  await new Promise<void>((end) => {
    flight.end = end
    setTimeout(end, timeTo(height))
  })
  writeBet(seat, bet, flight.won)
  seat.flight = undefined
  return { balance: purse.balance, won: 0, shows: { height } }
}

/** Leaves the rocket where it is now. */
export function land(seat: Seat): Answer {
  const { flight } = seat
  const purse = seat.purse()
  if (!flight || !purse) return { problem: 'refused' }
  const height = heightAfter(Date.now() - flight.start)
  const won = height < flight.height ? Math.round(flight.bet * height) : 0
  payWin(purse, won)
  flight.won = won
  flight.end()
  return { balance: purse.balance, won, shows: { height } }
}
