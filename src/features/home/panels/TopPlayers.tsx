import { useState } from 'react'
import { useTranslate } from '../../../services/language.ts'
import { Icon } from '../../../ui/Icon.tsx'
import { Tabs } from '../../../ui/Tabs.tsx'
import { useHomeData } from '../api.ts'
import { RollingRows } from './RollingRows.tsx'
import styles from './TopPlayers.module.css'
import { Transaction } from './Transaction.tsx'

/** A board of those who have just won, and of those who have just paid in. */
export function TopPlayers() {
  const t = useTranslate()
  const home = useHomeData()
  const [side, setSide] = useState<'winners' | 'deposits'>('winners')
  if (!home || home.lastWithdrawals.length + home.lastDeposits.length === 0) return null
  return (
    <section className={styles.board}>
      <h2 className={styles.title}>
        <Icon name="winner" size={30} />
        {t('Top Players')}
      </h2>
      <Tabs
        label={t('Top Players')}
        value={side}
        onChange={setSide}
        items={[
          { value: 'winners', label: t('Last Winner') },
          { value: 'deposits', label: t('Last Deposit') }
        ]}
      />
      <RollingRows
        key={side}
        items={side === 'winners' ? home.lastWithdrawals : home.lastDeposits}
        rows={5}
        height={56}
      >
        {(entry) => <Transaction as="row" kind={side === 'winners' ? 'withdraw' : 'deposit'} entry={entry} />}
      </RollingRows>
    </section>
  )
}
