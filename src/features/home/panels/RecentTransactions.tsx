import { useTranslate } from '../../../services/language.ts'
import { useHomeData } from '../api.ts'
import { Marquee } from './Marquee.tsx'
import panel from './panel.module.css'
import styles from './RecentTransactions.module.css'
import { Transaction } from './Transaction.tsx'

/** Deposits and withdrawals together, the newest first, passing by without an end. */
export function RecentTransactions() {
  const t = useTranslate()
  const home = useHomeData()
  const entries = [...(home?.lastDeposits ?? []), ...(home?.lastWithdrawals ?? [])]
  if (entries.length === 0) return null
  const newest = entries.sort((a, b) => Number(b.createdAt ?? 0) - Number(a.createdAt ?? 0))
  return (
    <section aria-label={t('Last transactions')}>
      <Marquee seconds={newest.length * 4}>
        {newest.map((entry) => (
          <div key={entry.id} className={`${panel.panel} ${styles.card}`}>
            <Transaction as="card" entry={entry} />
          </div>
        ))}
      </Marquee>
    </section>
  )
}
