import type { Page } from '@playwright/test'
import { closeAlert, expect, hold, test } from './journey.ts'

const choose = async (page: Page, field: string, option: string) => {
  await page.getByRole('button', { name: field }).click()
  await page.getByRole('dialog').getByText(option).click()
}

/** Sends the form after checking the texts of the confirmation. */
async function send(page: Page, ...shown: string[]) {
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  const review = page.getByRole('dialog', { name: 'Check your withdrawal' })
  for (const text of shown) await expect(review.getByText(text, { exact: true })).toBeVisible()
  await review.getByRole('button', { name: 'Withdraw' }).click()
  await expect(page.getByText('Your withdrawal is being processed.')).toBeVisible()
  await closeAlert(page)
}

test('a player withdraws to a registered account, a new one and a crypto address, and sees the transfers', async ({
  page,
  demoSite
}) => {
  test.slow()
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  const amount = page.getByLabel('Amount')
  await amount.fill('49999')
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await expect(page.getByRole('alert').filter({ hasText: 'At least IDR 50,000' })).toBeVisible()
  await amount.fill('2450001')
  await expect(page.getByText('More than there is in this wallet')).toBeVisible()
  await amount.fill('200000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'DANA (081234567800)' }).click()
  await send(page, 'IDR 200,000', 'Main wallet', 'DANA', '081234567800', 'RANI KUSUMASARI')
  await expect(page.getByText('IDR 2,250,000.00').first()).toBeVisible()

  await amount.fill('185001')
  await page.getByText('Referral wallet').click()
  await expect(page.getByText('More than there is in this wallet')).toBeVisible()
  await amount.fill('185000')
  await page.getByText('New account').click()
  await page.getByRole('combobox', { name: 'Bank' }).click()
  await page.getByRole('option', { name: 'BCA' }).click()
  const number = page.getByLabel('Account number')
  await number.fill('5270118846')
  await expect(page.getByText('This account number is registered already.')).toBeVisible()
  await number.fill('527011884')
  await number.blur()
  await expect(page.getByText('At least 10 digits')).toBeVisible()
  await number.fill('5270118847')
  await send(page, 'IDR 185,000', 'Referral wallet', 'BCA', '5270118847')

  await amount.fill('500000')
  await page.getByText('Crypto').click()
  await choose(page, 'Coin', 'USDT')
  await page.getByRole('button', { name: 'Network' }).click()
  const networks = page.getByRole('dialog').getByRole('radio')
  await networks.first().press('ArrowDown')
  await expect(networks.nth(1)).toBeChecked()
  // In older web views and with a screen reader, a tap has the `detail` 0, as here.
  await networks.first().evaluate((network: HTMLElement) => network.click())
  await expect(networks).toHaveCount(0)
  await choose(page, 'Coin', 'IDRT')
  await page.getByLabel('Wallet address').fill('TQ5pXvN8-mK2rLs7yWb3HcJ d9f')
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await expect(page.getByText('Please choose a network')).toBeVisible()
  await expect(page.getByText('Please enter at least 26 characters.')).toBeVisible()
  await page.getByLabel('Wallet address').fill('TQ5pXvN8mK2rLs7yWb3HcJd9fGa4eUz6Rt')
  await choose(page, 'Network', 'BNB Smart Chain (BEP20)')
  await send(page, 'IDRT', 'BNB Smart Chain (BEP20)', 'TQ5pXvN8mK2rLs7yWb3HcJd9fGa4eUz6Rt')

  await page.getByRole('tab', { name: 'Transfer' }).click()
  const latest = page.getByRole('article').filter({ hasText: 'In Progress' })
  await expect(latest).toHaveText([/500,000.*IDRT BEP20/, /185,000.*BCA - 5270118847/, /200,000.*DANA - 081234567800/])
  await demoSite.set({ rejected: true })
  await page.getByRole('tab', { name: 'Statement' }).click()
  await page.getByText('Transactions').click()
  await page.getByRole('button', { name: 'Show' }).click()
  await expect(page.getByRole('article').filter({ hasText: 'The transfer does not match.' })).toHaveCount(3)
})

test('a player sees the missing turnover, and can withdraw after reaching it', async ({ page, demoSite }) => {
  await demoSite.signIn('promo')
  let broken = true
  await page.route('**/ajaxmyTurnover', (route) => (broken ? route.fulfill({ status: 500 }) : route.continue()))
  await page.goto('/#/withdraw')
  await expect(page.getByText('Your promotion is still running.')).toBeVisible()
  const error = page.getByRole('alert').filter({ hasText: 'My turnover' })
  await expect(error).toBeVisible()
  broken = false
  await error.getByRole('button', { name: 'Try again' }).tap()
  await expect(page.getByRole('progressbar', { name: 'Turnover still missing' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Withdraw', exact: true })).toBeDisabled()
  await demoSite.set({ playThrough: true })
  await page.reload()
  await page.getByLabel('Amount').fill('50000')
  await expect(page.getByRole('progressbar')).toBeHidden()
  await expect(page.getByRole('button', { name: 'Withdraw', exact: true })).toBeEnabled()
})

test('a withdrawal is sent once, even if responses are late or lost', async ({ page, demoSite }) => {
  await demoSite.signIn()
  let sent = 0
  await page.route('**/withdraw-submit', (route) => {
    sent += 1
    return route.continue()
  })
  await page.route('**/checkWalletAmount', async (route) => {
    const isEarlier = route.request().postDataJSON().amount === '70000'
    if (isEarlier) await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.fulfill({ json: isEarlier ? 'Too much for this wallet' : true })
  })
  await demoSite.set({ moneyAnswers: 'lost' })
  await page.goto('/#/withdraw')
  const late = page.waitForResponse((response) => response.request().postData()?.includes('70000') ?? false)
  await page.getByLabel('Amount').fill('70000')
  await page.waitForRequest('**/checkWalletAmount')
  await page.getByLabel('Amount').fill('75000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'BCA' }).click()
  await (await late).finished()
  await page.waitForTimeout(200)
  await expect(page.getByText('Too much for this wallet')).toBeHidden()

  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).dblclick()
  await expect(
    page.getByText('The site did not confirm this. Your statement shows whether your transaction arrived')
  ).toBeVisible()
  await closeAlert(page)
  await expect(page.getByLabel('Amount')).toHaveValue('')
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('article').filter({ hasText: 'IDR 75,000' })).toHaveCount(1)
  expect(sent).toBe(1)
})

test('a player can withdraw even if deposits and the referral wallet fail to load', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.route('**/account/deposit', () => {})
  await page.route('**/getRefWalletBal', (route) => route.fulfill({ json: { message: 'This wallet is closed.' } }))
  await page.goto('/#/withdraw')
  await expect(page.getByRole('alertdialog')).toContainText('This wallet is closed.')
  await closeAlert(page)
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('main', { name: 'Transfer' })).toBeVisible()
  const balance = page.waitForResponse('**/getRefWalletBal')
  await page.getByRole('tab', { name: 'Withdraw' }).click()
  await (await balance).finished()
  // The message appears only once.
  await page.getByLabel('Amount').fill('50000')
  await expect(page.getByRole('alertdialog')).toBeHidden()
})

test('an account number that the player changes during the check is not registered', async ({ page, demoSite }) => {
  await demoSite.signIn('nobank')
  const sent: string[] = []
  await page.route('**/add-user-bank', (route) => {
    sent.push(route.request().postDataJSON().acc_no)
    return route.continue()
  })
  await page.route('**/account/deposit', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.continue()
  })
  await page.goto('/#/withdraw')
  // A withdrawal form would be replaced by the form for the first account once the deposit page has loaded.
  await expect(page.getByLabel('Account number').or(page.getByLabel('Amount'))).toHaveAccessibleName(/Account number/)
  await page.getByRole('combobox', { name: 'Bank' }).click()
  await page.getByRole('option', { name: 'BRI' }).click()
  const number = page.getByLabel('Account number')
  const check = page.waitForRequest('**/checkAccNo')
  const respond = await hold(page, '**/checkAccNo')
  await number.fill('123456789012345')
  await page.getByRole('button', { name: 'Add account' }).click()
  await check
  await number.fill('123456789012346')
  const checked = page.waitForResponse('**/checkAccNo')
  respond()
  await (await checked).finished()
  await page.waitForTimeout(1000)
  expect(sent).toEqual([])
  await page.getByRole('button', { name: 'Add account' }).click()
  await expect(page.getByText('Your account is added.')).toBeVisible()
  expect(sent).toEqual(['123456789012346'])
})

