import type { TextKey } from '@/locales/keys.ts'

const units: [one: TextKey, many: TextKey][] = [
  ['{count} year', '{count} years'],
  ['{count} month', '{count} months'],
  ['{count} day', '{count} days'],
  ['{count} hour', '{count} hours']
]

interface Part {
  text: TextKey
  count: number | string
}

/** A month counts as 30 days, but exactly 30 days stay days. */
export function remainingTime({ years, days, hours }: { years: number; days: number; hours: number }): Part[] {
  const months = days > 30 ? Math.floor(days / 30) : 0
  const parts = [years, months, days - months * 30, hours].flatMap((count, unit) => {
    const [one, many] = units[unit] ?? ['{count} day', '{count} days']
    return count > 0 ? [{ text: count === 1 ? one : many, count }] : []
  })
  return parts.length > 0 ? parts : [{ text: '{count} hour', count: '< 1' }]
}
