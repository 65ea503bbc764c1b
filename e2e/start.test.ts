import type { Page } from '@playwright/test'
import { expect, test } from './journey.ts'

const opened = { name: 'DemoPlay' }

test('the app finds its site and shows it', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
  await expect(page.getByText('Welcome to DemoPlay!').first()).toBeVisible()
})

test('the configuration may stand under another name', async ({ page }) => {
  await page.route('**/config/demo.json?*', (route) => route.fulfill({ json: 'moved' }))
  await page.route('**/update/demo.json?*', (route) => route.fulfill({ json: null }))
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
})

const obstacles = [
  ['update', 'Update Available', 'Download'],
  ['maintenance', 'We will be back soon', 'Retry'],
  ['gone', 'This site has moved on.', 'Retry'],
  ['noConfiguration', 'Agent data not found', 'Retry'],
  ['damagedConfiguration', 'Agent data not found', 'Retry'],
  ['html', 'Something went wrong!', 'Retry']
] as const

for (const [situation, message, wayOn] of obstacles) {
  test(`the start tells of "${situation}" and goes on when it is over`, async ({ page, site }) => {
    await site.set({ situation })
    await page.goto('/')
    await expect(page.getByText(message)).toBeVisible()
    await expect(page.getByRole('button', { name: wayOn, exact: true })).toBeVisible()
    await site.set({ situation: 'open' })
    if (wayOn === 'Retry') await page.getByRole('button', { name: wayOn }).click()
    else await page.reload()
    await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
  })
}

test('a site that closes while somebody is there says so once, with a way to look again', async ({ page, site }) => {
  await site.signIn()
  await page.goto('/#/sports')
  const closed = { status: 500, json: { message: 'Our site is under maintenance' } }
  await page.route('**/sports/goalmouth', (route) => route.fulfill(closed))
  await page.getByRole('button', { name: 'Goalmouth' }).click()
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByRole('button', { name: 'Goalmouth' })).toBeVisible()
})

test('a first start at a closed site shows whose it is and how to reach it', async ({ page, site }) => {
  await site.set({ site: { website_settings: { websiteStatus: 0 } } })
  await page.goto('/')
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await expect(page.getByRole('main').getByRole('img', opened)).toBeVisible()
  await expect(page.getByRole('button', { name: 'WhatsApp' })).toBeVisible()
  await site.set({ site: { website_settings: { websiteStatus: 1 } } })
  await page.reload()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
})

test('a start without network waits for it, in the last look', async ({ page, context, site }) => {
  await site.set({ look: 'vesk/4' })
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
  const colour = () =>
    page.evaluate(() => getComputedStyle(document.documentElement).getPropertyValue('--colorAppBgOne'))
  const chosen = await colour()

  // Only the app itself still loads, as it does on a phone.
  const cut = /ajax|accounts|token|config|update|getCommonViewData/
  await context.route(cut, (route) => route.abort('internetdisconnected'))
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { get: () => 'cable' in window }))
  await page.reload()
  await expect(page.getByText('Connection Error')).toBeVisible()
  expect(await colour()).toBe(chosen)
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByText('Connection Error')).toBeVisible()

  await context.unroute(cut)
  await page.evaluate(() => Object.assign(window, { cable: true }).dispatchEvent(new Event('online')))
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
})

test('a site in use gives way to what it says itself, not to a failure of the check', async ({ page, site }) => {
  await page.goto('/')
  const menu = page.getByRole('navigation', { name: 'Quick menu' })
  await expect(menu).toBeVisible()
  await expect.poll(() => page.evaluate(() => localStorage.getItem('site'))).not.toBeNull()
  await page.clock.install()
  let failures = 0
  await page.route('**/getCommonViewData', (route) => {
    failures += 1
    const damaged = { body: '{"website_settings": {"web' }
    return route.fulfill(failures > 1 ? { status: 504, json: { message: 'Endpoint request timed out' } } : damaged)
  })
  await page.route('**/update/demo.json?*', (route) => route.fulfill({ body: '<h1>Bad gateway</h1>' }))
  await page.reload()
  await expect(menu).toBeVisible()
  await page.clock.runFor(4000)
  await expect(menu).toBeVisible()
  await expect(async () => {
    await page.clock.runFor(10_000)
    expect(failures).toBeGreaterThan(2)
  }).toPass({ timeout: 15_000 })
  await expect(menu).toBeVisible()
  await site.set({ situation: 'maintenance' })
  await page.unroute('**/getCommonViewData')
  // The check that was under way may still fail, and the next one waits longer.
  await expect(async () => {
    await page.clock.runFor(60_000)
    await expect(page.getByText('We will be back soon')).toBeVisible({ timeout: 1000 })
  }).toPass({ timeout: 15_000 })
})

