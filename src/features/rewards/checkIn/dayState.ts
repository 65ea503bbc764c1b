import type { CheckInDay } from '../api.ts'

type State = 'claimed' | 'today' | 'missed' | 'locked'

/** A day that has been used up, or not, is past; of the others only today's can be taken. */
export function dayState(
  { isClaimed, isToday, date }: Pick<CheckInDay, 'isClaimed' | 'isToday' | 'date'>,
  now = new Date()
): State {
  if (isClaimed) return 'claimed'
  if (isToday) return 'today'
  const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  return date && date < midnight ? 'missed' : 'locked'
}
