import { record, text } from '../../src/core/read.ts'
import { timeText } from '../clock.ts'
import { addControl } from '../controls.ts'
import { say } from '../indonesian.ts'
import { type Letter, offers } from '../letters.ts'
import { announce, boardFor, type Memo, mailboxOf, openedBy, sendMemo, unread } from '../mailbox.ts'
import { allPlayers, type Player, playersOnly } from '../players.ts'
import { push } from '../push.ts'
import type { AddEndpoints } from '../site.ts'

// The player's messages, and the announcements of the site.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/memo', playersOnly, (context) => {
    const { world, player } = context.var
    const memos = mailboxOf(player)
    return context.json({
      data: {
        inbox: memos.map((memo) => wireMemo(player, memo)),
        sys_topics: boardFor(world, player).map(wireAnnouncement),
        inpox_msg_count: unread(memos)
      }
    })
  })

  site.get('/api/ajaxCheckMsgs', playersOnly, (context) => {
    const { world, player } = context.var
    const [inboxCnt, notiCnt] = [unread(mailboxOf(player)), unread(boardFor(world, player))]
    return context.json({ inboxCnt, notiCnt, memoblinkstate: inboxCnt > 0, notiblinkState: notiCnt > 0 })
  })

  site.post('/update-memo-status', playersOnly, async (context) => {
    const { type, mode, ...ids } = await context.req.parseBody()
    const wanted = Object.keys(ids).map((_, place) => text(ids[`msg_id[${place}]`]))
    const errors = {
      ...(!['read', 'delete'].includes(text(type)) && { type: [wrong] }),
      ...(mode !== '1' && { mode: [wrong] }),
      ...((wanted.length === 0 || wanted.length > 10 || wanted.includes('')) && { msg_id: [wrong] })
    }
    if (Object.keys(errors).length > 0) {
      const message = say('The request is not right.', 'Data tidak valid.')
      return context.json({ exception: 'ValidationException', message, errors }, 422)
    }
    const memos = mailboxOf(context.var.player).filter(({ id, status }) => wanted.includes(id) && status !== 'hidden')
    if (memos.length < wanted.length) return context.json({ s: 'f', m: unknownMemo })
    for (const memo of memos) memo.status = type === 'read' ? 'read' : 'hidden'
    const done = type === 'read' ? say('Marked as read.', 'Pesan ditandai sudah dibaca.') : deleted
    return context.json({ s: 's', m: done })
  })

  site.post('/update-sys-memo-status', playersOnly, async (context) => {
    const { world, player } = context.var
    const sent = record(await context.req.json().catch(() => undefined))
    const known = boardFor(world, player).some(({ id }) => id === sent.msg_id)
    if (!known) return context.json({ s: 'f', m: unknownMemo })
    openedBy(player).add(text(sent.msg_id))
    return context.json({ s: 's', count: unread(boardFor(world, player)) })
  })
}

export default addEndpoints

const wrong = say('This field is not right.', 'Isian ini tidak benar.')
const unknownMemo = say('We cannot find this message.', 'Pesan tidak ditemukan.')
const deleted = say('The message is deleted.', 'Pesan berhasil dihapus.')

const statuses = { unread: '1', read: '2', hidden: '3' }

function wireMemo(player: Player, { id, topic, subject, content, attachment = '', isForAll, time, status }: Memo) {
  return {
    id,
    recipient_id: isForAll ? '0' : player.id,
    recipient_type: 'player',
    recipient_name: isForAll ? say('All players', 'Semua pemain') : player.userName,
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

const wireAnnouncement = ({ id, topic, subject, content, attachment, time, status }: Memo) => ({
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

const freeSpins: Letter = {
  topic: offers,
  subject: say('Ten free spins for you', 'Sepuluh putaran gratis untuk Anda'),
  content: say('They wait in Candy Volcano until midnight.', 'Menunggu di Candy Volcano sampai tengah malam.'),
  attachment: 'free-spins.png'
}

const shortBreak: Letter = {
  topic: offers,
  subject: say('A short break tonight', 'Jeda singkat malam ini'),
  content: say('We are closed from 03:00 to 03:30.', 'Kami tutup pukul 03.00 sampai 03.30.')
}

addControl({
  name: 'memo',
  title: 'A message comes into every inbox',
  change: (world, wanted) => {
    const letter = { ...freeSpins, ...record(wanted) }
    for (const player of allPlayers(world)) sendMemo(player, letter)
    push(world, { notification: { title: letter.subject, body: letter.content }, data: { type: 'memo' } })
  }
})

addControl({
  name: 'announcement',
  title: 'The site announces something',
  change: (world, wanted) => {
    const letter = { ...shortBreak, ...record(wanted) }
    announce(world, letter)
    push(world, { notification: { title: letter.subject, body: letter.content }, data: { type: 'sys_memo' } })
  }
})
