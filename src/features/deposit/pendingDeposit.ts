import { queryOptions } from '@tanstack/react-query'
import { limit } from '@/core/money.ts'
import { flag, type JsonRecord, record, text } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

/** The deposit that waits for the site's approval, or null. */
export const pendingDeposit = queryOptions({
  queryKey: ['getTransStatus'],
  enabled: isSignedIn,
  refetchInterval: ({ state }) => (state.data ? 30_000 : false),
  queryFn: () =>
    site.get('getTransStatus', ({ data }) => (flag(record(data).status) ? readPending(record(data)) : null))
})

const readPending = (json: JsonRecord) => ({
  id: text(json.trx_id),
  amount: limit(json.amount) ?? 0,
  time: text(json.created_at)
})

export type PendingDeposit = ReturnType<typeof readPending>
