import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { useHomeData } from '../api.ts'
import { TransactionEntries } from './TransactionEntries.tsx'
import { transactionsVariant } from './transactionsVariants.ts'

/** The last deposits and withdrawals of other players in turn, in one row that moves by itself. */
export function TransactionStrip() {
  const t = useTranslate()
  const { lastDeposits = [], lastWithdrawals = [] } = useHomeData() ?? {}
  const count = Math.max(lastDeposits.length, lastWithdrawals.length)
  const entries = Array.from({ length: count }, (_, index) => [lastDeposits[index], lastWithdrawals[index]])
    .flat()
    .filter((entry) => entry !== undefined)
  if (count === 0) return null
  return (
    <TransactionEntries
      label={t('Latest transactions')}
      layout="cards"
      entries={entries}
      showKind
      colours={colourProps('strip', transactionsVariant('winners').colours)}
    />
  )
}
