import { beforeEach, expect, test, vi } from 'vitest'
import { clearPopups, showNotification, usePopups } from './popups.ts'

const body = 'Your deposit has arrived: IDR 250,000.'
const notice = (noticeId: string) => showNotification({ tone: 'success', body, noticeId })
const push = () => showNotification({ tone: 'info', body })

beforeEach(() => {
  clearPopups()
  vi.stubGlobal('document', { hidden: false })
})

test.each([
  ['a notice and its push message', 1, () => [notice('1'), push()]],
  ['a push message and its notice', 1, () => [push(), notice('1')]],
  ['one notice that comes twice', 1, () => [notice('1'), notice('1')]],
  ['two deposits of one amount', 2, () => [notice('1'), push(), notice('2'), push()]],
  ['two such deposits whose messages come late', 2, () => [notice('1'), notice('2'), push(), push()]],
  ['two notices without an id', 2, () => [notice(''), notice('')]]
])('%s: %i to show', (_, count, arrive) => {
  arrive()
  expect(usePopups.getState().notifications).toHaveLength(count)
})

test.each([
  ['the open app keeps the one that the player is reading', false, ['News 1', 'Your deposit', 'News 4', 'News 5']],
  ['the app in the background keeps none before the last two', true, ['Your deposit', 'News 4', 'News 5']]
])('of many notices to all players, %s', (_, hidden, shown) => {
  vi.stubGlobal('document', { hidden })
  for (const body of ['News 1', 'News 2', 'Your deposit', 'News 3', 'News 4', 'News 5'])
    showNotification({ tone: 'info', body, noticeId: body, isForAll: body.startsWith('News') })
  expect(usePopups.getState().notifications.map(({ body }) => body)).toEqual(shown)
})
