import type { Page } from '@playwright/test'
import { expect, pressBack, test } from './journey.ts'

const menu = (page: Page) => page.getByRole('dialog', { name: 'Menu' })
const bar = (page: Page) => page.getByRole('navigation', { name: 'Quick menu' })

/** Waits until the open menu takes touches, which it ignores for the first 300 ms. */
const menuTakesTouches = (page: Page) => menu(page).tap({ trial: true })

test('a visitor opens pages from the menus and goes back through them', async ({ page }) => {
  await page.goto('/')
  await bar(page).getByRole('button', { name: 'Promos' }).tap()
  await expect(page.getByRole('main', { name: 'Promos' })).toBeVisible()

  await page.getByRole('button', { name: 'Menu' }).tap()
  await menu(page).getByRole('button', { name: 'Games' }).tap()
  await menu(page).getByRole('button', { name: 'Live Casino' }).tap()
  await expect(page).toHaveURL(/#\/casino$/)
  await expect(menu(page)).toBeHidden()

  await page.getByRole('button', { name: 'Menu' }).tap()
  await expect(menu(page)).toBeVisible()
  await page.goBack()
  await expect(menu(page)).toBeHidden()
  await expect(page).toHaveURL(/#\/casino$/)
  await page.goBack()
  await expect(page.getByRole('main', { name: 'Promos' })).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(/#\/home$/)
})

for (const [title, address] of [
  // The building blocks have a page only in development.
  ['an address without a page', 'kit'],
  ['an address of a page that needs arguments', 'moreGames']
] as const)
  test(`${title} leads home`, async ({ page }) => {
    await page.goto(`/#/${address}`)
    await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()
    await expect(page).toHaveURL(/#\/home$/)
  })

test('"back" restores the scroll position of the page', async ({ page }) => {
  await page.goto('/')
  const seen = page.getByRole('heading', { name: 'Latest deposits' })
  await seen.scrollIntoViewIfNeeded()
  await bar(page).getByRole('button', { name: 'Promos' }).tap()
  await expect.poll(() => page.evaluate(() => window.scrollY)).toBe(0)
  await page.goBack()
  await expect(seen).toBeInViewport()
})

test('with a keyboard, the focus stays in the menu until Escape returns it to the button', async ({ page }) => {
  await page.goto('/')
  const button = page.getByRole('button', { name: 'Menu' })
  await button.focus()
  await page.keyboard.press('Enter')
  await expect(menu(page)).toBeVisible()
  for (let press = 0; press < 15; press++) await page.keyboard.press('Tab')
  expect(await menu(page).evaluate((panel) => panel.contains(document.activeElement))).toBe(true)
  await page.keyboard.press('Escape')
  await expect(menu(page)).toBeHidden()
  await expect(button).toBeFocused()
})

test('a new page gets the focus, so that screen readers announce it', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await menu(page).getByRole('button', { name: 'Promos' }).tap()
  await expect(page.getByRole('main', { name: 'Promos' })).toBeFocused()
  await page.goBack()
  await expect(page.getByRole('main', { name: 'Home' })).toBeFocused()
})

test('a swipe closes the menu', async ({ page, context }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await menuTakesTouches(page)
  const thumb = await context.newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    thumb.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 400 }] })
  await touch('touchStart', 80)
  for (const x of [70, 50, 30, 10, 2]) await touch('touchMove', x)
  await touch('touchEnd')
  await expect(menu(page)).toBeHidden()
})

test('a menu that "back" closes under a finger leaves the page in its place', async ({ page, context }) => {
  await page.goto('/')
  const left = async () => (await page.locator('main').boundingBox())?.x
  await page.getByRole('button', { name: 'Menu', exact: true }).tap()
  // The page makes room for the menu.
  await expect.poll(left).toBeGreaterThan(50)
  await menuTakesTouches(page)
  const thumb = await context.newCDPSession(page)
  const drag = (type: 'touchStart' | 'touchMove', x: number) =>
    thumb.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 400 }] })
  await drag('touchStart', 80)
  for (const x of [70, 60, 50]) await drag('touchMove', x)
  await pressBack(page)
  await drag('touchMove', 40)
  await expect(menu(page)).toBeHidden()
  expect(await left()).toBe(0)
})

test('a player opens withdrawals and the inbox from the bottom bar', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/')
  await expect(bar(page).getByRole('button', { name: 'Inbox' })).toContainText('3')
  // The second half of a double tap does not close the panel.
  await bar(page).getByRole('button', { name: 'Funds' }).dblclick()
  await page.getByRole('dialog', { name: 'Funds' }).getByRole('button', { name: 'Withdraw' }).tap()
  await expect(page).toHaveURL(/#\/withdraw$/)

  // The keyboard of a phone takes the lower half of the page, and the bar would cover the form.
  await page.setViewportSize({ width: 360, height: 420 })
  await expect(bar(page)).toBeHidden()
  await page.setViewportSize({ width: 360, height: 800 })
  await expect(bar(page)).toBeVisible()
})

