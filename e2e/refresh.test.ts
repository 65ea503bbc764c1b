import { closeAlert, expect, test } from './journey.ts'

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
