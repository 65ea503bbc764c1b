import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'
import { loadableUrl } from './configuration.ts'
import { onPhone } from './platform.ts'

interface Plugin {
  /** Fetches a package. Rejects unless all of it has come. */
  download: (options: { url: string }) => Promise<void>
  /** Asks the player, then puts it in the app's place. Rejects a package that is not a newer form of this very app. */
  install: () => Promise<void>
  addListener: (
    event: 'progress',
    listener: (progress: { received: number; total: number }) => void
  ) => Promise<PluginListenerHandle>
}

const plugin = registerPlugin<Plugin>('AppUpdate')

/** Tells how much has come, from 0 to 1, where the length is known. */
type OnProgress = (share: number) => void

/** Fetches the package of a new version, and gives how to install it. What is not whole is none. */
export const fetchUpdate = (address: string, onProgress: OnProgress): Promise<() => Promise<void>> =>
  (onPhone ? fetchOnPhone : fetchInBrowser)(loadableUrl(address), ({ received, total }) => {
    if (total > 0) onProgress(received / total)
  })

type OnBytes = (progress: { received: number; total: number }) => void

async function fetchOnPhone(url: string, onBytes: OnBytes): Promise<() => Promise<void>> {
  const listener = await plugin.addListener('progress', onBytes)
  await plugin.download({ url }).finally(() => listener.remove())
  return () => plugin.install()
}

/** A browser can only keep the package. */
async function fetchInBrowser(address: string, onBytes: OnBytes): Promise<() => Promise<void>> {
  const answer = await fetch(address, { credentials: 'omit' })
  if (!answer.ok || !answer.body) throw new Error(`The package was answered with ${answer.status}`)
  const total = Number(answer.headers.get('content-length'))
  let received = 0
  const count = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(piece, rest) {
      received += piece.length
      onBytes({ received, total })
      rest.enqueue(piece)
    }
  })
  const file = await new Response(answer.body.pipeThrough(count)).blob()
  if (total > 0 && file.size !== total) throw new Error('The package was cut')
  return async () => {
    const href = URL.createObjectURL(file)
    const download = new URL(address).pathname.split('/').at(-1)
    Object.assign(document.createElement('a'), { href, download }).click()
    setTimeout(() => URL.revokeObjectURL(href), 60_000)
  }
}
