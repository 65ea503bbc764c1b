import { queryOptions } from '@tanstack/react-query'
import { type DayRange, dayText } from '@/core/dates.ts'
import { type JsonRecord, list, record, text } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

export const referralProgramme = queryOptions({
  queryKey: ['referral'],
  meta: { isPublic: true },
  queryFn: () =>
    site.get('referral', ({ data }) => {
      const programme = record(data)
      return {
        /** Some sites pay for one level of invited players, others for three: also for players whom those have invited. */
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

const readMember = (member: JsonRecord) => ({
  name: text(member.user_name),
  joined: text(member.created_on),
  lastLogin: text(member.last_login),
  firstDeposit: text(member.fst_depo),
  lastDeposit: text(member.lst_depo)
})

const readDownline = ({ data }: JsonRecord) =>
  list(record(data).ref_down, readMember).map((member, index) => ({ ...member, number: index + 1 }))

/** The range as the site expects it. A search without dates has the range " - ". */
export const downlineRange = (days: DayRange | undefined): string =>
  days ? `${dayText(days.from)} - ${dayText(days.to)}` : ' - '

/** The players whom the player has invited. Before the first search, `daterange` is undefined. */
export const downline = (daterange: string | undefined) =>
  queryOptions({
    queryKey: ['referral-downline', daterange],
    enabled: isSignedIn,
    queryFn: () =>
      daterange
        ? site.send('getReferalDownline', { daterange }, readDownline, { isRepeatable: true })
        : site.get('referral-downline', readDownline)
  })
