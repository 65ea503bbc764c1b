import { afterEach, expect, test, vi } from 'vitest'
import { fetchJson, NetworkError } from './fetchJson.ts'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['never ends, whatever its signal says', () => new Promise(() => {})],
  ['fails in the way of the phone', () => Promise.reject(new Error('Unable to resolve host'))],
  ['breaks off', async () => ({ status: 200, json: () => Promise.reject(new TypeError('network error')) })]
])('a request that %s counts as unanswered', async (_, fetch) => {
  vi.stubGlobal('fetch', fetch)
  await expect(fetchJson('https://site.example', {}, 20)).rejects.toBeInstanceOf(NetworkError)
})

test.each([
  ['was not waited for any longer', () => new Promise(() => {}), true],
  ['lost its connection', () => Promise.reject({ code: 'SocketException' }), true],
  ['found no server', () => Promise.reject({ code: 'UnknownHostException' }), false]
])('what %s may have arrived: %s', async (_, fetch, mayHaveArrived) => {
  vi.stubGlobal('fetch', fetch)
  const sent = fetchJson('https://site.example', { method: 'POST' }, 20)
  await expect(sent).rejects.toMatchObject({ mayHaveArrived })
})

test.each([
  [true, true],
  [false, false]
])('a GET that changes something may have arrived, unless the device is offline (online: %s)', async (onLine, may) => {
  vi.stubGlobal('navigator', { onLine })
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')))
  const sent = fetchJson('https://site.example', { method: 'GET' }, 20, false)
  await expect(sent).rejects.toMatchObject({ mayHaveArrived: may })
})

test('an answer that is no JSON is an answer without a body', async () => {
  vi.stubGlobal('fetch', async () => new Response('<h1>Bad gateway</h1>', { status: 502 }))
  expect(await fetchJson('https://site.example', {}, 1000)).toEqual({ status: 502, body: undefined })
})
