import type { Page } from '@playwright/test'
import { expect, hold, pressBack, test } from './journey.ts'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })

/** Opens the form from a prize of the lucky draw. */
async function openNewAddress(page: Page): Promise<void> {
  await page.goto('/#/luckyDraw')
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  await page.getByRole('button', { name: 'Change' }).click()
  await page.getByRole('button', { name: 'Add an address' }).click()
}

async function fillAddress(page: Page): Promise<void> {
  await page.getByLabel('Full name').fill('Sari Dewi')
  await page.getByLabel('Street and number').fill('Jl. Kenanga 7')
}

test('a player claims the daily reward, spins the wheel the next day, and buys tickets with coins', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/luckyDraw')
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Claim' }).dblclick()
  await expect(dialog(page, 'Yay!')).toContainText('You have won: 30 Silver Coin')
  await pressBack(page)
  await expect(dialog(page, 'Daily check-in')).toContainText("You already have today's reward")
  await pressBack(page)

  await demoSite.set({ nextDay: true, wheel: 'again' })
  await page.getByRole('button', { name: 'Daily check-in' }).click()
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  const spin = dialog(page, 'Try your luck').getByRole('button', { name: 'Try your luck' })
  await spin.click()
  await expect(page.getByText('You have won: 1 Spin Wheel')).toBeVisible()
  await demoSite.set({ wheel: 'ticket' })
  await spin.click()
  await expect(dialog(page, 'Yay!')).toContainText('You have won: 1 Lucky Draw Ticket')
  await pressBack(page)
  const tickets = page.getByRole('region', { name: 'Lucky draw tickets' })
  await expect(tickets).toContainText('4')

  await page.getByRole('button', { name: 'Use coins' }).click()
  await expect(page.getByText('280 silver coins')).toBeVisible()
  await page.getByRole('button', { name: 'Get 2 tickets' }).dblclick()
  await expect(dialog(page, 'The tickets are yours!')).toBeVisible()
  await pressBack(page)
  await expect(tickets).toContainText('6')
  await page.getByRole('button', { name: 'Use coins' }).click()
  await expect(page.getByText('Collect 20 more coins for a ticket.')).toBeVisible()
})

for (const shapes of ['usual', 'words'])
  test(`a player buys a prize with gold coins and has it sent to a new address (data: ${shapes})`, async ({
    page,
    demoSite
  }) => {
    await demoSite.signIn()
    await demoSite.set({ shapes, coins: { gold: 5000 } })
    await page.goto('/#/megaPrize')
    await page.getByRole('button', { name: 'Close' }).click()
    await page.getByRole('button', { name: 'Redeem: Rice cooker' }).click()
    await expect(dialog(page, 'Redeem')).toContainText('This takes 4,000 of your gold coins.')
    await page.getByRole('button', { name: 'Confirm' }).dblclick()
    await dialog(page, 'The prize is yours!').getByRole('button', { name: 'Ok' }).click()

    await page.getByRole('button', { name: 'Add an address' }).click()
    await page.getByRole('button', { name: 'Save' }).click()
    await expect(page.getByText('Please fill this in')).toHaveCount(2)
    await page.getByLabel('Full name').fill('Sari Dewi')
    await page.getByLabel('Street and number').fill('Jl. Kenanga 7')
    await page.getByRole('button', { name: 'Save' }).click()
    await page.getByRole('radio', { name: 'Sari Dewi' }).check()
    await page.getByRole('button', { name: 'Confirm' }).click()
    await dialog(page, 'Your prize ships soon!').getByRole('button', { name: 'Ok' }).click()

    await page.getByRole('button', { name: 'Rice cooker' }).first().click()
    await expect(page.getByText('Jl. Kenanga 7')).toBeVisible()
    await expect(page.getByText('Being packed')).toBeVisible()
    await demoSite.set({ nextDay: 3 })
    await page.getByRole('button', { name: 'Back' }).click()
    await expect(page.getByRole('button', { name: 'Rice cooker' }).first()).toContainText('Delivered')
    await page.getByRole('tab', { name: 'Prizes' }).click()
    await expect(page.getByText('1,000', { exact: true })).toBeVisible()
  })

