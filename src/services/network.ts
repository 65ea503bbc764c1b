import { Network } from '@capacitor/network'
import { onPhone } from './platform.ts'

/** Calls back each time the phone gets its network back. Returns how to stop. */
export function onNetworkReturn(callback: () => void): () => void {
  if (!onPhone) {
    window.addEventListener('online', callback)
    return () => window.removeEventListener('online', callback)
  }
  const listener = Network.addListener('networkStatusChange', ({ connected }) => {
    if (connected) callback()
  })
  return () => void listener.then((handle) => handle.remove())
}
