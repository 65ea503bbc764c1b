/*
 * Lists and counts two kinds of items, records what the player has read, and registers two
 * controls that create new ones. A message carries its own status, which is changed in place. An
 * announcement belongs to the whole site, so reading it only adds its id to a collection kept for
 * the player. The controls store the item first and then push a notification.
 */
import { record, text } from '../../src/core/read.ts'
import { timeText } from '../clock.ts'
import { addControl } from '../controls.ts'
import {
  announce,
  announcementsFor,
  type InboxItem,
  messagesOf,
  readAnnouncements,
  sendMessage,
  unread
} from '../inbox.ts'
import { type InboxContent, offers } from '../inboxContent.ts'
import { bilingual } from '../indonesian.ts'
import { allPlayers, type Player, playersOnly } from '../players.ts'
import { push } from '../push.ts'
import type { AddEndpoints } from '../site.ts'

// The player's messages, and the announcements of the site.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/memo', playersOnly, (context) => {
    const { world, player } = context.var
    // Hidden messages are not filtered out here; they are marked by recp_status '3'.
    const messages = messagesOf(player)
    return context.json({
      data: {
        inbox: messages.map((item) => messageRecord(player, item)),
        sys_topics: announcementsFor(world, player).map(announcementRecord),
        inpox_msg_count: unread(messages)
      }
    })
  })

  server.get('/api/ajaxCheckMsgs', playersOnly, (context) => {
    const { world, player } = context.var
    // The two blink states follow from the counts, so they go off as soon as nothing is unread.
    const [inboxCnt, notiCnt] = [unread(messagesOf(player)), unread(announcementsFor(world, player))]
    return context.json({ inboxCnt, notiCnt, memoblinkstate: inboxCnt > 0, notiblinkState: notiCnt > 0 })
  })

  server.post('/update-memo-status', playersOnly, async (context) => {
    const { type, mode, ...names } = await context.req.parseBody()
    // Fields other than type and mode are counted, and then that many are read by position from
    // msg_id[0] on. The positions must have no gaps: with msg_id[0] and msg_id[2], the second
    // lookup asks for msg_id[1] and finds no field.
    const ids = Object.keys(names).map((_, index) => text(names[`msg_id[${index}]`]))
    // All three checks run, so one answer can name several wrong fields. Between one and ten ids
    // are allowed.
    const errors = {
      ...(!['read', 'delete'].includes(text(type)) && { type: [wrong] }),
      ...(mode !== '1' && { mode: [wrong] }),
      ...((ids.length === 0 || ids.length > 10 || ids.includes('')) && { msg_id: [wrong] })
    }
    if (Object.keys(errors).length > 0) {
      const message = bilingual('The request is not right.', 'Data tidak valid.')
      return context.json({ exception: 'ValidationException', message, errors }, 422)
    }
    const messages = messagesOf(context.var.player).filter(({ id, status }) => ids.includes(id) && status !== 'hidden')
    // The request succeeds as a whole or changes nothing. An unknown or already hidden message
    // makes the list shorter than the ids, and so does an id sent twice, as it finds one message
    // for two ids.
    if (messages.length < ids.length) return context.json({ s: 'f', m: unknownMessage })
    // Deleting only sets the status to hidden; the message stays in the player's list, but the
    // filter above no longer accepts it.
    for (const item of messages) item.status = type === 'read' ? 'read' : 'hidden'
    const done = type === 'read' ? bilingual('Marked as read.', 'Pesan ditandai sudah dibaca.') : deleted
    return context.json({ s: 's', m: done })
  })

  server.post('/update-sys-memo-status', playersOnly, async (context) => {
    const { world, player } = context.var
    // A body that cannot be parsed is treated as undefined, so it does not raise an exception at
    // this point.
    const sent = record(await context.req.json().catch(() => undefined))
    // The comparison is strict and the ids are texts, so msg_id must be sent as text, although
    // announcementRecord gives the id as a number.
    const known = announcementsFor(world, player).some(({ id }) => id === sent.msg_id)
    if (!known) return context.json({ s: 'f', m: unknownMessage })
    readAnnouncements(player).add(text(sent.msg_id))
    // The announcements are fetched again after the id was added, so the count already includes
    // this change.
    return context.json({ s: 's', count: unread(announcementsFor(world, player)) })
  })
}

export default addEndpoints

const wrong = bilingual('This field is not right.', 'Isian ini tidak benar.')
const unknownMessage = bilingual('We cannot find this message.', 'Pesan tidak ditemukan.')
const deleted = bilingual('The message is deleted.', 'Pesan berhasil dihapus.')

/**
 * The keys must cover each status an item can have, because messageRecord looks the code up
 * directly.
 */
const statuses = { unread: '1', read: '2', hidden: '3' }

/**
 * A message for everyone has the recipient '0' and a general name instead of the player's. The
 * attachment is a single text here, empty if there is none, whereas announcements send a list.
 */
function messageRecord(
  player: Player,
  { id, topic, subject, content, attachment = '', isForAll, time, status }: InboxItem
) {
  return {
    id,
    recipient_id: isForAll ? '0' : player.id,
    recipient_type: 'player',
    recipient_name: isForAll ? bilingual('All players', 'Semua pemain') : player.userName,
    sender_id: '1',
    sender_name: 'Admin',
    sender_type: 'agent',
    topic,
    subject,
    content,
    sender_status: '1',
    recipient_status: '1',
    parent_memo_id: null,
    attachments: attachment,
    created_by: '1',
    created_at: timeText(time),
    updated_at: timeText(time),
    recp_status: statuses[status]
  }
}

/**
 * The read state is 2 for read and 1 for anything else. The field status is a fixed 1 and says
 * nothing about reading.
 */
const announcementRecord = ({ id, topic, subject, content, attachment, time, status }: InboxItem) => ({
  id: Number(id),
  topic,
  subject,
  content,
  status: 1,
  attachments: attachment ? [attachment] : [],
  created_at: timeText(time),
  updated_at: timeText(time),
  read_status: status === 'read' ? 2 : 1
})

const freeSpins: InboxContent = {
  topic: offers,
  subject: bilingual('Ten free spins for you', 'Sepuluh putaran gratis untuk Anda'),
  content: bilingual('They wait in Candy Volcano until midnight.', 'Menunggu di Candy Volcano sampai tengah malam.'),
  attachment: 'free-spins.png'
}

const shortBreak: InboxContent = {
  topic: offers,
  subject: bilingual('A short break tonight', 'Jeda singkat malam ini'),
  content: bilingual('We are closed from 03:00 to 03:30.', 'Kami tutup pukul 03.00 sampai 03.30.')
}

addControl({
  name: 'memo',
  title: 'A message comes into every inbox',
  // The given fields replace the defaults one by one: with only a subject, the content and the
  // picture of freeSpins remain.
  change: (world, fields) => {
    const item = { ...freeSpins, ...record(fields) }
    for (const player of allPlayers(world)) sendMessage(player, item)
    // The push comes last, so an app that loads its inbox in response already finds the message.
    push(world, { notification: { title: item.subject, body: item.content }, data: { type: 'memo' } })
  }
})

addControl({
  name: 'announcement',
  title: 'The site announces something',
  // Unlike a message, an announcement is stored once for the world and not for each player. The
  // push has the type sys_memo, by which the app can tell the two apart.
  change: (world, fields) => {
    const item = { ...shortBreak, ...record(fields) }
    announce(world, item)
    push(world, { notification: { title: item.subject, body: item.content }, data: { type: 'sys_memo' } })
  }
})
