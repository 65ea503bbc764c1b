import type { Locator, Page, Route } from '@playwright/test'
import { expect, hold, pressBack, test } from './journey.ts'

const siteLogo = { name: 'DemoPlay' }

test('the app finds its site and shows it', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
  await expect(page.getByText('Welcome to DemoPlay!').first()).toBeVisible()
})

test('the app finds a configuration that has moved to another name', async ({ page }) => {
  await page.route('**/config/demo.json?*', (route) => route.fulfill({ json: 'moved' }))
  await page.route('**/update/demo.json?*', (route) => route.fulfill({ json: null }))
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
})

const statusPages = [
  ['update', 'Update Available', 'Download'],
  ['maintenance', 'We will be back soon', 'Retry'],
  ['gone', 'This site has moved on.', 'Retry'],
  ['noConfiguration', 'Agent data not found', 'Retry'],
  ['damagedConfiguration', 'Agent data not found', 'Retry'],
  ['html', 'Something went wrong!', 'Retry']
] as const

for (const [situation, message, action] of statusPages) {
  test(`the app shows a message for "${situation}" and opens the site afterwards`, async ({ page, demoSite }) => {
    await demoSite.set({ situation })
    await page.goto('/')
    await expect(page.getByText(message)).toBeVisible()
    await expect(page.getByRole('button', { name: action, exact: true })).toBeVisible()
    await demoSite.set({ situation: 'open' })
    if (action === 'Retry') await page.getByRole('button', { name: action }).click()
    else await page.reload()
    await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
  })
}

test('a player who is on the site when it closes sees one message and can try again', async ({ page, demoSite }) => {
  await demoSite.signIn()
  const closed = { status: 500, json: { message: 'Our site is under maintenance' } }
  await page.route('**/sports/goalmouth', (route) => route.fulfill(closed))
  // Another request fails while the message shows.
  const late = Promise.withResolvers<void>()
  const fail = async (route: Route) => {
    await late.promise
    await route.fulfill({ status: 500, json: { message: 'We are busy.' } })
  }
  await page.route('**/getBal', fail, { times: 1 })
  await page.goto('/#/sports')
  const game = page.getByRole('button', { name: 'Goalmouth' })
  await expect(game).toBeVisible()
  await demoSite.set({ site: { website_settings: { websiteStatus: 0 } } })
  await game.click()
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  const failed = page.waitForResponse('**/getBal')
  late.resolve()
  await failed
  await page.waitForTimeout(300)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await pressBack(page)
  await expect(page.getByText('Press again to exit')).toBeVisible()
  await demoSite.set({ site: { website_settings: { websiteStatus: 1 } } })
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(game).toBeVisible()
})

test('"Retry" opens a site that was closed for a moment, though the app still looks for it', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/sports')
  const game = page.getByRole('button', { name: 'Goalmouth' })
  await expect(game).toBeVisible()
  await expect.poll(() => page.evaluate(() => localStorage.getItem('site'))).not.toBeNull()
  await hold(page, '**/*.json?auth=*')
  const closed = { status: 500, json: { message: 'Our site is under maintenance' } }
  await page.route('**/sports/goalmouth', (route) => route.fulfill(closed))
  const found = page.waitForResponse('**/getCommonViewData')
  await page.reload()
  await found
  await demoSite.set({ site: { website_settings: { websiteStatus: 0 } } })
  await game.click()
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await demoSite.set({ site: { website_settings: { websiteStatus: 1 } } })
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(game).toBeVisible({ timeout: 5000 })
})

test('a closed site shows its logo and contacts at the first start', async ({ page, demoSite }) => {
  await demoSite.set({ site: { website_settings: { websiteStatus: 0 } } })
  await page.goto('/')
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await expect(page.getByRole('main').getByRole('img', siteLogo)).toBeVisible()
  await expect(page.getByRole('button', { name: 'WhatsApp' })).toBeVisible()
  await demoSite.set({ site: { website_settings: { websiteStatus: 1 } } })
  await page.reload()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
})

test('a start without a network shows an error in the last theme, and continues when the network returns', async ({
  page,
  context,
  demoSite
}) => {
  await demoSite.set({ look: 'vesk/4' })
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
  const colour = () =>
    page.evaluate(() => getComputedStyle(document.documentElement).getPropertyValue('--colorAppBgOne'))
  const chosen = await colour()

  // Only the files of the app still load, as on a phone.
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
  await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
})

