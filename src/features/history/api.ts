import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf } from '@/core/envelope.ts'
import type { StatementArgs } from '@/core/pages.ts'
import { date, type JsonRecord, record } from '@/core/read.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { readGameStatement } from './gameStatement.ts'
import { readTransactions } from './transactions.ts'

export const transfers = queryOptions({
  queryKey: ['account/lastDirectTransfer'],
  enabled: isSignedIn,
  // Whoever looks wants to know whether something has arrived.
  staleTime: 0,
  queryFn: () =>
    site.get('account/lastDirectTransfer', ({ data }) => readTransactions(record(data), 'transfers'), undefined, {
      success: 'noMessage'
    })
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

/** The site refuses a statement that would be empty: that is no error. A server that breaks down is one. */
const success: ErrorReader = (body, status) =>
  status >= 500 ? { message: '', details: [] } : errorIn(body, status, 'any')

const statement = <T>(wanted: StatementArgs, read: (data: JsonRecord) => T) =>
  queryOptions({
    queryKey: ['getStatement', wanted],
    enabled: isSignedIn,
    queryFn: () =>
      site.send(
        'getStatement',
        statementFields(wanted),
        (answer, status) => read(status === 200 && messageOf(answer) === '' ? record(answer.data) : {}),
        { success }
      )
  })

export const gameStatement = (wanted: StatementArgs) => statement(wanted, readGameStatement)
export const transactionStatement = (wanted: StatementArgs) =>
  statement(wanted, (data) => readTransactions(data, 'statement'))
