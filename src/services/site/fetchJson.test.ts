import { afterEach, expect, test, vi } from 'vitest'
import { fetchJson, NetworkError } from './fetchJson.ts'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test.each([
  ['ignores its signal and never ends', () => new Promise(() => {})],
  ['fails with an error of Android', () => Promise.reject(new Error('Unable to resolve host'))],
  ['breaks off', async () => new Response(new ReadableStream({ pull: () => Promise.reject(new TypeError('lost')) }))]
])('a request that %s rejects with a NetworkError', async (_, fetch) => {
  vi.stubGlobal('fetch', fetch)
  await expect(fetchJson('https://site.example', {}, 20)).rejects.toBeInstanceOf(NetworkError)
})

test.each([
  ['timed out', () => new Promise(() => {}), true],
  ['lost its connection', () => Promise.reject({ code: 'SocketException' }), true],
  ['found no server', () => Promise.reject({ code: 'UnknownHostException' }), false],
  ['found a foreign certificate', () => Promise.reject({ code: 'SSLHandshakeException' }), false]
])('a POST that %s may have arrived: %s', async (_, fetch, mayHaveArrived) => {
  vi.stubGlobal('fetch', fetch)
  const sent = fetchJson('https://site.example', { method: 'POST' }, 20)
  await expect(sent).rejects.toMatchObject({ mayHaveArrived })
})

test.each([
  [true, true],
  [false, false]
])('a GET that changes something may have arrived, unless the device was offline (online: %s)', async (onLine, may) => {
  const device = { onLine }
  vi.stubGlobal('navigator', device)
  vi.stubGlobal('fetch', () => {
    device.onLine = false
    return Promise.reject(new TypeError('Failed to fetch'))
  })
  const sent = fetchJson('https://site.example', { method: 'GET' }, 20, false)
  await expect(sent).rejects.toMatchObject({ mayHaveArrived: may })
})

test('a response that is not JSON has no body', async () => {
  vi.stubGlobal('fetch', async () => new Response('<h1>Bad gateway</h1>', { status: 502 }))
  expect(await fetchJson('https://site.example', {}, 1000)).toEqual({ status: 502, body: undefined })
})

/** A response that arrives in pieces, after the given seconds of silence each. */
const slowResponse = (...pauses: number[]) =>
  new Response(
    new ReadableStream({
      async pull(controller) {
        const pause = pauses.shift()
        if (pause === undefined) return controller.close()
        await new Promise((resolve) => setTimeout(resolve, pause * 1000))
        controller.enqueue(new TextEncoder().encode(pauses.length > 0 ? ' ' : '7'))
      }
    })
  )

test('a large response may take minutes, but there may be only 30 s of silence', async () => {
  vi.useFakeTimers()
  vi.stubGlobal(
    'fetch',
    vi
      .fn()
      .mockResolvedValueOnce(slowResponse(25, 25, 25))
      .mockResolvedValue(slowResponse(1, 35))
  )
  const large = fetchJson('https://site.example', {}, 30_000)
  await vi.advanceTimersByTimeAsync(80_000)
  expect(await large).toEqual({ status: 200, body: 7 })
  const silent = expect(fetchJson('https://site.example', {}, 30_000)).rejects.toThrow('TimeoutError')
  await vi.advanceTimersByTimeAsync(32_000)
  await silent
})

test('a response that arrives while Android has stopped the app counts', async () => {
  vi.useFakeTimers()
  const { promise, resolve } = Promise.withResolvers<Response>()
  vi.stubGlobal('fetch', () => promise)
  const response = fetchJson('https://site.example', { method: 'POST' }, 30_000)
  // The app goes on after ten minutes, and the timer of the app is the first that it runs.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 600_000)
  await vi.advanceTimersByTimeAsync(30_000)
  resolve(Response.json({ s: 's' }))
  expect(await response).toMatchObject({ body: { s: 's' } })
})
