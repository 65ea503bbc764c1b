import type { Page } from '@playwright/test'
import { closeAlert, expect, readCaptcha, test } from './journey.ts'

const balance = (page: Page) => page.getByRole('region', { name: 'Wallets' }).getByText('IDR')
const menu = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Quick menu' }).getByRole('button', { name }).click()

test('a new player registers, deposits, plays, claims a reward, withdraws and sends a complaint', async ({
  page,
  demoSite
}) => {
  test.setTimeout(180_000)
  page.setDefaultTimeout(12_000)
  await demoSite.set({ verification: 'needed', luck: 'win' })
  await page.goto('/')

  await test.step('register', async () => {
    await page.getByRole('button', { name: 'Join' }).first().click()
    await page.getByRole('textbox', { name: 'User name' }).fill('sariww77')
    await page.getByLabel('Password', { exact: true }).fill('melati2Taman')
    await page.getByLabel('Repeat password').fill('melati2Taman')
    await page.getByLabel('E-mail address').fill('sari.w@mail.example')
    await page.getByRole('textbox', { name: 'Phone number' }).fill('0812 9001 7342')
    await page.getByRole('button', { name: 'Next', exact: true }).click()
    await page.getByLabel('Name on the account').fill('Sari Wulandari')
    await page.getByRole('combobox', { name: /^(Bank|E-wallet)/ }).click()
    await page.getByRole('option', { name: 'BCA' }).click()
    await page.getByLabel('Account number').fill('5270118877')
    await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    await page.getByLabel('I accept the').check()
    await page.getByRole('main').getByRole('button', { name: 'Create an account' }).click()
    await expect(page.getByText('Welcome! Your account is open.')).toBeVisible()
    await expect(balance(page)).toHaveText('IDR 0.00')
  })

  await test.step('deposit with a promotion', async () => {
    await menu(page, 'Funds')
    await page.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
    await page.getByRole('main').getByRole('button', { name: 'BCA' }).click()
    await page.getByLabel('Amount').fill('200000')
    await page.getByRole('combobox', { name: 'Bonus' }).click()
    await page.getByRole('option', { name: 'Daily Bonus' }).click()
    await page.getByRole('checkbox').check()
    await page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true }).click()
    await closeAlert(page, 'Waiting for admin approval!')
    await demoSite.set({ confirmed: true })
    await expect(balance(page)).toHaveText('IDR 220,000.00')
  })

  await test.step('play and win', async () => {
    await menu(page, 'Home')
    await page.getByRole('button', { name: 'Live Casino' }).first().click()
    const casino = page.getByRole('main', { name: 'Live Casino' })
    await casino.getByRole('button', { name: 'Royal Baccarat' }).click()
    await page.getByRole('button', { name: 'Play now' }).click()
    const game = page.frameLocator('iframe[title="Royal Baccarat"]')
    await game.getByRole('button', { name: 'Deal' }).click()
    await expect(game.getByText('220,000')).toBeHidden()
    await page.evaluate(() => history.back())
    await page.getByRole('button', { name: 'Yes' }).click()
    await expect(balance(page)).not.toHaveText('IDR 220,000.00')
  })

  await test.step('verify a contact and claim the daily reward', async () => {
    const dialog = (name: string) => page.getByRole('dialog', { name })
    await page.goto('/#/luckyDraw')
    await dialog('Check in & win').getByRole('button', { name: 'Claim' }).click()
    const verification = dialog('Verify your account')
    await verification.getByRole('button', { name: 'Send me a code' }).click()
    await verification.getByLabel(/^Code sent to/).fill('123456')
    await verification.getByRole('button', { name: 'Verify' }).click()
    await dialog('You are verified').getByRole('button', { name: 'Go on' }).click()
    await dialog('Check in & win').getByRole('button', { name: 'Claim' }).click()
    await expect(dialog('Yay!')).toContainText('You have won')
    await page.keyboard.press('Escape')
  })

  await test.step('withdraw the winnings', async () => {
    await demoSite.set({ playThrough: true })
    await page.goto('/#/withdraw')
    await page.getByLabel('Amount').fill('100000')
    await page.getByRole('combobox', { name: 'Account' }).click()
    await page.getByRole('option', { name: 'BCA' }).click()
    await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
    const review = page.getByRole('dialog', { name: 'Check your withdrawal' })
    await expect(review).toContainText('SARI WULANDARI')
    await review.getByRole('button', { name: 'Withdraw' }).click()
    await closeAlert(page, 'Your withdrawal is being processed.')
    await page.getByRole('tab', { name: 'Transfer' }).click()
    await expect(page.getByRole('listitem').filter({ hasText: 'Withdraw' })).toContainText('IDR 100,000')
  })

  await test.step('send a complaint and read the reply', async () => {
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: 'Complaint' }).click()
    await page.getByLabel('What is it about?').fill('My withdrawal')
    await page.getByLabel('Tell us what happened').fill('It takes long.')
    await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    await page.getByRole('button', { name: 'Send complaint' }).click()
    await closeAlert(page, 'Thank you. We answer within a day.')
    await demoSite.set({ memo: { subject: 'Your withdrawal', content: '<p>It is on its way, Sari.</p>' } })
    await menu(page, 'Inbox')
    const reply = page.getByRole('article').filter({ hasText: 'Your withdrawal' })
    await reply.getByRole('button').click()
    await expect(reply).toContainText('It is on its way, Sari.')
  })
})
