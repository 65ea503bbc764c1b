import { expect, test } from 'vitest'
import {
  errorIn,
  isInconclusive,
  isSessionLost,
  isUnexplainedServerError,
  mayMeanClosedSite,
  replyText,
  type Success
} from './envelope.ts'

test.each([
  [200, 'Unauthorized.', true],
  [401, 'You are UNAUTHORISED to do this', true],
  [200, 'Please login to proceed. Your session may have expired.', true],
  [200, 'Sorry, please LOGIN first', true],
  [200, 'Your user has login in another device. Please contact CS for any issue.', true],
  [419, 'PAGE EXPIRED DUE TO INACTIVITY', true],
  [401, 'Unauthenticated.', true],
  [200, 'Mohon login untuk melanjutkan. Sesi Anda sudah berakhir.', true],
  [200, 'Maaf, SILAHKAN MASUK kembali', true],
  [440, 'Whatever it says', true],
  [440, '', false],
  [401, 'The authorization of this payment failed', false]
])('%i "%s" ends the session: %s', (status, message, lost) => {
  expect(isSessionLost(status, message)).toBe(lost)
})

test.each([
  [{ message: 'Site under MAINTENANCE' }, true],
  [{ m: 'Website is under maintenance. All games are closed.' }, true],
  [{ message: 'Bank BCA is under maintenance', data: [] }, true],
  [{ message: 'Game under maintenance' }, false],
  [{ message: 'Maintenance is over', data: [1] }, false],
  [{ s: 's', m: 'Maintenance at night' }, false],
  [{ message: 'Internal error' }, false]
])('%o may mean that the site is closed: %s', (body, may) => expect(mayMeanClosedSite(body, 200)).toBe(may))

test.each<[string, unknown, number, string | undefined]>([
  ['data', { data: [] }, 200, undefined],
  ['data beside a message', { message: 'Welcome', data: [1] }, 200, undefined],
  ['a success that repeats the HTTP status', { status: 200, data: [] }, 200, undefined],
  ['nothing but an object', {}, 200, undefined],
  ['an empty list with a word of success', { message: 'Sukses', data: [] }, 200, undefined],
  ['a success as a letter', { s: 's', m: 'Welcome' }, 200, undefined],
  ['a success as a number', { status: 1 }, 200, undefined],
  ['an object as a text', '{"data": 5}', 200, undefined],
  ['a message alone', { message: 'No.' }, 200, 'No.'],
  ['a message beside empty data', { message: 'No.', data: [] }, 200, 'No.'],
  ['a failure beside data', { s: 'f', m: 'No.', data: {} }, 200, 'No.'],
  ['a failure without a message', { s: 'f' }, 200, ''],
  ['a gateway that gave up', { message: 'Endpoint request timed out' }, 504, ''],
  ['a success with a bad status', { s: 's' }, 500, ''],
  ['null', null, 200, ''],
  ['a list', [], 200, ''],
  ['a text', 'nonsense', 200, '']
])('%s is an error with the message: %s', (_, body, status, message) => {
  expect(errorIn(body, status)?.message).toBe(message)
})

test('the message of a form is its first error, and the others are details', () => {
  const errors = { email: ['Unknown address'], phone: ['Too short'] }
  expect(errorIn({ s: 'f', m: '', errors }, 422)).toEqual({ message: 'Unknown address', details: ['Too short'] })
})

test.each<[Success, unknown, number, string | undefined]>([
  ['noMessage', { message: 'No.', data: [1] }, 200, 'No.'],
  ['httpStatus', { message: 'Saved.' }, 200, undefined],
  ['httpStatus', { message: 'No.' }, 422, 'No.'],
  ['stated', { s: 's' }, 200, undefined],
  ['stated', { data: [1] }, 200, ''],
  ['data', { s: 's', data: {} }, 200, ''],
  ['data', { message: 'Welcome', data: { name: 'Sari' } }, 200, undefined],
  ['any', { message: 'No.' }, 500, undefined],
  ['anyData', { s: 'f', data: [1] }, 422, undefined],
  ['anyData', { s: 'f', m: 'No.', data: [] }, 200, 'No.'],
  ['any', [], 200, '']
])('by the rule "%s" %o with status %i has the error: %s', (success, body, status, message) => {
  expect(errorIn(body, status, success)?.message).toBe(message)
})

test.each<[string, unknown, Success | undefined, boolean]>([
  ['a bare value', true, undefined, true],
  ['nothing, if only an explicit success counts', {}, 'stated', true],
  ['nothing, if that is a success', {}, 'httpStatus', false],
  ['an error without a reason', { s: 'f' }, 'stated', false],
  ['a reason', { message: 'No.' }, 'stated', false]
])('after %s it is unknown whether money has moved: %s', (_, body, success, isUnknown) => {
  expect(isInconclusive(body, 200, success)).toBe(isUnknown)
})

test.each([
  [504, { message: 'Endpoint request timed out' }, true],
  [502, { s: 'f', m: 'No.' }, true],
  [500, {}, true],
  [500, undefined, true],
  [503, { status: 503, message: 'Service Unavailable' }, true],
  [500, { s: 'f', m: 'Your balance is too low' }, false],
  [500, { errors: { amount: ['Too small'] } }, false],
  [422, { message: 'No.' }, false]
])('a %i with %o leaves open what became of the request: %s', (status, body, isUnknown) => {
  expect(isUnexplainedServerError(body, status)).toBe(isUnknown)
})

test.each([
  [true, 'true'],
  [1, 'true'],
  ['" yes "', 'true'],
  ['0', 'false'],
  ['"Saldo tidak cukup"', 'Saldo tidak cukup'],
  [{ s: 'f', m: 'Saldo tidak cukup' }, 'Saldo tidak cukup'],
  [[], '']
])('the bare reply %o means "%s"', (body, reply) => {
  expect(replyText(body)).toBe(reply)
})
