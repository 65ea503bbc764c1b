import { queryOptions } from '@tanstack/react-query'
import type { StatementArgs } from '@/core/pages.ts'
import { date, type JsonRecord, record } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { readGameStatement } from './gameStatement.ts'
import { readTransactions } from './transactions.ts'

/** Without "data" it is not known whether there is anything. An empty list may come in its place. */
const readData =
  <T>(read: (data: JsonRecord) => T) =>
  ({ data }: JsonRecord): T | undefined =>
    data === undefined || data === null ? undefined : read(record(data))

export const transfers = queryOptions({
  queryKey: ['account/lastDirectTransfer'],
  enabled: isSignedIn,
  // Whoever looks wants to know whether something has arrived.
  staleTime: 0,
  queryFn: () =>
    site.get(
      'account/lastDirectTransfer',
      readData((data) => readTransactions(data, 'transfers')),
      undefined,
      { success: 'noMessage' }
    )
})

const day = 86_400_000

/** A moment as the statement takes it: in UTC, with a blank before the time. */
const utcText = (time: number) => new Date(time).toISOString().replace('T', ' ')

/** The site leaves out the last day of a game statement, and the first one of the transactions: each is asked for one more. */
export function statementFields({ kind, from, to }: StatementArgs) {
  const [first = 0, last = 0] = [from, to].map((time) => (date(time) ?? new Date()).getTime()).sort((a, b) => a - b)
  return kind === 'games'
    ? { transaction_type: 1, start_date: utcText(first), end_date: utcText(last + day) }
    : { transaction_type: 2, start_date: utcText(first - day), end_date: utcText(last) }
}

const statement = <T>(wanted: StatementArgs, read: (data: JsonRecord) => T) =>
  queryOptions({
    queryKey: ['getStatement', wanted],
    enabled: isSignedIn,
    queryFn: () => site.send('getStatement', statementFields(wanted), readData(read), { success: 'noMessage' })
  })

export const gameStatement = (wanted: StatementArgs) => statement(wanted, readGameStatement)
export const transactionStatement = (wanted: StatementArgs) =>
  statement(wanted, (data) => readTransactions(data, 'statement'))
