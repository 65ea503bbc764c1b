import { queryOptions } from '@tanstack/react-query'
import { plainText } from '@/core/htmlToText.ts'
import { entryOf, filled, flag, id, isEmpty, type JsonRecord, list, number, record, text, texts } from '@/core/read.ts'
import { showAlertOnce } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { SiteError } from '@/services/siteErrors.ts'

const countersKey = ['message counters']
const itemsKey = ['memo']

/** How many new messages there were when the list was loaded. Undefined until the site has sent their number. */
let countOfList: number | undefined

/**
 * The number of new messages, and whether the menu highlights the inbox. Notices, push messages and each return to the app
 * load it again. The interval is for phones that get none of them, and it keeps the session alive during a long game.
 */
export const messageCounters = queryOptions({
  queryKey: countersKey,
  enabled: isSignedIn,
  refetchInterval: 5 * 60_000,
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
  subject: plainText(json.subject),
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

/** A message in place of data is meant for the player. */
function showSiteMessage(failure: unknown): never {
  if (failure instanceof SiteError && failure.status === 200 && failure.isFromSite)
    showAlertOnce({ tone: 'error', body: failure.text })
  throw failure
}
