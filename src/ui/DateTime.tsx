import { formatDateTime } from '@/core/dateTime.ts'
import { date } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'

interface Props {
  /** A text that is no ISO date shows as the site words it. */
  value: Date | string | undefined
  /** Leaves the time of day out. */
  day?: boolean
  seconds?: boolean
}

/** A time, in the player's language and zone. */
export function DateTime({ value, ...how }: Props) {
  const write = useDateTimeText()
  const time = timeOf(value)
  return time ? <time dateTime={time.toISOString()}>{write(time, how)}</time> : (value as string | undefined)
}

const timeOf = (value: Props['value']) => (typeof value === 'string' ? date(value) : value)

/** The words of a `Moment`, for a search through what stands on the screen. */
export function useDateTimeText() {
  const t = useTranslate()
  return (value: Props['value'], how: Omit<Props, 'value'> = {}) => {
    const time = timeOf(value)
    return time ? formatDateTime(time, t, how) : String(value ?? '')
  }
}
