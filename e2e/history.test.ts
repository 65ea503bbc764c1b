import type { Page } from '@playwright/test'
import { clickInFrame, expect, test } from './journey.ts'

async function show(page: Page, what: 'Bets' | 'Transactions', period: string) {
  await page.getByText(what, { exact: true }).click()
  await page.getByRole('button', { name: 'Period' }).click()
  await page.getByRole('dialog').getByRole('button', { name: period }).click()
  await page.getByRole('button', { name: 'Show', exact: true }).click()
}

test('a player finds a bet in the history by category, ticket and result', async ({ page, demoSite, context }) => {
  test.slow()
  await demoSite.signIn()
  await demoSite.set({ luck: 'lose' })
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()
  const game = page.frameLocator('iframe[title="Royal Baccarat"]')
  await game.getByRole('button', { name: 'Deal' }).click()
  await expect(game.getByText('2,450,000')).toBeHidden()
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Yes' }).click()

  await page.goto('/#/history')
  await page.getByRole('button', { name: 'Show', exact: true }).click()
  await expect(page.getByText('Please choose what to show')).toBeVisible()
  await show(page, 'Bets', 'Today')
  await page.getByRole('button', { name: 'Live Casino' }).click()
  const bet = page.getByRole('article').filter({ hasText: 'Royal Baccarat' }).first()
  await expect(bet.getByText('LOSE')).toBeVisible()
  const ticket = (await bet.getByText(/^RO-\d+$/).innerText()).toLowerCase()

  await page.getByRole('button', { name: 'Filter' }).click()
  await page.getByRole('textbox', { name: 'Ticket id' }).fill(ticket)
  await page.getByRole('button', { name: 'Search' }).click()
  await expect(page.getByRole('article')).toHaveCount(1)
  const details = context.waitForEvent('page')
  await bet.getByRole('button', { name: 'Bet Details' }).click()
  await expect((await details).getByText('Lost')).toBeVisible()
  await page.getByText('How it ended').click()
  await page.getByRole('combobox', { name: 'How it ended' }).click()
  await page.getByRole('option', { name: 'Win' }).click()
  await page.getByRole('button', { name: 'Search' }).click()
  await expect(page.getByText('No reports found')).toBeVisible()

  await page.goBack()
  await expect(page.getByRole('button', { name: 'Live Casino' })).toBeVisible()
})

test('a period without transactions shows a message, and thousands of transactions can be searched', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn('nobank')
  await page.goto('/#/history')
  await show(page, 'Transactions', 'Last 30 days')
  const nothing = page.getByText('There is nothing for these days.')
  await expect(nothing).toBeVisible()
  await page.route('**/getStatement', (route) => route.fulfill({ json: { message: 'Please wait a minute.' } }))
  await page.getByRole('button', { name: 'Show', exact: true }).click()
  await expect(page.getByText('Please wait a minute.')).toBeVisible()
  await expect(nothing).toBeHidden()

  const odd = [{}, null, 'x', { amount: 'x', status_name: null, updated_at: 'null', admin_remark: 'null' }]
  const usual = Array.from({ length: 5000 }, (_, index) => ({ trans_id: `D${index}`, amount: 1234.5 }))
  await page.route('**/getStatement', (route) =>
    route.fulfill({ json: { data: { total_credit: null, transactions: [...odd, ...usual] } } })
  )
  await page.getByRole('button', { name: 'Show', exact: true }).click()
  await expect(page.getByText('IDR 1,234.50').first()).toBeVisible()
  await expect(page.getByRole('main')).not.toContainText(/null|NaN|undefined/)
  await page.getByRole('searchbox').fill('d4999')
  await expect(page.getByRole('article')).toHaveText([/D4999/])
  await page.getByRole('searchbox').fill('IDR 1,234.50')
  await expect(page.getByRole('article').first()).toHaveText(/D0/)
})

test('an open statement loads again when a notice arrives', async ({ page, demoSite }) => {
  await demoSite.signIn('nobank')
  await page.goto('/#/history')
  await show(page, 'Transactions', 'Last 30 days')
  await expect(page.getByText('There is nothing for these days.')).toBeVisible()
  await page.route('**/getStatement', (route) =>
    route.fulfill({ json: { data: { transactions: [{ trans_id: 'D1', amount: 50_000 }] } } })
  )
  await expect(async () => {
    // A notice that is sent before the connection is open gets lost.
    await demoSite.set({ notice: { message: 'Your deposit is approved', notification_method: 'deposit' } })
    await expect(page.getByRole('article')).toContainText('D1', { timeout: 2000 })
  }).toPass()
})

test('a player opens the page of an unpaid deposit again and pays', async ({ page, demoSite, context }) => {
  await demoSite.signIn()
  const form = '/account/load_deposit_form?isgateway=jmpay&method=9&provider=0&pgmethod=0'
  const { data } = await (await context.request.get(form)).json()
  const { bank_code: bank_name, standard_code: standard, min_amount, max_amount } = data.bank[0]
  const bank = { bank_name, standard, min_amount, max_amount, gateway_method: 'jmpay', method: '9' }
  const wanted = { deposite_amount: '50,000.00', promo_event: '0', termcondition: 'on' }
  await context.request.post('/gatewaystore', { data: { ...bank, ...wanted, deposit_token: data.deposit_token } })

  await page.goto('/#/transfer')
  const transfer = page.getByRole('article').first()
  await transfer.getByRole('button', { name: 'Need Pay' }).click()
  await clickInFrame(page, 'I have paid')
  await expect(transfer.getByText('Confirmed')).toBeVisible()
  await expect(page.getByText('IDR 2,500,000.00')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Need Pay' })).toBeHidden()
})

test.describe('east of the site', () => {
  const timezoneId = 'Asia/Manila'
  test.use({ timezoneId })

  test('a single day of the calendar is the same day for the site', async ({ page, demoSite }) => {
    await demoSite.signIn()
    await page.goto('/#/history')
    await page.getByText('Transactions', { exact: true }).click()
    await page.getByRole('button', { name: 'Period' }).click()
    const today = page.getByRole('gridcell').and(page.locator('[data-today]')).getByRole('button')
    await today.tap()
    await today.tap()
    await page.getByRole('dialog').getByRole('button', { name: 'Ok', exact: true }).click()
    const request = page.waitForRequest('**/getStatement')
    await page.getByRole('button', { name: 'Show', exact: true }).click()
    const day = new Date().toLocaleDateString('sv', { timeZone: timezoneId })
    expect((await request).postDataJSON().end_date).toBe(`${day} 04:00:00.000Z`)
  })
})
