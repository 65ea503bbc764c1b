import type { Page } from '@playwright/test'
import { codeNow } from '../demo-site/authenticator.ts'
import { demoCode, demoPassword } from '../demo-site/players.ts'
import { closeAlert, expect, hold, pressBack, readCaptcha, test } from './journey.ts'

const balance = 'IDR 2,450,000.00'
const enterPin = async (page: Page, pin: string) => {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click()
  await page.getByRole('button', { name: 'OK', exact: true }).click()
}
const alert = (page: Page) => page.getByRole('alertdialog')
const openAccount = (page: Page) => page.getByRole('button', { name: 'My account' }).first().click()

/** Enters name and password. The next step depends on the player. */
async function signIn(page: Page, userName = 'demo', password = demoPassword): Promise<void> {
  const panel = page.getByRole('dialog', { name: 'Login' })
  if (!(await panel.isVisible())) await page.getByRole('button', { name: 'Login' }).first().click()
  await panel.getByLabel('User name').fill(userName)
  await panel.getByLabel('Password', { exact: true }).fill(password)
  await panel.getByRole('button', { name: 'Login', exact: true }).click()
}

async function signOut(page: Page): Promise<void> {
  await openAccount(page)
  await page.getByRole('button', { name: 'Logout' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Login' }).first()).toBeVisible()
}

test('after a sign-in on the home page, the focus is on the page, not on the login button', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page.getByRole('main', { name: 'Home' })).toBeFocused()
})

test('a visitor opens a page for players, signs in, sees the page, and signs out', async ({ page }) => {
  await page.goto('/#/deposit')
  await signIn(page)
  await expect(page.getByRole('tab', { name: 'Deposit', selected: true })).toBeVisible()
  await expect(page.getByText(balance)).toBeVisible()

  // The session lasts after a restart, but no password is stored or part of an address.
  await page.reload()
  await expect(page.getByText(balance)).toBeVisible()
  const stored = await page.evaluate(() => JSON.stringify(localStorage) + JSON.stringify(history.state) + location.href)
  expect(stored).not.toContain(demoPassword)

  await signOut(page)
  await expect(page.getByRole('heading', { name: 'Hot games' })).toBeVisible()
  await expect(page.getByText(balance)).toBeHidden()
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Kusumasari')
})

test('a visitor who closes the login panel stays on the home page after a later sign-in', async ({ page }) => {
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await closeAlert(page)
  await page.getByRole('dialog', { name: 'Login' }).getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Promos' }).click()
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page).toHaveURL(/#\/home$/)
})

test('a player who closes the panel during the sign-in is signed in, or sees the error', async ({ page }) => {
  const close = () => page.getByRole('dialog', { name: 'Login' }).getByRole('button', { name: 'Close' }).click()
  await page.goto('/#/casino')
  const release = await hold(page, '**/login')
  await signIn(page, 'demo', 'wrong123')
  await close()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  release()
  await expect(alert(page)).toContainText('The user name or the password is wrong.')
  await closeAlert(page)

  const proceed = await hold(page, '**/login')
  await signIn(page)
  await close()
  proceed()
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page).toHaveURL(/#\/casino$/)
})

test('the pending password change of a player does not affect the next one', async ({ page }) => {
  const choosePassword = async () => {
    await page.getByLabel('New password', { exact: true }).fill('sunrise99!')
    await page.getByLabel('Repeat new password').fill('sunrise99!')
    await page.getByRole('button', { name: 'Save' }).click()
  }
  await page.goto('/')
  await signIn(page, 'oldpassword')
  const proceed = await hold(page, '**/forceReset')
  await choosePassword()
  await openAccount(page)
  await page.getByRole('button', { name: 'Logout' }).click()
  await closeAlert(page, 'log in with your new password')
  await signIn(page, 'newpassword')
  const passwordPage = page.getByRole('heading', { name: 'Choose your own password' })
  await expect(passwordPage).toBeVisible()
  const response = page.waitForResponse('**/forceReset')
  proceed()
  await response
  await page.getByRole('button', { name: 'Home', exact: true }).click()
  await expect(passwordPage).toBeVisible()
  await expect(alert(page)).toHaveCount(0)
})

