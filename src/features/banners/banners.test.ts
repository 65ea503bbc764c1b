import { expect, test } from 'vitest'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { bannerTarget, siteBanners } from './banners.ts'

test('banners have the order of the site, and their mobile picture if there is one', () => {
  const siteRecord = readSiteRecord({
    babysite_sliding_banners: {
      a: { bannerTitle: 3, sequence: '3', bannerImage: 'wide.png' },
      b: { bannerTitle: 1, sequence: 1, bannerImage: 'wide.png', mobilebannerImage: 'promo 1.png' },
      c: 'damaged',
      d: { bannerTitle: 0 },
      e: { bannerUrl: '/slots' }
    }
  })
  expect(siteBanners(siteRecord).map(({ title, picture }) => [title, picture])).toEqual([
    ['0', ''],
    ['1', '/banners/promo%201.png'],
    ['3', '/banners/wide.png']
  ])
})

test.each([
  ['', '', undefined],
  ['', '42', { promotion: '42' }],
  ['/promotion', '42', { page: 'promotions' }],
  ['/slots', '', { page: 'slots' }],
  ['/memo', '', { page: 'inbox' }],
  ['/profile', '', { panel: 'account', needsPlayer: true }],
  ['/slots/gates-of-meru', '', { game: { category: 'slots', code: 'gates-of-meru' } }],
  ['https://example.com/a', '', { address: 'https://example.com/a' }],
  ['HTTPS://example.com/a', '', undefined],
  ['javascript:alert(1)', '', undefined],
  ['//example.com', '', undefined],
  ['/nowhere', '', undefined]
])('the link "%s" with promotion "%s" leads to %o', (link, promotion, target) => {
  expect(bannerTarget({ link, promotion })).toEqual(target)
})
