import { expect, test } from 'vitest'
import { findGame, promotedGame, readGame, readHomeGames, siteGames } from './game.ts'
import { readSiteRecord } from './siteRecord.ts'

const template = 'x/{{device}}/{{type}}/a.png?v=2'

test.each([
  ['a template of a closed game', { img_src: template, maintenance: '1' }, '/GameImage/x/mobile/maintenance/a.png', ''],
  ['one that comes soon', { img_src: template, maintenance: 1, isCO: 1 }, '/GameImage/x/mobile/comingsoon/a.png', ''],
  ['a full address', { ImgSrc: 'https://cdn.test/a.png?v=2' }, 'https://cdn.test/a.png', ''],
  ['an address without scheme', { img_src: '//cdn.test/a.png' }, '//cdn.test/a.png', ''],
  [
    'a studio with a video',
    { img_src: 'games/icon.png', game_code: 'pp_slots' },
    '/GameImage/games/PPLogo2.jpg',
    '/GameImage/games/PPLogo2.mp4'
  ],
  [
    'the same studio under maintenance',
    { img_src: 'a/b.png', game_code: 'pp_slots', maintenance: 1 },
    '/GameImage/a/b.png',
    ''
  ],
  ['a studio without a picture', { game_code: 'pp_slots' }, '', ''],
  ['the word null', { img_src: 'null' }, '', '']
])('the picture of %s', (_, json, picture, video) => {
  expect(readGame(json)).toMatchObject({ picture, video })
})

test.each([
  [{}, undefined],
  [{ has_demo: null }, undefined],
  [{ hasDemo: '1' }, true],
  [{ has_demo: 1, HasDemo: false }, false]
])('a free game is offered by %o: %s', (json, hasDemo) => {
  expect(readGame(json).hasDemo).toBe(hasDemo)
})

const siteRecord = readSiteRecord({
  categories: { 1: 'casino', 2: 'slots' },
  games_data: {
    poker: [],
    slots: {
      b: { game_code: 'b', game_name: 'B_SLOT', display_name: 'Studio B', brand_slug: 'studio-b', seq: '2' },
      a: { game_code: 'a', brand_slug: 'studio-a', category_slug: 'slots', seq: 1, block: 1, isTop: 1 },
      c: 'damaged',
      d: {}
    },
    casino: [
      { ID: 77, Name: 'Table', brand_slug: 'house', img_src: 't.png' },
      { ID: 77, Name: 'Table', brand_slug: 'house', img_src: 't.png' }
    ],
    lottery: { h: { game_code: 'h', category_slug: 'HKB2D' }, k: { game_code: 'k', category_slug: 'lottery/hkb' } }
  }
})

test('the catalogue has the order of the site, and each game once', () => {
  const names = siteGames(siteRecord).map(({ key, games }) => [key, ...games.map(({ code }) => code)])
  expect(names).toEqual([
    ['casino', '77'],
    ['slots', 'a', 'b'],
    ['lottery', 'h', 'k']
  ])
  expect(findGame(siteRecord, 'slots', 'a')?.name).toBe('studio-a')
  expect(findGame(siteRecord, 'slots', 'b')?.name).toBe('Studio B')
  expect(findGame(siteRecord, 'lottery', 'h')?.categorySlug).toBe('lottery/HKB2D')
  expect(findGame(siteRecord, 'lottery', 'k')?.categorySlug).toBe('lottery/hkb')
  expect(siteGames(readSiteRecord({ games_data: 'none' }))).toEqual([])
})

test('a game of the home screen has the name and picture of its list, and the rest from the catalogue', () => {
  const json = {
    category_slug: 'slots',
    game_code: 'studio-a',
    game_name: 'Koi',
    img_src: 'koi',
    game_icon: 'https://c.test/i.png'
  }
  const unknown = { category_slug: 'slots', game_code: 'nowhere' }
  const ofStudio = { ...json, game_code: 'koi-9', brand_slug: 'studio-a', game_types: [{ name: 'NEWEST' }] }
  // The catalogue has another table of the same studio. Opening that one instead could cost the player money.
  const removed = { category_slug: 'casino', game_code: '78', brand_slug: 'house' }
  expect(readHomeGames([json, unknown, ofStudio, removed], siteRecord)).toMatchObject([
    { name: 'Koi', code: 'a', blocked: true, hot: true, new: false, picture: '/games/i/220x220/koi.webp' },
    { name: 'Koi', code: 'a', hot: false, new: true }
  ])
  expect(readHomeGames({ x: json }, siteRecord, true)).toMatchObject([
    { picture: 'https://c.test/i.png', logo: '/assets/imgs/game_providers_round_logo/koi.webp' }
  ])
})

test.each([
  [
    'one game',
    { category_slug: 'slots', game_code: 'a', subgame_id: 7 },
    { categorySlug: 'slots', brandSlug: 'a', subId: '7' }
  ],
  ['a studio', { category_slug: 'slots', game_code: 'a' }, { subId: '', hasDemo: undefined }],
  ['a game without category', { category_slug: '  ', game_code: 'a' }, undefined],
  ['nothing', undefined, undefined]
])('the site promotes %s', (_, sticky_promo_details, expected) => {
  const promoted = promotedGame(readSiteRecord({ is_sticky_promo: 1, sticky_promo_details }))
  if (expected) expect(promoted).toMatchObject(expected)
  else expect(promoted).toBeUndefined()
})
