/*
 * Keeps letters as memos, in one list per player and one board per world. Past letters are
 * backdated when a list is made, and new ones go to its front.
 */
import { day } from './clock.ts'
import { announcements, type Letter, type PastLetter, toAll, toPlayer, welcome } from './letters.ts'
import { perPlayer } from './perPlayer.ts'
import type { Player } from './players.ts'
import { perWorld, type World } from './world.ts'

export interface Memo extends Letter {
  id: string
  time: number
  status: 'unread' | 'read' | 'hidden'
}

let lastId = 48_000

const newMemo = (letter: Letter): Memo => ({ ...letter, id: String(++lastId), time: Date.now(), status: 'unread' })

/**
 * A letter from 2 days ago gets the present time minus twice `day`. The rest operator takes
 * `daysAgo` and `isUnread` out, so they do not end up in the memo.
 */
const pastMemo = ({ daysAgo, isUnread, ...letter }: PastLetter): Memo => ({
  ...newMemo(letter),
  time: Date.now() - daysAgo * day,
  status: isUnread ? 'unread' : 'read'
})

/** Starts with the latest message. */
export const mailboxOf = perPlayer(({ hasPast }): Memo[] => {
  // Without a past, the welcome letter is the only one, dated now and unread.
  const past = hasPast ? [...toPlayer, ...toAll, welcome] : [{ ...welcome, daysAgo: 0, isUnread: true }]
  return past.toSorted((one, other) => one.daysAgo - other.daysAgo).map(pastMemo)
})

/**
 * Unlike a mailbox, a board is not sorted here, so it keeps the order of `announcements`.
 */
const boards = perWorld(() => announcements.map(pastMemo))

/** The ids of the announcements that the player has read. */
export const openedBy = perPlayer(() => new Set<string>())

/**
 * The board is shared by the players of a world, so a memo that this player has read is shown as a
 * copy with another status. Changing it in place would mark it as read for everyone.
 */
export const boardFor = (world: World, player: Player): Memo[] =>
  boards(world).map((memo) => (openedBy(player).has(memo.id) ? { ...memo, status: 'read' } : memo))

export const sendMemo = (player: Player, letter: Letter): void => void mailboxOf(player).unshift(newMemo(letter))

export const announce = (world: World, letter: Letter): void => void boards(world).unshift(newMemo(letter))

export const unread = (memos: Memo[]): number => memos.filter(({ status }) => status === 'unread').length