test('a message that the site sends instead of a profile is shown', async ({ page }) => {
  const profile = { message: 'Your account is on hold.', data: { User: { user_name: 'demo' } } }
  await page.route('**/profile', (route) => route.fulfill({ json: profile }))
  await page.goto('/')
  await signIn(page)
  await expect(alert(page)).toContainText('WarningYour account is on hold.')
  await closeAlert(page)
  await expect(page.getByText(balance)).toBeVisible()
})

test('a player whose profile loads only later stays on the page, and learns what became of the deposit', async ({
  page
}) => {
  await page.route('**/profile', (route) => route.abort())
  await page.goto('/')
  await signIn(page, 'DEMO')
  await expect(page.getByText(balance)).toBeVisible()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await page.getByLabel('Amount').fill('250000')
  await page.getByRole('checkbox').check()
  const release = await hold(page, '**/deposits_store')
  await page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true }).click()

  await page.unroute('**/profile')
  await openAccount(page)
  await expect(page.getByRole('dialog').getByRole('heading', { name: 'demo', exact: true })).toBeVisible()
  release()
  await expect(alert(page)).toContainText('Your deposit of IDR 250,000 has been sent')
})

test('a failed sign-in shows the reason and can be repeated', async ({ page, demoSite }) => {
  await page.goto('/')
  await signIn(page, 'demo', 'wrong123')
  await expect(page.getByText('The user name or the password is wrong.')).toBeVisible()
  await signIn(page, 'locked')
  await expect(page.getByText('This account is locked.')).toBeVisible()
  const invalid = { message: 'The given data was invalid.', errors: { user_name: ['constructor', 'Too short.'] } }
  await page.route('**/login', (route) => route.fulfill({ status: 422, json: invalid }), { times: 1 })
  await signIn(page)
  await expect(page.getByRole('alert')).toHaveText('Some of this is not right yet.constructorToo short.')

  // The site may count wrong passwords, and its response can be faster than a double tap.
  const button = page.getByRole('dialog').getByRole('button', { name: 'Login', exact: true })
  let refused = 0
  await page.route('**/login', (route) => {
    refused += 1
    return route.fulfill({ status: 422, json: invalid })
  })
  await button.dblclick({ delay: 80 })
  await expect(button).toBeEnabled()
  expect(refused).toBe(1)
  await page.unroute('**/login')

  await page.route('**/login', (route) => route.abort())
  await signIn(page)
  await expect(page.getByText('The site did not respond properly. Please try again in a moment.')).toBeVisible()
  await page.unroute('**/login')
  await demoSite.set({ situation: 'html' })
  await signIn(page)
  await expect(page.getByText('The site did not respond properly.')).toBeVisible()
  await demoSite.set({ situation: 'open' })

  let sent = 0
  await page.route('**/login', async (route) => {
    sent += 1
    await new Promise((resolve) => setTimeout(resolve, 300))
    await route.continue()
  })
  await button.dblclick()
  await expect(page.getByText(balance)).toBeVisible()
  expect(sent).toBe(1)
})

test('a player chooses a second PIN and enters it at the next sign-in', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'newpin')
  await expect(page.getByText('Choose six digits.')).toBeVisible()
  await enterPin(page, '83910')
  await expect(page.getByText('Please fill out this field')).toBeVisible()
  await enterPin(page, '4')
  await expect(page.getByText(balance)).toBeVisible()

  await signOut(page)
  await signIn(page, 'newpin')
  const key = page.getByRole('button', { name: '5', exact: true })
  const position = await key.boundingBox()
  await enterPin(page, '111111')
  await expect(page.getByText('That PIN is not right.')).toBeVisible()
  expect(await key.boundingBox()).toEqual(position)
  await page.getByRole('button', { name: 'Clear' }).click()
  await expect(page.getByText('That PIN is not right.')).toBeHidden()
  await enterPin(page, '111111')
  await expect(page.getByText('That PIN is not right.')).toBeVisible()
  // The first digit of the right PIN replaces the wrong one.
  await enterPin(page, '839104')
  await expect(page.getByText(balance)).toBeVisible()
})

