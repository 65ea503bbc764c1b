import { queryOptions } from '@tanstack/react-query'
import { limit, optionalAmount } from '@/core/money.ts'
import { type JsonRecord, list, number, record, text } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

const readLevel = (level: JsonRecord) => ({
  id: text(level.level_id),
  name: text(level.level_name),
  deposit: limit(level.min_deposit) ?? 0,
  turnover: limit(level.min_turnover) ?? 0,
  months: number(level.month_validity)
})

export type Level = ReturnType<typeof readLevel>

export const memberLevel = queryOptions({
  queryKey: ['member-level'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get('member-level', ({ data }) => {
      const { player, next_lvl, level_settings } = record(record(data).member_level)
      const current = record(player)
      const next = readLevel(record(next_lvl))
      return {
        player: text(current.player_name),
        level: text(current.level_name),
        deposit: optionalAmount(current.current_deposit),
        turnover: optionalAmount(current.current_turnover),
        since: text(current.level_start_date),
        until: text(current.level_expired_date),
        /** Absent at the highest level. */
        next: next.name ? next : undefined,
        levels: list(level_settings, readLevel)
      }
    })
})
