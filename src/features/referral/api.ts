import { queryOptions } from '@tanstack/react-query'
import { type DayRange, dayText } from '@/core/dates.ts'
import { type JsonRecord, list, record, text } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

/** What inviting others brings. */
export const referralProgramme = queryOptions({
  queryKey: ['referral'],
  queryFn: () =>
    site.get('referral', ({ data }) => {
      const programme = record(data)
      return {
        /** Some sites pay for the players whom a player has invited, others also for those whom they invite. */
        levels: text(programme.MaxLvl) === '1' ? 1 : 3,
        commissions: list(programme.commisions, (level) => ({
          title: text(level.Title),
          shares: [level.ReffLvl1, level.ReffLvl2, level.ReffLvl3].map((share) => text(share))
        })),
        terms: text(programme.referral_tnc),
        details: text(programme.details)
      }
    })
})

export type DownlineMember = ReturnType<typeof readMember>

/** Times are shown in the player's way; a "-" stands for none. */
const readMember = (member: JsonRecord) => ({
  key: text(member._id),
  name: text(member.user_name),
  joined: text(member.created_on),
  lastLogin: text(member.last_login),
  firstDeposit: text(member.fst_depo),
  lastDeposit: text(member.lst_depo)
})

const readDownline = ({ data }: JsonRecord) =>
  list(record(data).ref_down, readMember).map((member, index) => ({ ...member, number: index + 1 }))

/** Days as the site wants them of a player who looks for some; no days are a range too. */
export const downlineRange = (days: DayRange | undefined): string =>
  days ? `${dayText(days.from)} - ${dayText(days.to)}` : ' - '

/** Whom the player has invited, ever or in the days that the player looks for. */
export const downline = (daterange: string | undefined) =>
  queryOptions({
    queryKey: ['referral-downline', daterange],
    enabled: isSignedIn,
    queryFn: () =>
      daterange
        ? site.send('getReferalDownline', { daterange }, readDownline)
        : site.get('referral-downline', readDownline)
  })
