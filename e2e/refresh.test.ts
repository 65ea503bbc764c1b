import type { Page } from '@playwright/test'
import { closeAlert, expect, hold, test } from './journey.ts'

// What the player sees is never older than what he has done (`src/services/refresh.ts`).

test('a player who has paid in another app finds the payment confirmed when he returns', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('200000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'DANA (081234567800)' }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await page.getByRole('tab', { name: 'Transfer' }).click()
  const transfer = page.getByRole('article').filter({ hasText: 'DANA - 081234567800' }).first()
  await expect(transfer).toContainText('In progress')
  // No notice tells the app.
  await page.route('**/push?*', (route) => route.abort())
  await demoSite.set({ confirmed: true })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(transfer).toContainText('Confirmed')
})

test('a withdrawal keeps what the player types while the response to another change arrives', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/commissionRebate')
  const arrived = Promise.withResolvers<void>()
  await page.route('**/claimCommissionRebate', (route) => arrived.promise.then(() => route.continue()))
  await page.getByRole('button', { name: /^Claim IDR/ }).click()
  await page.getByRole('tab', { name: 'Withdraw' }).click()
  await page.getByLabel('Amount').fill('75000')
  let forms = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/account/withdrawal')) forms += 1
  })
  const balance = page.waitForResponse('**/getBal')
  arrived.resolve()
  await (await balance).finished()
  await page.getByRole('dialog', { name: 'Success' }).getByRole('button', { name: 'Ok' }).click()
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
  // Each one makes the token of the last one invalid.
  expect(forms).toBe(0)
})

test('after an unclear outcome, the old balance and history vanish, and the new ones come by themselves', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/transfer')
  const transfers = page.getByRole('article')
  await expect(transfers.first()).toBeVisible()
  await page.getByRole('tab', { name: 'Withdraw' }).click()
  await page.getByLabel('Amount').fill('200000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'DANA (081234567800)' }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  // The site carries it out. Then it has trouble for some seconds.
  await page.route('**/withdraw-submit', async (route) => {
    await route.fetch()
    await page.route(/getBal|lastDirectTransfer/, (other) => other.fulfill({ status: 504, body: '' }))
    await route.fulfill({ status: 504, body: '' })
  })
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'The site did not confirm this.')
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  await expect(transfers).toHaveCount(0)
  const wallets = page.getByRole('region', { name: 'Wallets' })
  await expect(wallets).not.toContainText('2,450,000')
  await page.unroute(/getBal|lastDirectTransfer/)
  await expect(transfers.filter({ hasText: 'DANA - 081234567800' }).first()).toContainText('200,000')
  await expect(wallets).toContainText('2,250,000')
})

/** The player returns to the app after half a day. */
async function returnLater(page: Page): Promise<void> {
  await page.clock.fastForward('12:00:00')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
}

/** From now on, the site is at another address, and players pay to another number. */
async function moveSite(page: Page, baseURL = ''): Promise<void> {
  const moved = `${baseURL}/moved/`
  await page.route(`${moved}**`, (route) => route.continue({ url: route.request().url().replace('/moved/', '/') }))
  await page.route(/moved\/(account\/deposit|bank_details)$/, async (route) => {
    const response = await route.fetch({ url: route.request().url().replace('/moved/', '/') })
    await route.fulfill({ response, body: (await response.text()).replaceAll('5220304411', '5220309999') })
  })
  await page.route('**/update/*', async (route) => {
    await route.fulfill({ json: { ...(await (await route.fetch()).json()), baseUrl: moved } })
  })
}

test('a player who returns the next day finds the site at its new address, and its new bank account', async ({
  page,
  demoSite,
  baseURL
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BCA' }).first().click()
  await expect(page.getByText('5220304411')).toBeVisible()
  await page.getByLabel('Amount').fill('250000')
  await moveSite(page, baseURL)
  const found = await hold(page, /moved\/bank_details$/)
  await returnLater(page)
  // The player may be quick to copy the number.
  await expect(page.getByText('5220304411')).toHaveCount(0)
  found()
  await expect(page.getByText('5220309999')).toBeVisible()
  await expect(page.getByLabel('Amount')).toHaveValue('250,000')
})

test('a withdrawal that waits for its confirmation overnight can still be confirmed', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('200000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'DANA (081234567800)' }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Withdraw' })
  await expect(confirm).toBeVisible()
  // It has a new token, since the old one may have expired.
  const form = page.waitForResponse('**/account/withdrawal')
  await returnLater(page)
  await (await form).finished()
  await confirm.click()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

test('a payment that may have been ordered cannot be ordered again after a long pause', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'Quickpay' }).click()
  await page.getByLabel('Amount').fill('100000')
  await page.getByRole('checkbox').check()
  const order = page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true })
  await demoSite.set({ proxy: 'timeout' })
  await order.click()
  await closeAlert(page, 'The site did not confirm this.')
  await demoSite.set({ proxy: 'open' })
  const loaded = page.waitForResponse('**/getHomeView')
  await returnLater(page)
  await loaded
  await order.click()
  await closeAlert(page, 'This form has been used already.')
})

test('a player who stays in the app for hours finds the site at its new address with the next page', async ({
  page,
  demoSite,
  baseURL
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await moveSite(page, baseURL)
  let requests = 0
  page.on('request', (request) => {
    if (/account.withdrawal|getCommonViewData/.test(request.url())) requests += 1
  })
  await page.clock.fastForward('02:00:00')
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
  expect(requests).toBe(0)
  const moved = page.waitForRequest(/moved\/getCommonViewData/)
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await moved
  await expect(page.getByRole('article').first()).toBeVisible()
})

test('what fails after a long pause, while the phone has no network yet, loads again by itself', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/')
  const balance = page.getByText('IDR 2,450,000.00')
  await expect(balance).toBeVisible()
  const requests = /getBal|getCommonViewData/
  await page.route(requests, (route) => route.abort())
  await returnLater(page)
  const again = page.getByRole('button', { name: 'Refresh Main wallet' })
  await expect(again).toBeEnabled()
  await expect(balance).toHaveCount(0)
  await page.clock.runFor(3000)
  await page.unroute(requests)
  await page.clock.runFor(5000)
  await expect(balance).toBeVisible()
})
