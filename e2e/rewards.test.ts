import type { Page } from '@playwright/test'
import { expect, pressBack, test } from './journey.ts'

/** The dialog on top. */
const open = (page: Page, name: string) => page.getByRole('dialog', { name })

/** From a prize of the lucky draw. */
async function openNewAddress(page: Page): Promise<void> {
  await page.goto('/#/luckyDraw')
  await open(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  await page.getByRole('button', { name: 'Change' }).click()
  await page.getByRole('button', { name: 'Add an address' }).click()
}

async function fillAddress(page: Page): Promise<void> {
  await page.getByLabel('Full name').fill('Sari Dewi')
  await page.getByLabel('Street and number').fill('Jl. Kenanga 7')
}

test('a player checks in, spins the wheel the next day, and turns coins into tickets', async ({ page, site }) => {
  await site.signIn()
  await page.goto('/#/luckyDraw')
  await open(page, 'Check in & win').getByRole('button', { name: 'Claim' }).dblclick()
  await expect(open(page, 'Yay!')).toContainText('You have won: 30 Silver Coin')
  await page.keyboard.press('Escape')
  await expect(open(page, 'Daily check-in')).toContainText("You already have today's reward")
  await page.keyboard.press('Escape')

  await site.set({ nextDay: true, wheel: 'again' })
  await page.getByRole('button', { name: 'Daily check-in' }).click()
  await open(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  const spin = open(page, 'Try your luck').getByRole('button', { name: 'Try your luck' })
  await spin.click()
  await expect(page.getByText('You have won: 1 Spin Wheel')).toBeVisible()
  await site.set({ wheel: 'ticket' })
  await spin.click()
  await expect(open(page, 'Yay!')).toContainText('You have won: 1 Lucky Draw Ticket')
  await page.keyboard.press('Escape')
  const tickets = page.getByRole('region', { name: 'Lucky draw tickets' })
  await expect(tickets).toContainText('4')

  await page.getByRole('button', { name: 'Use coins' }).click()
  await expect(page.getByText('280 silver coins')).toBeVisible()
  await page.getByRole('button', { name: 'Get 2 tickets' }).dblclick()
  await expect(open(page, 'The tickets are yours!')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(tickets).toContainText('6')
  await page.getByRole('button', { name: 'Use coins' }).click()
  await expect(page.getByText('Collect 20 more coins for a ticket.')).toBeVisible()
})

for (const shapes of ['usual', 'words'])
  test(`a prize for gold coins is sent to a new address and arrives (data: ${shapes})`, async ({ page, site }) => {
    await site.signIn()
    await site.set({ shapes, coins: { gold: 5000 } })
    await page.goto('/#/megaPrize')
    await page.getByRole('button', { name: 'Close' }).click()
    await page.getByRole('button', { name: 'Redeem: Rice cooker' }).click()
    await expect(open(page, 'Redeem')).toContainText('This takes 4,000 of your gold coins.')
    await page.getByRole('button', { name: 'Confirm' }).dblclick()
    await open(page, 'The prize is yours!').getByRole('button', { name: 'Ok' }).click()

    await page.getByRole('button', { name: 'Add an address' }).click()
    await page.getByRole('button', { name: 'Save' }).click()
    await expect(page.getByText('Please fill this in')).toHaveCount(2)
    await page.getByLabel('Full name').fill('Sari Dewi')
    await page.getByLabel('Street and number').fill('Jl. Kenanga 7')
    await page.getByRole('button', { name: 'Save' }).click()
    await page.getByRole('radio', { name: 'Sari Dewi' }).check()
    await page.getByRole('button', { name: 'Confirm' }).click()
    await open(page, 'Your prize ships soon!').getByRole('button', { name: 'Ok' }).click()

    await page.getByRole('button', { name: 'Rice cooker' }).first().click()
    await expect(page.getByText('Jl. Kenanga 7')).toBeVisible()
    await expect(page.getByText('Being packed')).toBeVisible()
    await site.set({ nextDay: 3 })
    await page.getByRole('button', { name: 'Back' }).click()
    await expect(page.getByRole('button', { name: 'Rice cooker' }).first()).toContainText('Delivered')
    await page.getByRole('tab', { name: 'Prizes' }).click()
    await expect(page.getByText('1,000', { exact: true })).toBeVisible()
  })

test('a prize of the lucky draw is sent once the player has proved a contact', async ({ page, site }) => {
  await site.signIn()
  await site.set({ verification: 'needed' })
  await page.goto('/#/luckyDraw')
  await open(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  const verification = open(page, 'Verify your account')
  await verification.getByRole('tab', { name: 'Phone number' }).click()
  await verification.getByRole('button', { name: 'Send me a code' }).click()
  await verification.getByLabel('Code from your phone number').fill('123456')
  await verification.getByRole('button', { name: 'Verify' }).click()
  await open(page, 'You are verified').getByRole('button', { name: 'Go on' }).click()
  await open(page, 'Check in & win').getByRole('button', { name: 'Claim' }).click()
  await open(page, 'Yay!').getByRole('button', { name: 'To the lucky draw' }).click()

  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  await page.getByRole('button', { name: 'Confirm delivery' }).click()
  await expect(open(page, 'Your prize ships soon!')).toContainText('Your prize will be sent soon.')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Being packed')
})

test('nothing is spent on an empty wheel, or on a prize that ran out meanwhile', async ({ page, site }) => {
  await site.signIn()
  await page.goto('/#/luckyDraw')
  await open(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await site.set({ nextDay: true, wheel: 'empty' })
  await page.getByRole('button', { name: 'Daily check-in' }).click()
  await page.getByRole('button', { name: 'Claim' }).click()
  await expect(open(page, 'Oops!')).toContainText('Your spin waits for you.')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: 'Claim' })).toBeEnabled()

  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Redeem: Phone credit' }).click()
  await site.set({ prizes: 'gone' })
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(open(page, 'Oops!')).toContainText('This prize has run out.')
  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: 'Redeem: Phone credit' })).toBeHidden()
})

