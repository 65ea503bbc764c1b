import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import type { Tone } from '@/services/popups.ts'
import { Amount, useAmountText } from '@/ui/Amount.tsx'
import { DateTime, useDateTimeText } from '@/ui/DateTime.tsx'
import { HistoryRow } from '@/ui/HistoryRow.tsx'
import { List } from '@/ui/List.tsx'
import { Status } from '@/ui/Status.tsx'
import { Totals } from '@/ui/Totals.tsx'
import type { Transaction, Transactions } from './transactions.ts'

/** All other states are pending. */
const tones: Record<string, Tone> = { Confirmed: 'success', Cancelled: 'error', Rejected: 'error' }

interface Props {
  list: Transactions
  /** Shows amounts with decimals. */
  cents?: boolean
  /** Renders the actions below a transaction. */
  children?: (transaction: Transaction) => ReactNode
}

export function TransactionList({ list: { credit, debit, rows }, cents, children }: Props) {
  const t = useTranslate()
  const formatTime = useDateTimeText()
  const formatAmount = useAmountText()
  const translateName = (name: string) => name && t({ literal: name })
  return (
    <>
      <Totals
        items={[
          { label: t('TotalCredit'), value: <Amount value={credit ?? 0} cents currency /> },
          { label: t('TotalDebit'), value: <Amount value={debit ?? 0} cents currency /> }
        ]}
      />
      <List
        items={rows}
        getKey={({ key }) => key}
        searchIn={({ searchTexts, type, status, time, remark, amount }) => [
          ...searchTexts,
          translateName(type),
          translateName(status),
          formatTime(time, { seconds: true }),
          remark,
          formatAmount(amount, { cents, currency: true })
        ]}
      >
        {(row) => {
          const amount = <Amount value={row.amount} cents={cents} currency />
          return (
            <HistoryRow
              icon={row.isDebit ? 'withdraw' : 'deposit'}
              title={translateName(row.type) || '-'}
              time={<DateTime value={row.time} seconds />}
              value={row.isVoid ? <s>{amount}</s> : amount}
              status={row.status && <Status tone={tones[row.status] ?? 'warning'}>{translateName(row.status)}</Status>}
              details={[
                { label: t('BankName'), value: row.method },
                { label: t('TransID'), value: row.number },
                ...(row.remark ? [{ label: t('Remark'), value: row.remark }] : [])
              ]}
            >
              {children?.(row)}
            </HistoryRow>
          )
        }}
      </List>
    </>
  )
}
