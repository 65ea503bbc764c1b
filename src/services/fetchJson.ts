import { onPhone } from './platform.ts'

/** Nobody answered: there is no network, no server, or no answer in time. */
export class NetworkError extends Error {
  /** What was sent may have arrived all the same. */
  readonly mayHaveArrived: boolean

  constructor(reason: string, mayHaveArrived = false) {
    super(reason)
    this.mayHaveArrived = mayHaveArrived
  }
}

let questions = new AbortController()

/** What was asked of a network that has gone gets no answer from the next one. */
export function abortReads(): void {
  questions.abort()
  questions = new AbortController()
}

/** With these the phone says that it never came to the server. */
const neverLeft = /^(UnknownHost|Connect|NoRouteToHost)Exception$/

const isUnanswered = ({ name, code }: Error & { code?: unknown }) =>
  name === 'TimeoutError' || (typeof code === 'string' && !neverLeft.test(code))

/**
 * One exchange with a server. Any status is an answer; a body that is no JSON is undefined. What only reads ends when the
 * network changes; the caller of anything else has to know whether it arrived.
 */
export async function fetchJson(url: string, init: RequestInit, limit: number, onlyReads = init.method !== 'POST') {
  const timeout = AbortSignal.timeout(limit)
  const signal = onlyReads ? AbortSignal.any([timeout, questions.signal]) : timeout
  // What a phone sends by itself heeds no signal and would wait for ever.
  const late = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const isGetWithEffect = !onlyReads && init.method !== 'POST'
  // Android repeats a GET when the connection breaks before the response. `patches/capacitor-android.patch` reads this.
  const headers = onPhone && isGetWithEffect ? { ...init.headers, 'x-cap-send-once': 'true' } : init.headers
  const answered = async () => {
    const answer = await fetch(url, { ...init, headers, signal })
    const body: unknown = await answer.json().catch((failure: Error) => {
      if (failure instanceof SyntaxError) return undefined
      throw failure
    })
    return { status: answer.status, body }
  }
  // Phones and browsers each have errors of their own for this.
  return Promise.race([answered(), late]).catch((failure: Error) => {
    // The reason why a GET failed is not reported.
    throw new NetworkError(failure.name, isUnanswered(failure) || (isGetWithEffect && navigator.onLine))
  })
}
