import { onPhone } from './platform.ts'

/** There is no network, no server, or no response in time. */
export class NetworkError extends Error {
  /** The server may have received the request all the same. */
  readonly mayHaveArrived: boolean

  constructor(reason: string, mayHaveArrived = false) {
    super(reason)
    this.mayHaveArrived = mayHaveArrived
  }
}

let reads = new AbortController()

/** Call this after a change of network: requests over the old one get no response. */
export function abortReads(): void {
  reads.abort()
  reads = new AbortController()
}

/** With these errors of Android, the request has not reached the server. */
const connectionErrors = /^(UnknownHost|Connect|NoRouteToHost)Exception$/

/** Browsers give no error code, and Android gives none for a GET. Then a change may have arrived unless the device is offline. */
const wasSent = ({ name, code }: Error & { code?: unknown }, onlyReads: boolean) =>
  name === 'TimeoutError' || (typeof code === 'string' ? !connectionErrors.test(code) : !onlyReads && navigator.onLine)

/**
 * Resolves with any status. A body that is not JSON becomes undefined. A change of network aborts only reads: for all other
 * requests, the caller has to know whether they arrived.
 */
export async function fetchJson(url: string, init: RequestInit, timeout: number, onlyReads = init.method !== 'POST') {
  const timeLimit = AbortSignal.timeout(timeout)
  const signal = onlyReads ? AbortSignal.any([timeLimit, reads.signal]) : timeLimit
  // On a phone, Capacitor sends the request and ignores the signal. Reject here, or the caller waits for ever.
  const aborted = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const isGetWithEffect = !onlyReads && init.method !== 'POST'
  // Android repeats a GET if the connection breaks before the response. `patches/capacitor-android.patch` reads this
  // header.
  const headers = onPhone && isGetWithEffect ? { ...init.headers, 'x-cap-send-once': 'true' } : init.headers
  const send = async () => {
    const response = await fetch(url, { ...init, headers, signal })
    const body: unknown = await response.json().catch((failure: Error) => {
      if (failure instanceof SyntaxError) return undefined
      throw failure
    })
    return { status: response.status, body }
  }
  // Phones and browsers throw different errors. The callers only know `NetworkError`.
  return Promise.race([send(), aborted]).catch((failure: Error) => {
    throw new NetworkError(failure.name, wasSent(failure, onlyReads))
  })
}
