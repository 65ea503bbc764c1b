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
export function Moment({ value, day, seconds }: Props) {
  const t = useTranslate()
  const time = typeof value === 'string' ? date(value) : value
  if (!time) return value as string | undefined
  const text = formatMoment(time, t('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'), { day, seconds })
  return <time dateTime={time.toISOString()}>{text}</time>
}