test('a first start begins one visit, with one account at the configuration database', async ({ page }) => {
  const visits: string[] = []
  const accounts: string[] = []
  page.on('response', async (response) => {
    if (response.url().includes('accounts:signUp')) accounts.push(response.url())
    const cookie = await response.headerValue('set-cookie').catch(() => null)
    if (cookie?.includes('site_session')) visits.push(response.url())
  })
  await page.goto('/')
  await expect(page.getByRole('button', { name: 'Bamboo Kingdom' }).first()).toBeVisible()
  expect(visits).toHaveLength(1)
  await page.reload()
  await expect(page.getByRole('button', { name: 'Bamboo Kingdom' }).first()).toBeVisible()
  expect(accounts).toHaveLength(1)
})

test('the network that returns in the middle of the first try counts', async ({ page }) => {
  let asked = 0
  await page.route('**/getCommonViewData', async (route) => {
    asked += 1
    if (asked > 1) await route.continue()
  })
  await page.goto('/')
  await expect.poll(() => asked).toBe(1)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
})

test.describe('without a chosen language', () => {
  test.use({ language: '' })

  test("a first start speaks the language of the site's country, and so does the site", async ({ page, site }) => {
    await site.set({ site: { country_code: 'EN' } })
    await page.goto('/')
    await expect(page.getByText('Welcome to DemoPlay!').first()).toBeVisible()
    await expect(page.getByRole('button', { name: 'Home' })).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'en')
  })
})

test('the splash begins in the last look, and can be read', async ({ page, site }) => {
  await site.set({ look: 'pellam/9' })
  await page.goto('/')
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
  await page.evaluate(() => localStorage.removeItem('homeScreen'))
  await page.route('**/assets/*.js', () => {})
  await page.reload({ waitUntil: 'commit' })
  const splash = page.locator('.splash')
  await expect(splash).toHaveCSS('background-image', /rgb\(255, 255, 255\)/)
  await expect(splash).not.toHaveCSS('color', 'rgb(255, 255, 255)')
})

for (const theme of [
  '{"colorPallet": [1, "x"',
  '{"colorPallet": {"warningDialogBg": "#zz", "colorAppBgOne": 5, "colorAppBgTwo": "red", "colorAppBar": {}}}'
])
  test(`a damaged language and the damaged theme ${theme} do not stop the start`, async ({ page }) => {
    await page.addInitScript((theme) => {
      if (localStorage.getItem('prefsAppTheme')) return
      localStorage.setItem('prefsAppTheme', theme)
      localStorage.setItem('Language', 'nonsense')
    }, theme)
    await page.goto('/')
    await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
    await expect(page.getByText('Beranda').first()).toBeVisible()
    // The next start has a sound copy.
    expect(await page.evaluate(() => localStorage.getItem('prefsAppTheme'))).toContain('"colorAppBgOne":"#26384D"')
  })

test('when the files of the site move, the pictures of the theme move with them', async ({ page, site }) => {
  await site.set({ look: 'calvory/10' })
  await site.signIn()
  await page.goto('/')
  await page.getByRole('button', { name: 'My Account' }).click()
  await site.set({ site: { base_file_url: 'http://files.example' } })
  const moved = page.waitForRequest(/files\.example\/images\/.*top-theme-10/)
  await page.getByRole('button', { name: 'Logout' }).click()
  await moved
})

/** The home screen as the next start shows it, before any script of the app runs. */
const keptScreen = (page: Page) => page.evaluate(() => localStorage.getItem('homeScreen'))

