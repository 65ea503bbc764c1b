import type { Page } from '@playwright/test'
import { closeAlert, expect, hold, test } from './journey.ts'

// What the player sees is never older than what he has done (`src/services/refresh.ts`).

/** Fills in the withdrawal on the screen, up to its last confirmation. */
async function reviewWithdrawal(page: Page): Promise<void> {
  await page.getByLabel('Amount').fill('200000')
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: 'DANA (081234567800)' }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
}

test('a player who has paid in another app finds the payment confirmed when he returns', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await reviewWithdrawal(page)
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

test('a withdrawal and its open review stay while the response to another change arrives', async ({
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
  await page.getByRole('combobox', { name: 'Account' }).click()
  await page.getByRole('option', { name: /DANA/ }).click()
  await page.getByRole('button', { name: 'Withdraw', exact: true }).click()
  const review = page.getByRole('dialog', { name: 'Check your withdrawal' })
  await expect(review).toBeVisible()
  let forms = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/account/withdrawal')) forms += 1
  })
  const balance = page.waitForResponse('**/getBal')
  arrived.resolve()
  await (await balance).finished()
  await page.getByRole('dialog', { name: 'Success' }).getByRole('button', { name: 'Ok' }).click()
  // Each new form makes the token of the last one invalid.
  expect(forms).toBe(0)
  await review.getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'Your withdrawal is being processed.')
})

test('a list that was loading when a withdrawal arrived shows the withdrawal', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  await reviewWithdrawal(page)
  const arrived = await hold(page, '**/withdraw-submit')
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  const [answered, late] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  await page.route(
    '**/account/lastDirectTransfer',
    async (route) => {
      const response = await route.fetch()
      answered.resolve()
      await late.promise
      await route.fulfill({ response })
    },
    { times: 1 }
  )
  await page.goto('/#/transfer')
  await answered.promise
  arrived()
  await closeAlert(page, 'Your withdrawal is being processed.')
  late.resolve()
  const transfer = page.getByRole('article').filter({ hasText: 'DANA - 081234567800' }).first()
  await expect(transfer).toContainText('In progress')
})

test('after an unclear outcome, the old balance and history vanish, and the new ones come by themselves', async ({
  page,
  demoSite
}) => {
  const log: string[] = []
  page.on('console', (line) => log.push(line.text()))
  await demoSite.signIn()
  await page.goto('/#/transfer')
  const transfers = page.getByRole('article')
  await expect(transfers.first()).toBeVisible()
  await page.getByRole('tab', { name: 'Withdraw' }).click()
  await reviewWithdrawal(page)
  // The site carries out the withdrawal. Then some of its responses fail for some seconds.
  await page.route('**/withdraw-submit', async (route) => {
    await route.fetch()
    await page.route(/getBal|lastDirectTransfer/, (other) => other.fulfill({ status: 504, body: '' }))
    await route.fulfill({ status: 504, body: '' })
  })
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'The site did not confirm this.')
  expect(log).toContain('POST withdraw-submit: 504, unclear outcome')
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  await expect(transfers).toHaveCount(0)
  const wallets = page.getByRole('region', { name: 'Wallets' })
  await expect(wallets).not.toContainText('2,450,000')
  await page.unroute(/getBal|lastDirectTransfer/)
  await expect(transfers.filter({ hasText: 'DANA - 081234567800' }).first()).toContainText('200,000')
  await expect(wallets).toContainText('2,250,000')
})

test('after a withdrawal, the old balance and history vanish if the new ones fail to load, and the app tries again', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/transfer')
  await expect(page.getByRole('article').first()).toBeVisible()
  await page.getByRole('tab', { name: 'Withdraw' }).click()
  await reviewWithdrawal(page)
  await page.route(/getBal|lastDirectTransfer/, (route) => route.fulfill({ status: 504, body: '' }))
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await expect(page.getByText('2,450,000')).toHaveCount(0)
  await page.getByRole('tab', { name: 'Transfer' }).click()
  const retry = page.getByRole('button', { name: 'Try again' })
  await expect(retry).toBeVisible()
  // The longest pause before the app tries again. It depends on how often the requests have failed meanwhile.
  const pause = '05:00'
  const respond = await hold(page, '**/lastDirectTransfer*')
  await Promise.all([page.waitForRequest('**/lastDirectTransfer*'), page.clock.fastForward(pause)])
  await page.waitForTimeout(100)
  await expect(retry).toBeVisible()
  await page.unroute(/getBal|lastDirectTransfer/)
  respond()
  await expect(page.getByRole('article').first()).toBeVisible()
  await page.clock.fastForward(pause)
  await expect(page.getByRole('region', { name: 'Wallets' })).toContainText('2,250,000')
})

test('the balance is right after a withdrawal, though the rewards centre is still loading after a claim', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/luckyDraw')
  const claim = page.getByRole('dialog').getByRole('button', { name: 'Claim' })
  await expect(claim).toBeVisible()
  await page.waitForLoadState('networkidle')
  await hold(page, '**/ajaxTicketInfo?*')
  await Promise.all([page.waitForRequest('**/ajaxTicketInfo?*'), claim.click()])
  await page.goto('/#/withdraw')
  await reviewWithdrawal(page)
  await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  await closeAlert(page, 'Your withdrawal is being processed.')
  await expect(page.getByRole('region', { name: 'Wallets' })).toContainText('2,250,000')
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
  // Also at the old address, which still responds.
  const found = await hold(page, /bank_details$/)
  await returnLater(page)
  // The player may be quick to copy the number.
  await expect(page.getByText('5220304411')).toHaveCount(0)
  found()
  await expect(page.getByText('5220309999')).toBeVisible()
  await expect(page.getByLabel('Amount')).toHaveValue('250,000')
})

