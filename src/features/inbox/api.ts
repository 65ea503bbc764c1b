import { queryOptions } from '@tanstack/react-query'
import { describeError, errorIn, messageOf } from '@/core/envelope.ts'
import { entryOf, filled, flag, id, isEmpty, type JsonRecord, list, number, record, text, texts } from '@/core/read.ts'
import { showAlert } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn, onNextPlayer } from '@/services/session.ts'
import { site, toFormData } from '@/services/site.ts'
import { SiteError } from '@/services/siteErrors.ts'

const countersKey = ['message counters']
const itemsKey = ['memo']

/** How many new messages there were when the list was loaded. Undefined until the site has sent their number. */
let countOfList: number | undefined

/**
 * The number of new messages, and whether the menu highlights the inbox. Finds new messages within a minute, also without
 * push notifications.
 */
export const messageCounters = queryOptions({
  queryKey: countersKey,
  enabled: isSignedIn,
  refetchInterval: 60_000,
  queryFn: () =>
    site
      .get(
        'api/ajaxCheckMsgs',
        ({ inboxCnt, memoblinkstate }) => {
          const last = queryClient.getQueryData<{ inbox: number; callsAttention: boolean }>(countersKey)
          const counters = { inbox: number(inboxCnt), callsAttention: flag(memoblinkstate, true) }
          // A response without a number changes nothing.
          return isEmpty(inboxCnt) && last ? last : counters
        },
        undefined,
        { success: 'noMessage' }
      )
      .then((counters) => {
        const isListOutdated = countOfList !== undefined && countOfList !== counters.inbox
        countOfList = counters.inbox
        if (isListOutdated) void queryClient.invalidateQueries({ queryKey: itemsKey })
        return counters
      })
      .catch(showSiteMessage)
})

export type InboxItem = ReturnType<typeof readInboxItem>

export const inboxItems = queryOptions({
  queryKey: itemsKey,
  enabled: isSignedIn,
  // After an error, try again. Otherwise load the list again only if the number of new messages has changed.
  refetchInterval: ({ state }) => state.status === 'error' && 60_000,
  queryFn: () => {
    countOfList = undefined
    return site
      .get(
        'memo',
        ({ data }) => {
          if (data === undefined) return undefined
          const { inbox, sys_topics } = record(data)
          return {
            messages: list(inbox, readInboxItem).filter(({ status }) => status !== 'hidden'),
            announcements: list(sys_topics, readInboxItem)
          }
        },
        undefined,
        { success: 'noMessage' }
      )
      .catch(showSiteMessage)
      .finally(() => void queryClient.invalidateQueries(messageCounters))
  }
})

const statuses: Record<string, 'read' | 'hidden'> = { 2: 'read', 3: 'hidden' }

const readInboxItem = (json: JsonRecord) => ({
  id: id(json),
  topic: text(json.topic),
  subject: text(json.subject),
  /** Plain text or HTML. */
  content: text(json.content),
  /** The name of a file on the site, or empty. */
  attachment: text(json.attachments) || (texts(json.attachments)[0] ?? ''),
  /** Empty for a message to this player alone. */
  recipients: text(json.recipient_id) === '0' ? text(json.recipient_name) : '',
  time: text(json.created_at),
  status: entryOf(statuses, text(filled(json.recp_status, json.read_status))) ?? 'unread'
})

export const unread = (items: InboxItem[]): number => items.filter(({ status }) => status === 'unread').length

async function refreshMessages(): Promise<void> {
  await Promise.all([queryClient.invalidateQueries(inboxItems), queryClient.invalidateQueries(messageCounters)])
}

/** Resolves to the site's message. */
export async function changeMessages(type: 'read' | 'delete', ids: string[]): Promise<string> {
  const fields = Object.fromEntries(ids.map((id, place) => [`msg_id[${place}]`, id]))
  try {
    const siteMessage = await site.send('update-memo-status', toFormData({ type, mode: '1', ...fields }), messageOf, {
      // An exception is an error, even beside a success.
      success: (body, status) => (record(body).exception ? describeError(body, status) : errorIn(body, status))
    })
    // Change the list at once: the new one may take long to arrive.
    queryClient.setQueryData(
      inboxItems.queryKey,
      (cached) => cached && { ...cached, messages: change(cached.messages, type, ids) }
    )
    return siteMessage
  } finally {
    // Also after an error: if only the response was lost, the messages have changed.
    void refreshMessages()
  }
}

const change = (messages: InboxItem[], type: 'read' | 'delete', ids: string[]): InboxItem[] =>
  type === 'delete'
    ? messages.filter(({ id }) => !ids.includes(id))
    : messages.map((message) => (ids.includes(message.id) ? { ...message, status: 'read' } : message))

/** Ignores errors: the new list shows whether the site has marked the announcement. */
export const markAnnouncementRead = (id: string): Promise<void> =>
  site
    // The player has only opened the announcement, and must not be told at the end of the session to check a request.
    .send('update-sys-memo-status', { msg_id: id }, undefined, { onlyReads: true })
    .catch(() => {})
    .then(refreshMessages)

let lastSiteMessage = ''
onNextPlayer(() => {
  lastSiteMessage = ''
})

/**
 * A message in place of data is meant for the player. The number of new messages is fetched every minute, so the same
 * message shows only once.
 */
function showSiteMessage(failure: unknown): never {
  if (failure instanceof SiteError && failure.status === 200 && typeof failure.text === 'object') {
    if (failure.message !== lastSiteMessage) void showAlert({ tone: 'error', body: failure.text })
    lastSiteMessage = failure.message
  }
  throw failure
}
