/** Nobody answered: there is no network, no server, or no answer in time. */
export class Unreachable extends Error {}

/** One exchange with a server. Any status is an answer; a body that is no JSON is undefined. */
export async function exchange(url: string, init: RequestInit, patience: number) {
  const signal = AbortSignal.timeout(patience)
  // What a phone sends by itself heeds no signal and would wait for ever.
  const late = new Promise<never>((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)))
  const answered = async () => {
    const answer = await fetch(url, { ...init, signal })
    const body: unknown = await answer.json().catch((failure: Error) => {
      if (failure instanceof SyntaxError) return undefined
      throw failure
    })
    return { status: answer.status, body }
  }
  // Phones and browsers each have errors of their own for this.
  return Promise.race([answered(), late]).catch((failure: Error) => {
    throw new Unreachable(failure.name)
  })
}
