import { expect, test } from 'vitest'
import { withdrawalError } from './api.ts'

test.each([
  [{ s: 's' }, undefined],
  [{ s: 's', data: {} }, undefined],
  [{ s: 'f', m: 'Saldo tidak cukup.' }, 'Saldo tidak cukup.'],
  [{ m: 'Saldo tidak cukup.' }, 'Saldo tidak cukup.'],
  [{ s: 'f' }, ''],
  [{ errors: { amount: ['Too small.'] } }, 'Too small.']
])('a withdrawal with the response %o has the error: %s, whatever the HTTP status', (body, message) => {
  expect(withdrawalError(body, 500)?.message).toBe(message)
})
