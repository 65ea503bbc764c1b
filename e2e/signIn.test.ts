import type { Page } from '@playwright/test'
import { codeNow } from '../demo-site/authenticator.ts'
import { demoCode, demoPassword } from '../demo-site/players.ts'
import { closeAlert, expect, pressBack, readCaptcha, test } from './journey.ts'

const balance = 'IDR 2,450,000.00'
const enterPin = async (page: Page, pin: string) => {
  for (const digit of pin) await page.getByRole('button', { name: digit, exact: true }).click()
  await page.getByRole('button', { name: 'OK', exact: true }).click()
}
const alert = (page: Page) => page.getByRole('alertdialog')
const openAccount = (page: Page) => page.getByRole('button', { name: 'My account' }).first().click()

/** Gives name and password; what comes then depends on the player. */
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

/** Keeps what is sent there on its way until the function that it gives is called. */
async function hold(page: Page, address: string): Promise<() => void> {
  let goOn = () => {}
  const held = new Promise<void>((resolve) => {
    goOn = resolve
  })
  await page.route(address, (route) => held.then(() => route.continue()))
  return goOn
}

test('who signs in at home goes on there, not at the button that opened the panel', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page.getByRole('main', { name: 'Home' })).toBeFocused()
})

test('a visitor wants a page for players, signs in, sees it, and signs out', async ({ page }) => {
  await page.goto('/#/deposit')
  await signIn(page)
  await expect(page.getByRole('tab', { name: 'Deposit', selected: true })).toBeVisible()
  await expect(page.getByText(balance)).toBeVisible()

  // The session outlives the app, and no secret lies open on the phone or in an address.
  await page.reload()
  await expect(page.getByText(balance)).toBeVisible()
  const kept = await page.evaluate(() => JSON.stringify(localStorage) + JSON.stringify(history.state) + location.href)
  expect(kept).not.toContain(demoPassword)

  await signOut(page)
  await expect(page.getByRole('heading', { name: 'Hot games' })).toBeVisible()
  await expect(page.getByText(balance)).toBeHidden()
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Kusumasari')
})

test('who does not want to sign in now is led nowhere by it later', async ({ page }) => {
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await closeAlert(page)
  await page.getByRole('dialog', { name: 'Login' }).getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Promos' }).click()
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page).toHaveURL(/#\/home$/)
})

test('who looks elsewhere while the sign-in is on its way is let in there, or hears why not', async ({ page }) => {
  const close = () => page.getByRole('dialog', { name: 'Login' }).getByRole('button', { name: 'Close' }).click()
  await page.goto('/#/casino')
  const refuse = await hold(page, '**/login')
  await signIn(page, 'demo', 'wrong123')
  await close()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  refuse()
  await expect(alert(page)).toContainText('The user name or the password is wrong.')
  await closeAlert(page)

  const goOn = await hold(page, '**/login')
  await signIn(page)
  await close()
  goOn()
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page).toHaveURL(/#\/casino$/)
})

test('what a player has sent changes nothing for the next one', async ({ page }) => {
  const choosePassword = async () => {
    await page.getByLabel('New password', { exact: true }).fill('sunrise99!')
    await page.getByLabel('Repeat new password').fill('sunrise99!')
    await page.getByRole('button', { name: 'Save' }).click()
  }
  await page.goto('/')
  await signIn(page, 'oldpassword')
  const goOn = await hold(page, '**/forceReset')
  await choosePassword()
  await signOut(page)
  await signIn(page, 'newpassword')
  const demand = page.getByRole('heading', { name: 'Choose your own password' })
  await expect(demand).toBeVisible()
  const answered = page.waitForResponse('**/forceReset')
  goOn()
  await answered
  await page.getByRole('button', { name: 'Home', exact: true }).click()
  await expect(demand).toBeVisible()
  await expect(alert(page)).toHaveCount(0)
})

test('what the site says instead of a profile is shown', async ({ page }) => {
  const profile = { message: 'Your account is on hold.', data: { User: { user_name: 'demo' } } }
  await page.route('**/profile', (route) => route.fulfill({ json: profile }))
  await page.goto('/')
  await signIn(page)
  await expect(alert(page)).toContainText('WarningYour account is on hold.')
  await closeAlert(page)
  await expect(page.getByText(balance)).toBeVisible()
})