for (const [message, response] of [
  ['Please log in to go on.', { message: 'Silahkan masuk untuk melanjutkan.' }],
  ['Your PIN is locked until tomorrow.', { s: 'f', m: 'Your PIN is locked until tomorrow.' }]
] as const) {
  test(`a sign-in that the site ends starts again with the password: ${message}`, async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'pin')
    await page.route('**/validate-pin', (route) => route.fulfill({ json: response }), { times: 1 })
    await enterPin(page, demoCode)
    await expect(page.getByRole('alert')).toHaveText(message)
    await expect(page.getByLabel('User name')).toHaveValue('pin')
    await signIn(page, 'pin')
    await enterPin(page, demoCode)
    await expect(page.getByText(balance)).toBeVisible()
  })
}

test('a player switches on authenticator codes and signs in with one', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await openAccount(page)
  await page.getByRole('button', { name: 'Authenticator codes' }).click()
  await expect(page.getByRole('img', { name: 'QR Image' })).toBeVisible()
  const secret = await page.getByText('Secret Code:').locator('strong').innerText()
  const enterCode = async (code: string) => {
    await page.getByRole('textbox').first().click()
    await page.keyboard.type(code)
  }
  await page.getByRole('button', { name: 'Switch on' }).click()
  await expect(page.getByText('Please tick the box above first')).toBeVisible()
  await page.getByRole('checkbox').check()
  await enterCode(codeNow(secret))
  await page.getByRole('button', { name: 'Switch on' }).click()
  await closeAlert(page)
  await expect(page.getByRole('button', { name: 'Switch off' })).toBeVisible()

  await signOut(page)
  await signIn(page)
  await enterCode('000000')
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await expect(page.getByText('That code is not right.')).toBeVisible()
  await enterCode(codeNow(secret))
  await page.getByRole('button', { name: 'Continue', exact: true }).click()
  await expect(page.getByText(balance)).toBeVisible()
})

test('the Enter key leads to the next field, and signs in from the last one', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByLabel('User name').fill('demo')
  await page.keyboard.press('Enter')
  await expect(page.getByLabel('Password', { exact: true })).toBeFocused()
  await expect(page.getByRole('alert')).toHaveCount(0)
  await page.keyboard.type(demoPassword)
  await page.keyboard.press('Enter')
  await expect(page.getByText(balance)).toBeVisible()
})

test("the phone's back button goes back one step of the sign-in, then closes the panel", async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await expect(page.getByLabel('Code in the picture')).toBeVisible()
  await pressBack(page)
  await expect(page.getByLabel('User name')).toBeVisible()
  await pressBack(page)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a player resets a forgotten password with a code by text message', async ({ page }) => {
  await page.clock.install()
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await page.getByRole('button', { name: 'Reset password' }).click()
  await expect(page.getByText('Please enter the code in the picture')).toBeVisible()
  // With a phone number, only the site checks the captcha.
  await page.getByRole('tab', { name: 'Phone number' }).click()
  await page.getByRole('button', { name: 'Reset password' }).click()
  await expect(page.getByText('The code does not match the picture.')).toBeVisible()
  const requestCode = async (phone: string) => {
    await page.getByLabel('Phone number').last().fill(phone)
    await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    await page.getByRole('button', { name: 'Reset password' }).click()
  }
  await requestCode('81200000000')
  await expect(page.getByText('We do not know this phone number.')).toBeVisible()
  await expect(page.getByLabel('Code in the picture')).toHaveValue('')
  await requestCode('81234567800')
  await expect(page.getByText('62-81******00')).toBeVisible()
  await expect(page.getByRole('button', { name: /Please wait/ })).toBeDisabled()

  // After a wrong code, the next digit begins a new one in any box. A new message makes the old code useless.
  const boxes = page.getByRole('dialog').getByRole('textbox')
  const code = () => boxes.evaluateAll((inputs: HTMLInputElement[]) => inputs.map(({ value }) => value).join(''))
  // The app checks the focus 100 ms after the last step has disappeared. No player has entered a code by then.
  await page.clock.runFor(100)
  await boxes.first().click()
  await page.keyboard.type('999999')
  await expect(page.locator('input:focus')).toHaveCount(0)
  await page.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('That code is not right.')).toBeVisible()
  await boxes.nth(3).click()
  await page.keyboard.type('12')
  await expect.poll(code).toBe('12')
  await page.clock.runFor(60_000)
  await page.getByRole('button', { name: 'Send a new code' }).click()
  await expect.poll(code).toBe('')
  await boxes.nth(2).click()
  await page.keyboard.type('123956')
  // The player corrects a digit, which opens the keyboard again.
  await boxes.nth(3).click()
  await page.keyboard.type('4')
  await page.keyboard.press('Enter')
  await page.getByLabel('New password', { exact: true }).fill('sunrise99')
  await page.getByLabel('Repeat new password').fill('sunrise99')
  await page.getByRole('button', { name: 'Save' }).click()
  await closeAlert(page)
  await signIn(page, 'demo', 'sunrise99')
  await expect(page.getByText(balance)).toBeVisible()
})

