import { type ConnectionStatus, Network } from '@capacitor/network'
import { useEffect, useState } from 'react'
import { onPhone } from './platform.ts'

/** Android may call a network "not connected" although it reaches the site, so only its type counts. */
const isThere = ({ connectionType }: ConnectionStatus) => connectionType !== 'none'

/** Returns a function that removes the listener. */
function onNetworkChange(callback: (connected: boolean) => void): () => void {
  if (!onPhone) {
    const report = () => callback(navigator.onLine)
    window.addEventListener('online', report)
    window.addEventListener('offline', report)
    return () => {
      window.removeEventListener('online', report)
      window.removeEventListener('offline', report)
    }
  }
  let lastStatus = ''
  // Some phones first report the current status, which is no change.
  void Network.getStatus().then((status) => {
    lastStatus ||= JSON.stringify(status)
  })
  const listener = Network.addListener('networkStatusChange', (status) => {
    const newStatus = JSON.stringify(status)
    // Android also sends this event when only the signal strength has changed.
    if (newStatus !== lastStatus) callback(isThere(status))
    lastStatus = newStatus
  })
  return () => void listener.then((handle) => handle.remove())
}

export const onNetworkReturn = (callback: () => void): (() => void) =>
  onNetworkChange((connected) => connected && callback())

const isConnected = async () => (onPhone ? isThere(await Network.getStatus()) : navigator.onLine)

/** `lost` ignores gaps of less than 2 s. `check` updates it at once. */
export function useNetworkLoss(): { lost: boolean; check: () => Promise<void> } {
  const [lost, setLost] = useState(false)
  useEffect(() => {
    let gap: ReturnType<typeof setTimeout> | undefined
    const stop = onNetworkChange((connected) => {
      clearTimeout(gap)
      if (connected) setLost(false)
      else gap = setTimeout(() => setLost(true), 2000)
    })
    return () => {
      clearTimeout(gap)
      stop()
    }
  }, [])
  return { lost, check: async () => setLost(!(await isConnected())) }
}
