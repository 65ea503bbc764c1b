import type { CheckInDay } from '../api.ts'

type State = 'claimed' | 'today' | 'missed' | 'locked'

export function dayState(
  { isClaimed, isToday, date }: Pick<CheckInDay, 'isClaimed' | 'isToday' | 'date'>,
  now = new Date()
): State {
  if (isClaimed) return 'claimed'
  if (isToday) return 'today'
  const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  return date && date < midnight ? 'missed' : 'locked'
}
