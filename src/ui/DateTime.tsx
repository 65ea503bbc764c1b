import { formatDateTime } from '@/core/dateTime.ts'
import { date } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'

interface Props {
  /** A text that is not an ISO date is shown as it is. */
  value: Date | string | undefined
  /** Shows the day without the time. */
  dayOnly?: boolean
  seconds?: boolean
}

/** In the player's language and time zone. */
export function DateTime({ value, ...options }: Props) {
  const dateTimeText = useDateTimeText()
  const time = timeOf(value)
  return time ? <time dateTime={time.toISOString()}>{dateTimeText(time, options)}</time> : (value as string | undefined)
}

const timeOf = (value: Props['value']) => (typeof value === 'string' ? date(value) : value)

/** The text of a `DateTime`, so that a search finds what is on the screen. */
export function useDateTimeText() {
  const t = useTranslate()
  return (value: Props['value'], options: Omit<Props, 'value'> = {}) => {
    const time = timeOf(value)
    return time ? formatDateTime(time, t, options) : String(value ?? '')
  }
}
