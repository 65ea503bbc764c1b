import { afterEach, expect, test, vi } from 'vitest'
import { fetchJson, NetworkError } from './fetchJson.ts'

afterEach(() => vi.unstubAllGlobals())

test.each([
  ['ignores its signal and never ends', () => new Promise(() => {})],
  ['fails with an error of Android', () => Promise.reject(new Error('Unable to resolve host'))],
  ['breaks off', async () => ({ status: 200, json: () => Promise.reject(new TypeError('network error')) })]
])('a request that %s rejects with a NetworkError', async (_, fetch) => {
  vi.stubGlobal('fetch', fetch)
  await expect(fetchJson('https://site.example', {}, 20)).rejects.toBeInstanceOf(NetworkError)
})

test.each([
  ['timed out', () => new Promise(() => {}), true],
  ['lost its connection', () => Promise.reject({ code: 'SocketException' }), true],
  ['found no server', () => Promise.reject({ code: 'UnknownHostException' }), false]
])('a POST that %s may have arrived: %s', async (_, fetch, mayHaveArrived) => {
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

test('a response that is not JSON has no body', async () => {
  vi.stubGlobal('fetch', async () => new Response('<h1>Bad gateway</h1>', { status: 502 }))
  expect(await fetchJson('https://site.example', {}, 1000)).toEqual({ status: 502, body: undefined })
})
