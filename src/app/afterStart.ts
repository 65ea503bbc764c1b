import type { JsonRecord } from '@/core/read.ts'
import { pendingDeposit } from '@/features/deposit/pendingDeposit.ts'
import { refreshMessages } from '@/features/inbox/api.ts'
import { refreshBalance } from '@/features/wallet/api.ts'
import { restoreForm } from '@/services/formBackup.ts'
import { openFromMessage } from '@/services/navigation.ts'
import { type InAppNotification, showNotification } from '@/services/popups.ts'
import { startPush } from '@/services/push.ts'
import { queryClient } from '@/services/queryClient.ts'
import { followNotices, type RealtimeNotice } from '@/services/realtime.ts'
import { explainRecovery } from '@/services/webViewRecovery.ts'

/** Any notification can mean that there is a new message or that the balance has changed. */
const refresh = () => {
  void refreshMessages()
  void refreshBalance()
  void queryClient.invalidateQueries(pendingDeposit)
}

/** Most push messages are about money, so the statement is the default. */
function openPushMessage({ type }: JsonRecord): void {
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

function showNotice({ id, message, status, method }: RealtimeNotice): void {
  refresh()
  if (message === '') return
  const isAboutMoney = /deposit|withdraw/i.test(method)
  showNotification({
    ...(headings[status] ?? { tone: 'info' }),
    body: message,
    noticeId: id,
    open: isAboutMoney ? () => openFromMessage('history') : undefined
  })
}

/** Starts the services that the first page does not need. */
export function afterStart(): void {
  startPush({ onMessage: refresh, onOpen: openPushMessage })
  followNotices({ onNotice: showNotice, onReturn: refresh })
  explainRecovery()
  void restoreForm()
}
