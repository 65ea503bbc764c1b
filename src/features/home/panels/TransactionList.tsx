import type { LastTransaction } from '@/features/home/api.ts'
import type { wear } from '@/theme/wear.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import panel from './panel.module.css'
import { RollingRows } from './RollingRows.tsx'
import { Transaction } from './Transaction.tsx'

interface Props {
  label: string
  kind: 'deposit' | 'withdraw'
  as: 'rows' | 'stripes' | 'cards'
  entries: LastTransaction[]
  colours: ReturnType<typeof wear>
}

/** Rows that roll upwards, or cards that slide, two at a time. */
export const TransactionList = ({ label, kind, as, entries, colours }: Props) =>
  as === 'cards' ? (
    <div {...colours}>
      <Carousel className={panel.strip} label={label} share={0.5} loop autoplay={3}>
        {entries.map((entry) => (
          <Transaction key={entry.id} as="card" kind={kind} entry={entry} />
        ))}
      </Carousel>
    </div>
  ) : (
    <div className={`${panel.panel} ${panel.list}`} {...colours} data-stripes={as === 'stripes' || undefined}>
      <RollingRows items={entries} rows={4} height={60}>
        {(entry) => <Transaction as="row" kind={kind} entry={entry} />}
      </RollingRows>
    </div>
  )
