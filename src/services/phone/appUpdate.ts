import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'
import { loadableUrl } from '../configuration.ts'
import { onPhone } from './platform.ts'

/** In bytes. */
interface Progress {
  received: number
  total: number
}

interface Plugin {
  /** Rejects if the download is incomplete. */
  download: (options: { url: string }) => Promise<void>
  /**
   * Android asks the player first. Rejects if the phone does not install the package, for example for lack of space. With
   * the code "PACKAGE_MISSING", it has to be downloaded again.
   */
  install: () => Promise<void>
  addListener: (event: 'progress', listener: (progress: Progress) => void) => Promise<PluginListenerHandle>
}

const plugin = registerPlugin<Plugin>('AppUpdate')

/**
 * Downloads the package of a new version and returns the function that installs it. `onProgress` gets a number from 0
 * to 1, and is not called if the length of the package is unknown.
 */
export const fetchUpdate = (address: string, onProgress: (share: number) => void): Promise<() => Promise<void>> =>
  (onPhone ? fetchOnPhone : fetchInBrowser)(loadableUrl(address), ({ received, total }) => {
    if (total > 0) onProgress(received / total)
  })

async function fetchOnPhone(url: string, onProgress: (progress: Progress) => void): Promise<() => Promise<void>> {
  const listener = await plugin.addListener('progress', onProgress)
  await plugin.download({ url }).finally(() => listener.remove())
  return () => plugin.install()
}

/** A browser cannot install the package, so the returned function saves it as a file. */
async function fetchInBrowser(address: string, onProgress: (progress: Progress) => void): Promise<() => Promise<void>> {
  const response = await fetch(address, { credentials: 'omit' })
  if (!response.ok || !response.body) throw new Error(`The download failed with status ${response.status}`)
  const total = Number(response.headers.get('content-length'))
  let received = 0
  const count = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
    transform(chunk, controller) {
      received += chunk.length
      onProgress({ received, total })
      controller.enqueue(chunk)
    }
  })
  const file = await new Response(response.body.pipeThrough(count)).blob()
  if (total > 0 && file.size !== total) throw new Error('The download is incomplete')
  return async () => {
    const href = URL.createObjectURL(file)
    const download = new URL(address).pathname.split('/').at(-1)
    Object.assign(document.createElement('a'), { href, download }).click()
    setTimeout(() => URL.revokeObjectURL(href), 60_000)
  }
}
