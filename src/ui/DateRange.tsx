import { useId, useState } from 'react'
import { type DayRange, dayText, type NamedRange, statementRanges } from '../core/dates.ts'
import { useConfiguration } from '../services/configuration.ts'
import { useTranslate } from '../services/language.ts'
import { Button } from './Button.tsx'
import styles from './DateRange.module.css'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { Icon } from './Icon.tsx'
import { Piece } from './Piece.tsx'

const calendar = () => import('./Calendar.tsx')

interface Props {
  label: string
  value: DayRange | undefined
  onChange: (range: DayRange) => void
  /** The ranges that one tap chooses. */
  ranges?: (now: Date) => NamedRange[]
}

const textOf = ({ from, to }: DayRange) => `${dayText(from)} - ${dayText(to)}`

/** A field for a first and a last day. A site may leave its players only the three shortest of the ready ranges. */
export function DateRange({ label, value, onChange, ranges = statementRanges }: Props) {
  const t = useTranslate()
  const id = useId()
  const more = useConfiguration(({ remote }) => remote?.moreDatePickerOptions ?? false)
  const [open, setOpen] = useState(false)
  const choose = (range: DayRange) => {
    onChange(range)
    setOpen(false)
  }
  const ready = ranges(new Date()).slice(0, more ? undefined : 3)
  const chosen = ready.find(({ range }) => value && textOf(range) === textOf(value))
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
        <span id={`${id}-value`}>{value ? textOf(value) : t('Choose dates')}</span>
      </button>
      <Dialog open={open} onClose={() => setOpen(false)} title={label}>
        <div className={styles.choice}>
          <div className={styles.ready}>
            {ready.map((one) => (
              <Button key={one.name} look={one === chosen ? 'main' : 'quiet'} onClick={() => choose(one.range)}>
                {t(one.name)}
              </Button>
            ))}
          </div>
          {more && (
            <Piece
              of={calendar}
              props={{ value, onChange: choose }}
              placeholder={<div className={styles.calendarToCome} />}
            />
          )}
        </div>
      </Dialog>
    </div>
  )
}