test('a site stays open if its status cannot be loaded, and closes only for maintenance', async ({
  page,
  demoSite
}) => {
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
  await demoSite.set({ situation: 'maintenance' })
  await page.unroute('**/getCommonViewData')
  // The pending request may still fail, and the next one starts later.
  await expect(async () => {
    await page.clock.runFor(60_000)
    await expect(page.getByText('We will be back soon')).toBeVisible({ timeout: 1000 })
  }).toPass({ timeout: 15_000 })
})

test('while the site does not respond, a player can still install a new version', async ({ page, demoSite }) => {
  await page.goto('/')
  await expect.poll(() => page.evaluate(() => localStorage.getItem('site'))).not.toBeNull()
  await demoSite.set({ release: 'offered' })
  await page.clock.install()
  await page.route('**/getCommonViewData', (route) => route.fulfill({ status: 504 }))
  await page.reload()
  await page.getByRole('button', { name: 'Install' }).click()
  await expect(page.getByText('Download Completed')).toBeVisible()
  // Meanwhile the app would look for the site again.
  await page.clock.runFor(10_000)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await page.clock.runFor(10_000)
  await page.clock.fastForward('12:00:00')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.clock.runFor(10_000)
  await expect(page.getByText('Download Completed')).toBeVisible()
})

/** Returns to the app again and again, because it notices that only from about a second after its start. */
const returnUntil = (page: Page, expected: Locator) =>
  expect(async () => {
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect(expected).toBeVisible({ timeout: 3000 })
  }).toPass()

test('a player who returns the next day to a site that was closed finds it open', async ({ page, demoSite }) => {
  await demoSite.set({ situation: 'maintenance' })
  await page.clock.install()
  await page.goto('/')
  await expect(page.getByText('We will be back soon')).toBeVisible()
  await demoSite.set({ situation: 'open' })
  await page.clock.fastForward('12:00:00')
  await returnUntil(page, page.getByText('Hot games'))
})

test('the first start creates a single session and a single account for the configuration', async ({ page }) => {
  const sessions: string[] = []
  const accounts: string[] = []
  page.on('response', async (response) => {
    if (response.url().includes('accounts:signUp')) accounts.push(response.url())
    const cookie = await response.headerValue('set-cookie').catch(() => null)
    if (cookie?.includes('site_session')) sessions.push(response.url())
  })
  await page.goto('/')
  await expect(page.getByRole('button', { name: 'Bamboo Kingdom' }).first()).toBeVisible()
  expect(sessions).toHaveLength(1)
  await page.reload()
  await expect(page.getByRole('button', { name: 'Bamboo Kingdom' }).first()).toBeVisible()
  expect(accounts).toHaveLength(1)
})

test('a start without a response tries again when the network returns', async ({ page }) => {
  let requests = 0
  await page.route('**/getCommonViewData', async (route) => {
    requests += 1
    if (requests > 1) await route.continue()
  })
  await page.goto('/')
  await expect.poll(() => requests).toBe(1)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
})

test.describe('without a chosen language', () => {
  test.use({ language: '' })

  test("the first start uses the language of the site's country", async ({ page, demoSite }) => {
    await demoSite.set({ site: { country_code: 'EN' } })
    await page.goto('/')
    await expect(page.getByText('Welcome to DemoPlay!').first()).toBeVisible()
    await expect(page.getByRole('button', { name: 'Home' })).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'en')
  })
})

test('the splash screen uses the last theme and is legible', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'pellam/9' })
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
  test(`the app starts even if the saved language and the saved theme ${theme} are damaged`, async ({ page }) => {
    await page.addInitScript((theme) => {
      if (localStorage.getItem('prefsAppTheme')) return
      localStorage.setItem('prefsAppTheme', theme)
      localStorage.setItem('Language', 'nonsense')
    }, theme)
    await page.goto('/')
    await expect(page.getByRole('banner').getByRole('img', siteLogo)).toBeVisible()
    await expect(page.getByText('Beranda').first()).toBeVisible()
    // The app replaces the damaged theme.
    expect(await page.evaluate(() => localStorage.getItem('prefsAppTheme'))).toContain('"colorAppBgOne":"#26384D"')
  })

test('when the files of the site move, the theme loads its pictures from the new address', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ look: 'calvory/10' })
  await demoSite.signIn()
  await page.goto('/')
  await page.getByRole('button', { name: 'My Account' }).click()
  await demoSite.set({ site: { base_file_url: 'http://files.example' } })
  const moved = page.waitForRequest(/files\.example\/images\/.*top-theme-10/)
  await page.getByRole('button', { name: 'Logout' }).click()
  await moved
})

