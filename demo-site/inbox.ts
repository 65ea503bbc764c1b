import { day } from './clock.ts'
import {
  announcements,
  type InboxContent,
  ofTheYear,
  type PastInboxContent,
  toAll,
  toPlayer,
  welcome
} from './inboxContent.ts'
import { perPlayer } from './perPlayer.ts'
import type { Player } from './players.ts'
import { perWorld, type World } from './world.ts'

export interface InboxItem extends InboxContent {
  id: string
  time: number
  status: 'unread' | 'read' | 'hidden'
}

let lastId = 48_000

const newItem = (content: InboxContent): InboxItem => ({
  ...content,
  id: String(++lastId),
  time: Date.now(),
  status: 'unread'
})

const pastItem = ({ daysAgo, isUnread, ...content }: PastInboxContent): InboxItem => ({
  ...newItem(content),
  time: Date.now() - daysAgo * day,
  status: isUnread ? 'unread' : 'read'
})

/** Starts with the latest message. */
export const messagesOf = perPlayer(({ hasPast, playsDaily }): InboxItem[] => {
  const past = hasPast ? [...toPlayer, ...toAll, welcome] : [{ ...welcome, daysAgo: 0, isUnread: true }]
  if (playsDaily) past.push(...ofTheYear)
  return past
    .toSorted((one, other) => one.daysAgo - other.daysAgo)
    .map((item, index) => pastItem(playsDaily ? { ...item, isUnread: index < 12 } : item))
})

const announcementsIn = perWorld(() => announcements.map(pastItem))

/** The ids of the announcements that the player has read. */
export const readAnnouncements = perPlayer(() => new Set<string>())

export const announcementsFor = (world: World, player: Player): InboxItem[] =>
  announcementsIn(world).map((item) => (readAnnouncements(player).has(item.id) ? { ...item, status: 'read' } : item))

export const sendMessage = (player: Player, content: InboxContent): void =>
  void messagesOf(player).unshift(newItem(content))

export const announce = (world: World, content: InboxContent): void =>
  void announcementsIn(world).unshift(newItem(content))

export const unread = (items: InboxItem[]): number => items.filter(({ status }) => status === 'unread').length
