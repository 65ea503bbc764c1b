import { LocalNotifications } from '@capacitor/local-notifications'
import { FirebaseMessaging } from '@capacitor-firebase/messaging'
import { plainText } from '@/core/htmlToText.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { configuration, useConfiguration } from '../configuration.ts'
import { showNotification } from '../popups.ts'
import { deleteLeftover } from './cleanup.ts'
import { onPhone } from './platform.ts'

// Push messages of the site. The phone shows them while the app is closed; the app has to show them while it is open. In a
// browser, they come from the demo site.

interface Listener {
  /** A message has arrived while the app was open. */
  onMessage: (data: JsonRecord) => void
  /** The player has tapped a message, perhaps before the app was open. Its data contains the type of the message. */
  onOpen: (data: JsonRecord) => void
}

/** The topic on a phone, or the address in a browser. */
let source = ''

export function startPush(listener: Listener): void {
  if (onPhone) listenToPhone(listener)
  let leave = () => {}
  const join = () => {
    const { remote, language } = configuration()
    if (!remote) return
    const newSource = onPhone ? `memo_${remote.dKey}` : `${remote.baseUrl}push?lang=${language.code}`
    if (newSource === source) return
    source = newSource
    leave()
    leave = onPhone ? joinTopic(source) : listenToSite(source, listener)
  }
  useConfiguration.subscribe(join)
  join()
}

/** The site addresses its messages to this id. Players see the name in the settings of their phone. */
const channel = {
  id: 'commission_rebate_channel',
  name: 'Commission Rebate Notifications',
  description: 'Used for commission rebate notifications.',
  importance: 4,
  vibration: true
} as const

function listenToPhone(listener: Listener): void {
  void FirebaseMessaging.createChannel(channel)
  void FirebaseMessaging.addListener('notificationReceived', ({ notification }) =>
    handleMessage(notification, listener)
  )
  void FirebaseMessaging.addListener('notificationActionPerformed', ({ notification }) =>
    listener.onOpen(record(notification.data))
  )
  void LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    listener.onOpen(record(notification.extra))
  )
  requestPermissionOnce().catch(() => console.warn('Could not ask for the permission to show notifications'))
}

/** Asks at the first start only. If the player declines, the inbox offers it again. */
async function requestPermissionOnce(): Promise<void> {
  const { display } = await LocalNotifications.checkPermissions()
  if (display === 'prompt') await LocalNotifications.requestPermissions()
}

function joinTopic(topic: string): () => void {
  FirebaseMessaging.subscribeToTopic({ topic }).catch(() => console.warn('Could not subscribe to push messages'))
  return () => void FirebaseMessaging.unsubscribeFromTopic({ topic }).catch(() => {})
}

function listenToSite(address: string, listener: Listener): () => void {
  const events = new EventSource(address)
  events.onmessage = ({ data }) => {
    const message = record(data)
    handleMessage({ ...record(message.notification), data: message.data }, listener)
  }
  return () => events.close()
}

let lastId = Date.now() % 1_000_000_000

/** A message without a text only says that there is new data. */
async function handleMessage(
  message: { title?: unknown; body?: unknown; data?: unknown },
  { onMessage, onOpen }: Listener
) {
  const data = record(message.data)
  onMessage(data)
  const [title, body] = [message.title, message.body].map(plainText) as [string, string]
  if (title === '' && body === '') return
  const open = () => onOpen(data)
  const permission = await pushPermission().catch(() => 'denied')
  if (permission !== 'granted') {
    const isForAll = data.type === 'sys_memo'
    const heading = title && body ? { literal: title } : undefined
    showNotification({ tone: 'info', title: heading, body: body || title, isForAll, open })
  } else if (onPhone) {
    lastId += 1
    // For an exact time, Android would first send the player to its settings.
    const notification = { id: lastId, title, body, extra: data, channelId: channel.id, isExactNotification: false }
    await LocalNotifications.schedule({ notifications: [notification] }).catch(() =>
      console.warn('Could not show the notification')
    )
  } else {
    new Notification(title, { body }).onclick = () => {
      window.focus()
      open()
    }
  }
}

/** The site goes on to send the messages of the last player to the old token. Those that have arrived name his money, too. */
export async function deletePushMessages(): Promise<void> {
  await FirebaseMessaging.removeAllDeliveredNotifications()
  await FirebaseMessaging.deleteToken()
  // If the phone was offline, messages that have waited for the network arrive during the deletion.
  await FirebaseMessaging.removeAllDeliveredNotifications()
  // The topic belonged to the old token.
  if (source) joinTopic(source)
}

async function tokenOfPhone(): Promise<string | undefined> {
  // As long as the old token is valid, the site uses it for the last player.
  if (!(await deleteLeftover('pushMessages'))) return undefined
  return (await FirebaseMessaging.getToken()).token
}

/** The site sends messages for the player to this token. Undefined if the phone has none or takes longer than 3 s. */
export const deviceToken = (): Promise<string | undefined> =>
  Promise.race([
    onPhone ? tokenOfPhone() : undefined,
    new Promise<undefined>((resolve) => setTimeout(resolve, 3000))
  ]).catch(() => undefined)

export type PushPermission = 'granted' | 'denied' | 'prompt'

export async function pushPermission(): Promise<PushPermission> {
  if (onPhone) return permissionOf((await LocalNotifications.checkPermissions()).display)
  return permissionOf(Notification.permission)
}

/** After the player has declined twice, Android does not ask again. */
export async function requestPushPermission(): Promise<PushPermission> {
  if (onPhone) return permissionOf((await LocalNotifications.requestPermissions()).display)
  return permissionOf(await Notification.requestPermission())
}

const permissionOf = (state: string): PushPermission => (state === 'granted' || state === 'denied' ? state : 'prompt')
