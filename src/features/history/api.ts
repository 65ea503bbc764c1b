import { queryOptions } from '@tanstack/react-query'
import type { StatementArgs } from '@/core/pages.ts'
import { date, type JsonRecord, record } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { readGameStatement } from './gameStatement.ts'
import { readTransactions } from './transactions.ts'

/** A response without "data" is an error. An empty array instead of an object means that there are no rows. */
const readData =
  <T>(read: (data: JsonRecord) => T) =>
  ({ data }: JsonRecord): T | undefined =>
    data === undefined || data === null ? undefined : read(record(data))

export const transfers = queryOptions({
  queryKey: ['account/lastDirectTransfer'],
  meta: { isProof: true },
  enabled: isSignedIn,
  // Always load again: players open this page to see whether a payment has arrived.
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

/** The format of the statement: UTC, with a space before the time. */
const utcText = (time: number) => new Date(time).toISOString().replace('T', ' ')

/** The site omits the last day of a game statement and the first day of the transactions, so request one day more. */
export function statementFields({ kind, from, to }: StatementArgs) {
  const [first = 0, last = 0] = [from, to].map((time) => (date(time) ?? new Date()).getTime()).sort((a, b) => a - b)
  return kind === 'games'
    ? { transaction_type: 1, start_date: utcText(first), end_date: utcText(last + day) }
    : { transaction_type: 2, start_date: utcText(first - day), end_date: utcText(last) }
}

const statement = <T>(search: StatementArgs, read: (data: JsonRecord) => T) =>
  queryOptions({
    queryKey: ['getStatement', search],
    meta: { isProof: true },
    enabled: isSignedIn,
    queryFn: () =>
      site.send('getStatement', statementFields(search), readData(read), { success: 'noMessage', isRepeatable: true })
  })

export const gameStatement = (search: StatementArgs) => statement(search, readGameStatement)
export const transactionStatement = (search: StatementArgs) =>
  statement(search, (data) => readTransactions(data, 'statement'))
