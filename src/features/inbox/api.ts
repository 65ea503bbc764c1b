import { queryOptions } from '@tanstack/react-query'
import { errorIn, messageOf } from '@/core/envelope.ts'
import { entryOf, filled, flag, id, isEmpty, type JsonRecord, list, number, record, text, texts } from '@/core/read.ts'
import { showAlert } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { SiteError, site, toFormData } from '@/services/site.ts'

/** Where no notice tells of a new message, the app finds it by itself a little later. */
const keepFresh = { refetchInterval: 60_000, refetchOnWindowFocus: 'always' } as const

const countersKey = ['message counters']

/** How many messages wait in the inbox, and whether its entry should say so. A response without a number changes nothing. */
export const messageCounters = queryOptions({
  queryKey: countersKey,
  enabled: isSignedIn,
  ...keepFresh,
  queryFn: () =>
    site
      .get(
        'api/ajaxCheckMsgs',
        ({ inboxCnt, memoblinkstate }) => {
          const last = queryClient.getQueryData<{ inbox: number; callsAttention: boolean }>(countersKey)
          const counters = { inbox: number(inboxCnt), callsAttention: flag(memoblinkstate, true) }
          return isEmpty(inboxCnt) && last ? last : counters
        },
        undefined,
        { success: 'noMessage' }
      )
      .catch(tell)
})

export type InboxItem = ReturnType<typeof readInboxItem>

/** The messages to the player, and what the site announces to everybody. */
export const inboxItems = queryOptions({
  queryKey: ['memo'],
  enabled: isSignedIn,
  ...keepFresh,
  queryFn: () =>
    site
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
      .catch(tell)
      .finally(() => void queryClient.invalidateQueries(messageCounters))
})

const statuses: Record<string, 'read' | 'hidden'> = { 2: 'read', 3: 'hidden' }

const readInboxItem = (json: JsonRecord) => ({
  id: id(json),
  topic: text(json.topic),
  subject: text(json.subject),
  /** Plain text or HTML. */
  content: text(json.content),
  /** The name of a file of the site; empty where there is none. */
  attachment: text(json.attachments) || (texts(json.attachments)[0] ?? ''),
  /** Whom it went to, where that is everybody. */
  recipients: text(json.recipient_id) === '0' ? text(json.recipient_name) : '',
  time: text(json.created_at),
  status: entryOf(statuses, text(filled(json.recp_status, json.read_status))) ?? 'unread'
})

export const unread = (letters: InboxItem[]): number => letters.filter(({ status }) => status === 'unread').length

/** Asks for news, wherever they are shown. */
export async function refreshMessages(): Promise<void> {
  await Promise.all([queryClient.invalidateQueries(inboxItems), queryClient.invalidateQueries(messageCounters)])
}

/** Marks messages as read, or deletes them. Gives what the site says to that. */
export async function changeMessages(type: 'read' | 'delete', ids: string[]): Promise<string> {
  const fields = Object.fromEntries(ids.map((id, place) => [`msg_id[${place}]`, id]))
  try {
    const said = await site.send('update-memo-status', toFormData({ type, mode: '1', ...fields }), messageOf, {
      success: (body, status) => errorIn(body, status, record(body).exception ? 'stated' : undefined)
    })
    // The list is right at once, also when its new form is long in coming.
    queryClient.setQueryData(
      inboxItems.queryKey,
      (kept) => kept && { ...kept, messages: change(kept.messages, type, ids) }
    )
    return said
  } finally {
    // Also without an answer it may have happened.
    void refreshMessages()
  }
}

const change = (messages: InboxItem[], type: 'read' | 'delete', ids: string[]): InboxItem[] =>
  type === 'delete'
    ? messages.filter(({ id }) => !ids.includes(id))
    : messages.map((message) => (ids.includes(message.id) ? { ...message, status: 'read' } : message))

/** The player has opened an announcement. Whatever the site says to that, its list knows best. */
export const markAnnouncementRead = (id: string): Promise<void> =>
  site
    .send('update-sys-memo-status', { msg_id: id })
    .catch(() => {})
    .then(refreshMessages)

let told = ''

/** The site may have something to say instead of an answer. It says so once; what stands there stays. */
function tell(failure: unknown): never {
  if (failure instanceof SiteError && failure.status === 200 && typeof failure.text === 'object') {
    if (failure.message !== told) void showAlert({ tone: 'error', body: failure.text })
    told = failure.message
  }
  throw failure
}
