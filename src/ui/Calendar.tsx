import 'react-day-picker/style.css'
import { useState } from 'react'
import { type DateRange, DayPicker } from 'react-day-picker'
import type { DayRange } from '../core/dates.ts'
import { useTranslate } from '../services/language.ts'
import { Button } from './Button.tsx'

interface Props {
  value: DayRange | undefined
  onChange: (range: DayRange) => void
}

export default function Calendar({ value, onChange }: Props) {
  const t = useTranslate()
  const [picked, setPicked] = useState<DateRange | undefined>(value)
  return (
    <>
      <DayPicker mode="range" selected={picked} onSelect={setPicked} defaultMonth={value?.to} />
      <Button
        disabled={!picked?.from || !picked.to}
        onClick={() => picked?.from && picked.to && onChange({ from: picked.from, to: picked.to })}
      >
        {t('Ok')}
      </Button>
    </>
  )
}
