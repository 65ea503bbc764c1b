import { beforeEach, expect, test } from 'vitest'
import { clearPopups, showNotification, usePopups } from './popups.ts'

const body = 'Your deposit has arrived: IDR 250,000.'
const notice = (noticeId: string) => showNotification({ tone: 'success', body, noticeId })
const push = () => showNotification({ tone: 'info', body })

beforeEach(clearPopups)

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
