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
  ['update', 'A new version is here', 'Update'],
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
    await expect(page.getByRole('button', { name: wayOn })).toBeVisible()
    await site.set({ situation: 'open' })
    if (wayOn === 'Retry') await page.getByRole('button', { name: wayOn }).click()
    else await page.reload()
    await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
  })
}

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
  const cut = /ajax|accounts|config|update|getCommonViewData/
  await context.route(cut, (route) => route.abort('internetdisconnected'))
  await page.reload()
  await expect(page.getByText('Connection Error')).toBeVisible()
  expect(await colour()).toBe(chosen)
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByText('Connection Error')).toBeVisible()

  await context.unroute(cut)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
})

test('a damaged look and a damaged language do not stop the start', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.setItem('prefsAppTheme', '{"colorPallet": [1, "x"')
    localStorage.setItem('Language', 'nonsense')
  })
  await page.goto('/')
  await expect(page.getByRole('banner').getByRole('img', opened)).toBeVisible()
  await expect(page.getByText('Beranda').first()).toBeVisible()
})

test('who comes back sees the home screen at once, and a tap on it counts', async ({ page, context, site }) => {
  const kept = () => page.evaluate(() => localStorage.getItem('homeScreen'))
  await site.signIn()
  await page.goto('/')
  await expect.poll(kept).toContain('Moonlit Fortune')
  // A player's money is nobody else's business.
  expect(await kept()).not.toContain('2,450,000')

  let goOn = () => {}
  const held = new Promise<void>((resolve) => {
    goOn = resolve
  })
  await context.route('**/assets/index-*.js', (route) => held.then(() => route.continue()))
  await page.reload({ waitUntil: 'commit' })
  await expect(page.getByText('Moonlit Fortune').first()).toBeVisible()
  await page.getByRole('button', { name: 'Inbox' }).tap()
  goOn()
  await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible()
})
