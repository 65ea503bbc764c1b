import { expect, test } from 'vitest'
import { siteCategories } from './categories.ts'
import { readSiteRecord } from './siteRecord.ts'

test.each([
  ['a table from position to name', { 2: 'casino', 1: 'slots' }, ['slots', 'casino']],
  ['a list, with a name that no app knows', ['slots', 'unknown', 'king4d', 'poker'], ['slots', 'king4d', 'p2p']],
  ['another name of poker', ['P2P', null, 7], ['p2p']],
  ['nothing', undefined, []]
])('the categories of a site that sends %s', (_, categories, pages) => {
  expect(siteCategories(readSiteRecord({ categories })).map(({ page }) => page)).toEqual(pages)
})