test("the phone's back button closes the dialog on top, then the menu, then goes back", async ({ page }) => {
  await page.goto('/')
  await bar(page).getByRole('button', { name: 'Promos' }).tap()
  // "Close menu" is also a button, as long as the menu is closing.
  const button = page.getByRole('button', { name: 'Menu', exact: true })
  await button.tap()
  await menu(page).getByRole('button', { name: 'Language' }).tap()
  const dialog = page.getByRole('dialog', { name: 'Region and Language' })
  await expect(dialog).toBeVisible()
  await pressBack(page)
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('main', { name: 'Promos' })).toBeVisible()
  await button.tap()
  await expect(menu(page)).toBeVisible()
  await pressBack(page)
  await expect(button).toBeFocused()
  // After a tap there is no focus ring.
  expect(await button.evaluate((it) => it.matches(':focus-visible'))).toBe(false)
  await pressBack(page)
  await expect(page).toHaveURL(/#\/home$/)
})

test('on the home page, the app closes if "back" is pressed twice within two seconds', async ({ page }) => {
  await page.clock.install()
  await page.addInitScript(() => {
    window.close = () => document.documentElement.setAttribute('data-left', '')
  })
  await page.goto('/')
  await expect(bar(page)).toBeVisible()
  const left = page.locator('html[data-left]')
  const press = () => page.evaluate(() => history.back())
  // With a paused clock, the result does not depend on the speed of the machine.
  await page.clock.pauseAt(Date.now() + 60_000)

  await press()
  await expect(page.getByText('Press again to exit')).toBeVisible()
  await page.clock.runFor(2500)
  await press()
  await expect(page.getByText('Press again to exit')).toBeVisible()
  await expect(left).toHaveCount(0)
  await page.clock.runFor(500)
  await press()
  await expect(left).toHaveCount(1)
  // This browser has kept the page open.
  await expect(page).toHaveURL(/#\/home$/)
})

test('after more pages than the browser keeps, the way back ends at the home page, and "Logout" closes the account', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/')
  const openManyPages = async () => {
    await bar(page).getByRole('button', { name: 'My promos' }).tap()
    await bar(page).evaluate((it) => {
      const [home, promotions] = ['Home', 'My promos'].map((name) =>
        [...it.querySelectorAll('button')].find(({ textContent }) => textContent === name)
      )
      for (let visit = 0; visit < 25; visit++) {
        home?.click()
        promotions?.click()
      }
    })
  }
  await openManyPages()
  const toExit = page.getByText('Press again to exit')
  // Within the page, since 50 steps from here can take a minute.
  await page.evaluate(async () => {
    while (!document.body.textContent.includes('Press again to exit')) {
      window.dispatchEvent(new KeyboardEvent('keydown', { key: 'BrowserBack' }))
      await new Promise((resolve) => setTimeout(resolve, 50))
    }
  })
  await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()

  await openManyPages()
  await page.getByRole('button', { name: 'My account' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Logout' }).tap()
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()
  await pressBack(page)
  await expect(toExit).toBeVisible()
})

test('a menu that opens right after "back" on the home page can be closed', async ({ page }) => {
  await page.goto('/')
  const button = page.getByRole('button', { name: 'Menu', exact: true })
  await button.evaluate((it: HTMLElement) => {
    window.addEventListener('popstate', () => it.click(), { once: true })
    history.back()
  })
  await expect(menu(page)).toBeVisible()
  await pressBack(page)
  await expect(menu(page)).toBeHidden()
})

test('without a network the app shows an error, and returns to the same page when the network does', async ({
  page,
  context
}) => {
  // On a phone, all code is installed. In the browser, the error page has to be loaded before the network goes.
  const code = page.waitForResponse(/ConnectionError.*js$/)
  await page.goto('/')
  await bar(page).getByRole('button', { name: 'Promos' }).tap()
  const promos = page.getByRole('main', { name: 'Promos' })
  await expect(promos).toBeVisible()
  await code
  await page.waitForLoadState('networkidle')
  await context.setOffline(true)
  const lost = page.getByRole('heading', { name: 'Connection Error' })
  await expect(lost).toBeVisible()
  await page.getByRole('button', { name: 'Retry' }).tap()
  await expect(lost).toBeVisible()
  await context.setOffline(false)
  await expect(lost).toBeHidden()
  await expect(promos).toBeVisible()
})
