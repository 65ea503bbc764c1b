import type { Locator, Page, Route, WebSocketRoute } from '@playwright/test'
import { demoCode, demoPassword } from '../demo-site/players.ts'
import { addPicture, type DemoSite, expect, readCaptcha, test } from './journey.ts'

// After a change, the player has to know whether it has worked, and it must not happen twice.

interface Change {
  /** Absent for a visitor. */
  player?: string
  /** For the demo site. */
  settings?: Record<string, unknown>
  page: string
  /** Does everything up to the last tap. */
  prepare?: (page: Page, demoSite: DemoSite) => Promise<unknown>
  /** Takes the last tap. */
  button: (page: Page) => Locator
  /** The request that makes the change. */
  path: string
  /** Replaces the response, after the site has made the change. */
  response: 'html504' | 'json502' | 'timeout' | 'error500' | 'silent' | 'cut' | 'empty' | 'emptyObject'
  /** The title of the message, unless it shows in the form. */
  named?: string
  /** Without it, the usual one. */
  message?: string | RegExp
  /** Another tap completes this step of a sign-in. */
  again?: true
  /** Shows, after the message, what the site has now. */
  result?: (page: Page) => Locator
}

const button = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true })
const inMain = (name: string) => (page: Page) => page.getByRole('main').getByRole('button', { name, exact: true })
const inDialog = (name: string) => (page: Page) => page.getByRole('dialog').getByRole('button', { name, exact: true })
const text = (shown: string | RegExp) => (page: Page) => page.getByText(shown).first()

async function fill(page: Page, fields: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(fields)) await page.getByLabel(label, { exact: true }).fill(value)
}

async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name: field }).click()
  await page.getByRole('option', { name: option }).first().click()
}

async function enterPin(page: Page): Promise<void> {
  for (const digit of demoCode) await page.getByRole('button', { name: digit, exact: true }).click()
}

const fromAccount =
  (...buttons: string[]) =>
  async (page: Page) => {
    for (const name of ['My account', ...buttons]) await page.getByRole('button', { name }).first().click()
  }

const pay = (method: string) => async (page: Page) => {
  await page.getByRole('main').getByRole('button', { name: method }).first().click()
  await page.getByLabel('Amount').fill('100000')
  await page.getByRole('checkbox').check()
}

const closeCheckIn = (page: Page) => page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()

const seeHistory = /The site did not confirm this. Your statement shows whether your transaction arrived/
const tryBothPasswords = /log in with your new password or, if that does not work, with the old one/

const myAccount = (page: Page) => page.getByRole('button', { name: 'My account' })

const signIn = (userName: string) => async (page: Page) => {
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByLabel('User name').fill(userName)
  await page.getByLabel('Password', { exact: true }).fill(demoPassword)
}

