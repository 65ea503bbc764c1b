import { expect, test, vi } from 'vitest'
import { inCookieSession, startCookieSession } from './cookieSession.ts'

/** Returns a function for each request that has gone out. It responds to that request. */
function sendRequests(count: number) {
  const responses: (() => void)[] = []
  for (let index = 0; index < count; index += 1)
    void inCookieSession(() => new Promise<void>((resolve) => responses.push(resolve)))
  return responses
}

const minutes = 60_000

test('the first request after a long pause goes alone, and the others follow its response or after 5 s', async () => {
  vi.useFakeTimers()
  startCookieSession('https://site.example/')
  const first = sendRequests(3)
  await vi.advanceTimersByTimeAsync(1000)
  expect(first).toHaveLength(1)
  first[0]?.()
  await vi.advanceTimersByTimeAsync(0)
  expect(first).toHaveLength(3)
  first[1]?.()
  await vi.advanceTimersByTimeAsync(20 * minutes)
  expect(sendRequests(3)).toHaveLength(3)

  // The clock of the phone is set back during the pause.
  vi.setSystemTime(Date.now() - 120 * minutes)
  const silent = sendRequests(3)
  await vi.advanceTimersByTimeAsync(4000)
  expect(silent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(1000)
  expect(silent).toHaveLength(3)
})
