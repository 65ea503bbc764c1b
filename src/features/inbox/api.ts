import { queryOptions } from '@tanstack/react-query'
import { flag, number, record } from '@/core/read.ts'
import { site } from '@/services/site.ts'

/** How many messages wait in the inbox, and whether its entry should say so. */
export const messageCounters = queryOptions({
  queryKey: ['message counters'],
  queryFn: () =>
    site.get('api/ajaxCheckMsgs', (body) => {
      const { inboxCnt, memoblinkstate } = record(body)
      return { inbox: number(inboxCnt), callsAttention: flag(memoblinkstate, true) }
    })
})