test('a player verifies a contact and has a prize of the lucky draw sent', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await demoSite.set({ verification: 'needed' })
  await page.goto('/#/luckyDraw')
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  const verification = dialog(page, 'Verify your account')
  // This begins like a phone number with its dialling code.
  await verification.getByLabel('Email').fill('6281234567890@mail.com')
  await verification.getByRole('button', { name: 'Send me a code' }).click()
  await expect(verification).toContainText('628***@mail.com')
  await verification.getByRole('tab', { name: 'Phone number' }).click()
  await verification.getByRole('button', { name: 'Send me a code' }).click()
  await verification.getByLabel('Code sent to your phone number').fill('123456')
  await verification.getByRole('button', { name: 'Verify' }).click()
  await dialog(page, 'You are verified').getByRole('button', { name: 'Go on' }).click()
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  await dialog(page, 'Yay!').getByRole('button', { name: 'To the lucky draw' }).click()

  // Without an address on the screen, the delivery cannot be confirmed.
  await page.route('**/delivery-details?*', (route) => route.fulfill({ status: 500, json: {} }))
  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  const retry = page.getByRole('button', { name: 'Try again' })
  await expect(retry).toBeVisible()
  await expect(page.getByRole('button', { name: 'Confirm delivery' })).toBeDisabled()
  await page.unroute('**/delivery-details?*')
  await retry.click()
  await page.getByRole('button', { name: 'Confirm delivery' }).click()
  await expect(dialog(page, 'Your prize ships soon!')).toContainText('Your prize will be sent soon.')
  await pressBack(page)
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Being packed')
})

test('an empty wheel uses up no spin, and a prize that has run out costs no coins', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/luckyDraw')
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await demoSite.set({ nextDay: true, wheel: 'empty' })
  await page.getByRole('button', { name: 'Daily check-in' }).click()
  await page.getByRole('button', { name: 'Claim' }).click()
  await expect(dialog(page, 'Oops!')).toContainText('Your spin waits for you.')
  await pressBack(page)
  await expect(page.getByRole('button', { name: 'Claim' })).toBeEnabled()

  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Redeem: Phone credit' }).click()
  await demoSite.set({ prizes: 'gone' })
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(dialog(page, 'Oops!')).toContainText('This prize has run out.')
  await pressBack(page)
  await expect(page.getByRole('button', { name: 'Redeem: Phone credit' })).toBeHidden()
})

test('a player who leaves a prize while its delivery is confirmed stays on the other page', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  const release = await hold(page, '**/confirm_prize_address')
  await page.goto('/#/luckyDraw')
  await dialog(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  await page.getByRole('button', { name: 'Confirm delivery' }).click()
  await pressBack(page)
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Claim')
  release()
  await dialog(page, 'Your prize ships soon!').getByRole('button', { name: 'Ok' }).click()
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Being packed')
  await expect(page).toHaveURL(/#\/luckyDraw$/)
})

test('a player adds a new default address, even after a restart of the app', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await openNewAddress(page)
  await page.reload()
  await fillAddress(page)
  await page.getByRole('switch', { name: 'Default address' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Sari Dewi' })).toContainText('Default address')
})

test('a player cannot buy a prize again while the first purchase is pending', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await demoSite.set({ coins: { gold: 9000 } })
  const bought = Promise.withResolvers<void>()
  let sent = 0
  await page.route('**/claim_mega_prize', async (route) => {
    sent += 1
    await bought.promise
    await route.continue()
  })
  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  const confirm = dialog(page, 'Redeem').getByRole('button', { name: 'Confirm' })
  const redeem = page.getByRole('button', { name: 'Redeem: Rice cooker' })
  await redeem.click()
  await confirm.click()
  await page.keyboard.press('Escape')
  await expect(confirm).toBeHidden()
  await redeem.click()
  await expect(dialog(page, 'Redeem').getByRole('button', { name: 'Loading' })).toBeDisabled()
  bought.resolve()
  await expect(dialog(page, 'The prize is yours!')).toBeVisible()
  expect(sent).toBe(1)
})

test('a prize shows its new address even if the list fails to load again', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await openNewAddress(page)
  await fillAddress(page)
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('radio', { name: 'Sari Dewi' }).check()
  await page.route('**/lucky-draw/your-prize?*', (route) => route.abort())
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('Jl. Kenanga 7')).toBeVisible()
  await expect(page.getByText('Sari Dewi')).toBeVisible()
})

test('after a player deletes the chosen address, the default one is chosen', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await openNewAddress(page)
  await fillAddress(page)
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('radio', { name: 'Sari Dewi' }).check()
  await page.getByRole('button', { name: 'Delete' }).click()
  // The second half of the double tap does not hit the button below the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).dblclick()
  await expect(page.getByRole('radio')).toHaveCount(1)
  await expect(page.getByRole('radio', { name: 'Rani Kusumasari' })).toBeChecked()
})

test('a double tap on a prize opens the confirmation but does not confirm it', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await demoSite.set({ coins: { gold: 5000 } })
  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  const redeem = page.getByRole('button', { name: 'Redeem: Rice cooker' })
  const confirm = dialog(page, 'Redeem').getByRole('button', { name: 'Confirm' })
  await redeem.click()
  await expect(confirm).toBeInViewport({ ratio: 1 })
  const buttonBox = await confirm.boundingBox()
  await page.keyboard.press('Escape')
  await expect(confirm).toBeHidden()
  const redeemBox = await redeem.boundingBox()
  await page.evaluate((distance) => window.scrollBy(0, distance), (redeemBox?.y ?? 0) - (buttonBox?.y ?? 0))
  await redeem.dblclick()
  await expect(confirm).toBeEnabled()
})