const changes = {
  'a login': {
    page: 'home',
    prepare: signIn('demo'),
    button: inDialog('Login'),
    path: 'login',
    response: 'html504',
    message: /try again/,
    again: true,
    result: myAccount
  },
  'the second PIN of a login': {
    page: 'home',
    prepare: async (page) => {
      await signIn('pin')(page)
      await inDialog('Login')(page).click()
      await enterPin(page)
    },
    button: button('OK'),
    path: 'validate-pin',
    response: 'cut',
    message: /try again/,
    again: true,
    result: myAccount
  },
  'a registration': {
    settings: { registration: 'withoutBank' },
    page: 'register',
    prepare: async (page, demoSite) => {
      await fill(page, { Password: 'melati2Taman', 'Repeat password': 'melati2Taman' })
      await page.getByRole('textbox', { name: 'User name' }).fill('sariww77')
      await page.getByLabel('E-mail address').fill('sari.w@mail.example')
      await page.getByRole('textbox', { name: 'Phone number' }).fill('81290017342')
      await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
      await page.getByLabel('I accept the').check()
      // The app then tries to sign in.
      await page.route('**/login', async (route) => {
        await demoSite.set({ proxy: 'open' })
        await route.continue()
      })
    },
    button: inMain('Create an account'),
    path: 'submitregister',
    response: 'timeout',
    message: /^Welcome!/
  },
  'a deposit by transfer': {
    player: 'demo',
    page: 'deposit',
    prepare: pay('BNI'),
    button: inMain('Deposit'),
    path: 'deposits_store',
    response: 'timeout',
    named: 'Deposit',
    message: seeHistory,
    result: text('Your deposit is being processed')
  },
  'a deposit through a gateway': {
    player: 'demo',
    page: 'deposit',
    prepare: pay('STARSPAY'),
    button: inMain('Deposit'),
    path: 'gatewaystore',
    response: 'cut',
    named: 'Deposit',
    message: /may be under Transfer/
  },
  'a withdrawal': {
    player: 'demo',
    page: 'withdraw',
    prepare: async (page) => {
      await page.getByLabel('Amount').fill('200000')
      await choose(page, 'Account', 'DANA')
      await button('Withdraw')(page).click()
    },
    button: inDialog('Withdraw'),
    path: 'withdraw-submit',
    response: 'silent',
    named: 'Withdrawal',
    message: seeHistory,
    result: text('IDR 2,250,000.00')
  },
  'a transfer between wallets': {
    player: 'demo',
    page: 'home',
    prepare: (page) => button('All wallets')(page).click(),
    button: button('Move to main wallet'),
    path: 'ajaxHKBTran',
    response: 'empty',
    named: 'Lottery wallet',
    message: seeHistory,
    result: text('IDR 2,525,000.00')
  },
  'a new password': {
    player: 'demo',
    page: 'home',
    prepare: async (page) => {
      await fromAccount('Change password')(page)
      await fill(page, {
        'Current password': demoPassword,
        'New password': 'sunrise99',
        'Repeat new password': 'sunrise99'
      })
    },
    button: button('Save'),
    path: 'chg-pass',
    response: 'html504',
    message: tryBothPasswords
  },
  'a forgotten password': {
    page: 'home',
    prepare: async (page) => {
      await page.getByRole('button', { name: 'Login' }).first().click()
      await button('Forgot your password?')(page).click()
      await page.getByRole('tab', { name: 'Phone number' }).click()
      await page.getByLabel('Phone number').last().fill('81234567800')
      await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
      await button('Reset password')(page).click()
      await page.getByRole('textbox').first().pressSequentially(demoCode)
      await button('Confirm')(page).click()
      await fill(page, { 'New password': 'sunrise99', 'Repeat new password': 'sunrise99' })
    },
    button: button('Save'),
    path: 'reset-password',
    response: 'error500',
    message: /If that does not work, reset it once more/
  },
  'a required password': {
    player: 'oldpassword',
    page: 'home',
    prepare: (page) => fill(page, { 'New password': 'sunrise99!', 'Repeat new password': 'sunrise99!' }),
    button: button('Save'),
    path: 'forceReset',
    response: 'html504',
    message: 'Your password has been changed.',
    result: (page) => page.getByRole('main', { name: 'Home' })
  },
  'a new second PIN': {
    player: 'demo',
    page: 'home',
    prepare: async (page) => {
      await fromAccount('Your second PIN')(page)
      await enterPin(page)
    },
    button: button('OK'),
    path: 'setup-pin',
    response: 'json502',
    message: /Please save it once more/
  },
  'a required user name': {
    player: 'newname',
    page: 'home',
    prepare: (page) => page.getByRole('main').getByLabel('User name').fill('moonrabbit7'),
    button: button('Save'),
    path: 'forceResetUserName',
    response: 'emptyObject',
    named: 'Change user name',
    result: (page) => page.getByRole('main', { name: 'Home' })
  },
  'required contact details': {
    player: 'newdetails',
    page: 'home',
    prepare: async (page) => {
      await page.getByRole('textbox', { name: 'User name' }).fill('starling42')
      await page.getByLabel('E-mail address').fill('starling@mail.example')
      await page.getByRole('textbox', { name: 'Phone number' }).fill('81299900011')
    },
    button: button('Save'),
    path: 'forceReset',
    response: 'error500',
    named: 'Update your details',
    result: (page) => page.getByRole('main', { name: 'Home' })
  },
  'a bank account': {
    player: 'nobank',
    page: 'withdraw',
    prepare: async (page) => {
      await choose(page, 'Bank', 'BCA')
      const checked = page.waitForResponse('**/checkAccNo')
      await page.getByLabel('Account number').fill('5270118877')
      await checked
    },
    button: button('Add account'),
    path: 'add-user-bank',
    response: 'html504',
    named: 'New bank account',
    result: (page) => page.getByLabel('Amount')
  },
  'a complaint': {
    page: 'complaint',
    prepare: async (page) => {
      await page.getByLabel('User name').fill('rani')
      await page.getByLabel('E-mail address').fill('rani@shop.online')
      await page.getByLabel('What is it about?').fill('My deposit')
      await page.getByLabel('Tell us what happened').fill('It has not arrived.')
      await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    },
    button: button('Send complaint'),
    path: 'submit-complainform',
    response: 'timeout',
    message: /If you get no reply within a day/,
    named: 'Complaint'
  },
  'a poker password': {
    player: 'demo',
    page: 'pokerApp',
    prepare: async (page) => {
      await page.getByLabel('New password').first().fill('secret#2026')
      await page.getByLabel('Repeat new password').fill('secret#2026')
    },
    button: button('Save'),
    path: 'resetIdnApkPassword',
    response: 'emptyObject',
    message: /Please save it once more/,
    named: 'Poker app'
  },
  'the second PIN at the login': {
    player: 'demo',
    page: 'home',
    prepare: fromAccount(),
    button: (page) => page.getByRole('switch', { name: 'Second PIN at login' }),
    path: 'ajaxUpdate2ndPinFlag',
    response: 'json502',
    named: 'Second PIN at login',
    result: (page) => page.getByRole('switch', { name: 'Second PIN at login', checked: true })
  },
  'e-mails from the site': {
    player: 'demo',
    page: 'home',
    prepare: fromAccount(),
    button: (page) => page.getByRole('switch', { name: /mail/ }),
    path: 'ajaxUpdateEmailSubscription',
    response: 'cut',
    named: 'Send me news and offers by e-mail',
    result: (page) => page.getByRole('switch', { name: /mail/, checked: false })
  },
  'authenticator codes': {
    player: 'demo',
    page: 'twoFactor',
    prepare: async (page) => {
      await page.getByRole('checkbox').check()
      await page.getByRole('textbox').first().click()
      await page.keyboard.type(demoCode)
    },
    button: button('Switch on'),
    path: 'enable2FA',
    response: 'empty',
    named: 'Authenticator codes',
    result: button('Switch off')
  },
  'a bonus': {
    player: 'demo',
    page: 'myPromotion',
    prepare: async (page) => {
      await page.getByRole('tab', { name: 'My bonus' }).click()
      await page.getByRole('textbox', { name: 'Bonus code' }).fill('TAHUNBARU')
      await button('Check code')(page).click()
    },
    button: button('Take the bonus'),
    path: 'applyBonusEvent',
    response: 'emptyObject',
    named: 'My bonus',
    result: (page) => page.getByRole('progressbar', { name: 'Bonus progress' })
  },
  'a commission': {
    player: 'demo',
    page: 'commissionRebate',
    button: (page) => page.getByRole('button', { name: /^Claim IDR/ }),
    path: 'claimCommissionRebate',
    response: 'html504',
    named: 'Rebate',
    result: text('Approved')
  },
  'an application for the referral programme': {
    player: 'google',
    page: 'activateReferral',
    prepare: async (page) => {
      await page.getByRole('tab', { name: 'E-mail address' }).click()
      await button('Send code')(page).click()
      await page
        .getByRole('textbox', { name: /One-time code/ })
        .first()
        .pressSequentially(demoCode)
      await button('Verify')(page).click()
      await expect(page.getByText('Verified')).toBeVisible()
      await choose(page, 'Bank', 'BCA')
      await addPicture(page)
      await button('Continue')(page).click()
      await page.getByLabel('I agree').check()
    },
    button: button('Send'),
    path: 'submit_activation_referral',
    response: 'error500',
    named: 'Referral activation',
    result: text('We are checking your request')
  },
  'the daily reward': {
    player: 'demo',
    page: 'luckyDraw',
    button: inDialog('Claim'),
    path: 'claim_reward',
    response: 'timeout',
    named: 'Daily check-in',
    result: text("You already have today's reward")
  },
  'a spin of the wheel': {
    player: 'demo',
    page: 'luckyDraw',
    prepare: async (page, demoSite) => {
      await closeCheckIn(page)
      // After "another spin", the reward of the day is still there.
      await demoSite.set({ nextDay: true, wheel: 'ticket' })
      await button('Daily check-in')(page).click()
      await inDialog('Claim')(page).click()
    },
    button: inDialog('Try your luck'),
    path: 'spin_wheel_result',
    response: 'cut',
    named: 'Spin the wheel',
    result: text("You already have today's reward")
  },
  'a code that verifies the player': {
    player: 'demo',
    page: 'luckyDraw',
    settings: { verification: 'needed' },
    prepare: (page) => inDialog('Claim')(page).click(),
    button: inDialog('Send me a code'),
    path: 'getOTP',
    response: 'timeout',
    message: /If no message arrives/
  },
  'lucky draw tickets': {
    player: 'demo',
    page: 'luckyDraw',
    settings: { coins: { silver: 250 } },
    prepare: async (page) => {
      await closeCheckIn(page)
      await button('Use coins')(page).click()
    },
    button: inDialog('Get 2 tickets'),
    path: 'ajax_redeem_ticket',
    response: 'cut',
    named: 'Lucky draw tickets'
  },
  'a delivery address': {
    player: 'demo',
    page: 'luckyDraw',
    prepare: async (page) => {
      await closeCheckIn(page)
      await page.getByRole('tab', { name: 'Your prizes' }).click()
      for (const name of ['Shopping voucher', 'Change', 'Add an address'])
        await page.getByRole('button', { name }).click()
      await fill(page, { 'Full name': 'Sari Dewi', 'Street and number': 'Jl. Kenanga 7' })
    },
    button: button('Save'),
    path: 'add_delivery_address',
    response: 'emptyObject',
    named: 'Delivery address',
    result: (page) => page.getByRole('radio', { name: 'Sari Dewi' })
  },
  'a changed delivery address': {
    player: 'demo',
    page: 'luckyDraw',
    prepare: async (page) => {
      await closeCheckIn(page)
      await page.getByRole('tab', { name: 'Your prizes' }).click()
      for (const name of ['Shopping voucher', 'Change', 'Edit']) await page.getByRole('button', { name }).click()
      await fill(page, { 'Street and number': 'Jl. Kenanga 7' })
    },
    button: button('Save'),
    path: 'edit_delivery_address',
    response: 'html504',
    named: 'Delivery address',
    result: (page) => page.getByRole('radio', { name: 'Jl. Kenanga 7' })
  },
  'a prize for gold coins': {
    player: 'demo',
    page: 'megaPrize',
    settings: { coins: { gold: 5000 } },
    prepare: async (page) => {
      await closeCheckIn(page)
      await button('Redeem: Lantern of the year')(page).click()
    },
    button: inDialog('Confirm'),
    path: 'claim_mega_prize',
    response: 'json502',
    named: 'Mega prize',
    result: (page) => page.getByRole('button', { name: 'Lantern of the year' }).filter({ hasText: 'Claim' })
  }
} satisfies Record<string, Change>