/** It is kept once the page has come to rest, which takes a busy machine a while. */
const keeps = (page: Page, words: string) => expect.poll(() => keptScreen(page), { timeout: 30_000 }).toContain(words)

for (const [button, heading] of [
  ['Inbox', 'Inbox'],
  ['Bamboo Kingdom', 'Slot studios']
] as const) {
  test(`who comes back sees the home screen at once, and a tap on "${button}" counts`, async ({ page, site }) => {
    await site.signIn()
    await page.goto('/')
    await keeps(page, 'Bamboo Kingdom')
    // A player's money is nobody else's business.
    expect(await keptScreen(page)).not.toContain('2,450,000')

    let goOn = () => {}
    const held = new Promise<void>((resolve) => {
      goOn = resolve
    })
    await page.route('**/assets/index-*.js', (route) => held.then(() => route.continue()))
    await page.reload({ waitUntil: 'commit' })
    await page.getByRole('button', { name: button }).first().tap()
    goOn()
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
  })
}

test('a home screen that is not so any more is not shown again', async ({ page, site }) => {
  await page.goto('/')
  await keeps(page, 'Hot games')
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('button', { name: 'Language' }).click()
  await page.getByRole('button', { name: 'Indonesian' }).click()
  await expect.poll(() => keptScreen(page)).toBeNull()
  await keeps(page, 'Game populer')

  await site.set({ situation: 'maintenance' })
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Kami segera kembali' })).toBeVisible()
  expect(await keptScreen(page)).toBeNull()

  await page.route('**/getCommonViewData', () => {})
  await page.reload()
  await expect(page.getByRole('status', { name: 'Memuat' })).toBeVisible()
  await expect(page.getByRole('navigation')).toHaveCount(0)
})

test('a home screen that did not come whole is not kept', async ({ page }) => {
  await page.route('**/getHomeView', (route) => route.fulfill({ status: 500, json: {} }))
  await page.goto('/')
  await expect(page.getByText('Failed to load data!')).toBeVisible()
  await page.waitForTimeout(2500)
  expect(await keptScreen(page)).toBeNull()
})

test('a site that has moved does not wait for its old address', async ({ page, baseURL }) => {
  await page.goto('/')
  await keeps(page, 'Bamboo Kingdom')
  const moved = `${baseURL}/moved/`
  await page.route(/getHomeView|getCommonViewData|ajaxCSRFToken/, () => {})
  await page.route(`${moved}**`, (route) => route.continue({ url: route.request().url().replace('/moved/', '/') }))
  await page.route('**/update/demo.json?*', async (route) => {
    const answer = await route.fetch()
    await route.fulfill({ json: { ...(await answer.json()), baseUrl: moved } })
  })
  await page.reload()
  await page.getByRole('button', { name: 'Bamboo Kingdom' }).first().click()
  await expect(page.getByRole('heading', { name: 'Slot studios' })).toBeVisible()
})

for (const address of ['https://', 'not an address', 'http://localhost:9/']) {
  test(`the last good address of the site outlives "${address}"`, async ({ page }) => {
    await page.goto('/')
    await expect(page.getByText('Hot games')).toBeVisible()
    const configured = () => page.evaluate(() => JSON.parse(localStorage.getItem('remoteConfig') ?? '{}').baseUrl)
    const before = await configured()
    await page.route('**/update/demo.json?*', async (route) => {
      const answer = await route.fetch()
      await route.fulfill({ json: { ...(await answer.json()), baseUrl: address } })
    })
    await page.reload()
    await page.getByRole('button', { name: 'Promos' }).click()
    await expect(page.getByText('Daily Bonus').first()).toBeVisible()
    expect(await configured()).toBe(before)
  })
}

test('an address without its last slash is the same address', async ({ page }) => {
  await page.route('**/update/demo.json?*', async (route) => {
    const answer = await (await route.fetch()).json()
    await route.fulfill({ json: { ...answer, baseUrl: answer.baseUrl.replace(/\/$/, '') } })
  })
  await page.goto('/')
  await expect(page.getByText('Hot games')).toBeVisible()
})
