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

// What reaches players without their asking. Whatever it says, there may be a message about it and money may have moved.

const refresh = () => {
  void refreshMessages()
  void refreshBalance()
  void queryClient.invalidateQueries(pendingDeposit)
}

/** Where a tapped message leads: most are about money. */
function openMessage({ type }: JsonRecord): void {
  if (type === 'memo') openFromMessage('inbox')
  else if (type === 'sys_memo') openFromMessage('inbox', { tab: 'announcements' })
  else openFromMessage('history')
}

const looks: Record<number, Pick<InAppNotification, 'tone' | 'title'>> = {
  1: { tone: 'success', title: 'Success' },
  2: { tone: 'error', title: 'Rejected' },
  4: { tone: 'info', title: 'Information' }
}

function showNotice({ id, message, status, method }: RealtimeNotice): void {
  refresh()
  if (message === '') return
  const aboutMoney = /deposit|withdraw/i.test(method)
  showNotification({
    ...(looks[status] ?? { tone: 'info' }),
    body: message,
    noticeId: id,
    open: aboutMoney ? () => openFromMessage('history') : undefined
  })
}

export function startNews(): void {
  startPush({ onMessage: refresh, onOpen: openMessage })
  followNotices({ onNotice: showNotice, onReturn: refresh })
  explainRecovery()
  void restoreForm()
}
