/*
 * Answers the requests about the referral programme: its terms and commission rates, and the
 * players whom the signed-in player has invited. Visitors may read the terms, while both lists
 * pass through `playersOnly`. The two list endpoints share `downline`, one without a date range
 * and one with the range from the form, and `downline` joins the invitations with bets and ledger
 * movements.
 */
import { text } from '../../src/core/read.ts'
import { betsOf } from '../bets.ts'
import { dayText, timeText } from '../clock.ts'
import { commissions, invitedBy } from '../commission.ts'
import { readForm } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'

// The referral programme and the players who have joined through it.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/referral', (context) =>
    context.json({
      data: {
        Type: 'turnover',
        MaxLvl: '3',
        commisions: Object.fromEntries(
          commissions.map(({ name, categories: [category = ''], rates }) => {
            // Two decimals are kept, so a rate of 0.5 becomes "0.50%". With fewer than three rates
            // the missing levels are undefined, and the JSON leaves them out.
            const [ReffLvl1, ReffLvl2, ReffLvl3] = rates.map((rate) => `${rate.toFixed(2)}%`)
            return [category, { MaxLvl: '3', ReffLvl1, ReffLvl2, ReffLvl3, Title: name }]
          })
        ),
        details,
        is_use_affiliate: false,
        ref_code: context.var.session.player?.agentId ?? '',
        device: 'mobile',
        is_off_table: '0',
        referral_tnc: terms
      }
    })
  )

  server.get('/referral-downline', playersOnly, (context) => {
    const { world, player } = context.var
    return context.json({ data: { ref_down: downline(world, player) } })
  })

  server.post('/getReferalDownline', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, {
      daterange: /^(\d{4}-\d\d-\d\d - \d{4}-\d\d-\d\d| - )$/
    })
    if (invalid) return invalid
    // A bare " - " means no range. It splits into two empty texts, and `|| undefined` lets the
    // default of `downline` apply, since an empty upper end would match nobody.
    const [first = '', last = ''] = text(sent.daterange).split(' - ')
    return context.json({ data: { ref_down: downline(world, player, first, last || undefined) } })
  })
}

export default addEndpoints

/**
 * Days are compared as text and both ends count. By default the range is open, because an empty
 * text sorts first and "9" sorts after a day such as 2025-06-01.
 */
function downline(world: World, player: Player, first = '', last = '9') {
  // Takes the first level of the invitations and leaves out the friends of friends.
  const [invited = []] = invitedBy(world, player)
  return invited
    .filter(({ joinedAt }) => dayText(joinedAt) >= first && dayText(joinedAt) <= last)
    .toSorted((one, other) => other.joinedAt - one.joinedAt)
    .map((one) => {
      const deposits = movementsOf(world, one).filter(
        ({ kind, status }) => kind === 'deposit' && status === 'confirmed'
      )
      // Index 0 is read as the latest entry and `at(-1)` as the first, so bets and movements must
      // come newest first. Without either, the result is 0, which `when` shows as "-".
      const lastSeen = Math.max(betsOf(world, one)[0]?.time ?? 0, deposits[0]?.time ?? 0)
      return {
        _id: one.id,
        created_on: timeText(one.joinedAt),
        last_login: when(one.signedInAt ?? lastSeen),
        user_name: one.userName,
        fst_depo: when(deposits.at(-1)?.time),
        lst_depo: when(deposits[0]?.time)
      }
    })
}

const when = (time: number | undefined) => (time ? timeText(time) : '-')

const terms = bilingual(
  '<h4>Terms and conditions</h4><ul><li>Your friends register with your link or your code.</li><li>One account for each person, device and address.</li><li>Bets that were called off do not count.</li></ul>',
  '<h4>Syarat dan Ketentuan</h4><ul><li>Teman Anda mendaftar dengan tautan atau kode Anda.</li><li>Satu akun untuk setiap orang, perangkat, dan alamat.</li><li>Taruhan yang dibatalkan tidak dihitung.</li></ul>'
)

const details = bilingual(
  '<p>You earn a share of all that your friends bet, a smaller one of what their friends bet, and of those they bring. Slots and fish hunting are paid by the day, all else on Mondays.</p>',
  '<p>Anda mendapat komisi dari semua taruhan teman Anda, dari teman mereka, dan dari yang mereka ajak. Slot dan tembak ikan dihitung setiap hari, lainnya setiap hari Senin.</p>'
)
