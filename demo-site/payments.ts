import { randomBytes } from 'node:crypto'
import type { Gateway, GatewayBank } from './gateways.ts'
import { decide, type Movement, move } from './ledger.ts'
import type { Player } from './players.ts'
import { hasPromotion } from './turnover.ts'
import type { World } from './world.ts'

// What players have ordered at the payment gateways. Whoever knows an order's address may pay it, as in life.

export interface Order {
  id: string
  number: string
  world: World
  player: Player
  gateway: Gateway
  bank?: GatewayBank
  /** The site's own address. */
  origin: string
  language: 'en' | 'id'
  offer?: string
  /** What waits for the money. A payment in coins has no amount, and so no movement, before it arrives. */
  movement?: Movement
  state: 'open' | 'paid' | 'cancelled'
}

const orders = new Map<string, Order>()

export const orderNamed = (id: string): Order | undefined => orders.get(id)

export const orderNumbered = (number: string): Order | undefined =>
  [...orders.values()].find((order) => order.number === number)

export const pageOf = ({ origin, id }: Pick<Order, 'origin' | 'id'>): string => `${origin}/pay/${id}`

export function openOrder(wanted: Omit<Order, 'id' | 'number' | 'state' | 'movement'>, amount: number): Order {
  const id = randomBytes(6).toString('hex')
  const { world, player, gateway, bank, offer } = wanted
  const order: Order = { ...wanted, id, number: `PG-${70_912 + orders.size}`, state: 'open' }
  if (bank) {
    const by = bank.bank_name === gateway.label ? gateway.label : `${gateway.label} - ${bank.bank_name}`
    order.movement = move(world, player, { kind: 'deposit', amount, by, offer, payment: pageOf(order) })
  }
  orders.set(id, order)
  return order
}

/** Money that has arrived is the player's at once. */
export function payOrder(order: Order, amount = 0): void {
  if (!isOpen(order)) return
  order.state = 'paid'
  const { world, player, movement, offer, gateway } = order
  if (movement) decide(player, movement, 'confirmed')
  else {
    const free = hasPromotion(world, player) ? undefined : offer
    move(world, player, { kind: 'deposit', amount, by: gateway.label, offer: free, status: 'confirmed' })
  }
}

export function cancelOrder(order: Order): void {
  if (!isOpen(order)) return
  order.state = 'cancelled'
  if (order.movement) decide(order.player, order.movement, 'cancelled')
}

/** The site gives up on what nobody has paid for too long. */
export const isOpen = ({ state, movement }: Order): boolean =>
  state === 'open' && (!movement || movement.status === 'pending')
