import { describeError, errorIn, messageOf } from '@/core/envelope.ts'
import { record } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { refresh } from '@/services/refresh.ts'
import { site, toFormData } from '@/services/site.ts'
import { type InboxItem, inboxItems } from './api.ts'

// Not in `api.ts`, because that file loads with the first screen.

/** Resolves to the site's message. */
export async function changeMessages(type: 'read' | 'delete', ids: string[]): Promise<string> {
  const fields = Object.fromEntries(ids.map((id, place) => [`msg_id[${place}]`, id]))
  const siteMessage = await site.send('update-memo-status', toFormData({ type, mode: '1', ...fields }), messageOf, {
    title: 'MenuMemo',
    // An exception is an error, even beside a success.
    success: (body, status) => (record(body).exception ? describeError(body, status) : errorIn(body, status))
  })
  // Change the list at once: the new one may take long to arrive.
  queryClient.setQueryData(
    inboxItems.queryKey,
    (cached) => cached && { ...cached, messages: change(cached.messages, type, ids) }
  )
  return siteMessage
}

const change = (messages: InboxItem[], type: 'read' | 'delete', ids: string[]): InboxItem[] =>
  type === 'delete'
    ? messages.filter(({ id }) => !ids.includes(id))
    : messages.map((message) => (ids.includes(message.id) ? { ...message, status: 'read' } : message))

/** Ignores errors: the new list shows whether the site has marked the announcement. */
export const markAnnouncementRead = (id: string): Promise<void> =>
  site
    .send('update-sys-memo-status', { msg_id: id }, undefined, { isRepeatable: true })
    .catch(() => {})
    .then(refresh)