/** Opens the page, does everything up to the last tap, and counts the requests that make the change. */
async function start(page: Page, demoSite: DemoSite, change: Change): Promise<() => number> {
  await demoSite.set(change.settings ?? {})
  if (change.player) await demoSite.signIn(change.player)
  let sent = 0
  page.on('request', (request) => {
    if (new URL(request.url()).pathname === `/${change.path}`) sent += 1
  })
  await page.goto(`/#/${change.page}`)
  await change.prepare?.(page, demoSite)
  await expect(change.button(page)).toBeEnabled()
  return () => sent
}

const messageOn = (page: Page) =>
  page.getByRole('alertdialog').or(page.getByRole('dialog').filter({ hasText: 'The site did not confirm this.' }))

/** The first button of some messages leads to what shows the result. The last one only closes the message. */
async function closeMessage(page: Page, which: 'first' | 'last' = 'first'): Promise<void> {
  const close = messageOn(page).getByRole('button')[which]()
  if (await close.isVisible()) await close.click()
}

for (const [title, change] of Object.entries<Change>(changes))
  test(`a lost response (${change.response}): ${title}`, async ({ page, demoSite }) => {
    const sent = await start(page, demoSite, change)
    if (change.response === 'silent') await page.clock.install()
    await demoSite.set({ proxy: change.response })
    await change.button(page).click()
    if (change.response === 'silent') {
      await expect.poll(sent).toBe(1)
      await page.clock.runFor(31_000)
    }
    await expect(page.getByText(change.message ?? 'The site did not confirm this.')).toBeVisible()
    expect(sent()).toBe(1)
    if (change.named) await expect(messageOn(page)).toHaveAccessibleName(change.named)
    if (!change.result) return
    await closeMessage(page)
    if (change.again) {
      await demoSite.set({ proxy: 'open' })
      await change.button(page).click()
    }
    await expect(change.result(page)).toBeVisible()
  })

