import { useState } from 'react'
import { type HomeData, useHomeData } from '@/features/home/api.ts'
import { useTranslate } from '@/services/language.ts'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './LastTransactions.module.css'
import { TransactionList } from './TransactionList.tsx'

const sides = {
  deposits: { title: 'Last Deposit', kind: 'deposit', entries: (home: HomeData) => home.lastDeposits },
  withdrawals: { title: 'Last Withdraw', kind: 'withdraw', entries: (home: HomeData) => home.lastWithdrawals },
  winners: { title: 'LAST WINNER', kind: 'withdraw', entries: (home: HomeData) => home.lastWithdrawals }
} as const
type Side = keyof typeof sides

interface Arrangement {
  sides: Side[]
  /** All sides show, below or beside each other, or one at a time. */
  shown: 'below' | 'beside' | 'switched'
  as: 'rows' | 'cards'
}

const looks = {
  deposits: { sides: ['deposits'], shown: 'below', as: 'rows' },
  withdrawals: { sides: ['withdrawals'], shown: 'below', as: 'rows' },
  column: { sides: ['withdrawals', 'deposits'], shown: 'below', as: 'rows' },
  columns: { sides: ['deposits', 'withdrawals'], shown: 'beside', as: 'rows' },
  tabs: { sides: ['deposits', 'withdrawals'], shown: 'switched', as: 'rows' },
  board: { sides: ['winners', 'deposits'], shown: 'switched', as: 'rows' },
  pairs: { sides: ['deposits', 'withdrawals'], shown: 'switched', as: 'cards' },
  winners: { sides: ['winners'], shown: 'below', as: 'cards' }
} satisfies Record<string, Arrangement>

/** What other players have just paid in and taken out. A side without entries leaves no trace. */
export function LastTransactions({ look = 'column' }: { look?: keyof typeof looks }) {
  const t = useTranslate()
  const home = useHomeData()
  const { shown, as, ...arrangement }: Arrangement = looks[look]
  const filled = home ? arrangement.sides.filter((side) => sides[side].entries(home).length > 0) : []
  const [chosen, choose] = useState<Side>()
  const now = filled.find((side) => side === chosen) ?? filled[0]
  if (!home || !now) return null

  return (
    <div className={styles[shown]}>
      {shown === 'switched' && (
        <Tabs
          label={t('Latest transactions')}
          value={now}
          onChange={choose}
          items={filled.map((side) => ({ value: side, label: t(sides[side].title) }))}
        />
      )}
      {(shown === 'switched' ? [now] : filled).map((side) => (
        <section key={side}>
          {shown !== 'switched' && <SectionTitle>{t(sides[side].title)}</SectionTitle>}
          <TransactionList
            label={t(sides[side].title)}
            kind={sides[side].kind}
            as={as}
            entries={sides[side].entries(home)}
          />
        </section>
      ))}
    </div>
  )
}