test('a refused sign-in says why, and every end of a request frees the form', async ({ page, site }) => {
  await page.goto('/')
  await signIn(page, 'demo', 'wrong123')
  await expect(page.getByText('The user name or the password is wrong.')).toBeVisible()
  await signIn(page, 'locked')
  await expect(page.getByText('This account is locked.')).toBeVisible()
  const invalid = { message: 'The given data was invalid.', errors: { user_name: ['constructor', 'Too short.'] } }
  await page.route('**/login', (route) => route.fulfill({ status: 422, json: invalid }), { times: 1 })
  await signIn(page)
  await expect(page.getByRole('alert')).toHaveText('Some of this is not right yet.constructorToo short.')

  await page.route('**/login', (route) => route.abort())
  await signIn(page)
  await expect(page.getByText('Please check your network connectivity and try again')).toBeVisible()
  await page.unroute('**/login')
  await site.set({ situation: 'html' })
  await signIn(page)
  await expect(page.getByText('We could not log you in.')).toBeVisible()
  await site.set({ situation: 'open' })

  let sent = 0
  await page.route('**/login', async (route) => {
    sent += 1
    await new Promise((resolve) => setTimeout(resolve, 300))
    await route.continue()
  })
  const button = page.getByRole('dialog').getByRole('button', { name: 'Login', exact: true })
  await button.dblclick()
  await expect(page.getByText(balance)).toBeVisible()
  expect(sent).toBe(1)
})

test('the second PIN is chosen once and then asked for', async ({ page }) => {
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
  const place = await key.boundingBox()
  await enterPin(page, '111111')
  await expect(page.getByText('That PIN is not right.')).toBeVisible()
  expect(await key.boundingBox()).toEqual(place)
  await page.getByRole('button', { name: 'Clear' }).click()
  await expect(page.getByText('That PIN is not right.')).toBeHidden()
  await enterPin(page, '839104')
  await expect(page.getByText(balance)).toBeVisible()
})

for (const [told, answer] of [
  ['Please log in to go on.', { message: 'Silahkan masuk untuk melanjutkan.' }],
  ['Your PIN is locked until tomorrow.', { s: 'f', m: 'Your PIN is locked until tomorrow.' }]
] as const) {
  test(`a sign-in that the site has ended begins anew: ${told}`, async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'pin')
    await page.route('**/validate-pin', (route) => route.fulfill({ json: answer }), { times: 1 })
    await enterPin(page, demoCode)
    await expect(page.getByRole('alert')).toHaveText(told)
    await expect(page.getByLabel('User name')).toHaveValue('pin')
    await signIn(page, 'pin')
    await enterPin(page, demoCode)
    await expect(page.getByText(balance)).toBeVisible()
  })
}