for (const ended of [{ message: 'Silahkan masuk kembali' }, { status: 440, message: 'Session closed' }]) {
  test(`a player whose session ends sees one message and returns to the page after the sign-in: ${ended.message}`, async ({
    page,
    demoSite
  }) => {
    await page.goto('/')
    await signIn(page)
    await page.getByRole('button', { name: 'Inbox' }).click()
    await expect(page.getByText(balance)).toBeVisible()
    await demoSite.set({ endSessions: ended })
    // The app notices the end of the session with its next request. Each new message causes one.
    await demoSite.set({ push: { data: {} } })
    await expect(alert(page)).toHaveCount(1)
    await expect(alert(page)).toContainText(`Session Expired${ended.message}`)
    await expect(page.getByText(balance)).toBeHidden()
    await closeAlert(page)
    await expect(alert(page)).toHaveCount(0)
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Kusumasari')

    // After the sign-in, the same page opens again.
    await signIn(page)
    await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible()
  })
}

test('a game that does not start because the session has ended is not reported', async ({ page, demoSite }) => {
  let reports = 0
  await page.route('**/report-error.php', (route) => {
    reports += 1
    return route.fulfill({ body: '' })
  })
  await demoSite.signIn()
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.route('**/subGameLaunch?*', (route) => route.fulfill({ json: { message: 'Unauthorized.' } }))
  await page.getByRole('button', { name: 'Play now' }).click()
  await expect(alert(page)).toContainText('Session Expired')
  await closeAlert(page)
  await expect(page.getByRole('button', { name: 'Login' }).first()).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect(reports).toBe(0)
})

test('a password change after the end of the session shows one message and changes nothing', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/')
  await openAccount(page)
  await page.getByRole('button', { name: 'Change password' }).click()
  await page.getByLabel('Current password').fill(demoPassword)
  await page.getByLabel('New password', { exact: true }).fill('sunrise99')
  await page.getByLabel('Repeat new password').fill('sunrise99')
  await demoSite.set({ endSessions: {} })
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(alert(page)).toContainText('Session Expired')
  await closeAlert(page)
  await expect(alert(page)).toHaveCount(0)
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
})

test('a player who must change the password sees no other page before that, even after a restart', async ({ page }) => {
  await page.goto('/#/deposit')
  await signIn(page, 'newpassword')
  const passwordPage = page.getByRole('heading', { name: 'Choose your own password' })
  await expect(passwordPage).toBeVisible()
  await page.reload()
  await expect(passwordPage).toBeVisible()
  await page.getByRole('button', { name: 'Home', exact: true }).click()
  await expect(passwordPage).toBeVisible()
  await page.goBack()

  await page.getByLabel('New password', { exact: true }).fill('short')
  await page.getByLabel('Repeat new password').fill('short')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(alert(page)).toContainText('The password needs 8 to 20 characters')
  await closeAlert(page)
  await page.getByLabel('New password', { exact: true }).fill('sunrise99')
  await page.getByLabel('Repeat new password').fill('sunrise99')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(alert(page)).toContainText('Your password has been changed.')
  await closeAlert(page)
  await expect(page.getByRole('tab', { name: 'Deposit', selected: true })).toBeVisible()
})

