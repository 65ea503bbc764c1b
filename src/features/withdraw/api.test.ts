import { expect, test } from 'vitest'
import { withdrawalError } from './api.ts'

const unclear = /^No answer came/

test.each([
  ['a yes', { s: 's', m: 'Diproses.' }, undefined],
  ['a yes beside data', { s: 's', data: {} }, undefined],
  ['a yes with the status of a failure', { s: 's' }, undefined],
  ['a no', { s: 'f', m: 'Saldo tidak cukup.' }, /^Saldo tidak cukup.$/],
  ['a no without a reason', { s: 'f' }, /^Unable to Withdraw/],
  ['a complaint', { message: 'Invalid.', errors: { amount: ['Too small.'] } }, /^Invalid.$/],
  ['a complaint without a message', { errors: { amount: ['Too small.'] } }, /^Too small.$/],
  ['a no in the words of other answers', { status: 'error' }, /^Unable to Withdraw/],
  ['neither yes nor no', { data: { UserBankInfo: [] } }, unclear],
  ['nothing', null, unclear],
  ['a text', 'ok', unclear]
])('an answer to a withdrawal that is %s', (_, body, message) => {
  const refusal = withdrawalError(body, 500)
  if (message) expect(refusal?.message).toMatch(message)
  else expect(refusal).toBeUndefined()
})
