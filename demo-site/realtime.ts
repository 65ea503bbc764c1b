import { createHmac, randomInt } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { record, text } from '../src/core/read.ts'
import { newId } from './bankAccounts.ts'
import { translate } from './indonesian.ts'
import type { Player } from './players.ts'
import { perWorld, type World } from './world.ts'

// Sends notifications to the app through the Pusher protocol:
// https://pusher.com/docs/channels/library_auth_reference/pusher-websockets-protocol/

export const realtimeService = { pusher_key: '7c1f0de25ab94e60', pusher_cluster: 'ap1' }

const secret = 'demo'

const siteId = perWorld(() => newId())

/** The app builds the names of its two channels from these ids. */
export const realtimeIds = (world: World, player?: Player) => ({
  agent_ob_id: siteId(world),
  ...(player && { player_object_id: player.id })
})

export const channelOfAll = (world: World): string => `notificationAll-${siteId(world)}`
export const channelOf = (player: Player): string => `private-notification-${player.id}`

export const sign = (socketId: string, channel: string): string =>
  `${realtimeService.pusher_key}:${createHmac('sha256', secret).update(`${socketId}:${channel}`).digest('hex')}`

interface Client {
  channels: Set<string>
  speaksIndonesian: boolean
  send: (event: string, data: object, channel?: string) => void
}

const clients = new Map<string, Client>()

export const clientNamed = (socketId: string): Client | undefined => clients.get(socketId)

export function publish(channel: string, event: string, data: object): void {
  for (const { channels, send } of clients.values()) if (channels.has(channel)) send(event, data, channel)
}

const sockets = new WebSocketServer({ noServer: true })

/** Ignore other paths: Vite's development server has a WebSocket of its own. */
export function takeConnection(request: IncomingMessage, connection: Duplex, head: Buffer): void {
  const [, path, key] = (request.url ?? '').split(/[/?]/)
  if (path !== 'app') return
  sockets.handleUpgrade(request, connection, head, (socket) => {
    if (key !== realtimeService.pusher_key) return socket.close(4001, 'Application does not exist')
    const id = `${randomInt(1e6)}.${randomInt(1e6)}`
    const client: Client = {
      channels: new Set(),
      speaksIndonesian: false,
      send: (event, data, channel) => {
        const json = JSON.stringify(data)
        socket.send(JSON.stringify({ event, channel, data: client.speaksIndonesian ? translate(json) : json }))
      }
    }
    clients.set(id, client)
    socket.on('close', () => clients.delete(id))
    socket.on('message', (message) => handleMessage(id, client, String(message)))
    client.send('pusher:connection_established', { socket_id: id, activity_timeout: 120 })
  })
}

function handleMessage(id: string, { channels, send }: Client, message: string): void {
  const { event, data } = record(message)
  const { channel: name, auth } = record(data)
  const channel = text(name)
  if (event === 'pusher:ping') send('pusher:pong', {})
  if (event === 'pusher:unsubscribe') channels.delete(channel)
  if (event !== 'pusher:subscribe') return
  if (channel.startsWith('private-') && auth !== sign(id, channel)) {
    send('pusher:error', { code: 4009, message: `This subscription to ${channel} is not authorized` })
    return
  }
  channels.add(channel)
  send('pusher_internal:subscription_succeeded', {}, channel)
}
