import type { ReactNode } from 'react'
import { create } from 'zustand'
import type { UiText } from '@/locales/keys.ts'

// Any code can show alerts, dialogs, toasts and notifications. `ui/Popups.tsx` renders them.

export type Tone = 'warning' | 'error' | 'success' | 'info'

const defaultTitles: Record<Tone, UiText> = { warning: 'Warning', error: 'Error', success: 'Success', info: 'MenuInfo' }

export interface Alert {
  tone: Tone
  title?: UiText
  /** One text, or a list of errors. */
  body: UiText | UiText[]
  confirm?: UiText
  cancel?: UiText
  /** The player has to read it, also if the site closes meanwhile: then it shows once the site is open again. */
  waitsForSite?: boolean
}

export interface OpenAlert extends Alert {
  title: UiText
  id: number
  close: (confirmed: boolean) => void
}

/** Appears at the top of the screen for a few seconds. Several appear one after the other. */
export interface InAppNotification {
  tone: Tone
  title?: UiText
  body: string
  /** The site has sent it to all players. Only the last two of these wait. */
  isForAll?: boolean
  /** Runs on a tap. */
  open?: () => void
  /** The site's id of a realtime notice, empty if it has none. Absent for push messages. */
  noticeId?: string
}

export interface Toast {
  id: number
  message: UiText
  /** In milliseconds. */
  duration: number
}

interface Popups {
  alerts: OpenAlert[]
  dialogs: { id: number; content: ReactNode }[]
  toast?: Toast
  notifications: (InAppNotification & { id: number })[]
}

export const usePopups = create<Popups>()(() => ({ alerts: [], dialogs: [], notifications: [] }))

let lastId = 0

const textOf = ({ body }: Alert) => JSON.stringify([body].flat())

/**
 * Resolves with true if the player confirms. If the same text is already open, and not about something else, resolves with
 * false at once.
 */
export function showAlert(alert: Alert): Promise<boolean> {
  const isSame = (open: OpenAlert) =>
    textOf(open) === textOf(alert) && (alert.title === undefined || open.title === alert.title)
  if (usePopups.getState().alerts.some(isSame)) return Promise.resolve(false)
  return new Promise((resolve) => {
    const id = ++lastId
    const close = (confirmed: boolean) => {
      usePopups.setState(({ alerts }) => ({ alerts: alerts.filter((open) => open.id !== id) }))
      resolve(confirmed)
    }
    usePopups.setState(({ alerts }) => ({
      alerts: [...alerts, { ...alert, title: alert.title ?? defaultTitles[alert.tone], id, close }]
    }))
  })
}

/** The texts that the player has read in this session. */
const shownOnce = new Set<string>()

/** For the site's reason why data are missing. The app loads some data often, so each reason shows once in a session. */
export function showAlertOnce(alert: Alert): void {
  const text = textOf(alert)
  if (!shownOnce.has(text)) void showAlert(alert)
  shownOnce.add(text)
}

/** Shows a dialog from outside of React. The returned function closes it, and returns false if it was already closed. */
export function showDialog(content: ReactNode): () => boolean {
  const id = ++lastId
  usePopups.setState(({ dialogs }) => ({ dialogs: [...dialogs, { id, content }] }))
  return () => {
    const { dialogs } = usePopups.getState()
    const others = dialogs.filter((open) => open.id !== id)
    if (others.length < dialogs.length) usePopups.setState({ dialogs: others })
    return others.length < dialogs.length
  }
}

export const showToast = (message: UiText, duration = 2500): void =>
  usePopups.setState({ toast: { id: ++lastId, message, duration } })

export const dismissToast = (id: number): void =>
  usePopups.setState(({ toast }) => ({ toast: toast?.id === id ? undefined : toast }))

/** The notifications of the last minute. */
let recent: (Pick<InAppNotification, 'body' | 'noticeId'> & { arrivedAt: number })[] = []

/**
 * The site announces most events twice, by a realtime notice and by a push message, in any order. Two notices with the same
 * text are two events, unless they have the same id.
 */
function isRepeated({ body, noticeId }: InAppNotification): boolean {
  const now = Date.now()
  recent = recent.filter(({ arrivedAt }) => now - arrivedAt < 60_000)
  if (noticeId && recent.some((other) => other.noticeId === noticeId)) return true
  const isPush = noticeId === undefined
  const same = recent.filter((other) => other.body === body)
  const sameWay = same.filter((other) => (other.noticeId === undefined) === isPush)
  const otherWay = same.length - sameWay.length
  recent.push({ body, noticeId, arrivedAt: now })
  // If more have come the other way, this one repeats one of them.
  return sameWay.length < otherWay
}

export function showNotification(notification: InAppNotification): void {
  if (isRepeated(notification)) return
  const all = [...usePopups.getState().notifications, { ...notification, id: ++lastId }]
  // The player is reading the first one, unless the app is in the background.
  const outdated = all.filter(({ isForAll }, index) => isForAll && (index > 0 || document.hidden)).slice(0, -2)
  usePopups.setState({ notifications: all.filter((one) => !outdated.includes(one)) })
}

export const dismissNotification = (id: number): void =>
  usePopups.setState(({ notifications }) => ({
    notifications: notifications.filter((notification) => notification.id !== id)
  }))

/** Closes everything but the alerts that wait: a status page now shows instead of the site. */
export function closePopups(): void {
  clearPopups()
  for (const { close, waitsForSite } of usePopups.getState().alerts) if (!waitsForSite) close(false)
}

/** Call this when the session ends: the notifications and dialogs were for that player. */
export function clearPopups(): void {
  recent = []
  shownOnce.clear()
  usePopups.setState({ notifications: [], dialogs: [] })
}
