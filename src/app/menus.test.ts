import { expect, test } from 'vitest'
import { families } from '@/core/families.ts'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { bottomMenu } from './bottomMenu.ts'
import { fundsMenu, type MenuEntry, rewardsMenu, sideMenu } from './menus.ts'

const siteRecord = (settings: object = {}, more: object = {}) =>
  readSiteRecord({ website_settings: { websiteStatus: 1, ...settings }, ...more })

const titles = (menu: MenuEntry[]) =>
  menu.map(({ title }) => (typeof title === 'string' ? title : title.literal)).join(' ')

const bothMenus = { isOnCustomMenu: '1', isOnCustomMenu2: 1, custom_menu_title: 'Event' }
const contents = {
  custom_menu_logo: 'event.png',
  custom_menu2_title: 'Shop',
  custom_menu2_logo: 'shop.png',
  custom_menu2_url: 'shop.example'
}

// A new entry of the side menu needs only its place here.
const player = 'MenuHome MenuFunds MenuGames Promos MenuReferral MenuInfo MenuContactUs MenuLanguage Close menu'
const visitor = player.replace('MenuFunds ', '')

test.each([
  ['a visitor', siteRecord(), false, visitor],
  ['a player', siteRecord(), true, player],
  ['no referral', siteRecord({ isOffReferralMenu: '1' }), false, visitor.replace('MenuReferral ', '')],
  [
    'every extra of the site',
    siteRecord({ fifa_worldcup_page_enabled: 1 }, { is_lucky_draw: true, telegram_bot: 'https://t.example/bot' }),
    true,
    player.replace('MenuHome', 'MenuHome fifa_world_cup MenuReward play_in_telegram')
  ],
  [
    'both custom menus',
    siteRecord(bothMenus, { website_contents: contents }),
    false,
    visitor.replace('MenuReferral', 'MenuReferral Event Shop')
  ],
  [
    'the second custom menu alone',
    siteRecord({ ...bothMenus, isOnCustomMenu: '0' }, { website_contents: contents }),
    false,
    visitor.replace('MenuReferral', 'MenuReferral Shop')
  ],
  [
    'custom menus without pictures',
    siteRecord(bothMenus, {
      website_contents: { ...contents, custom_menu_logo: '', custom_menu2_logo: null, custom_menu_mobile: 'Tonight' }
    }),
    false,
    visitor.replace('MenuReferral', 'MenuReferral Event Shop')
  ],
  [
    'custom menus without title, picture or address',
    siteRecord({ ...bothMenus, custom_menu_title: ' ' }, { website_contents: { ...contents, custom_menu2_url: null } }),
    false,
    visitor
  ],
  [
    'a custom menu with an invalid address',
    siteRecord(
      { ...bothMenus, isOnCustomMenu: '0' },
      { website_contents: { ...contents, custom_menu2_url: 'https://' } }
    ),
    false,
    visitor
  ],
  ['custom menus without any contents', siteRecord(bothMenus, { website_contents: [] }), false, visitor]
])('the side menu of %s', (_, record, signedIn, expected) => {
  expect(titles(sideMenu(record, families.brannock, signedIn))).toBe(expected)
})

test('one family has lottery results in its menu', () => {
  expect(titles(sideMenu(siteRecord(), families.merriton, false))).toContain('MenuReferral MenuLotteryResults MenuInfo')
})

test.each([
  ['a visitor', false, {}, 'MenuHome Promos LiveChat'],
  ['a player', true, {}, 'MenuHome MyPromo MenuFunds MenuMemo LiveChat'],
  ['a visitor, with a link', false, { isMobileBottomBarExternalLink: '1' }, 'MenuHome Promos Shop LiveChat'],
  ['a player, with a link', true, { isMobileBottomBarExternalLink: '1' }, 'MenuHome MyPromo MenuFunds Shop LiveChat']
])('the bottom bar of %s', (_, signedIn, settings, expected) => {
  const record = siteRecord(
    { ...bothMenus, ...settings },
    { website_contents: { ...contents, custom_menu2_logo: null } }
  )
  expect(titles(bottomMenu(record, signedIn))).toBe(expected)
})

test.each([
  ['neither rebate nor referral set', {}, {}, 'MenuDeposit MenuWithdraw Statement'],
  [
    'both on',
    { isOffReferralMenu: '0' },
    { is_show_commission_rebate: 1 },
    'MenuDeposit MenuWithdraw Statement commission_rebate MenuReferral'
  ],
  ['both off', { isOffReferralMenu: true }, { is_show_commission_rebate: 2 }, 'MenuDeposit MenuWithdraw Statement']
])('the funds column with %s', (_, settings, more, expected) => {
  expect(titles(fundsMenu(siteRecord(settings, more)))).toBe(expected)
})

test('the rewards column has what the site has switched on', () => {
  expect(titles(rewardsMenu(siteRecord({}, { is_lucky_draw: 0, is_mega_prize: '1' })))).toBe('rewards_mega_prize')
})
