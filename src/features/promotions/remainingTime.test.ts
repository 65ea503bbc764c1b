import { expect, test } from 'vitest'
import { remainingTime } from './remainingTime.ts'

test.each([
  [{ years: 1, days: 5, hours: 3 }, '1 year 5 days 3 hours'],
  [{ years: 0, days: 30, hours: 0 }, '30 days'],
  [{ years: 0, days: 31, hours: 0 }, '1 month 1 day'],
  [{ years: 0, days: 60, hours: 1 }, '2 months 1 hour'],
  [{ years: 0, days: 0, hours: 0 }, '< 1 hour']
])('%o shows as "%s"', (left, shown) => {
  const texts = remainingTime(left).map(({ text, count }) => text.replace('{count}', String(count)))
  expect(texts.join(' ')).toBe(shown)
})
