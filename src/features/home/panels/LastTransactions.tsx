import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Icon } from '@/ui/Icon.tsx'
import { Chips, Tabs } from '@/ui/Tabs.tsx'
import { type HomeData, useHomeData } from '../api.ts'
import { Title } from '../Title.tsx'
import styles from './LastTransactions.module.css'
import { LatestTransactions } from './LatestTransactions.tsx'
import { type TransactionsVariant, transactionsVariant } from './transactionsVariants.ts'

const sides = {
  deposits: { title: 'Last Deposit', kind: 'deposit', entries: (home: HomeData) => home.lastDeposits },
  withdrawals: { title: 'Last Withdraw', kind: 'withdraw', entries: (home: HomeData) => home.lastWithdrawals }
} as const

export type Side = keyof typeof sides

/** What other players have just paid in and taken out. A side without entries leaves no trace. */
export function LastTransactions({ variant }: { variant: TransactionsVariant }) {
  const t = useTranslate()
  const home = useHomeData()
  const { shown, as, titles, board, tabs, colours, rows, ...arrangement } = transactionsVariant(variant)
  const filled = home ? arrangement.sides.filter((side) => sides[side].entries(home).length > 0) : []
  const [chosen, choose] = useState<Side>()
  const now = filled.find((side) => side === chosen) ?? filled[0]
  if (!home || !now) return null

  const titleOf = (side: Side): TextKey => titles?.[side] ?? sides[side].title
  const worn = (side: Side) => colourProps(`${variant} ${side}`, { ...colours, ...rows?.[side] })
  const list = (side: Side) => (
    <LatestTransactions
      label={t(titleOf(side))}
      kind={sides[side].kind}
      layout={as}
      entries={sides[side].entries(home)}
      colours={worn(side)}
    />
  )
  if (shown !== 'switched')
    return (
      <div className={styles[shown]}>
        {filled.map((side) => (
          <section key={side}>
            <Title>{t(titleOf(side))}</Title>
            {list(side)}
          </section>
        ))}
      </div>
    )
  const Row = tabs === 'chips' ? Chips : Tabs
  return (
    <section className={board ? styles.board : styles.below} {...worn(now)}>
      {board && (
        <h2 className={styles.heading}>
          <Icon name="winner" size={30} />
          {t(board)}
        </h2>
      )}
      <Row
        className={styles.switch}
        label={t('Latest transactions')}
        value={now}
        onChange={choose}
        items={filled.map((side) => ({ value: side, label: t(titleOf(side)) }))}
      />
      {list(now)}
    </section>
  )
}
