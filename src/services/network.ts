import { type ConnectionStatus, Network } from '@capacitor/network'
import { useEffect, useState } from 'react'
import { onPhone } from './platform.ts'

/** A network that the phone has not found the internet behind may still lead to the site. */
const isThere = ({ connectionType }: ConnectionStatus) => connectionType !== 'none'

/** Calls back each time the network comes or goes. Returns how to stop. */
function onNetworkChange(callback: (connected: boolean) => void): () => void {
  if (!onPhone) {
    const tell = () => callback(navigator.onLine)
    window.addEventListener('online', tell)
    window.addEventListener('offline', tell)
    return () => {
      window.removeEventListener('online', tell)
      window.removeEventListener('offline', tell)
    }
  }
  let known = ''
  // Some phones begin by telling what is so already.
  void Network.getStatus().then((status) => {
    known ||= JSON.stringify(status)
  })
  const listener = Network.addListener('networkStatusChange', (status) => {
    const news = JSON.stringify(status)
    // The phone tells it again whenever the signal grows or weakens.
    if (news !== known) callback(isThere(status))
    known = news
  })
  return () => void listener.then((handle) => handle.remove())
}

export const onNetworkReturn = (callback: () => void): (() => void) =>
  onNetworkChange((connected) => connected && callback())

const isConnected = async () => (onPhone ? isThere(await Network.getStatus()) : navigator.onLine)

/** Whether the network is gone, and how to look again. A gap of a moment does not count. */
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