test('an account that the site has closed meanwhile does not show, though the clock of the phone was set back', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BCA' }).first().click()
  await expect(page.getByText('5220304411')).toBeVisible()
  await page.route('**/account/deposit', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, site_bank_list: [] } } })
  })
  await page.clock.setSystemTime(0)
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('This account is closed.')).toBeVisible()
  await expect(page.getByText('5220304411')).toHaveCount(0)
})

test('a deposit form that fails without a network loads only once when the network is back', async ({
  page,
  context,
  demoSite
}) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BCA' }).first().click()
  await page.getByLabel('Amount').fill('250000')
  await context.setOffline(true)
  await returnLater(page)
  await expect(page.getByRole('heading', { name: 'Connection Error' })).toBeVisible()
  await expect(page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true })).toBeEnabled()
  let forms = 0
  page.on('request', (request) => {
    if (request.url().includes('load_deposit_form')) forms += 1
  })
  const found = await hold(page, /load_deposit_form/)
  await context.setOffline(false)
  await page.waitForResponse('**/getCommonViewData')
  await page.waitForTimeout(500)
  found()
  await expect(page.getByText('5220304411')).toBeVisible()
  // Each new form makes the token of the last one invalid.
  expect(forms).toBe(1)
  await expect(page.getByLabel('Amount')).toHaveValue('250,000')
})

test('a withdrawal that waits for its confirmation overnight can still be confirmed', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/withdraw')
  await reviewWithdrawal(page)
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Withdraw' })
  await expect(confirm).toBeVisible()
  // The form has a new token, since the old one may have expired.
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

test('a site that moves while the player uses the app is found again', async ({ page, demoSite, baseURL }) => {
  await demoSite.signIn()
  await page.clock.install()
  await page.goto('/#/withdraw')
  await expect(page.getByLabel('Amount')).toBeVisible()
  await moveSite(page, baseURL)
  await page.route(`${baseURL}/account/**`, (route) => route.abort())
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  await page.clock.fastForward(30_000)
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

test('several unclear changes load the data no more often than one, and a form that is filled in stays', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await demoSite.set({ proxy: 'html504' })
  await page.clock.install()
  await page.goto('/')
  await page.getByRole('button', { name: 'My account' }).click()
  for (const name of [/PIN/, /mail/]) {
    await page.getByRole('switch', { name }).click()
    await closeAlert(page, 'The site did not confirm this.')
  }
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('75000')
  await page.waitForLoadState('networkidle')
  let balances = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/getBal')) balances += 1
  })
  for (let second = 0; second < 65; second += 5) {
    await page.clock.runFor(5000)
    await page.waitForTimeout(100)
  }
  expect(balances).toBeGreaterThan(1)
  expect(balances).toBeLessThan(5)
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
})

test('a promotion that customer service has ended no longer stops a withdrawal once the live chat is closed', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn('promo')
  await page.goto('/#/withdraw')
  await expect(page.getByText('Your promotion is still running.')).toBeVisible()
  await page.getByRole('button', { name: 'Live chat' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Live chat' }).tap()
  await expect(page.frameLocator('iframe').getByText('How can I help you?')).toBeVisible()
  await demoSite.set({ playThrough: true })
  await page.getByRole('region', { name: 'Live chat' }).getByRole('button', { name: 'Close' }).tap()
  await page.getByLabel('Amount').fill('50000')
  await expect(page.getByRole('progressbar')).toBeHidden()
})

for (const [player, path, fields] of [
  ['newname', '/forceResetUserName', { user_name: 'moonrabbit7' }],
  [
    'newdetails',
    '/forceReset',
    { user_name: 'starling42', email: 'a@mail.example', mobile_no: '81299900011', contact_country: '62' }
  ]
] as const)
  test(`what the site requires can also be done on another phone: ${path}`, async ({ page, demoSite }) => {
    await demoSite.signIn(player)
    await page.clock.install()
    await page.goto('/')
    const form = page.getByRole('main').getByRole('textbox', { name: 'User name' })
    await form.fill('halfwritten')
    const token = (await (await page.request.get('/ajaxCSRFToken')).json()).data
    const response = await page.request.post(path, { data: fields, headers: { 'X-CSRF-TOKEN': token } })
    expect(await response.json()).toMatchObject({ s: 's' })
    await expect(form).toHaveValue('halfwritten')
    await page.clock.runFor(121_000)
    await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()
  })

test('the switches of the account show what has changed on another phone', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/')
  await page.waitForLoadState('networkidle')
  await page.route('**/profile', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, is_2nd_pin_on: true } } })
  })
  await page.getByRole('button', { name: 'My account' }).click()
  await expect(page.getByRole('switch', { name: 'Second PIN at login' })).toBeChecked()
})
