import { date } from '@/core/read.ts'
import { type LastTransaction, useHomeData } from '@/features/home/api.ts'
import { Strip } from '@/features/home/Strip.tsx'
import { useTranslate } from '@/services/language.ts'
import { SectionTitle } from '@/ui/SectionTitle.tsx'
import panel from './panel.module.css'
import { Transaction } from './Transaction.tsx'

/** Deposits and withdrawals together, the newest first, passing by without an end. */
export function RecentTransactions() {
  const t = useTranslate()
  const home = useHomeData()
  const of = (kind: 'deposit' | 'withdraw', entries: LastTransaction[] = []) =>
    entries.map((entry) => ({ kind, entry }))
  const all = [...of('deposit', home?.lastDeposits), ...of('withdraw', home?.lastWithdrawals)]
  if (all.length === 0) return null
  const time = ({ entry }: { entry: LastTransaction }) => date(entry.createdAt)?.getTime() ?? 0
  return (
    <section>
      <SectionTitle>{t('Latest transactions')}</SectionTitle>
      <Strip className={panel.strip} label={t('Latest transactions')} share={0.44} moves={3}>
        {all
          .sort((one, other) => time(other) - time(one))
          .map(({ kind, entry }) => (
            <div key={entry.id} className={panel.panel}>
              <Transaction as="card" kind={kind} entry={entry} />
            </div>
          ))}
      </Strip>
    </section>
  )
}
