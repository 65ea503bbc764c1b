import { expect, test } from 'vitest'
import {
  isSessionLost,
  isSiteClosed,
  refusalByMessage,
  refusalByStatus,
  refusalOf,
  refusalUnlessSaid
} from './envelope.ts'

test.each([
  [200, 'Unauthorized.', true],
  [401, 'You are UNAUTHORISED to do this', true],
  [200, 'Please login to proceed. Your session may have expired.', true],
  [200, 'Sorry, please LOGIN first', true],
  [200, 'Your user has login in another device. Please contact CS for any issue.', true],
  [419, 'Page expired due to inactivity. Please refresh page and try again.', true],
  [200, 'Mohon login untuk melanjutkan. Sesi Anda sudah berakhir.', true],
  [200, 'Maaf, SILAHKAN MASUK kembali', true],
  [440, 'Whatever it says', true],
  [440, '', false],
  [401, 'The authorization of this payment failed', false]
])('%i "%s" ends the session: %s', (status, message, lost) => {
  expect(isSessionLost(status, message)).toBe(lost)
})

test.each([
  ['Site under MAINTENANCE', true],
  ['Game under maintenance', false],
  ['Bank Nusa is under maintenance', false],
  ['Internal error', false]
])('"%s" closes the site: %s', (message, closed) => expect(isSiteClosed(message)).toBe(closed))

test.each<[string, unknown, number, string | undefined]>([
  ['data', { data: [] }, 200, undefined],
  ['data beside a message', { message: 'Welcome', data: {} }, 200, undefined],
  ['nothing but an object', {}, 200, undefined],
  ['a success in words', { s: 's', m: 'Welcome' }, 200, undefined],
  ['a success in figures', { status: 1 }, 200, undefined],
  ['an object as a text', '{"data": 5}', 200, undefined],
  ['a message alone', { message: 'No.' }, 200, 'No.'],
  ['a failure beside data', { s: 'f', m: 'No.', data: {} }, 200, 'No.'],
  ['a failure without a word', { s: 'f' }, 200, ''],
  ['a success with a bad status', { s: 's' }, 500, ''],
  ['null', null, 200, ''],
  ['a list', [], 200, ''],
  ['a text', 'nonsense', 200, '']
])('%s is a refusal with the message: %s', (_, body, status, message) => {
  expect(refusalOf(body, status)?.message).toBe(message)
})

test('a form is told its first complaint, and the others besides', () => {
  const errors = { email: ['Unknown address'], phone: ['Too short'] }
  expect(refusalOf({ s: 'f', m: '', errors }, 422)).toEqual({ message: 'Unknown address', details: ['Too short'] })
})

test('some endpoints have rules of their own', () => {
  expect(refusalByMessage({ message: 'No.', data: {} }, 200)?.message).toBe('No.')
  expect(refusalByStatus({ message: 'Saved.' }, 200)).toBeUndefined()
  expect(refusalByStatus({ message: 'No.' }, 422)?.message).toBe('No.')
  expect(refusalUnlessSaid({ s: 's' }, 200)).toBeUndefined()
  expect(refusalUnlessSaid({ data: {} }, 200)?.message).toBe('')
})