test('a player without an approved account can only withdraw to a new one', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.route('**/account/withdrawal', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({
      json: { data: { ...data, user_banks: { bank: { a1: { id: 'a1', acc_no: '1', status: 0 } } } } }
    })
  })
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('50000')
  const send = page.getByRole('button', { name: 'Withdraw', exact: true })
  await expect(send).toBeDisabled()
  await page.getByText('New account').click()
  await expect(send).toBeEnabled()
})

test('a player who opens the form again while a withdrawal is pending does not make it fail', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'BCA' }).click()
  const release = await hold(page, '**/withdraw-submit')
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await page.goto('/#/promotions')
  await expect(page.getByRole('main', { name: 'Promos' })).toBeVisible()
  await page.goto('/#/withdraw')
  // Long enough for a request that would make the token of the withdrawal invalid.
  await page.waitForTimeout(1000)
  release()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

test('an amount and an account number are what the player has typed, with the digits of any script', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  const amount = page.getByLabel('Amount')
  await amount.pressSequentially('৭৫.০০০')
  await expect(amount).toHaveValue('75,000')
  await amount.pressSequentially('.50')
  await expect(amount).toHaveValue('75,000.50')
  await page.getByRole('button', { name: 'Withdraw', exact: true }).tap()
  await expect(amount).toHaveValue('75,000')
  await page.getByText('New account').click()
  await page.getByLabel('Account number').pressSequentially('٥٢٧٠')
  await expect(page.getByLabel('Account number')).toHaveValue('5270')
})
