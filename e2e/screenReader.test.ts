import type { Locator, Page } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import { addPicture, closeAlert, expect, readCaptcha, test } from './journey.ts'

// Screen readers continue at the element that has the focus. If there is none, they start again at the top of the screen.

const button = (page: Page, name: string) => page.getByRole('button', { name }).first()

/** Waits until the app has loaded what keeps the focus. */
async function open(page: Page, path: string): Promise<void> {
  await page.goto(path)
  await page.waitForLoadState('networkidle')
}

/** A new page takes the focus after a moment. */
async function openDepositForm(page: Page): Promise<void> {
  await page.getByRole('main').getByRole('button', { name: 'BNI' }).first().tap()
  await expect(page.getByRole('main')).toBeFocused()
}

/** By what happens to a control: the steps, and what has the focus then. */
const changes: Record<string, { path: string; act: (page: Page) => Promise<void>; next: (page: Page) => Locator }> = {
  'a search is cleared': {
    path: '/#/inbox',
    act: async (page) => {
      await page.getByRole('searchbox').fill('bonus')
      await expect(page.getByRole('search')).toContainText('Found: 2')
      await button(page, 'Clear search').tap()
    },
    next: (page) => page.getByRole('searchbox')
  },
  'a message is deleted': {
    path: '/#/inbox',
    act: async (page) => {
      await page.getByRole('article').first().getByRole('button').tap()
      await page.getByRole('article').first().getByRole('button', { name: 'Delete' }).tap()
      await closeAlert(page)
    },
    next: (page) => page.getByRole('article').first().getByRole('checkbox')
  },
  'a promotion is chosen': {
    path: '/#/deposit',
    act: async (page) => {
      await openDepositForm(page)
      await page.getByRole('combobox', { name: 'Bonus' }).tap()
      await page.getByRole('option', { name: 'Daily Bonus' }).tap()
    },
    next: (page) => page.getByText('Your promotion')
  },
  'a promo code is applied with the keyboard': {
    path: '/#/deposit',
    act: async (page) => {
      await openDepositForm(page)
      await button(page, 'Enter it here').tap()
      const code = page.getByLabel('Promo code')
      await code.fill('UNKNOWN')
      await code.press('Enter')
      await closeAlert(page)
      await expect(code).toBeFocused()
      await code.fill('HARIAN10')
      await code.press('Enter')
    },
    next: (page) => page.getByText('Your promotion')
  },
  'a receipt is added': {
    path: '/#/deposit',
    act: async (page) => {
      await openDepositForm(page)
      await addPicture(page)
    },
    next: (page) => button(page, 'Choose another picture')
  }
}

for (const [change, { path, act, next }] of Object.entries(changes))
  test(`when ${change}, the focus goes to what has taken the place of the control`, async ({ page, demoSite }) => {
    await demoSite.signIn()
    await open(page, path)
    await act(page)
    await expect(next(page)).toBeFocused()
  })

test('after a form has been sent, the focus goes to the page, and not to a field, which would open the keyboard', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await open(page, '/#/complaint')
  await page.getByLabel('What is it about?').fill('Deposit')
  await page.getByLabel('Tell us what happened').fill('It has not arrived.')
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await button(page, 'Send').tap()
  await closeAlert(page, 'Thank you')
  await expect(page.getByRole('main', { name: 'Complaint' })).toBeFocused()

  // A screen reader focuses the button, which is gone when the next page opens below the message.
  await open(page, '/#/registerBank')
  await page.getByRole('combobox').first().tap()
  await page.getByRole('option').first().tap()
  await page.getByLabel('Account number').fill('5270118877')
  await button(page, 'Add account').press('Enter')
  await expect(page.getByRole('alertdialog')).toBeFocused()
  await page.waitForTimeout(500)
  await closeAlert(page, 'Your account is added')
  await expect(page.getByRole('main')).toBeFocused()
})

test('when the site asks for the PIN, the focus is in a panel with that name', async ({ page }) => {
  await page.goto('/')
  await button(page, 'Login').tap()
  await page.getByLabel('User name').fill('pin')
  await page.getByLabel('Password', { exact: true }).fill(demoPassword)
  await page.getByRole('dialog').getByRole('button', { name: 'Login', exact: true }).tap()
  await expect(page.getByRole('dialog', { name: 'Your second PIN' })).toBeFocused()
})

test('"back" leads to the control that was used last, and the page is announced', async ({ page }) => {
  await open(page, '/')
  const category = page.getByRole('navigation', { name: 'Games' }).getByRole('button', { name: 'Live Casino' })
  await category.tap()
  await expect(page.getByRole('main', { name: 'Live Casino' })).toBeFocused()
  await page.goBack()
  await expect(category).toBeFocused()
  await expect(page.getByRole('main').getByRole('status').filter({ hasText: 'Home' })).toHaveCount(1)
})

test('a lost connection is announced, and the player is in the field again when it returns', async ({
  page,
  context,
  demoSite
}) => {
  await demoSite.signIn()
  // On a phone, all code is installed. In the browser, the error page has to be loaded before the network goes.
  const code = page.waitForResponse(/ConnectionError.*js$/)
  await page.goto('/#/inbox')
  await page.getByRole('searchbox').fill('bonus')
  await code
  await context.setOffline(true)
  await expect(page.getByRole('alert')).toContainText('Connection Error')
  await context.setOffline(false)
  await expect(page.getByRole('searchbox')).toBeFocused()
})

test('the latest deposits stay for screen readers while they move on the screen', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.goto('/')
  const panel = page.locator('section', { has: page.getByRole('heading', { name: 'Latest deposits' }) }).last()
  await panel.scrollIntoViewIfNeeded()
  const rows = panel.getByRole('listitem')
  await expect(rows).toHaveCount(4)
  const before = await rows.allInnerTexts()
  const moving = panel.locator('[aria-hidden] li').first()
  const first = await moving.innerText()
  await expect(moving).not.toHaveText(first, { useInnerText: true })
  expect(await rows.allInnerTexts()).toEqual(before)
})
