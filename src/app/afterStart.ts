import type { JsonRecord } from '@/core/read.ts'
import { timeSince } from '@/core/timeSince.ts'
import { configuration } from '@/services/configuration.ts'
import { restoreForm } from '@/services/forms/formRecovery.ts'
import { openFromMessage } from '@/services/navigation.ts'
import { startPush } from '@/services/phone/push.ts'
import { type InAppNotification, showNotification } from '@/services/popups.ts'
import { followNotices, type RealtimeNotice } from '@/services/realtime.ts'
import { refetchFailed, refresh, refreshAfterPause, refreshLater } from '@/services/refresh.ts'
import { isAppVisible, useRoute } from '@/services/route.ts'
import { explainRecovery } from '@/services/webPage/webViewRecovery.ts'
import { findSite, searchSite } from './start.ts'
import './focusPage.ts'

/** Any push message can mean that the balance has changed. Those about the inbox go to all players. */
function handlePushMessage({ type }: JsonRecord): void {
  if (type === 'memo' || type === 'sys_memo') refreshLater()
  else void refresh()
}

/** Most push messages are about money, so the statement is the default. */
function openPushMessage({ type }: JsonRecord): void {
  // The page may be open already, without the message.
  void refresh()
  if (type === 'memo') openFromMessage('inbox')
  else if (type === 'sys_memo') openFromMessage('inbox', { tab: 'announcements' })
  else openFromMessage('history')
}

/** By the `status` of a notice. */
const headings: Record<number, Pick<InAppNotification, 'tone' | 'title'>> = {
  1: { tone: 'success', title: 'Success' },
  2: { tone: 'error', title: 'Rejected' },
  4: { tone: 'info', title: 'Information' }
}

function showNotice({ id, message, status, method, isForAll }: RealtimeNotice): void {
  if (isForAll) refreshLater()
  else void refresh()
  if (message === '') return
  const isAboutMoney = /deposit|withdraw/i.test(method)
  showNotification({
    ...(headings[status] ?? { tone: 'info' }),
    body: message,
    noticeId: id,
    isForAll,
    open: isAboutMoney ? () => openFromMessage('history') : undefined
  })
}

const hour = 3_600_000

/** When the app was last in view. */
let leftAt = Date.now()

/** When the app last looked for its site. */
let startedAt = Date.now()

/**
 * Phones keep an app for days. Meanwhile the site may have moved, closed or opened, and it may have other accounts to which
 * players pay.
 */
function startAgain(withForms: boolean): void {
  const { appStatus } = configuration()
  // The player is downloading a new version.
  if (appStatus.kind === 'update' && appStatus.begun) return
  startedAt = Date.now()
  // A tapped message opens its page before the app is in view.
  leftAt = startedAt
  refreshAfterPause(withForms)
  void findSite()
}

function onVisibilityChange(): void {
  if (document.hidden) leftAt = Date.now()
  else if (timeSince(leftAt) > hour || ['offline', 'maintenance', 'failed'].includes(configuration().appStatus.kind))
    startAgain(true)
  else void refresh()
}

/** Starts the services that the first page does not need. */
export function afterStart(): void {
  startPush({ onMessage: handlePushMessage, onOpen: openPushMessage })
  // A service that was down loses and regains the connections of all players at once.
  followNotices({ onNotice: showNotice, onReturn: refreshLater })
  document.addEventListener('visibilitychange', onVisibilityChange)
  // The player may also use the app for hours without a break.
  useRoute.subscribe(({ page }, before) => {
    if (page !== before.page && timeSince(startedAt) > hour) startAgain(false)
  })
  // In a train, a phone can have a signal without a connection, and nobody tells it when that is over.
  setInterval(() => {
    if (isAppVisible() && refetchFailed(true)) searchSite()
  }, 30_000)
  explainRecovery()
  void restoreForm()
}
