import type { Locator, Page } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import { closeAlert, type DemoSite, expect, fakeNotifications, hold, tapNotification, test } from './journey.ts'

// Interruptions that have to wait for the player: the end of a session and a tapped push message.

const alert = (page: Page) => page.getByRole('alertdialog')
const login = (page: Page) => page.getByRole('dialog', { name: 'Login' })
const pinStep = (page: Page) => page.getByRole('dialog', { name: 'Your second PIN' })

async function enterPassword(page: Page, userName = 'demo'): Promise<void> {
  await login(page).getByLabel('User name').fill(userName)
  await login(page).getByLabel('Password', { exact: true }).fill(demoPassword)
  await login(page).getByRole('button', { name: 'Login', exact: true }).click()
}

async function enterPin(page: Page, pin: string): Promise<void> {
  for (const digit of pin) await pinStep(page).getByRole('button', { name: digit, exact: true }).click()
  await pinStep(page).getByRole('button', { name: 'OK', exact: true }).click()
}

async function startGame(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()
  await expect(page.locator('iframe')).toBeVisible()
}

async function closeExternalPage(page: Page): Promise<void> {
  await page.evaluate(() => history.back())
  await alert(page).getByRole('button', { name: 'Yes' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)
}

/** The app notices the end of the session with its next request. Each new message causes one. */
async function endSession(set: DemoSite['set']): Promise<void> {
  await set({ endSessions: {} })
  await set({ push: { data: {} } })
}

/** Below an external page, only a change of network causes a request. */
async function endSessionBelow(page: Page, set: DemoSite['set']): Promise<void> {
  await endSession(set)
  await page.evaluate(() => {
    for (const event of ['offline', 'online']) window.dispatchEvent(new Event(event))
  })
  await expect(page.getByRole('button', { name: 'My account' })).toHaveCount(0)
}

/** A push message arrives while the app is in the background, and the player taps it. */
async function tapMessage(page: Page, set: DemoSite['set']): Promise<void> {
  await set({ push: { notification: { title: 'A gift' }, data: { type: 'memo' } } })
  await tapNotification(page)
}

test.beforeEach(({ page }) => fakeNotifications(page))

test('a game stays open when the session ends, and the player signs in after closing it', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/casino')
  await startGame(page)
  await tapMessage(page, demoSite.set)
  await endSessionBelow(page, demoSite.set)
  await expect(page.locator('iframe')).toBeVisible()
  await expect(alert(page)).toHaveCount(0)
  await closeExternalPage(page)
  await expect(alert(page)).toContainText('Session Expired')
  await expect(page).toHaveURL(/#\/casino$/)
  await closeAlert(page)
  await enterPassword(page)
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
})

test('a player returns to the same gateway after a message, and after a session that ended during the payment', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'Quickpay' }).click()
  await page.getByLabel('Amount').fill('100000')
  await tapMessage(page, demoSite.set)
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Amount')).toHaveValue('100,000')
  await page.getByRole('checkbox').check()
  await page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true }).click()
  await expect(page.locator('iframe')).toBeVisible()
  await endSessionBelow(page, demoSite.set)
  await closeExternalPage(page)
  await expect(alert(page)).toContainText('Session Expired')
  await closeAlert(page)
  await enterPassword(page)
  await expect(page.getByRole('main', { name: 'Deposit online' })).toBeVisible()
})

test('a tapped push message opens after the game is closed, or after the sign-in is complete', async ({
  page,
  demoSite
}) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await enterPassword(page, 'pin')
  await expect(pinStep(page).getByText('Enter your six digits')).toBeVisible()
  await tapMessage(page, demoSite.set)
  // A tap next to the panel closes it. The next message opens it again, still at the PIN.
  await page.mouse.click(5, 400)
  await expect(pinStep(page)).toHaveCount(0)
  await tapMessage(page, demoSite.set)
  await enterPin(page, '123456')
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()

  await page.goto('/#/casino')
  await startGame(page)
  await tapMessage(page, demoSite.set)
  await expect(page.getByText('The message opens when you close this page.')).toBeVisible()
  await closeExternalPage(page)
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
})

