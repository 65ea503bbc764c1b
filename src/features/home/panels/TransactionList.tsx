import type { LastTransaction } from '@/features/home/api.ts'
import { Strip } from '@/features/home/Strip.tsx'
import panel from './panel.module.css'
import { RollingRows } from './RollingRows.tsx'
import { Transaction } from './Transaction.tsx'

interface Props {
  label: string
  kind: 'deposit' | 'withdraw'
  as: 'rows' | 'cards'
  entries: LastTransaction[]
}

/** Rows that roll upwards, or cards that slide, two at a time. */
export function TransactionList({ label, kind, as, entries }: Props) {
  if (as === 'rows')
    return (
      <div className={panel.panel}>
        <RollingRows items={entries} rows={4} height={56}>
          {(entry) => <Transaction as="row" kind={kind} entry={entry} />}
        </RollingRows>
      </div>
    )
  return (
    <Strip className={panel.strip} label={label} share={0.5} moves={3}>
      {entries.map((entry) => (
        <div key={entry.id} className={panel.panel}>
          <Transaction as="card" kind={kind} entry={entry} />
        </div>
      ))}
    </Strip>
  )
}
