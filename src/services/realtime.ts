import { plainText } from '@/core/htmlToText.ts'
import { number, record, text } from '@/core/read.ts'
import { configuration, useConfiguration } from './configuration.ts'
import { isSignedIn, useSession } from './session.ts'
import { site } from './site.ts'
import type { SiteError } from './siteErrors.ts'

// Notices about events such as a confirmed deposit. The site sends them while the app is open.

export interface RealtimeNotice {
  /** The site's own id of it; empty if it has none. */
  id: string
  message: string
  /** 1: success, 2: rejected, 4: information. */
  status: number
  /** The subject, such as a deposit. */
  method: string
  /** The site has sent it to all players. */
  isForAll: boolean
}

interface Listener {
  onNotice: (notice: RealtimeNotice) => void
  /** Notices may have been missed: the connection was lost and is back, or a channel has opened late. */
  onReturn: () => void
}

/** Keeps one connection while a player is signed in, and none for visitors. */
export function followNotices(listener: Listener): void {
  let current: string | undefined
  let stop = () => {}
  const follow = () => {
    const connection = requiredConnection()
    const key = connection && JSON.stringify(connection)
    if (key === current) return
    current = key
    stop()
    stop = connection ? listen(connection, listener) : () => {}
  }
  useConfiguration.subscribe(follow)
  useSession.subscribe(follow)
  follow()
}

function requiredConnection() {
  const { remote, siteRecord, appStatus } = configuration()
  const [all, player] = [text(siteRecord.json.agent_ob_id), text(siteRecord.json.player_object_id)]
  const { pusher_key, pusher_cluster } = siteRecord.settings ?? {}
  if (appStatus.kind !== 'open' || !isSignedIn() || !remote || !pusher_key || player === '') return undefined
  return {
    address: remote.baseUrl,
    key: pusher_key,
    cluster: pusher_cluster ?? '',
    channels: [`notificationAll-${all}`, `private-notification-${player}`]
  }
}

function listen(
  { address, key, cluster, channels }: NonNullable<ReturnType<typeof requiredConnection>>,
  { onNotice, onReturn }: Listener
): () => void {
  let stopped = false
  let disconnect = () => {}
  const connect = async () => {
    const { default: Pusher } = await import('pusher-js')
    if (stopped) return
    let isForbidden = false
    const client = new Pusher(key, {
      cluster,
      ...serviceOf(address),
      channelAuthorization: {
        customHandler: ({ socketId, channelName }, callback) =>
          void site
            .sendRaw('pusher/auth', { socket_id: socketId, channel_name: channelName }, { isBackground: true })
            .then(
              (response) => callback(null, { auth: text(record(response).auth) }),
              (failure: SiteError) => {
                isForbidden = failure.status === 403
                callback(failure, null)
              }
            )
      }
    })
    disconnect = () => client.disconnect()
    for (const name of channels) {
      const channel = client.subscribe(name)
      channel.bind_global((event: string, data: unknown) => {
        // Pusher's own events are no notices.
        if (!event.startsWith('pusher')) onNotice(readNotice(data, name))
      })
      // Pusher gives a channel up after a single failed request to `pusher/auth`.
      let delay = 2000
      channel.bind('pusher:subscription_error', () => {
        if (!isForbidden) setTimeout(() => stopped || client.subscribe(name), delay)
        delay = Math.min(delay * 2, 60_000)
      })
      channel.bind('pusher:subscription_succeeded', () => {
        if (delay > 2000) onReturn()
        delay = 2000
      })
    }
    let connections = 0
    client.connection.bind('connected', () => {
      connections += 1
      if (connections > 1) onReturn()
    })
  }
  connect().catch(() => console.warn('Could not load the realtime service'))
  return () => {
    stopped = true
    disconnect()
  }
}

/**
 * Only the demo site has no https. It has a realtime service of its own. `enabledTransports` excludes those that load
 * scripts from a server.
 */
function serviceOf(address: string) {
  const { protocol, hostname, port } = new URL(address)
  if (protocol === 'https:') return { enabledTransports: ['ws' as const, 'wss' as const] }
  return { wsHost: hostname, wsPort: Number(port) || 80, forceTLS: false, enabledTransports: ['ws' as const] }
}

function readNotice(data: unknown, channel: string): RealtimeNotice {
  const { notification_id, message, notification_status, notification_method } = record(data)
  return {
    id: text(notification_id),
    message: plainText(message),
    status: number(notification_status),
    method: text(notification_method),
    isForAll: !channel.startsWith('private-')
  }
}
