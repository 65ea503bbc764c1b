import type { Page } from '@playwright/test'
import { merchants } from '../src/core/merchants.ts'
import { expect, test } from './journey.ts'

const categories = (page: Page) => page.getByRole('navigation', { name: 'Games' })

/** A game or a studio on the page of its category. The home page has most of them too. */
const game = (page: Page, category: string, name: string) =>
  page.getByRole('main', { name: category }).getByRole('button', { name })

test('a visitor browses the home page and has to sign in to play', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('Welcome to DemoPlay!').first()).toBeVisible()
  const banners = page.getByRole('region', { name: 'Promos' })
  await banners.getByRole('button', { name: 'Next' }).click()
  await expect(banners.getByRole('img', { name: 'Slide 2 of 4' })).toBeVisible()
  await banners.getByRole('button', { name: 'Jackpot week' }).click()
  await expect(game(page, 'Slots', 'Lumina Play')).toBeVisible()
  await page.goBack()

  await categories(page).getByRole('button', { name: 'Sports' }).click()
  await expect(game(page, 'Sports', 'Final Whistle')).toBeVisible()
  await page.goBack()

  const live = page.getByRole('region', { name: 'Live Games' }).getByRole('list')
  await live.getByRole('button', { name: 'Midnight Dice Show' }).click()
  await expect(page.getByText('Please login to continue')).toBeVisible()
  await page.getByRole('button', { name: 'Ok' }).click()
  await expect(page.getByRole('textbox', { name: 'User name' })).toBeVisible()
})

test('banners change by themselves, but not while a finger holds them', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.clock.install()
  await page.goto('/')
  const banners = page.getByRole('region', { name: 'Promos' })
  const first = banners.getByRole('img', { name: 'Slide 1 of 4' })
  await expect(first).toBeVisible()
  const finger = { identifier: 1, clientX: 180, clientY: 150 }
  await banners.dispatchEvent('touchstart', { touches: [finger] })
  await page.clock.runFor(7000)
  await expect(first).toBeVisible()
  await banners.dispatchEvent('touchend', { touches: [] })
  await page.clock.runFor(7000)
  await expect(first).toHaveCount(0)
})

test('a player who is signed in sees no button to register', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/')
  await expect(categories(page)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Join' })).toHaveCount(0)
})

for (const merchant of merchants) {
  test(`the home page of ${merchant} is complete and not wider than the screen`, async ({ page, demoSite }) => {
    const errors: string[] = []
    page.on('pageerror', ({ message }) => errors.push(message))
    const theme = { stavell: 1, dornick: 20 }[merchant as string] ?? 0
    await demoSite.set({ look: `${merchant}/${theme}` })
    await page.goto('/')
    await expect(categories(page)).toBeVisible()
    await page.getByText('All rights reserved.').scrollIntoViewIfNeeded()
    await expect(page.locator('main li button').first()).toBeAttached()
    expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(360)
    expect(errors).toEqual([])
  })
}

test('the home page links to the information centre and the contact page', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'pellam/0' })
  await page.goto('/')
  await page.getByRole('button', { name: 'View more', description: 'How deposits work' }).click()
  await expect(page.getByRole('heading', { name: 'Info' })).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: 'View more', description: 'Talk to us' }).click()
  await expect(page.getByRole('heading', { name: 'Contact us' })).toBeVisible()
})

const nameless = { category_slug: 'rng', game_code: 'turbo-dice' }
const homeData = [
  ['nothing at all', null],
  ['info cards without pictures or titles', { homeInfoList: [{ title: 'Gift' }, {}, { image: 'nowhere.webp' }, null] }],
  ['lists of another kind', { hotGames: 'none', recommended_games: 7, last_deposits: [null, 3] }],
  ['games without name and picture', { hotGames: [nameless], last_withdrawals: [{ amount: 'x' }] }],
  ['hundreds of games', { hotGames: Array.from({ length: 900 }, () => nameless) }]
] as const

for (const [content, data] of homeData) {
  test(`the home page shows even if the site sends ${content}`, async ({ page, demoSite }) => {
    await demoSite.set({ look: 'ardwyn/0' })
    await page.route('**/getHomeView', (route) => route.fulfill({ json: { data } }))
    await page.goto('/')
    await expect(categories(page)).toBeVisible()
    await expect(page.getByText('All rights reserved.')).toBeAttached()
    expect(await page.locator('main li').count()).toBeLessThan(200)
  })
}

test('a home page that failed to load can be loaded again', async ({ page }) => {
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { message: 'Too many requests' } }))
  await page.goto('/')
  await expect(page.getByText('Too many requests')).toBeVisible()
  await expect(categories(page)).toBeVisible()
  await page.unroute('**/getHomeView')
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('heading', { name: 'Hot games' })).toBeVisible()
})

