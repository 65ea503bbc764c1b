import { useState } from 'react'
import { type DateRange, DayPicker } from 'react-day-picker'
import { type DayRange, noonOf } from '@/core/dates.ts'
import { formatDateTime, formatMonth, formatWeekday } from '@/core/dateTime.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import styles from './Calendar.module.css'

interface Props {
  value: DayRange | undefined
  onChange: (range: DayRange) => void
}

/** Chooses a first and a last day. */
export default function Calendar({ value, onChange }: Props) {
  const t = useTranslate()
  const [picked, setPicked] = useState<DateRange | undefined>(value)
  const month = (date: Date) => formatMonth(date, t)
  const weekday = (date: Date) => formatWeekday(date, t)
  const { from, to } = picked ?? {}
  return (
    <>
      <DayPicker
        mode="range"
        dir={document.dir}
        lang={document.documentElement.lang}
        // If both days are chosen, the next tap starts a new range.
        resetOnSelect
        // Without this, a tap on the only chosen day would remove it instead.
        required
        selected={picked}
        onSelect={setPicked}
        defaultMonth={value?.to}
        startMonth={new Date(1900, 0)}
        endMonth={new Date(2100, 11)}
        fixedWeeks
        showOutsideDays
        classNames={styles}
        formatters={{
          formatCaption: month,
          formatWeekdayName: weekday
        }}
        labels={{
          labelDayButton: (date) => `${weekday(date)}, ${formatDateTime(date, t, { dayOnly: true, long: true })}`,
          labelGrid: month,
          labelWeekday: weekday,
          labelNav: () => t('Choose dates'),
          labelPrevious: () => t('Previous month'),
          labelNext: () => t('Next month')
        }}
      />
      <div className={styles.confirm}>
        <Button disabled={!from || !to} onClick={() => from && to && onChange({ from: noonOf(from), to: noonOf(to) })}>
          {t('Ok')}
        </Button>
      </div>
    </>
  )
}