test('the page for a new password shows the rules, and a lost response does not require another one', async ({
  page
}) => {
  const renew = async (password: string) => {
    await page.getByLabel('New password', { exact: true }).fill(password)
    await page.getByLabel('Repeat new password').fill(password)
    await page.getByRole('button', { name: 'Save' }).click()
  }
  const loseResponse = () =>
    page.route(
      '**/forceReset',
      async (route) => {
        await route.fetch()
        await route.fulfill({ body: '<h1>Please wait</h1>' })
      },
      { times: 1 }
    )
  await page.route('**/profile', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, pwd_regex: '/^(/' } } })
  })
  await page.goto('/')
  await signIn(page, 'oldpassword')
  await expect(page.getByText('a letter, a digit and one of !@#$%^&*()_+')).toBeVisible()
  await renew('sunrise99')
  await expect(page.getByText('This password does not follow the rules')).toBeVisible()
  await loseResponse()
  await renew('sunrise99!')
  await expect(alert(page)).toContainText('Your password has been changed.')
  await closeAlert(page)

  // For this player, the site reports the required change only at the sign-in.
  await signOut(page)
  await signIn(page, 'newpassword')
  await loseResponse()
  await renew('sunrise99!')
  await expect(alert(page)).toContainText('Please log in with your new password')
  await closeAlert(page)
  await signIn(page, 'newpassword', 'sunrise99!')
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Choose your own password' })).toHaveCount(0)
})

test('a player enters a required user name and missing contact details', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'newname')
  await page.getByRole('textbox', { name: 'User name' }).fill('twofactor')
  await expect(page.getByText('This name is taken')).toBeVisible()
  await page.getByRole('textbox', { name: 'User name' }).fill('moonrabbit7')
  await page.getByRole('button', { name: 'Save' }).click()
  await closeAlert(page)
  await openAccount(page)
  await expect(page.getByRole('heading', { name: 'moonrabbit7' })).toBeVisible()
  await page.getByRole('button', { name: 'Logout' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await signIn(page, 'newdetails')
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Please enter your phone number')).toBeVisible()
  await page.getByRole('textbox', { name: 'User name' }).fill('starling42')
  await page.getByLabel('E-mail address').fill('starling@mail.example')
  await page.getByRole('textbox', { name: 'Phone number' }).fill('81299900011')
  await page.getByRole('button', { name: 'Save' }).click()
  await openAccount(page)
  await expect(page.getByRole('heading', { name: 'starling42' })).toBeVisible()
})

test('a required user name is still required if the configuration loads after the sign-in', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('Hot games')).toBeVisible()
  // The app shows a saved site before the configuration has loaded.
  await page.waitForFunction(() => localStorage.getItem('site'))
  const proceed = await hold(page, '**/update/demo.json?*')
  await page.reload()
  await signIn(page, 'newname')
  const name = page.getByRole('main').getByRole('textbox', { name: 'User name' })
  await expect(name).toBeVisible()
  const configured = page.waitForResponse('**/update/demo.json?*')
  proceed()
  await (await configured).finished()
  await page.waitForTimeout(500)
  await expect(name).toBeVisible()
})

test('a player signs in with a Google account', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Google' }).click()
  await alert(page).getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('button', { name: 'Google' }).click()
  await alert(page).getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText(balance)).toBeVisible()
})