const slowChanges = [
  'a deposit by transfer',
  'a transfer between wallets',
  'a required password',
  'a required user name',
  'a bank account',
  'the second PIN at the login',
  'e-mails from the site',
  'a commission',
  'the daily reward'
] as const

for (const title of slowChanges)
  test(`a site that is still at work when its gateway gives up: ${title}`, async ({ page, demoSite }) => {
    const change = changes[title]
    await start(page, demoSite, change)
    await page.route(`**/${change.path}*`, async (route) => {
      await route.fulfill({ status: 504, body: '' })
      await page.waitForTimeout(3000)
      await page.request.fetch(route.request())
    })
    await change.button(page).click()
    await expect(messageOn(page)).toBeVisible()
    await closeMessage(page, 'last')
    await expect(change.result(page)).toBeVisible()
  })

const repeated = ['the second PIN at the login', 'a bank account', 'a bonus', 'a changed delivery address'] as const

for (const title of repeated)
  test(`a request that did not arrive, and a second one: ${title}`, async ({ page, demoSite }) => {
    const change = changes[title]
    const sent = await start(page, demoSite, change)
    await demoSite.set({ proxy: 'timeout', proxyFails: 'before' })
    await change.button(page).click()
    await expect(page.getByText('The site did not confirm this.')).toBeVisible()
    await closeMessage(page, 'last')
    await expect(change.result(page)).toBeHidden()
    await demoSite.set({ proxy: 'open' })
    await change.button(page).click()
    await expect(change.result(page)).toBeVisible()
    expect(sent()).toBe(2)
  })

