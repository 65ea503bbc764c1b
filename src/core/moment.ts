interface How {
  /** Leaves the time of day out. */
  day?: boolean
  seconds?: boolean
  now?: Date
}

/**
 * "7 Mar, 09:41"; of other years "7 Mar 2025, 09:41". The months come from our own texts: the phone's formatter takes 30 ms
 * to wake up, and a home screen shows such times.
 */
export function formatMoment(time: Date, months: string, { day, seconds, now = new Date() }: How = {}): string {
  const two = (part: number) => String(part).padStart(2, '0')
  const year = time.getFullYear() === now.getFullYear() ? '' : ` ${time.getFullYear()}`
  const date = `${time.getDate()} ${months.split(' ')[time.getMonth()]}${year}`
  if (day) return date
  const clock = [time.getHours(), time.getMinutes(), ...(seconds ? [time.getSeconds()] : [])]
  return `${date}, ${clock.map(two).join(':')}`
}