/** The saved HTML of the home page, which shows at the next start until React takes over. */
const savedHome = (page: Page) => page.evaluate(() => localStorage.getItem('homeScreen'))

/** The app saves the home page when the browser is idle, which can take long on a slow machine. */
const waitForSavedHome = (page: Page, text: string) =>
  expect.poll(() => savedHome(page), { timeout: 30_000 }).toContain(text)

for (const [button, heading] of [
  ['Inbox', 'Inbox'],
  ['Bamboo Kingdom', 'Slot studios']
] as const) {
  test(`a returning player sees the saved home page at once, and a tap on "${button}" works`, async ({
    page,
    demoSite
  }) => {
    await demoSite.signIn()
    await page.goto('/')
    await waitForSavedHome(page, 'Bamboo Kingdom')
    // The saved home page must not contain the balance.
    expect(await savedHome(page)).not.toContain('2,450,000')

    const loadApp = await hold(page, '**/assets/index-*.js')
    await page.reload({ waitUntil: 'commit' })
    await page.getByRole('button', { name: button }).first().tap()
    loadApp()
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
  })
}

test('an outdated home page is not shown at the next start', async ({ page, demoSite }) => {
  await page.goto('/')
  await waitForSavedHome(page, 'Hot games')
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('button', { name: 'Language' }).click()
  await page.getByRole('button', { name: 'Indonesian' }).click()
  await expect.poll(() => savedHome(page)).toBeNull()
  await waitForSavedHome(page, 'Game populer')

  await demoSite.set({ situation: 'maintenance' })
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Kami segera kembali' })).toBeVisible()
  expect(await savedHome(page)).toBeNull()

  await page.route('**/getCommonViewData', () => {})
  await page.reload()
  await expect(page.getByRole('status', { name: 'Memuat' })).toBeVisible()
  await expect(page.getByRole('navigation')).toHaveCount(0)
})

test('an incomplete home page is not saved', async ({ page }) => {
  await page.route('**/getHomeView', (route) => route.fulfill({ status: 500, json: {} }))
  await page.goto('/')
  await expect(page.getByText('Failed to load data!')).toBeVisible()
  await page.waitForTimeout(2500)
  expect(await savedHome(page)).toBeNull()
})

test('a site that has moved opens without a response from its old address', async ({ page, baseURL }) => {
  await page.goto('/')
  await waitForSavedHome(page, 'Bamboo Kingdom')
  const moved = `${baseURL}/moved/`
  await page.route(/getHomeView|getCommonViewData|ajaxCSRFToken/, () => {})
  await page.route(`${moved}**`, (route) => route.continue({ url: route.request().url().replace('/moved/', '/') }))
  await page.route('**/update/demo.json?*', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ json: { ...(await response.json()), baseUrl: moved } })
  })
  await page.reload()
  await page.getByRole('button', { name: 'Bamboo Kingdom' }).first().click()
  await expect(page.getByRole('heading', { name: 'Slot studios' })).toBeVisible()
})

for (const address of ['https://', 'not an address', 'http://localhost:9/']) {
  test(`the site opens at its last address if the new one is "${address}"`, async ({ page }) => {
    await page.goto('/')
    await expect(page.getByText('Hot games')).toBeVisible()
    const configured = () => page.evaluate(() => JSON.parse(localStorage.getItem('remoteConfig') ?? '{}').baseUrl)
    const before = await configured()
    await page.route('**/update/demo.json?*', async (route) => {
      const response = await route.fetch()
      await route.fulfill({ json: { ...(await response.json()), baseUrl: address } })
    })
    await page.reload()
    await page.getByRole('button', { name: 'Promos' }).click()
    await expect(page.getByText('Daily Bonus').first()).toBeVisible()
    expect(await configured()).toBe(before)
  })
}

test('the site opens if its address lacks the last slash', async ({ page }) => {
  await page.route('**/update/demo.json?*', async (route) => {
    const response = await (await route.fetch()).json()
    await route.fulfill({ json: { ...response, baseUrl: response.baseUrl.replace(/\/$/, '') } })
  })
  await page.goto('/')
  await expect(page.getByText('Hot games')).toBeVisible()
})

test('a player who returns to the page about maintenance finds the site open again', async ({ page, demoSite }) => {
  await demoSite.set({ situation: 'maintenance' })
  await page.goto('/')
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await demoSite.set({ situation: 'open' })
  await returnUntil(page, page.getByRole('main', { name: 'Home' }))
})
