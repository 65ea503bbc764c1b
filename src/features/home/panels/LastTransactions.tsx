import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import { type HomeData, useHomeData } from '../api.ts'
import { Title } from '../Title.tsx'
import styles from './LastTransactions.module.css'
import { TransactionEntries } from './TransactionEntries.tsx'
import { type TransactionsVariant, transactionsVariant } from './transactionsVariants.ts'

const sides = {
  deposits: { title: 'Last Deposit', entries: (home: HomeData) => home.lastDeposits },
  withdrawals: { title: 'Last Withdraw', entries: (home: HomeData) => home.lastWithdrawals }
} as const

export type Side = keyof typeof sides

/** The last deposits and withdrawals of other players. A side without entries does not show. */
export function LastTransactions({ variant }: { variant: TransactionsVariant }) {
  const t = useTranslate()
  const home = useHomeData()
  const { arrangement, layout, titles, boardTitle, tabs, colours, rows, ...options } = transactionsVariant(variant)
  const filled = home ? options.sides.filter((side) => sides[side].entries(home).length > 0) : []
  const [chosen, choose] = useState<Side>()
  const current = filled.find((side) => side === chosen) ?? filled[0]
  if (!home || !current) return null

  const titleOf = (side: Side): TextKey => titles?.[side] ?? sides[side].title
  const colourAttributes = (side: Side) => colourProps(`${variant} ${side}`, { ...colours, ...rows?.[side] })
  const list = (side: Side) => (
    <TransactionEntries
      label={t(titleOf(side))}
      layout={layout}
      entries={sides[side].entries(home)}
      colours={colourAttributes(side)}
    />
  )
  if (arrangement !== 'switched')
    return (
      <div className={styles[arrangement]}>
        {filled.map((side) => (
          <section key={side}>
            <Title>{t(titleOf(side))}</Title>
            {list(side)}
          </section>
        ))}
      </div>
    )
  const TabList = tabs === 'chips' ? Chips : Tabs
  return (
    <section className={boardTitle ? styles.board : styles.below} {...colourAttributes(current)}>
      {boardTitle && (
        <h2 className={styles.heading}>
          <Icon name="winner" size={30} />
          {t(boardTitle)}
        </h2>
      )}
      <TabList
        className={styles.switch}
        label={t('Latest transactions')}
        value={current}
        onChange={choose}
        items={filled.map((side) => ({ value: side, label: t(titleOf(side)) }))}
      />
      {list(current)}
    </section>
  )
}
