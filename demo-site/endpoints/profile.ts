import { isReferralActive } from '../activation.ts'
import { dayText, timeText } from '../clock.ts'
import { oneOf } from '../envelope.ts'
import { readForm } from '../forms.ts'
import { messagesOf, unread } from '../inbox.ts'
import { bilingual } from '../indonesian.ts'
import { type Level, levels, memberLevelOf } from '../levels.ts'
import { passwordPattern } from '../memberDetails.ts'
import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { activationRecord } from './activation.ts'

// The profile, its settings and the member level.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/profile', playersOnly, (context) => {
    const { world, player } = context.var
    return context.json({
      data: {
        User: {
          _id: player.id,
          credit_balance: String(player.balance),
          wallet_balance: player.referralBalance.toFixed(2),
          agent_id: player.agentId,
          fundmode: 'manual',
          type_id: '3',
          email: player.email,
          mobile: player.mobile,
          user_name: player.userName,
          first_name: player.fullName,
          suspend: '0',
          lock: '0',
          status: '1',
          member_level: memberLevelOf(world, player).level.name,
          is_agree_regulations: true,
          memoPageViewStatus: false,
          unreadMemoCount: String(unread(messagesOf(player))),
          profile_img: '',
          created_at: timeText(player.joinedAt),
          noti_preference: 'all',
          last_login_time: timeText(player.signedInAt ?? player.joinedAt),
          ref_url: `${new URL(context.req.url).origin}/register?ref=${player.agentId}`,
          is_email_subscription: player.wantsEmails ? 1 : 0
        },
        is_activated_referral: isReferralActive(world, player),
        is_2nd_pin_on: player.requiresPin,
        latest_activate_record: activationRecord(world, player),
        pwd_regex: passwordPattern
      }
    })
  })

  server.post('/ajaxUpdate2ndPinFlag', playersOnly, async (context) => {
    const { sent, invalid } = await readForm(context.req, { is_use_second_pin: oneOf(true, false) })
    if (invalid) return invalid
    context.var.player.requiresPin = sent.is_use_second_pin === true
    return context.json({ s: 's', m: '' })
  })

  server.post('/ajaxUpdateEmailSubscription', playersOnly, async (context) => {
    const { player } = context.var
    const { sent, invalid } = await readForm(context.req, { is_email_subscription: oneOf(true, false, 1, 0) })
    if (invalid) return invalid
    const isSubscribed = Boolean(sent.is_email_subscription)
    if (isSubscribed && !player.email)
      return context.json({
        s: 'f',
        m: bilingual('We do not know your e-mail address.', 'Email Anda belum terdaftar.')
      })
    player.wantsEmails = isSubscribed
    return context.json({ s: 's', m: '' })
  })

  server.get('/member-level', playersOnly, (context) => {
    const { world, player } = context.var
    const { level, next, deposits, turnover, since, until } = memberLevelOf(world, player)
    return context.json({
      data: {
        member_level: {
          player: {
            player_name: player.userName,
            current_deposit: String(deposits),
            current_turnover: String(turnover),
            level_id: level.id,
            level_name: level.name,
            level_progress: next
              ? Math.floor(100 * Math.min(deposits / next.deposits, turnover / next.turnover, 1))
              : 100,
            level_expired_date: until ? dayText(until) : '-',
            level_start_date: dayText(since)
          },
          ...(next && { next_lvl: { ...levelRecord(next), max: 0 } }),
          level_settings: levels.map(levelRecord)
        }
      }
    })
  })
}

export default addEndpoints

const levelRecord = ({ id, name, deposits, turnover, months }: Level) => ({
  level_id: id,
  level_name: name,
  min_deposit: String(deposits),
  min_turnover: String(turnover),
  month_validity: months ?? null,
  validity_name: months ? `${months} Bulan` : ''
})
