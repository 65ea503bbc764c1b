import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import Pusher from 'pusher-js'
import { expect, test } from 'vitest'
import { playerNamed } from './players.ts'
import { channelOf, channelOfAll, publish, realtimeService, sign, takeConnection } from './realtime.ts'
import { worldNamed } from './world.ts'

test('the client library receives messages to everybody and to its own player, but not to others', async () => {
  const world = worldNamed('realtime')
  const [mine, hers] = ['demo', 'pin'].map((name) => channelOf(playerNamed(world, name) as never)) as [string, string]
  const server = createServer().on('upgrade', takeConnection)
  await new Promise<void>((listening) => server.listen(0, listening))

  const client = new Pusher(realtimeService.pusher_key, {
    cluster: realtimeService.pusher_cluster,
    wsHost: 'localhost',
    wsPort: (server.address() as AddressInfo).port,
    forceTLS: false,
    enabledTransports: ['ws'],
    channelAuthorization: {
      transport: 'ajax',
      endpoint: '',
      // The signature is for the player's own channel, so the other channel must reject it.
      customHandler: ({ socketId }, callback) => callback(null, { auth: sign(socketId, mine) })
    }
  })
  const received: unknown[] = []
  client.bind_global((event: string, notice: object) => event.startsWith('pusher') || received.push(notice))
  const rejection = new Promise((resolve) => client.connection.bind('error', resolve))
  client.subscribe(hers)
  for (const channel of [channelOfAll(world), mine]) {
    const joined = new Promise((join) => client.subscribe(channel).bind('pusher:subscription_succeeded', join))
    await joined
  }
  await rejection

  publish(hers, 'notification', { message: 'not for me' })
  publish(channelOfAll(world), 'notification', { message: 'for all' })
  publish(mine, 'notification', { message: 'for me' })
  await expect.poll(() => received).toEqual([{ message: 'for all' }, { message: 'for me' }])
  client.disconnect()
  server.close()
})