const oldTokens: [title: keyof typeof changes, oldToken: string, shown: string | RegExp][] = [
  ['a deposit by transfer', 'expired200', 'Waiting for admin approval!'],
  ['a poker password', 'expired400', 'Your poker password is changed.'],
  ['a bonus', 'mismatch419', 'IDR 2,500,000.00'],
  ['a login', 'expired440', 'IDR 2,450,000.00']
]

for (const [title, oldToken, shown] of oldTokens)
  test(`an old CSRF token (${oldToken}): ${title}`, async ({ page, demoSite }) => {
    await demoSite.set({ sessions: 'remembered', oldToken })
    const sent = await start(page, demoSite, changes[title])
    await demoSite.set({ idle: true })
    await changes[title].button(page).click()
    await expect(page.getByText(shown).first()).toBeVisible()
    expect(sent()).toBe(2)
  })

/** Returns a function that lets two hours pass, breaks the realtime connection, and waits until it is back. */
async function followRealtime(page: Page, demoSite: DemoSite): Promise<() => Promise<unknown>> {
  let connection: WebSocketRoute | undefined
  await page.routeWebSocket(/\/app\//, (socket) => {
    connection = socket
    socket.connectToServer()
  })
  const subscribed = () => page.waitForResponse((response) => response.url().endsWith('/pusher/auth') && response.ok())
  await demoSite.set({ sessions: 'remembered' })
  const first = subscribed()
  return async () => {
    await first
    await demoSite.set({ idle: true })
    const second = subscribed()
    await connection?.close()
    await second
  }
}

