import { htmlToText } from '@/core/htmlToText.ts'
import { number, record, text } from '@/core/read.ts'
import { configuration, useConfiguration } from './configuration.ts'
import { isSignedIn, useSession } from './session.ts'
import { type SiteError, site } from './site.ts'

// The site tells players at once what happens to them, as long as they have the app open.

export interface RealtimeNotice {
  /** The site's own id of it; empty if it has none. */
  id: string
  message: string
  /** 1 is good news, 2 a refusal, 4 for information. */
  status: number
  /** What it is about, such as a deposit. */
  method: string
}

interface Listener {
  onNotice: (notice: RealtimeNotice) => void
  /** Notices may have been missed: the connection was lost and is back, or a channel has opened late. */
  onReturn: () => void
}

/** Keeps one connection for the player who is there, and none for visitors. */
export function followNotices(listener: Listener): void {
  let followed: string | undefined
  let stop = () => {}
  const follow = () => {
    const wanted = wantedConnection()
    const name = wanted && JSON.stringify(wanted)
    if (name === followed) return
    followed = name
    stop()
    stop = wanted ? listen(wanted, listener) : () => {}
  }
  useConfiguration.subscribe(follow)
  useSession.subscribe(follow)
  follow()
}

function wantedConnection() {
  const { remote, site, appStatus } = configuration()
  const [all, player] = [text(site.json.agent_ob_id), text(site.json.player_object_id)]
  const { pusher_key, pusher_cluster } = site.settings ?? {}
  if (appStatus.kind !== 'open' || !isSignedIn() || !remote || !pusher_key || player === '') return undefined
  return {
    address: remote.baseUrl,
    key: pusher_key,
    cluster: pusher_cluster ?? '',
    channels: [`notificationAll-${all}`, `private-notification-${player}`]
  }
}

function listen(
  { address, key, cluster, channels }: NonNullable<ReturnType<typeof wantedConnection>>,
  { onNotice, onReturn }: Listener
): () => void {
  let stopped = false
  let disconnect = () => {}
  const connect = async () => {
    const { default: Pusher } = await import('pusher-js')
    if (stopped) return
    let isRefused = false
    const client = new Pusher(key, {
      cluster,
      ...serviceOf(address),
      channelAuthorization: {
        customHandler: ({ socketId, channelName }, tell) =>
          void site.sendRaw('pusher/auth', { socket_id: socketId, channel_name: channelName }).then(
            (answer) => tell(null, { auth: text(record(answer).auth) }),
            (failure: SiteError) => {
              isRefused = failure.status === 403
              tell(failure, null)
            }
          )
      }
    })
    disconnect = () => client.disconnect()
    for (const name of channels) {
      const channel = client.subscribe(name)
      channel.bind_global((event: string, data: unknown) => {
        // Those of the service itself are no news.
        if (!event.startsWith('pusher')) onNotice(readNotice(data))
      })
      // The client gives a channel up after one lost answer to `pusher/auth`.
      let delay = 2000
      channel.bind('pusher:subscription_error', () => {
        if (!isRefused) setTimeout(() => stopped || client.subscribe(name), delay)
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
  connect().catch(() => console.warn('There are no notices: their service cannot be reached'))
  return () => {
    stopped = true
    disconnect()
  }
}

/** A site without a certificate is the stand-in, which has a service of its own. No other way may bring scripts along. */
function serviceOf(address: string) {
  const { protocol, hostname, port } = new URL(address)
  if (protocol === 'https:') return { enabledTransports: ['ws' as const, 'wss' as const] }
  return { wsHost: hostname, wsPort: Number(port) || 80, forceTLS: false, enabledTransports: ['ws' as const] }
}

function readNotice(data: unknown): RealtimeNotice {
  const { notification_id, message, notification_status, notification_method } = record(data)
  return {
    id: text(notification_id),
    message: htmlToText(text(message)),
    status: number(notification_status),
    method: text(notification_method)
  }
}
