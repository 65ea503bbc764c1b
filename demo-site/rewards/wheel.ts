import { addChoice } from '../controls.ts'
import type { World } from '../world.ts'
import type { Programme } from './checkIn.ts'
import type { Item } from './purse.ts'

// The segments of the wheel, clockwise from its pointer. `odds` is the chance in percent.

export interface Segment {
  item: Item
  amount: number
  odds: number
}

const segment = (item: Item, amount: number, odds: number): Segment => ({ item, amount, odds })

const wheels: Record<Programme, Segment[]> = {
  'lucky-draw': [
    segment('Silver Coin', 20, 28),
    segment('Lucky Draw Ticket', 1, 12),
    segment('Silver Coin', 50, 18),
    segment('Spin Wheel', 1, 10),
    segment('Gold Coin', 10, 12),
    segment('Silver Coin', 100, 8),
    segment('Gold Coin', 25, 8),
    segment('Silver Coin', 500, 4)
  ],
  'mega-prize': [
    segment('Gold Coin', 50, 30),
    segment('Silver Coin', 20, 20),
    segment('Gold Coin', 100, 16),
    segment('Spin Wheel', 1, 10),
    segment('Silver Coin', 50, 10),
    segment('Gold Coin', 250, 8),
    segment('Lucky Draw Ticket', 1, 4),
    segment('Gold Coin', 1500, 2)
  ]
}

const spins = addChoice('wheel', 'Where the wheel of the rewards centre stops', {
  chance: 'By its odds',
  silver: 'Silver coins',
  gold: 'Gold coins',
  ticket: 'A ticket',
  again: 'Another spin',
  empty: 'The wheel is empty'
})

const fixedItems: Record<string, Item> = {
  silver: 'Silver Coin',
  gold: 'Gold Coin',
  ticket: 'Lucky Draw Ticket',
  again: 'Spin Wheel'
}

export const wheelOf = (world: World, programme: Programme): Segment[] =>
  spins(world) === 'empty' ? [] : wheels[programme]

export function spin(world: World, programme: Programme): Segment | undefined {
  const wheel = wheelOf(world, programme)
  const item = fixedItems[spins(world)]
  if (item) return wheel.find((segment) => segment.item === item)
  let drawn = Math.random() * 100
  return wheel.find(({ odds }) => {
    drawn -= odds
    return drawn < 0
  })
}