test('an old CSRF token does not sign a player out when the realtime service connects again', async ({
  page,
  demoSite
}) => {
  const reconnect = await followRealtime(page, demoSite)
  await demoSite.signIn()
  await page.goto('/')
  await reconnect()
  await expect(myAccount(page)).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('an old CSRF token does not sign a player out if another request has replaced it meanwhile', async ({
  page,
  demoSite
}) => {
  const reconnect = await followRealtime(page, demoSite)
  const change = changes['a deposit by transfer']
  const sent = await start(page, demoSite, change)
  // Each refusal sets the cookie of another new session.
  const headers = { 'set-cookie': 'site_session=another; Path=/; Domain=localhost; HttpOnly' }
  const refuse = async (route: Route) => {
    await reconnect()
    await route.fulfill({ status: 419, headers, json: { message: 'CSRF token mismatch.' } })
  }
  await page.route('**/deposits_store', refuse, { times: 1 })
  await change.button(page).click()
  await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
  expect(sent()).toBe(2)
})

test('a sign-out has worked, though its response is lost', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/')
  await fromAccount()(page)
  await page.route(
    '**/logout',
    async (route) => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 }
  )
  await button('Logout')(page).click()
  await expect(page.getByRole('button', { name: 'Login' }).first()).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

/** Changes the demo site when the last tap sends its request. Otherwise a request of the app itself may notice it first. */
const setWhenSent = (page: Page, demoSite: DemoSite, { path }: Change, changes: Parameters<DemoSite['set']>[0]) =>
  page.route(
    `**/${path}*`,
    async (route) => {
      await demoSite.set(changes)
      await route.continue()
    },
    { times: 1 }
  )

const depositForm = {
  player: 'demo',
  page: 'deposit',
  button: (page: Page) => page.getByRole('main').getByRole('button', { name: 'BNI' }).first()
}

const addressForPrize = {
  ...changes['a prize for gold coins'],
  prepare: async (page: Page) => {
    await changes['a prize for gold coins'].prepare(page)
    await inDialog('Confirm')(page).click()
    await inDialog('Ok')(page).click()
  },
  button: button('Confirm'),
  path: 'set_primary_address'
}

for (const [title, change] of Object.entries({
  'the form for a deposit': { ...depositForm, path: 'account/load_deposit_form', response: 'empty' } as const,
  'the address for a prize': addressForPrize,
  'a deposit by transfer': changes['a deposit by transfer'],
  'the daily reward': changes['the daily reward']
}))
  test(`a lost session: ${title}`, async ({ page, demoSite }) => {
    await start(page, demoSite, change)
    await setWhenSent(page, demoSite, change, { idle: true })
    await change.button(page).click()
    const alert = page.getByRole('alertdialog')
    await expect(alert).toContainText('Session Expired')
    await closeMessage(page)
    await expect(page.getByRole('dialog', { name: 'Login' })).toBeVisible()
    // Roles would not find another dialog below the login.
    await expect(page.locator('[role=dialog], [role=alertdialog]')).toHaveCount(1)
  })

for (const [status, message] of [
  [401, 'Unauthenticated.'],
  [419, 'CSRF token mismatch.']
] as const)
  test(`a lost session, in words that players understand: ${message}`, async ({ page, demoSite }) => {
    const change = changes['a poker password']
    await start(page, demoSite, change)
    await page.route(`**/${change.path}`, (route) => route.fulfill({ status, json: { message } }))
    await change.button(page).click()
    await expect(page.getByRole('alertdialog')).toContainText('Your session has ended. Please log in again.')
  })

test('after a long wait at the second PIN, a visitor reads that the login has to begin again', async ({
  page,
  demoSite
}) => {
  const change = changes['the second PIN of a login']
  await start(page, demoSite, change)
  await page.route(`**/${change.path}`, (route) =>
    route.fulfill({ status: 401, json: { message: 'Unauthenticated.' } })
  )
  await change.button(page).click()
  await expect(page.getByRole('alert')).toHaveText('Your session has ended. Please log in again.')
})

test('a refused poker password gives all its reasons', async ({ page, demoSite }) => {
  const change = changes['a poker password']
  await start(page, demoSite, change)
  const errors = { new_password: ['At least one capital letter.', 'Not a word from a dictionary.'] }
  await page.route(`**/${change.path}`, (route) =>
    route.fulfill({ status: 422, json: { message: 'The given data was invalid.', errors } })
  )
  await change.button(page).click()
  for (const error of errors.new_password) await expect(page.getByRole('alertdialog')).toContainText(error)
})

const duringMaintenance: (keyof typeof changes)[] = [
  'a deposit by transfer',
  'a transfer between wallets',
  'a new password',
  'a bank account',
  'authenticator codes',
  'the daily reward'
]

for (const [index, title] of duringMaintenance.entries())
  test(`a closed site: ${title}`, async ({ page, demoSite }) => {
    const change = changes[title]
    await start(page, demoSite, change)
    const maintenance = index % 2 ? 'all500' : 'all200'
    await setWhenSent(page, demoSite, change, { situation: 'maintenance', maintenance })
    await change.button(page).click()
    await expect(page.getByText('We will be back soon')).toBeVisible()
    await expect(page.getByRole('dialog').or(page.getByRole('alertdialog'))).toHaveCount(0)
  })

test('if a site closes before it confirms a withdrawal, the player reads that once the site is open again', async ({
  page,
  demoSite
}) => {
  const change = changes['a withdrawal']
  await start(page, demoSite, change)
  const closed = Promise.withResolvers<void>()
  await page.route(`**/${change.path}`, (route) => closed.promise.then(() => route.abort()))
  await Promise.all([page.waitForRequest(`**/${change.path}`), change.button(page).click()])
  await demoSite.set({ situation: 'maintenance', maintenance: 'all200' })
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByText('We will be back soon')).toBeVisible()
  const lost = page.waitForEvent('requestfailed', (request) => request.url().endsWith(change.path))
  closed.resolve()
  await lost
  await page.waitForTimeout(500)
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await demoSite.set({ situation: 'open', maintenance: 'none' })
  await button('Retry')(page).click()
  await expect(page.getByRole('alertdialog', { name: 'Withdrawal' })).toContainText(seeHistory)
})

test('a form is still filled in once the site is open again', async ({ page, demoSite }) => {
  const change = changes['a bank account']
  await start(page, demoSite, change)
  await setWhenSent(page, demoSite, change, { situation: 'maintenance', maintenance: 'all200' })
  await change.button(page).click()
  await expect(page.getByText('We will be back soon')).toBeVisible()
  await demoSite.set({ situation: 'open', maintenance: 'none' })
  await button('Retry')(page).click()
  await expect(page.getByLabel('Account number')).toHaveValue('5270118877')
})

test('an open site that speaks of maintenance: a deposit by transfer', async ({ page, demoSite }) => {
  const change = changes['a deposit by transfer']
  await start(page, demoSite, change)
  await demoSite.set({ maintenance: 'all200' })
  await change.button(page).click()
  await expect(page.getByText(/under maintenance|did not respond/)).toBeVisible()
  await closeMessage(page)
  await expect(page.getByLabel('Amount')).toBeVisible()
})

test('a bank, a studio and a service under maintenance close nothing else', async ({ page, demoSite }) => {
  const change = changes['a bank account']
  await demoSite.set({ maintenance: 'inbox' })
  const count = page.waitForResponse('**/api/ajaxCheckMsgs')
  await start(page, demoSite, change)
  await count
  await demoSite.set({ maintenance: 'bank' })
  await change.button(page).click()
  await expect(page.getByText('BCA is under maintenance')).toBeVisible()
  await closeMessage(page)
  await expect(page.getByLabel('Account number')).toHaveValue('5270118877')

  await demoSite.set({ maintenance: 'studio' })
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await button('Play now')(page).click()
  await expect(page.getByText('Velvet Table is under maintenance')).toBeVisible()
})

const reasons: [title: keyof typeof changes, advice?: RegExp][] = [
  ['a withdrawal', /Your statement shows/],
  ['a new password', tryBothPasswords],
  ['a required password', /If you are still asked for it/],
  ['a code that verifies the player', /If no message arrives/]
]

for (const [title, advice] of reasons)
  test(`an error of the site with a reason: ${title}`, async ({ page, demoSite }) => {
    const change = changes[title]
    await start(page, demoSite, change)
    const reason = 'We are very busy at the moment.'
    const json = { message: reason, exception: 'QueryException' }
    await page.route(`**/${change.path}`, (route) => route.fulfill({ status: 500, json }))
    await change.button(page).click()
    await expect(page.getByText(reason)).toBeVisible()
    if (advice) await expect(page.getByText(advice)).toBeVisible()
  })

const oddResponses: [title: keyof typeof changes, status: number, response: object, shown: string][] = [
  ['a bonus', 200, { data: { message: 'Klaim bonus tidak sukses' } }, 'Klaim bonus tidak sukses'],
  ['a bonus', 200, { data: { status: 0, message: 'Bonus sukses dibatalkan' } }, 'Bonus sukses dibatalkan'],
  ['a code that verifies the player', 400, { s: 's', m: 'The code is on its way.' }, 'The code is on its way.'],
  ['a spin of the wheel', 200, { s: 'e' }, 'Failed to get spin result']
]

for (const [title, status, response, shown] of oddResponses)
  test(`a response with an outcome that is easily misread: ${shown}`, async ({ page, demoSite }) => {
    const change = changes[title]
    await start(page, demoSite, change)
    await page.route(`**/${change.path}*`, (route) => route.fulfill({ status, json: response }))
    await change.button(page).click()
    await expect(page.getByText(shown)).toBeVisible()
  })
