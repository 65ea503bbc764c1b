import { Carousel } from '../../../ui/Carousel.tsx'
import type { LastTransaction } from '../api.ts'
import panel from './panel.module.css'
import { RollingRows } from './RollingRows.tsx'
import { Transaction } from './Transaction.tsx'

interface Props {
  label: string
  as: 'rows' | 'cards'
  entries: LastTransaction[]
}

/** Rows that roll upwards, or cards that slide, two at a time. */
export function TransactionList({ label, as, entries }: Props) {
  if (as === 'rows')
    return (
      <div className={panel.panel}>
        <RollingRows items={entries} rows={5} height={56}>
          {(entry) => <Transaction as="row" entry={entry} />}
        </RollingRows>
      </div>
    )
  return (
    <Carousel label={label} size="calc(50% - 6px)" loop autoplay={3000}>
      {entries.map((entry) => (
        <div key={entry.id} className={panel.panel}>
          <Transaction as="card" entry={entry} />
        </div>
      ))}
    </Carousel>
  )
}
