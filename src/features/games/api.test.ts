import { expect, test } from 'vitest'
import { readLaunchReply } from './api.ts'

test.each([
  ['the first address', { GameUrlSrc: 'https://a.test', launch_url: 'https://b.test' }, 'https://a.test'],
  ['the other address', { launch_url: 'https://b.test', url: 'https://c.test' }, 'https://b.test'],
  [
    'its parts',
    { url: 'https://c.test', username: 'a b', token: 't', lobby: 'l', player_id: 7, lang: 'en' },
    'https://c.test?username=a%20b&token=t&lobby=l&player_id=7'
  ],
  ['nothing', null, '']
])('the address of a launch is read from %s', (_, data, address) => {
  expect(readLaunchReply()(data)).toMatchObject({ address, games: [] })
})

test('a launch can return a page, or more games', () => {
  expect(readLaunchReply()({ html: '<p>Play</p>' })).toEqual({ address: '', html: '<p>Play</p>', games: [] })
  expect(readLaunchReply()([{ Name: 'One', ID: 5, has_demo: true }, 7]).games).toMatchObject([
    { name: 'One', id: '5', hasDemo: true }
  ])
  const groups = { a: { Name: 'A', category_slug: 'HKB2D' }, b: { Name: 'B', category_slug: 'x/hkb' } }
  expect(readLaunchReply('lottery')(groups).games).toMatchObject([
    { name: 'A', categorySlug: 'lottery/HKB2D' },
    { name: 'B', categorySlug: 'x/hkb' }
  ])
})