test('who leaves while a prize is being sent stays where they went', async ({ page, site }) => {
  await site.signIn()
  let goOn = () => {}
  const held = new Promise<void>((resolve) => {
    goOn = resolve
  })
  await page.route('**/confirm_prize_address', (route) => held.then(() => route.continue()))
  await page.goto('/#/luckyDraw')
  await open(page, 'Check in & win').getByRole('button', { name: 'Close' }).click()
  await page.getByRole('tab', { name: 'Your prizes' }).click()
  await page.getByRole('button', { name: 'Shopping voucher' }).click()
  await page.getByRole('button', { name: 'Confirm delivery' }).click()
  await pressBack(page)
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Claim')
  goOn()
  await expect(page.getByRole('button', { name: 'Shopping voucher' })).toContainText('Being packed')
  await expect(page).toHaveURL(/#\/luckyDraw$/)
})

test('a new address becomes the default one, also when the app has started anew in between', async ({ page, site }) => {
  await site.signIn()
  await openNewAddress(page)
  await page.reload()
  await fillAddress(page)
  await page.getByRole('switch', { name: 'Default address' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Sari Dewi' })).toContainText('Default address')
})

test('a prize that is on its way already is not bought a second time', async ({ page, site }) => {
  await site.signIn()
  await site.set({ coins: { gold: 9000 } })
  const bought = Promise.withResolvers<void>()
  let sent = 0
  await page.route('**/claim_mega_prize', async (route) => {
    sent += 1
    await bought.promise
    await route.continue()
  })
  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  const confirm = open(page, 'Redeem').getByRole('button', { name: 'Confirm' })
  const redeem = page.getByRole('button', { name: 'Redeem: Rice cooker' })
  await redeem.click()
  await confirm.click()
  await page.keyboard.press('Escape')
  await expect(confirm).toBeHidden()
  await redeem.click()
  await expect(open(page, 'Redeem').getByRole('button', { name: 'Loading' })).toBeDisabled()
  bought.resolve()
  await expect(open(page, 'The prize is yours!')).toBeVisible()
  expect(sent).toBe(1)
})

test('a prize whose response is lost is found among those of the player', async ({ page, site }) => {
  await site.signIn()
  await site.set({ coins: { gold: 9000 } })
  await page.route('**/claim_mega_prize', async (route) => {
    await route.fetch()
    await route.fulfill({ status: 504, json: { message: 'Endpoint request timed out' } })
  })
  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Redeem: Wireless headphones' }).click()
  await page.getByRole('button', { name: 'Confirm' }).click()
  await open(page, 'Oops!').getByRole('button', { name: 'See how it went' }).click()
  await expect(page.getByRole('button', { name: 'Wireless headphones' })).toContainText('Claim')
})

test('a prize shows the address that was chosen for it before the site sends its list again', async ({
  page,
  site
}) => {
  await site.signIn()
  await openNewAddress(page)
  await fillAddress(page)
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('radio', { name: 'Sari Dewi' }).check()
  await page.route('**/lucky-draw/your-prize?*', (route) => route.abort())
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('Jl. Kenanga 7')).toBeVisible()
  await expect(page.getByText('Sari Dewi')).toBeVisible()
})

test('after the chosen address is deleted, the default one is chosen', async ({ page, site }) => {
  await site.signIn()
  await openNewAddress(page)
  await fillAddress(page)
  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByRole('radio', { name: 'Sari Dewi' }).check()
  await page.getByRole('button', { name: 'Delete' }).click()
  // The second half of the double tap does not hit what lies below the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).dblclick()
  await expect(page.getByRole('radio')).toHaveCount(1)
  await expect(page.getByRole('radio', { name: 'Rani Kusumasari' })).toBeChecked()
})

test('the second half of a double tap spends no coins', async ({ page, site }) => {
  await site.signIn()
  await site.set({ coins: { gold: 5000 } })
  await page.goto('/#/megaPrize')
  await page.getByRole('button', { name: 'Close' }).click()
  const redeem = page.getByRole('button', { name: 'Redeem: Rice cooker' })
  const confirm = open(page, 'Redeem').getByRole('button', { name: 'Confirm' })
  await redeem.click()
  await expect(confirm).toBeInViewport({ ratio: 1 })
  const there = await confirm.boundingBox()
  await page.keyboard.press('Escape')
  await expect(confirm).toBeHidden()
  const here = await redeem.boundingBox()
  await page.evaluate((way) => window.scrollBy(0, way), (here?.y ?? 0) - (there?.y ?? 0))
  await redeem.dblclick()
  await expect(confirm).toBeEnabled()
})
