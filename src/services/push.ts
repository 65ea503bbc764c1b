import { LocalNotifications } from '@capacitor/local-notifications'
import { FirebaseMessaging } from '@capacitor-firebase/messaging'
import { htmlToText } from '@/core/htmlToText.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { configuration, useConfiguration } from './configuration.ts'
import { onPhone } from './platform.ts'
import { showNotification } from './popups.ts'

// Messages that the site sends to phones. While the app is closed the phone shows them by itself; while it is open, the
// app has to. A browser hears them from the stand-in site.

interface Listener {
  /** A message has come while the app was open. */
  onMessage: () => void
  /** The player has tapped a message, perhaps before the app was there. Its data say what it is about. */
  onOpen: (data: JsonRecord) => void
}

export function startPush(listener: Listener): void {
  if (onPhone) listenToPhone(listener)
  let source = ''
  let leave = () => {}
  const join = () => {
    const { remote, language } = configuration()
    if (!remote) return
    const wanted = onPhone ? `memo_${remote.dKey}` : `${remote.baseUrl}push?lang=${language.code}`
    if (wanted === source) return
    source = wanted
    leave()
    leave = onPhone ? joinTopic(wanted) : listenToSite(wanted, listener)
  }
  useConfiguration.subscribe(join)
  join()
}

/** The site's own name for it; players meet it in the settings of their phone. */
const channel = {
  id: 'commission_rebate_channel',
  name: 'Commission Rebate Notifications',
  description: 'Used for commission rebate notifications.',
  importance: 4,
  vibration: true
} as const

function listenToPhone(listener: Listener): void {
  void FirebaseMessaging.createChannel(channel)
  void FirebaseMessaging.addListener('notificationReceived', ({ notification }) => hear(notification, listener))
  void FirebaseMessaging.addListener('notificationActionPerformed', ({ notification }) =>
    listener.onOpen(record(notification.data))
  )
  void LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    listener.onOpen(record(notification.extra))
  )
  requestPermissionOnce().catch(() => console.warn('This phone shows no notices'))
}

/** The phone asks once by itself. Who refuses finds an offer where the messages are. */
async function requestPermissionOnce(): Promise<void> {
  const { display } = await LocalNotifications.checkPermissions()
  if (display === 'prompt') await LocalNotifications.requestPermissions()
}

function joinTopic(topic: string): () => void {
  FirebaseMessaging.subscribeToTopic({ topic }).catch(() => console.warn('This phone gets no messages'))
  return () => void FirebaseMessaging.unsubscribeFromTopic({ topic }).catch(() => {})
}

function listenToSite(address: string, listener: Listener): () => void {
  const events = new EventSource(address)
  events.onmessage = ({ data }) => {
    const { notification, data: about } = record(data)
    hear({ ...record(notification), data: about }, listener)
  }
  return () => events.close()
}

let lastId = Date.now() % 1_000_000_000

/** Messages without a text only say that there is something new. */
async function hear(message: { title?: unknown; body?: unknown; data?: unknown }, { onMessage, onOpen }: Listener) {
  onMessage()
  const [title, body] = [message.title, message.body].map((part) => htmlToText(text(part))) as [string, string]
  const data = record(message.data)
  if (title === '' && body === '') return
  const open = () => onOpen(data)
  const permission = await pushPermission().catch(() => 'denied')
  if (permission !== 'granted') {
    showNotification({ tone: 'info', title: title && body ? { site: title } : undefined, body: body || title, open })
  } else if (onPhone) {
    lastId += 1
    // An exact one would first send the player to the phone's settings.
    const notice = { id: lastId, title, body, extra: data, channelId: channel.id, isExactNotification: false }
    await LocalNotifications.schedule({ notifications: [notice] }).catch(() =>
      console.warn('The phone shows no notice')
    )
  } else {
    new Notification(title, { body }).onclick = () => {
      window.focus()
      open()
    }
  }
}

/** By which the site reaches this very phone. Some phones have none, and nobody waits long for it. */
export const deviceToken = (): Promise<string | undefined> =>
  Promise.race([
    onPhone ? FirebaseMessaging.getToken().then(({ token }) => token) : undefined,
    new Promise<undefined>((resolve) => setTimeout(resolve, 3000))
  ]).catch(() => undefined)

export type PushPermission = 'granted' | 'denied' | 'prompt'

/** Whether the phone lets the app show notices among those of all others. */
export async function pushPermission(): Promise<PushPermission> {
  if (onPhone) return permissionOf((await LocalNotifications.checkPermissions()).display)
  return permissionOf(Notification.permission)
}

/** The phone asks the player once more, though not for ever: who has refused twice is left alone. */
export async function requestPushPermission(): Promise<PushPermission> {
  if (onPhone) return permissionOf((await LocalNotifications.requestPermissions()).display)
  return permissionOf(await Notification.requestPermission())
}

const permissionOf = (state: string): PushPermission => (state === 'granted' || state === 'denied' ? state : 'prompt')
