import type { colourProps } from '@/theme/colourProps.ts'
import { Carousel } from '@/ui/Carousel.tsx'
import type { LastTransaction } from '../api.ts'
import panel from './panel.module.css'
import { RollingRows } from './RollingRows.tsx'
import { Transaction } from './Transaction.tsx'

interface Props {
  label: string
  layout: 'rows' | 'stripes' | 'cards'
  entries: LastTransaction[]
  showKind?: boolean
  colours: ReturnType<typeof colourProps>
}

export const TransactionEntries = ({ label, layout, entries, showKind = false, colours }: Props) =>
  layout === 'cards' ? (
    <div {...colours}>
      <Carousel className={panel.strip} label={label} share={0.5} loop autoplay={3}>
        {entries.map((entry) => (
          <Transaction key={`${entry.kind} ${entry.id}`} layout="card" entry={entry} showKind={showKind} />
        ))}
      </Carousel>
    </div>
  ) : (
    <div className={`${panel.panel} ${panel.list}`} {...colours} data-stripes={layout === 'stripes' || undefined}>
      <RollingRows items={entries} rows={4} height={60}>
        {(entry) => <Transaction layout="row" entry={entry} />}
      </RollingRows>
    </div>
  )
