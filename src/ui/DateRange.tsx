import { format } from 'date-fns'
import { lazy, Suspense, useId, useState } from 'react'
import type { DayRange } from '../core/dates.ts'
import { useTranslate } from '../services/language.ts'
import styles from './DateRange.module.css'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { Icon } from './Icon.tsx'
import { Chips } from './Tabs.tsx'

const Calendar = lazy(() => import('./Calendar.tsx'))

interface Props {
  label: string
  value: DayRange | undefined
  onChange: (range: DayRange) => void
  /** Ranges that one tap chooses. */
  ranges?: { label: string; range: DayRange }[]
}

const day = (date: Date) => format(date, 'dd/MM/yyyy')

/** A field for a first and a last day: ready ranges, and a calendar for any other. */
export function DateRange({ label, value, onChange, ranges = [] }: Props) {
  const t = useTranslate()
  const id = useId()
  const [open, setOpen] = useState(false)
  const choose = (range: DayRange) => {
    onChange(range)
    setOpen(false)
  }
  const known = ranges.find(
    ({ range }) => value && day(range.from) === day(value.from) && day(range.to) === day(value.to)
  )
  return (
    <div className={field.field}>
      <span id={id} className={field.label}>
        {label}
      </span>
      <button
        type="button"
        className={`${field.box} ${styles.trigger}`}
        aria-labelledby={`${id} ${id}-value`}
        aria-haspopup="dialog"
        onClick={() => setOpen(true)}
      >
        <Icon name="calendar" size={18} />
        <span id={`${id}-value`}>{value ? `${day(value.from)} – ${day(value.to)}` : t('Choose dates')}</span>
      </button>
      <Dialog open={open} onClose={() => setOpen(false)} title={label}>
        {ranges.length > 0 && (
          <Chips
            label={label}
            value={known?.label ?? ''}
            onChange={(wanted) => {
              const found = ranges.find((range) => range.label === wanted)
              if (found) choose(found.range)
            }}
            items={ranges.map((range) => ({ value: range.label, label: t(range.label) }))}
          />
        )}
        <Suspense>
          <Calendar value={value} onChange={choose} />
        </Suspense>
      </Dialog>
    </div>
  )
}
