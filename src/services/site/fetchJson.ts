import { onPhone } from '../phone/platform.ts'

/** There is no network, no server, or no response in time. */
export class NetworkError extends Error {
  /** The server may have received the request all the same. */
  readonly mayHaveArrived: boolean

  constructor(reason: string, mayHaveArrived = false) {
    super(reason)
    this.mayHaveArrived = mayHaveArrived
  }
}

/** Aborts the pending requests that can be repeated. */
let repeatable = new AbortController()

/** Call this after a change of network: requests over the old one get no response. */
export function abortRepeatable(): void {
  repeatable.abort()
  repeatable = new AbortController()
}

/**
 * With these errors of Android, the request has not reached the server. A Wi-Fi with a page for signing in, for example, has
 * a foreign certificate.
 */
const connectionErrors = /^(UnknownHost|Connect|NoRouteToHost|SSLHandshake|SSLPeerUnverified)Exception$/

/**
 * Browsers give no error code, and Android gives none for a GET. `mayBeSent` decides about those. It is from before the request:
 * the network can also be lost after the request has reached the server.
 */
const wasSent = ({ name, code }: Error & { code?: unknown }, mayBeSent: boolean) =>
  name === 'TimeoutError' || (typeof code === 'string' ? !connectionErrors.test(code) : mayBeSent)

/** Aborts its signal unless `wait` is called again in time. */
function createTimeout() {
  const controller = new AbortController()
  const abort = () => controller.abort(new DOMException('No response', 'TimeoutError'))
  let timer: ReturnType<typeof setTimeout> | undefined
  const wait = (milliseconds: number): void => {
    clearTimeout(timer)
    const end = performance.now() + milliseconds
    timer = setTimeout(() => {
      // If Android has stopped the app meanwhile, the response may be there, but the app has not read it yet.
      if (performance.now() > end + 2000) timer = setTimeout(abort, 1000)
      else abort()
    }, milliseconds)
  }
  return { signal: controller.signal, wait, stop: () => clearTimeout(timer) }
}

/**
 * Resolves with any status. A body that is not JSON becomes undefined. `timeout` is how long there may be silence: a large
 * response on a slow line takes longer. A change of network aborts only repeatable requests: for all others, the caller has
 * to know whether they arrived.
 */
export async function fetchJson(
  url: string,
  init: RequestInit,
  timeout: number,
  isRepeatable = init.method !== 'POST'
) {
  // On a phone, the app gets a response in large pieces, and the one to a POST all at once. So Android itself ends the request
  // after 30 s of silence (`patches/capacitor-android.patch`), and the app waits longer. The response to a change is small, so
  // there `timeout` holds for all of it.
  const dataTimeout = onPhone ? 120_000 : timeout
  const { signal: silence, wait, stop } = createTimeout()
  wait(onPhone && isRepeatable && init.method === 'POST' ? dataTimeout : timeout)
  const mayBeSent = !isRepeatable && navigator.onLine
  const signal = isRepeatable ? AbortSignal.any([silence, repeatable.signal]) : silence
  // On a phone, Capacitor sends the request and ignores the signal. Reject here, or the caller waits for ever.
  const aborted = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const isChangeByGet = !isRepeatable && init.method !== 'POST'
  // Android repeats a GET if the connection breaks before the response. `patches/capacitor-android.patch` reads this
  // header.
  const headers = onPhone && isChangeByGet ? { ...init.headers, 'x-cap-send-once': 'true' } : init.headers
  const send = async () => {
    const { status, body } = await fetch(url, { ...init, headers, signal })
    wait(dataTimeout)
    const progress = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(data, controller) {
        wait(dataTimeout)
        controller.enqueue(data)
      }
    })
    const json: unknown = await new Response(body?.pipeThrough(progress)).json().catch((failure: Error) => {
      if (failure instanceof SyntaxError) return undefined
      throw failure
    })
    return { status, body: json }
  }
  // Phones and browsers throw different errors. The callers only know `NetworkError`.
  return Promise.race([send(), aborted])
    .catch((failure: Error & { code?: unknown }) => {
      const reason = failure.code === 'SocketTimeoutException' ? 'TimeoutError' : failure.name
      throw new NetworkError(reason, wasSent(failure, mayBeSent))
    })
    .finally(stop)
}
