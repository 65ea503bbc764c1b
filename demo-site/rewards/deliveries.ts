import { newId } from '../bankAccounts.ts'
import { day, dayText, startOfDay } from '../clock.ts'
import { bilingual } from '../indonesian.ts'
import { perPlayer } from '../perPlayer.ts'
import type { Player } from '../players.ts'
import type { World } from '../world.ts'
import { addressesOf, type SavedAddress } from './addresses.ts'
import { now } from './calendar.ts'
import { type Programme, programmes } from './checkIn.ts'
import { type DrawPrize, drawPrizes, type MegaPrize, megaPrizes } from './prizes.ts'

// The prizes that players have won or bought, and their deliveries.

export interface WonPrize {
  id: string
  order: string
  programme: Programme
  prize: DrawPrize | MegaPrize
  time: number
  /** A copy, so that later changes to the address book do not affect the delivery. */
  address?: SavedAddress
  /** The time at which the player has confirmed the delivery. */
  confirmed?: number
}

/** The steps of a delivery, and the days from the confirmation until each begins. */
export const steps = [
  { code: 'pending', after: 0, label: bilingual('Waiting for you', 'Menunggu klaim') },
  { code: 'processing', after: 0, label: bilingual('Being packed', 'Sedang dikemas') },
  { code: 'shipped', after: 1, label: bilingual('On its way', 'Sedang dikirim') },
  { code: 'delivered', after: 3, label: bilingual('Delivered', 'Sudah diterima') }
]

export function stepOf(world: World, { confirmed }: WonPrize): number {
  if (confirmed === undefined) return 0
  const days = (now(world) - confirmed) / day
  return steps.findLastIndex(({ after }) => days >= after)
}

/** The address cannot change after the parcel has been shipped. */
export const isShipped = (world: World, prize: WonPrize): boolean => stepOf(world, prize) > 1

let lastOrder = 122

function wonPrize(programme: Programme, prize: WonPrize['prize'], time: number): WonPrize {
  const letters = programme === 'lucky-draw' ? 'LD' : 'MP'
  const month = dayText(time).slice(2, 7).replace('-', '')
  const order = `${letters}${month}${String(++lastOrder).padStart(5, '0')}`
  return { id: newId(), order, programme, prize, time }
}

/** The last draw before a time. Draws are held at 20:00 on the last day of a month. */
const drawBefore = (time: number): number => startOfDay(`${dayText(time).slice(0, 7)}-01`) - day / 6

/** Starts with the latest prize. */
export const wonPrizesOf = perPlayer((player): WonPrize[] => {
  if (!player.hasPast) return []
  const lastDraw = drawBefore(Date.now())
  const past: [id: string, time: number, isSent: boolean][] = [
    ['P12', Date.now() - 2 * day, true],
    ['P21', Date.now() - 25 * day, true],
    ['10', lastDraw, false],
    ['9', drawBefore(lastDraw), true]
  ]
  if (player.playsDaily) past.unshift(['P21', Date.now() - day / 4, true])
  const address = structuredClone(addressesOf(player)[0])
  return past.flatMap(([id, time, isSent]) => {
    const programme = id.startsWith('P') ? 'mega-prize' : 'lucky-draw'
    const prize = [...drawPrizes, ...megaPrizes].find((prize) => prize.id === id)
    return prize ? [{ ...wonPrize(programme, prize, time), ...(isSent && { address, confirmed: time }) }] : []
  })
})

export function addPrize(world: World, player: Player, programme: Programme, prize: WonPrize['prize']): WonPrize {
  const won = wonPrize(programme, prize, now(world))
  wonPrizesOf(player).unshift(won)
  return won
}

/**
 * Accepts the id of the won prize, or that of the prize in the catalogue, which stands for the latest one of its kind.
 */
export const findPrize = (player: Player, type: unknown, id: unknown): WonPrize | undefined =>
  wonPrizesOf(player).find(
    (won) => won.programme === programmes[Number(type) - 1] && (won.id === id || won.prize.id === id)
  )