test('a message that the site sends instead of the balance is shown once', async ({ page, demoSite }) => {
  await page.route('**/getBal', (route) => route.fulfill({ json: { message: 'Your wallet is being checked.' } }))
  await demoSite.signIn()
  await page.goto('/')
  await expect(alert(page)).toContainText('Your wallet is being checked.')
  await closeAlert(page)
  // The app requests the balance each time that the player comes back to it.
  const again = page.waitForResponse('**/getBal')
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await again
  await page.waitForTimeout(300)
  await expect(alert(page)).toHaveCount(0)
  await page.unroute('**/getBal')
  await page.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(page.getByText(balance)).toBeVisible()
})

test('a player moves money between wallets, sets up a second PIN and changes the password', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/')
  await page.getByRole('button', { name: 'All wallets' }).click()
  const error = { json: { message: 'The lottery is drawing.', data: {} } }
  await page.route('**/ajaxHKBTran', (route) => route.fulfill(error), { times: 1 })
  await page.getByRole('button', { name: 'Move to main wallet' }).click()
  await expect(alert(page)).toContainText('WarningThe lottery is drawing.')
  await closeAlert(page)
  const sent = page.waitForRequest('**/ajaxHKBTran')
  await page.getByRole('button', { name: 'Move to main wallet' }).click()
  // The app sends the amount of the site without the commas.
  expect((await sent).postDataJSON()).toEqual({ amt: '75000.00' })
  await closeAlert(page)
  await expect(page.getByText('IDR 2,525,000.00')).toBeVisible()

  await openAccount(page)
  await page.route('**/ajaxUpdate2ndPinFlag', (route) => route.fulfill({ json: { s: 'f', m: 'Not today.' } }))
  const secondPin = page.getByRole('switch', { name: 'Second PIN at login' })
  await secondPin.click()
  await expect(alert(page)).toContainText('Not today.')
  await closeAlert(page)
  await expect(secondPin).not.toBeChecked()
  await page.unroute('**/ajaxUpdate2ndPinFlag')
  // On some sites, the PIN has to exist before it can be required.
  await page.getByRole('button', { name: 'Your second PIN' }).click()
  await enterPin(page, '839104')
  await expect(page.getByText('Your PIN is set')).toBeVisible()
  await secondPin.click()
  await expect(page.getByRole('button', { name: 'Change second PIN' })).toBeVisible()

  await page.getByRole('button', { name: 'Change password' }).click()
  const change = async (current: string) => {
    await page.getByLabel('Current password').fill(current)
    await page.getByLabel('New password', { exact: true }).fill('sunrise99')
    await page.getByLabel('Repeat new password').fill('sunrise99')
    await page.getByRole('button', { name: 'Save' }).click()
  }
  await change('guessed1')
  await expect(alert(page)).toContainText('Your current password is not right.')
  await closeAlert(page)
  await change(demoPassword)
  await expect(alert(page)).toContainText('Your password has been changed.')
})

test('a player cannot go back to the pages of the last one', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await page.getByRole('button', { name: 'Inbox' }).click()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Games' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Live Casino' }).click()
  const casino = page.getByRole('main', { name: 'Live Casino' })
  await casino.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  // With the address of a game, anybody could play with the player's money.
  expect(await page.evaluate(() => JSON.stringify(history.state))).not.toContain('ticket')
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)
  await page.goForward()
  await expect(page).toHaveURL(/#\/casino$/)
  await expect(page.locator('iframe')).toHaveCount(0)

  await page.getByRole('button', { name: 'Inbox' }).click()
  await signOut(page)
  await expect(page).toHaveURL(/#\/home$/)
  await signIn(page, 'google')
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page).toHaveURL(/#\/home$/)
  await page.goBack()
  await expect(page.getByText('Press again to exit')).toBeVisible()
  await expect(page).toHaveURL(/#\/home$/)
})

test('if the profile names another player, the notices are for that one', async ({ page, demoSite }) => {
  const channels: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/pusher/auth')) channels.push(request.postDataJSON().channel_name)
  })
  await demoSite.signIn()
  await page.goto('/')
  await expect.poll(() => new Set(channels).size).toBe(1)
  // For example in another tab.
  await demoSite.signIn('promo')
  await page.getByRole('button', { name: 'My account' }).click()
  await expect.poll(() => new Set(channels).size).toBe(2)
})
