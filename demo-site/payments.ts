import { randomBytes } from 'node:crypto'
import type { Gateway, GatewayBank } from './gateways.ts'
import { decide, type Movement, move } from './ledger.ts'
import type { Player } from './players.ts'
import { hasPromotion } from './turnover.ts'
import type { World } from './world.ts'

// Orders at the payment gateways. Anybody who knows the address of an order can pay it.

export interface Order {
  id: string
  number: string
  world: World
  player: Player
  gateway: Gateway
  bank?: GatewayBank
  origin: string
  language: 'en' | 'id'
  offer?: string
  /** The pending deposit. A crypto payment has none, because its amount is not known yet. */
  movement?: Movement
  state: 'open' | 'paid' | 'cancelled'
}

const orders = new Map<string, Order>()

export const orderNamed = (id: string): Order | undefined => orders.get(id)

export const orderNumbered = (number: string): Order | undefined =>
  [...orders.values()].find((order) => order.number === number)

export const pageOf = ({ origin, id }: Pick<Order, 'origin' | 'id'>): string => `${origin}/pay/${id}`

export function openOrder(details: Omit<Order, 'id' | 'number' | 'state' | 'movement'>, amount: number): Order {
  const id = randomBytes(6).toString('hex')
  const { world, player, gateway, bank, offer } = details
  const order: Order = { ...details, id, number: `PG-${70_912 + orders.size}`, state: 'open' }
  if (bank) {
    const by = bank.bank_name === gateway.label ? gateway.label : `${gateway.label} - ${bank.bank_name}`
    order.movement = move(world, player, { kind: 'deposit', amount, by, offer, payment: pageOf(order) })
  }
  orders.set(id, order)
  return order
}

/** Gateway payments need no approval. */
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

/** An order also closes when the site cancels its deposit after an hour. */
export const isOpen = ({ state, movement }: Order): boolean =>
  state === 'open' && (!movement || movement.status === 'pending')