// On both screens, the width of a slide is a fraction of a pixel.
for (const width of [360, 393]) {
  test(`on a screen of ${width} pixels, a row starts again after its last game`, async ({ page, demoSite }) => {
    await page.setViewportSize({ width, height: 800 })
    await demoSite.set({ look: 'vesk/0' })
    const tables = ['royal-baccarat', 'sic-bo-palace', 'speed-roulette'].map((game_code) => ({
      category_slug: 'casino',
      game_code
    }))
    await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: { hotGames: tables } } }))
    await page.goto('/')
    const row = page.getByRole('region', { name: 'Hot games' }).getByRole('list')
    await row.scrollIntoViewIfNeeded()
    const first = row.getByRole('listitem').first()
    await expect(first).toBeInViewport({ ratio: 0.9 })
    // After the last game, the row repeats the first ones.
    await row.evaluate((list) => list.scrollTo({ left: list.scrollWidth, behavior: 'instant' }))
    await expect(first).toBeInViewport({ ratio: 0.9 })
    const copy = await row.evaluate((list) => {
      const last = [...list.children].findLast(({ ariaHidden }) => !ariaHidden)
      last?.scrollIntoView({ behavior: 'instant', inline: 'start', block: 'nearest' })
      return last?.nextElementSibling?.getBoundingClientRect().toJSON()
    })
    await page.mouse.click(copy.x + 20, copy.y + 40)
    await expect(page.getByText('Please login to continue')).toBeVisible()
  })
}

test('two taps on the arrow of a row show the last of eight games', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'wexley/0' })
  const games = Array.from({ length: 8 }, (_, index) => ({
    category_slug: 'casino',
    game_code: 'royal-baccarat',
    game_name: `Table ${index + 1}`
  }))
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: { hotGames: games } } }))
  await page.goto('/')
  const row = page.getByRole('region', { name: 'Popular games' })
  const next = row.getByRole('button', { name: 'Next' })
  await next.click()
  await expect(row.getByRole('button', { name: 'Table 4' })).toBeInViewport({ ratio: 0.9 })
  await next.click()
  await expect(row.getByRole('button', { name: 'Table 8' })).toBeInViewport({ ratio: 0.9 })
  await expect(next).toBeDisabled()
})

test('the arrows of a row lead from the first game to the last one and back', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'hollenbay/0' })
  const games = ['Royal Baccarat', 'Sic Bo Palace', 'Speed Roulette', 'Blackjack Lounge'].map((game_name) => ({
    category_slug: 'casino',
    game_code: game_name.toLowerCase().replaceAll(' ', '-'),
    game_name
  }))
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: { recommended_games: games } } }))
  await page.goto('/')
  const row = page.getByRole('region', { name: 'Games', exact: true }).getByRole('list')
  const first = row.getByRole('button', { name: 'Royal Baccarat' })
  const last = row.getByRole('button', { name: 'Blackjack Lounge' })
  const arrows = row.locator('..')
  await arrows.getByRole('button', { name: 'Previous' }).click()
  await expect(last).toBeInViewport()
  await arrows.getByRole('button', { name: 'Next' }).click()
  await expect(first).toBeInViewport()
  await expect(last).not.toBeInViewport()
})

test('a game that the site lists several times does not stay on the next page', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'hollenbay/0' })
  const [baccarat, sicBo] = ['royal-baccarat', 'sic-bo-palace'].map((game_code) => ({
    category_slug: 'casino',
    game_code
  }))
  const games = [...Array.from({ length: 9 }, () => baccarat), sicBo]
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: { recommended_games: games } } }))
  await page.goto('/')
  await page.getByText('Page 1 / 2').locator('..').getByRole('button', { name: 'Next' }).click()
  await expect(page.getByText('Page 2 / 2')).toBeVisible()
  await expect(page.locator('section:has(input) button', { hasText: 'Baccarat' })).toHaveCount(0)
})

test('a pull at the top updates the home page, even if the jackpot fails to load', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'pellam/0' })
  await page.route('**/getPokerJackpotAmt', (route) => route.fulfill({ json: { message: 'Too Many Requests' } }))
  await page.goto('/')
  await expect(page.getByText('All rights reserved.')).toBeAttached()
  const winner = { user_fund_accname: 'new***r', amount: 70_000, created_at: 'Kemarin, 20.41' }
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: { last_deposits: [winner] } } }))
  const finger = (type: string, y: number) =>
    page.locator('main').dispatchEvent(type, { touches: [{ identifier: 1, clientX: 180, clientY: y }] })
  await finger('touchstart', 200)
  await finger('touchmove', 400)
  await finger('touchend', 400)
  await expect(page.getByText('new***r')).toHaveCount(1)
  await expect(page.getByText('Kemarin, 20.41')).toBeVisible()
  await expect(page.getByRole('status', { name: 'Loading' })).toHaveCount(0)
})

test('a pop-up banner opens over the home page once', async ({ page }) => {
  const banner = { name: 'Weekend gift', image: '{{S3_Servername}}/banners/gift.webp', url: '/slots' }
  await page.route('**/getHomeView', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, popup_banner: banner } } })
  })
  await page.goto('/')
  await page.getByRole('dialog', { name: 'Weekend gift' }).getByRole('button', { name: 'Weekend gift' }).click()
  await expect(game(page, 'Slots', 'Lumina Play')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('All rights reserved.')).toBeAttached()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a notice of the site appears below the home page', async ({ page, demoSite }) => {
  const googleAnalytics = '<div>Closed on <b>Monday</b> night</div><script>document.body.remove()</script>'
  // This home page has no row for each category, which would all render before the notice.
  await demoSite.set({ look: 'vesk/0', site: { website_settings: { googleAnalytics } } })
  await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: null } }))
  await page.goto('/')
  await expect(page.getByText('Closed on Monday night')).toBeAttached()
})