test('the deposit form keeps its values while the player reads a message or signs in again', async ({
  page,
  demoSite
}) => {
  const amount = page.getByLabel('Amount')
  await demoSite.signIn()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await amount.fill('250000')
  await page.getByRole('button', { name: 'Enter it here' }).click()
  await page.getByLabel('Promo code').fill('HARIAN')
  await tapMessage(page, demoSite.set)
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
  await tapMessage(page, demoSite.set)
  await page.goBack()
  await expect(amount).toHaveValue('250,000')
  // The keyboard stays closed, and the page does not scroll to the code.
  await expect(page.getByLabel('Promo code')).toHaveValue('HARIAN')
  await expect(page.getByRole('main')).toBeFocused()
  await page.goto('/#/withdraw')
  await page.getByRole('main', { name: 'Withdraw' }).getByLabel('Amount').fill('300000')
  await page.goBack()
  await expect(amount).toHaveValue('250,000')

  await endSession(demoSite.set)
  await expect(alert(page)).toContainText('Session Expired')
  await closeAlert(page)
  await enterPassword(page)
  await expect(amount).toHaveValue('250,000')
  await expect(page.getByRole('heading', { name: 'BNI' })).toBeVisible()

  // Another player does not see this form.
  await endSession(demoSite.set)
  await closeAlert(page)
  await enterPassword(page, 'promo')
  await expect(page.getByRole('button', { name: 'My account' })).toBeVisible()
  await expect(page).toHaveURL(/#\/home$/)
})

test('a player who is remembered stays signed in after hours, though the site allows only one session at a time', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ sessions: 'remembered' })
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/transfer')
  await expect(page.getByRole('article').first()).toBeVisible()
  await page.waitForLoadState('networkidle')
  await demoSite.set({ idle: true, situation: 'slow' })
  // The first response arrives last, so that its cookie would replace those of all requests that went out with it.
  await page.route(
    '**/*',
    async (route) => {
      const response = await route.fetch()
      await new Promise((resolve) => setTimeout(resolve, 500))
      await route.fulfill({ response })
    },
    { times: 1 }
  )
  await page.clock.fastForward('02:30:00')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.waitForTimeout(4000)
  await demoSite.set({ situation: 'open' })
  await page.waitForLoadState('networkidle')
  await page.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(page.getByText('IDR 2,450,000.00')).toBeVisible()
  await expect(alert(page)).toHaveCount(0)
})

test('a required user name that was typed before the session has ended comes back', async ({ page, demoSite }) => {
  const userName = page.getByRole('main').getByLabel('User name')
  await demoSite.signIn('newname')
  await page.goto('/')
  await userName.fill('moonrabbit7')
  await endSession(demoSite.set)
  await closeAlert(page, 'Session Expired')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await enterPassword(page, 'newname')
  await expect(userName).toHaveValue('moonrabbit7')
})

/** Fills in a deposit on a site that accepts another one while one is pending: the form then stays below the message. */
async function fillDeposit(page: Page): Promise<Locator> {
  await page.route('**/getTransStatus', (route) => route.fulfill({ json: { data: { status: false } } }))
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await page.getByLabel('Amount').fill('250000')
  await page.getByRole('checkbox').check()
  return page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true })
}

const seeHistory = 'Your statement shows whether your transaction arrived'

for (const [outcome, proxy, message] of [
  ['is confirmed', 'open', 'Waiting for admin approval!'],
  ['may have arrived', 'timeout', seeHistory]
] as const)
  test(`a deposit form that ${outcome} does not come back filled in`, async ({ page, demoSite }) => {
    await demoSite.signIn()
    const send = await fillDeposit(page)
    await demoSite.set({ proxy })
    await send.click()
    await expect(alert(page)).toContainText(message)
    await demoSite.set({ proxy: 'open' })
    await tapMessage(page, demoSite.set)
    await closeAlert(page)
    await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
    await page.goBack()
    await expect(page.getByLabel('Amount')).toHaveValue('')
  })

