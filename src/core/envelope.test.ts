import { expect, test } from 'vitest'
import { isSessionLost, isSiteClosed, readOutcome, readStatus } from './envelope.ts'

test.each([
  [200, 'Unauthorized.', true],
  [401, 'You are UNAUTHORISED to do this', true],
  [200, 'Please login to proceed. Your session may have expired.', true],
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
  ['Internal error', false]
])('"%s" closes the site: %s', (message, closed) => expect(isSiteClosed(message)).toBe(closed))

test.each([
  [
    'the short form',
    { s: 's', m: 'Welcome', action: 'validate-pin' },
    { ok: true, message: 'Welcome', action: 'validate-pin' }
  ],
  ['the long form', { status: 'success', message: 'Welcome' }, { ok: true, message: 'Welcome' }],
  [
    'the first complaint of a form',
    { s: 'f', m: '', errors: { email: ['Unknown address'] } },
    { ok: false, message: 'Unknown address' }
  ],
  ['a bare error', { error: 'Too many tries' }, { ok: false, message: 'Too many tries' }],
  ['no object at all', 'nonsense', { ok: false, message: '' }]
])('a status answer: %s', (_, body, read) => {
  expect(readStatus(body)).toMatchObject(read)
})

test.each([
  ['nothing more than 200', 200, {}, true],
  ['200 and a failure', 200, { s: 'f', m: 'No.' }, false],
  ['200 and a success', 200, { status: 'success' }, true],
  ['a refusal', 422, { message: 'No.' }, false],
  ['an error that calls itself a success', 500, { s: 's' }, false]
])('an outcome told by %s', (_, status, body, ok) => {
  expect(readOutcome(body, status).ok).toBe(ok)
})
