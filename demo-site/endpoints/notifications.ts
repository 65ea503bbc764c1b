import { streamSSE } from 'hono/streaming'
import { record, text } from '../../src/core/read.ts'
import { addControl } from '../controls.ts'
import { sendMessage } from '../inbox.ts'
import { money } from '../inboxContent.ts'
import { bilingual, translate } from '../indonesian.ts'
import { onDecision } from '../ledger.ts'
import { allPlayers, type Player, playersOnly } from '../players.ts'
import { listen, type Push, push } from '../push.ts'
import { channelOf, channelOfAll, clientNamed, publish, sign } from '../realtime.ts'
import type { AddEndpoints } from '../site.ts'

// Notifications in the app, and push messages.

const addEndpoints: AddEndpoints = (server) => {
  server.post('/pusher/auth', playersOnly, async (context) => {
    const sent = record(await context.req.json().catch(() => undefined))
    const [socketId, channel] = [text(sent.socket_id), text(sent.channel_name)]
    const client = clientNamed(socketId)
    if (!client || channel !== channelOf(context.var.player)) return context.json({ message: 'Forbidden' }, 403)
    client.speaksIndonesian = context.req.header('lang-code') === 'id'
    return context.json({ auth: sign(socketId, channel) })
  })

  // `new EventSource('/push?lang=id')` receives the push messages, in the format of a phone.
  server.get('/push', (context) =>
    streamSSE(context, async (stream) => {
      const { world, session } = context.var
      const inLanguage = context.req.query('lang') === 'id' ? translate : String
      const receive = (message: Push) => void stream.writeSSE({ data: inLanguage(JSON.stringify(message)) })
      const stop = listen({ world, session, receive })
      await new Promise<void>((end) => stream.onAbort(end))
      stop()
    })
  )
}

export default addEndpoints

interface Notice {
  message: string
  /** 1: success, 2: rejection, 4: information. */
  notification_status: number
  notification_method: string
}

let lastNotice = 770

const sendNotification = (channel: string, notice: Notice, player?: Player) =>
  publish(channel, 'notification', {
    ...notice,
    player_id: player ? player.id : '0',
    notification_id: ++lastNotice,
    ntf_channal_name: channel
  })

const decided = {
  deposit: {
    confirmed: ['Your deposit has arrived', 'Deposit Anda sudah masuk'],
    rejected: ['Your deposit was refused', 'Deposit Anda ditolak']
  },
  withdrawal: {
    confirmed: ['Your withdrawal is paid', 'Penarikan Anda sudah dibayar'],
    rejected: ['Your withdrawal was refused', 'Penarikan Anda ditolak']
  }
} as const

onDecision((player, { kind, status, amount }) => {
  if (!(kind in decided) || (status !== 'confirmed' && status !== 'rejected')) return
  const [english, indonesian] = decided[kind as keyof typeof decided][status]
  const subject = bilingual(english, indonesian)
  const content = bilingual(
    `${english}: IDR ${amount.toLocaleString('en')}.`,
    `${indonesian}: IDR ${amount.toLocaleString('id')}.`
  )
  const notification_status = status === 'confirmed' ? 1 : 2
  sendNotification(channelOf(player), { message: content, notification_status, notification_method: kind }, player)
  push(player, { notification: { title: subject, body: content }, data: { type: kind } })
  sendMessage(player, { topic: money, subject, content })
})

const jackpot: Notice = {
  message: bilingual('Somebody has just won the jackpot!', 'Seseorang baru saja memenangkan jackpot!'),
  notification_status: 4,
  notification_method: 'jackpot'
}

addControl({
  name: 'notice',
  title: 'A notice pops up for the player',
  change: (world, fields) => {
    for (const player of allPlayers(world))
      sendNotification(channelOf(player), { ...jackpot, ...record(fields) }, player)
  }
})

addControl({
  name: 'noticeToAll',
  title: 'A notice pops up for everybody',
  change: (world, fields) => sendNotification(channelOfAll(world), { ...jackpot, ...record(fields) })
})

addControl({
  name: 'push',
  title: 'A push message arrives',
  change: (world, fields) => {
    const message: Push = { notification: { title: jackpot.message, body: '' }, data: { type: 'jackpot' } }
    push(world, { ...message, ...record(fields) })
  }
})