test('a deposit that is confirmed while the player reads the live chat leaves an empty form', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  const send = await fillDeposit(page)
  const confirm = await hold(page, '**/deposits_store')
  await send.click()
  await page.getByRole('button', { name: 'Live chat' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Live chat' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  confirm()
  await closeAlert(page, 'Waiting for admin approval!')
  await page.getByRole('region', { name: 'Live chat' }).getByRole('button', { name: 'Close' }).click()
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

/** Confirms a withdrawal. Resolves while the site checks the account number; the returned function ends the check. */
async function withdrawToNewAccount(page: Page): Promise<() => void> {
  await page.clock.install()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await page.getByText('New account').click()
  await page.getByRole('combobox', { name: 'Bank' }).click()
  await page.getByRole('option', { name: 'BCA' }).click()
  await page.getByLabel('Account number').fill('5270118877')
  const withdraw = page.getByRole('button', { name: 'Withdraw', exact: true })
  await withdraw.click()
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Withdraw', exact: true })
  await expect(confirm).toBeVisible()
  // After 30 s, the site checks the account number again.
  await page.clock.fastForward(31_000)
  const accept = await hold(page, '**/checkAccNo')
  await confirm.click()
  return accept
}

test('a withdrawal that is sent after the player has left the form does not come back', async ({ page, demoSite }) => {
  await demoSite.signIn()
  const accept = await withdrawToNewAccount(page)
  await tapMessage(page, demoSite.set)
  await expect(page.getByRole('main', { name: 'Inbox' })).toBeVisible()
  accept()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await page.goBack()
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

test('a withdrawal that the end of the session has stopped comes back, and shows no error of its own', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await withdrawToNewAccount(page)
  await endSession(demoSite.set)
  await closeAlert(page, 'Session Expired')
  await expect(login(page)).toBeVisible()
  await expect(alert(page)).toHaveCount(0)
  await enterPassword(page)
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
})

test('a player who logs out during a withdrawal is told where to look, and the next one is not disturbed', async ({
  page,
  demoSite
}) => {
  const lost = Promise.withResolvers<void>()
  await page.route('**/withdraw-submit', async (route) => {
    await lost.promise
    await route.abort()
  })
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: /DANA/ }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw', exact: true }).click()
  await tapMessage(page, demoSite.set)
  await page.getByRole('button', { name: 'My account' }).click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await closeAlert(page, seeHistory)
  await page.getByRole('button', { name: 'Login' }).first().click()
  await enterPassword(page, 'veteran')
  await expect(page.getByRole('button', { name: 'My account' })).toBeVisible()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('50000')
  const failure = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/withdraw-submit'))
  lost.resolve()
  await failure
  await page.waitForTimeout(500)
  await expect(alert(page)).toHaveCount(0)
  await expect(page.getByLabel('Amount')).toHaveValue('50,000')
})

test('a reward that the last player is claiming does not keep the next one waiting', async ({ page, demoSite }) => {
  await hold(page, '**/claim_reward?*')
  const claim = page.getByRole('dialog').getByRole('button', { name: 'Claim' })
  await demoSite.signIn()
  await page.goto('/#/luckyDraw')
  await Promise.all([page.waitForRequest('**/claim_reward?*'), claim.click()])
  await endSession(demoSite.set)
  await closeAlert(page, 'Session Expired')
  await closeAlert(page, 'Daily check-in')
  await enterPassword(page, 'promo')
  // The page that the last player had open does not open for the next one.
  await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()
  await page.goto('/#/luckyDraw')
  await expect(claim).toBeEnabled()
})

test('a restored withdrawal form requires another account if the chosen one has been removed', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: /DANA/ }).click()
  await page.route('**/account/withdrawal', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, user_banks: { bank: data.user_banks.bank } } } })
  })
  await tapMessage(page, demoSite.set)
  await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  await expect(page.getByRole('alert').filter({ hasText: 'Please choose' })).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
