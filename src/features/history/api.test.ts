import { expect, test } from 'vitest'
import { statementFields } from './api.ts'

const from = new Date(2025, 2, 5, 10, 15, 30, 250).toISOString()
const to = new Date(2025, 2, 7).toISOString()

test.each([
  ['games', from, to, '2025-03-05 03:15:30.250Z', '2025-03-07 17:00:00.000Z'],
  ['transactions', from, to, '2025-03-04 03:15:30.250Z', '2025-03-06 17:00:00.000Z'],
  ['transactions', to, from, '2025-03-04 03:15:30.250Z', '2025-03-06 17:00:00.000Z']
] as const)('the statement of %s from %s to %s', (kind, from, to, start_date, end_date) => {
  expect(statementFields({ kind, from, to })).toMatchObject({ start_date, end_date })
})
