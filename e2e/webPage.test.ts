import { clickInFrame, expect, test } from './journey.ts'

test('a player follows links on an external page inside the app, and returns by closing it', async ({
  page,
  demoSite
}) => {
  await demoSite.set({
    site: {
      website_settings: { isOnCustomMenu2: 1 },
      website_contents: {
        custom_menu2_title: 'About',
        custom_menu2_logo: 'menu-event.png',
        custom_menu2_url: '/pages/about'
      }
    }
  })
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('button', { name: 'About' }).tap()
  const frame = page.frameLocator('iframe[title="About"]')
  await clickInFrame(page, 'Our licence')
  await expect(frame.getByRole('heading', { name: 'Licence' })).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('region', { name: 'About' })).toHaveCount(0)
  await expect(page).toHaveURL(/#\/home$/)
})

test('the home page rests below a game, and is scrolled to the same place afterwards', async ({ page, demoSite }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await demoSite.signIn()
  await page.goto('/')
  const game = page.getByRole('button', { name: 'Royal Baccarat' }).first()
  await game.scrollIntoViewIfNeeded()
  const browser = await page.context().newCDPSession(page)
  await browser.send('Performance.enable')
  const updates = async () => {
    const { metrics } = await browser.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'RecalcStyleCount')?.value ?? 0
  }
  const updatesPerSecond = async () => {
    const before = await updates()
    await page.waitForTimeout(1000)
    return (await updates()) - before
  }
  await expect.poll(updatesPerSecond).toBeGreaterThan(20)
  const scrolled = await page.evaluate(() => window.scrollY)
  expect(scrolled).toBeGreaterThan(0)
  await game.tap()
  await page.getByRole('button', { name: 'Play now' }).tap()
  await expect(page.locator('iframe')).toBeVisible()
  // Playwright itself causes a few.
  await expect.poll(updatesPerSecond).toBeLessThan(10)
  await expect(page.getByRole('button', { name: 'Crazy Coin Tower' })).toHaveCount(0)
  await demoSite.set({ notice: { message: 'Somebody has won' } })
  await expect(page.getByRole('alert')).toContainText('Somebody has won')
  await page.evaluate(() => history.back())
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).tap()
  await expect(game).toBeInViewport()
  expect(await page.evaluate(() => window.scrollY)).toBe(scrolled)
})