test('a player switches on authenticator codes, signs in with one, and switches them off', async ({ page }) => {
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

test("the keyboard's own key leads from field to field, and in the last one signs in", async ({ page }) => {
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

test("the phone's back button leads back one step of a sign-in, then closes it", async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await expect(page.getByLabel('Code in the picture')).toBeVisible()
  await pressBack(page)
  await expect(page.getByLabel('User name')).toBeVisible()
  await pressBack(page)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a forgotten password ends in a new one, by text message', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await page.getByRole('button', { name: 'Reset password' }).click()
  await expect(page.getByText('Please enter the code in the picture')).toBeVisible()
  // What goes with a phone number is for the site alone to judge.
  await page.getByRole('tab', { name: 'Phone number' }).click()
  await page.getByRole('button', { name: 'Reset password' }).click()
  await expect(page.getByText('The code does not match the picture.')).toBeVisible()
  const askForCode = async (phone: string) => {
    await page.getByLabel('Phone number').last().fill(phone)
    await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    await page.getByRole('button', { name: 'Reset password' }).click()
  }
  await askForCode('81200000000')
  await expect(page.getByText('We do not know this phone number.')).toBeVisible()
  await expect(page.getByLabel('Code in the picture')).toHaveValue('')
  await askForCode('81234567800')
  await expect(page.getByText('62-81******00')).toBeVisible()
  await expect(page.getByRole('button', { name: /Please wait/ })).toBeDisabled()

  await page.getByRole('textbox').first().click()
  await page.keyboard.type(demoCode)
  await page.getByRole('button', { name: 'Confirm' }).click()
  await page.getByLabel('New password', { exact: true }).fill('sunrise99')
  await page.getByLabel('Repeat new password').fill('sunrise99')
  await page.getByRole('button', { name: 'Save' }).click()
  await closeAlert(page)
  await signIn(page, 'demo', 'sunrise99')
  await expect(page.getByText(balance)).toBeVisible()
})

for (const lost of [{ message: 'Silahkan masuk kembali' }, { status: 440, message: 'Session closed' }]) {
  test(`a session lost in the middle of a page ends once: ${lost.message}`, async ({ page, site }) => {
    await page.goto('/')
    await signIn(page)
    await page.getByRole('button', { name: 'Inbox' }).click()
    await expect(page.getByText(balance)).toBeVisible()
    await site.set({ endSessions: lost })
    // The app learns of it by its next request, such as the one that each new message causes.
    await site.set({ push: { data: {} } })
    await expect(alert(page)).toHaveCount(1)
    await expect(alert(page)).toContainText(`Session Expired${lost.message}`)
    await expect(page.getByText(balance)).toBeHidden()
    await closeAlert(page)
    await expect(alert(page)).toHaveCount(0)
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Kusumasari')

    // The visitor goes on, and comes back to the page after another sign-in.
    await signIn(page)
    await expect(page.getByRole('heading', { name: 'Inbox' })).toBeVisible()
  })
}

test('a game that is wanted in a session that was over is no failed launch', async ({ page, site }) => {
  let reports = 0
  await page.route('**/report-error.php', (route) => {
    reports += 1
    return route.fulfill({ body: '' })
  })
  await site.signIn()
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

test('what a player wanted in a session that was over has not happened, and one message says so', async ({
  page,
  site
}) => {
  await site.signIn()
  await page.goto('/')
  await openAccount(page)
  await page.getByRole('button', { name: 'Change password' }).click()
  await page.getByLabel('Current password').fill(demoPassword)
  await page.getByLabel('New password', { exact: true }).fill('sunrise99')
  await page.getByLabel('Repeat new password').fill('sunrise99')
  await site.set({ endSessions: {} })
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(alert(page)).toContainText('Session Expired')
  await closeAlert(page)
  await expect(alert(page)).toHaveCount(0)
  await signIn(page)
  await expect(page.getByText(balance)).toBeVisible()
})

test('a forced password change stands before every page, survives a restart, and ends when met', async ({ page }) => {
  await page.goto('/#/deposit')
  await signIn(page, 'newpassword')
  const demand = page.getByRole('heading', { name: 'Choose your own password' })
  await expect(demand).toBeVisible()
  await page.reload()
  await expect(demand).toBeVisible()
  await page.getByRole('button', { name: 'Home', exact: true }).click()
  await expect(demand).toBeVisible()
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

test('the page for a new password names the rule that holds, and a lost answer does not ask for one more', async ({
  page
}) => {
  const renew = async (password: string) => {
    await page.getByLabel('New password', { exact: true }).fill(password)
    await page.getByLabel('Repeat new password').fill(password)
    await page.getByRole('button', { name: 'Save' }).click()
  }
  const loseAnswer = () =>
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
  await loseAnswer()
  await renew('sunrise99!')
  await expect(alert(page)).toContainText('Your password has been changed.')
  await closeAlert(page)

  // Here the site tells nobody but who signs in.
  await signOut(page)
  await signIn(page, 'newpassword')
  await loseAnswer()
  await renew('sunrise99!')
  await expect(alert(page)).toContainText('Please log in with your new password')
  await closeAlert(page)
  await signIn(page, 'newpassword', 'sunrise99!')
  await expect(page.getByText(balance)).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Choose your own password' })).toHaveCount(0)
})

test('a forced name and missing details are taken once the site accepts them', async ({ page }) => {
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

test('a start that ends after a sign-in lifts nothing that the site demands of the player', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByText('Hot games')).toBeVisible()
  // Only a site that is saved shows before the configuration has come.
  await page.waitForFunction(() => localStorage.getItem('site'))
  const goOn = await hold(page, '**/update/demo.json?*')
  await page.reload()
  await signIn(page, 'newname')
  const name = page.getByRole('main').getByRole('textbox', { name: 'User name' })
  await expect(name).toBeVisible()
  const configured = page.waitForResponse('**/update/demo.json?*')
  goOn()
  await (await configured).finished()
  await page.waitForTimeout(500)
  await expect(name).toBeVisible()
})

test('Google vouches for a player who chooses an account', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Google' }).click()
  await alert(page).getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('button', { name: 'Google' }).click()
  await alert(page).getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText(balance)).toBeVisible()
})

test('a site that withholds the balance says why', async ({ page, site }) => {
  await page.route('**/getBal', (route) => route.fulfill({ json: { message: 'Your wallet is being checked.' } }))
  await site.signIn()
  await page.goto('/')
  await expect(alert(page)).toContainText('Your wallet is being checked.')
  await closeAlert(page)
  await page.unroute('**/getBal')
  await page.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(page.getByText(balance)).toBeVisible()
})

test('a player moves money between wallets, sets up a second PIN, and changes the password', async ({ page, site }) => {
  await site.signIn()
  await page.goto('/')
  await page.getByRole('button', { name: 'All wallets' }).click()
  const refusal = { json: { message: 'The lottery is drawing.', data: {} } }
  await page.route('**/ajaxHKBTran', (route) => route.fulfill(refusal), { times: 1 })
  await page.getByRole('button', { name: 'Move to main wallet' }).click()
  await expect(alert(page)).toContainText('WarningThe lottery is drawing.')
  await closeAlert(page)
  const sent = page.waitForRequest('**/ajaxHKBTran')
  await page.getByRole('button', { name: 'Move to main wallet' }).click()
  // As the site has worded it, without the commas.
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
  // A site may want the PIN before it asks for it.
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

test('what a player has opened is closed to the next one', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await page.getByRole('button', { name: 'Inbox' }).click()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Games' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Live Casino' }).click()
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  // The game's address lets whoever has it play with the player's money.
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
