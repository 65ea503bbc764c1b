import { formatMoment } from '@/core/moment.ts'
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
export function Moment({ value, ...how }: Props) {
  const write = useMomentText()
  const time = timeOf(value)
  return time ? <time dateTime={time.toISOString()}>{write(time, how)}</time> : (value as string | undefined)
}

const timeOf = (value: Props['value']) => (typeof value === 'string' ? date(value) : value)

/** The words of a `Moment`, for a search through what stands on the screen. */
export function useMomentText() {
  const t = useTranslate()
  return (value: Props['value'], how: Omit<Props, 'value'> = {}) => {
    const time = timeOf(value)
    return time ? formatMoment(time, t, how) : String(value ?? '')
  }
}
