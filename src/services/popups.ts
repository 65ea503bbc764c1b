import type { ReactNode } from 'react'
import { create } from 'zustand'
import type { UiText } from '@/locales/keys.ts'

// Dialogs and toasts, raised from anywhere and drawn by `ui/Notices.tsx`.

export type Tone = 'warning' | 'error' | 'success' | 'info'

/** What a message is called that has no name of its own. */
const titles: Record<Tone, UiText> = { warning: 'Warning', error: 'Error', success: 'Success', info: 'MenuInfo' }

export interface Alert {
  tone: Tone
  title?: UiText
  /** One text, or a list of complaints. */
  body: UiText | UiText[]
  confirm?: UiText
  cancel?: UiText
}

export interface OpenAlert extends Alert {
  title: UiText
  id: number
  close: (confirmed: boolean) => void
}

/** What has happened without the player's doing. It shows at the top for a moment, one after the other. */
export interface InAppNotification {
  tone: Tone
  title?: UiText
  body: string
  /** Where a tap leads. */
  open?: () => void
  /** The site's id of a realtime notice, empty if it has none. Absent for push messages. */
  noticeId?: string
}

export interface Toast {
  id: number
  message: UiText
  /** How long it stands, in milliseconds. */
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

/** Shows a dialog and tells whether the player confirmed it. The same text is never open twice. */
export function showAlert(alert: Alert): Promise<boolean> {
  const text = textOf(alert)
  if (usePopups.getState().alerts.some((open) => textOf(open) === text)) return Promise.resolve(false)
  return new Promise((resolve) => {
    const id = ++lastId
    const close = (confirmed: boolean) => {
      usePopups.setState(({ alerts }) => ({ alerts: alerts.filter((open) => open.id !== id) }))
      resolve(confirmed)
    }
    usePopups.setState(({ alerts }) => ({ alerts: [...alerts, { title: titles[alert.tone], ...alert, id, close }] }))
  })
}

/** Shows a window of a feature from outside of its components. Closing tells whether it was still open. */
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

/** What has arrived during the last minute. */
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
  recent.push({ body, noticeId, arrivedAt: now })
  return sameWay.length < same.length - sameWay.length
}

export function showNotification(told: InAppNotification): void {
  if (!isRepeated(told))
    usePopups.setState(({ notifications }) => ({ notifications: [...notifications, { ...told, id: ++lastId }] }))
}

export const dismissNotification = (id: number): void =>
  usePopups.setState(({ notifications }) => ({ notifications: notifications.filter((told) => told.id !== id) }))

/** Notices that still wait were meant for the player who has left. */
export function clearNotifications(): void {
  recent = []
  usePopups.setState({ notifications: [] })
}
