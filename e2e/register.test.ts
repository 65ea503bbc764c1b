import type { Page } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import { closeAlert, expect, pressBack, readCaptcha, test } from './journey.ts'

const alert = (page: Page) => page.getByRole('alertdialog')
const next = (page: Page) => page.getByRole('button', { name: 'Next', exact: true }).click()
const join = (page: Page) => page.getByRole('main').getByRole('button', { name: 'Create an account' }).click()
const password = 'melati2Taman'

async function fillLogin(page: Page, userName: string): Promise<void> {
  await page.getByRole('textbox', { name: 'User name' }).fill(userName)
  await page.getByLabel('Password', { exact: true }).fill(password)
  await page.getByLabel('Repeat password').fill(password)
}

async function choose(page: Page, bank: string): Promise<void> {
  await page.getByRole('combobox', { name: /^(Bank|E-wallet)/ }).click()
  await page.getByRole('option', { name: bank }).click()
}

/** Everything but the captcha and the consent. */
async function fillBothSteps(page: Page): Promise<void> {
  await fillLogin(page, 'sariww77')
  await page.getByLabel('E-mail address').fill('sari.w@mail.example')
  await page.getByRole('textbox', { name: 'Phone number' }).fill('0812 9001 7342')
  await next(page)
  await page.getByLabel('Name on the account').fill('Sari Wulandari')
  await choose(page, 'BCA')
  await page.getByLabel('Account number').fill('5270118877')
}

test('a visitor registers and sees errors while filling in the form', async ({ page }) => {
  test.slow()
  await page.goto('/')
  await page.getByRole('button', { name: 'Join' }).first().click()
  await page.getByRole('button', { name: 'Member benefits' }).click()
  await expect(page.getByText('Weekly cashback 5%')).toBeVisible()
  await pressBack(page)
  await expect(page.getByText('Weekly cashback 5%')).toBeHidden()

  // Errors appear while the visitor types, and the first invalid field gets the focus.
  await next(page)
  await expect(page.getByRole('textbox', { name: 'User name' })).toBeFocused()
  await fillLogin(page, 'two factor!')
  await expect(page.getByText('This name is taken.')).toBeVisible()
  await fillLogin(page, 'sari ww 77')
  await page.getByLabel('E-mail address').fill('sari.w@mail.example')
  await page.getByRole('textbox', { name: 'Phone number' }).fill('+62 812-3456-7800')
  await expect(page.getByText('This phone number is registered already.')).toBeVisible()
  await page.getByRole('textbox', { name: 'Phone number' }).fill('0812 9001 7342')
  await page.getByLabel('Referral code').fill('NOBODY')
  await expect(page.getByText('We do not know this referral code.')).toBeVisible()
  // An unknown code stops the form once.
  await next(page)
  await expect(page.getByLabel('Referral code')).toBeFocused()
  await next(page)
  await expect(page.getByLabel('Account number')).toBeVisible()
  await pressBack(page)
  await page.getByLabel('Referral code').fill('MELATI9')
  await next(page)

  await page.getByLabel('Name on the account').fill('Sari Wulandari')
  await choose(page, 'BRI')
  await page.getByLabel('Account number').fill('5270 118846')
  await join(page)
  await expect(page.getByText('At least 15 digits')).toBeVisible()
  await choose(page, 'BCA')
  await expect(page.getByText('This account number is registered already.')).toBeVisible()
  await page.getByLabel('Account number').fill('5270118877')
  await page.getByLabel('Code in the picture').fill('0000')
  await page.getByLabel('I accept the').check()
  await join(page)
  await expect(page.getByText('This is not the code in the picture')).toBeVisible()

  // "Back" and "Next" keep the values and the captcha.
  const code = await readCaptcha(page)
  await page.getByLabel('Code in the picture').fill(code)
  await pressBack(page)
  await expect(page.getByRole('textbox', { name: 'User name' })).toHaveValue('sariww77')
  await next(page)
  await expect(page.getByLabel('Account number')).toHaveValue('5270118877')
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect(page.getByLabel('Code in the picture')).toHaveValue(code)
  await join(page)
  await expect(page.getByText('Welcome! Your account is open.')).toBeVisible()
})

test('a visitor who leaves a half-filled registration goes on with it later', async ({ page }) => {
  await page.goto('/#/register')
  const userName = page.getByRole('textbox', { name: 'User name' })
  await fillBothSteps(page)

  await page.getByRole('button', { name: 'Promos' }).click()
  await expect(page.getByText('Daily Bonus 10%')).toBeVisible()
  await page.getByRole('button', { name: 'Home' }).click()
  await page.getByRole('button', { name: 'Join' }).first().click()
  await expect(userName).toHaveValue('sariww77')
  await pressBack(page)
  await page.getByRole('button', { name: 'Login' }).first().click()
  const panel = page.getByRole('dialog', { name: 'Login' })
  await panel.getByLabel('User name').fill('sariww77')
  await panel.getByRole('button', { name: 'Create an account' }).click()
  await expect(userName).toHaveValue('sariww77')

  // Passwords and captchas are not kept.
  await fillLogin(page, 'sariww77')
  await next(page)
  await expect(page.getByLabel('Account number')).toHaveValue('5270118877')
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await page.getByLabel('I accept the').check()
  await join(page)
  await expect(page.getByText('Welcome! Your account is open.')).toBeVisible()
})

test('a half-filled registration is gone once somebody has signed in', async ({ page }) => {
  await page.goto('/#/register')
  const userName = page.getByRole('main').getByRole('textbox', { name: 'User name' })
  await userName.fill('sariww77')
  await page.getByRole('button', { name: 'Home' }).click()
  await page.getByRole('button', { name: 'Login' }).first().click()
  const panel = page.getByRole('dialog', { name: 'Login' })
  await panel.getByLabel('User name').fill('demo')
  await panel.getByLabel('Password', { exact: true }).fill(demoPassword)
  await panel.getByRole('button', { name: 'Login', exact: true }).click()
  await page.getByRole('button', { name: 'My account' }).first().click()
  await page.getByRole('button', { name: 'Logout' }).click()
  await page.getByRole('button', { name: 'Join' }).first().click()
  await expect(userName).toHaveValue('')
})

test('a visitor registers in a single step with invalid settings, and a lost response creates no second account', async ({
  page,
  demoSite
}) => {
  test.slow()
  await demoSite.set({ registration: 'messenger', site: { website_settings: { register_form_no_steps: '1' } } })
  await page.route('**/register', async (route) => {
    const { data } = await (await route.fetch()).json()
    const odd = {
      pwd_regex: '/^(/',
      accname_regex: '/[/',
      promoTitles: 'none',
      countryList: null,
      fund_methods: [null]
    }
    await route.fulfill({ json: { data: { ...data, ...odd } } })
  })
  // If the site is too busy to check a name, the form accepts it.
  const busy = { status: 429, json: { message: 'Too Many Attempts.' } }
  await page.route(/checkUserNameAvailability|checkAccNo/, (route) => route.fulfill(busy))
  await page.goto('/#/register')
  await fillLogin(page, 'sariww77')
  await page.getByLabel('E-mail address').fill('sari.w@mail.example')
  await page.getByLabel('Telegram', { exact: true }).check()
  await page.getByLabel('Telegram name').fill('sari_w77')
  await page.getByLabel('Name on the account').fill('Sari Wulandari')
  await choose(page, 'BCA')
  await page.getByLabel('Account number').fill('5270118877')
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await page.getByLabel('I accept the').check()
  await join(page)
  await expect(page.getByText('The name begins with @')).toBeVisible()
  await page.getByLabel('Telegram name').fill('@sari_w77')

  let sent = 0
  await page.route('**/submitregister', async (route) => {
    sent += 1
    if (sent === 1) return route.fulfill({ status: 504, body: '<h1>504 Gateway Time-out</h1>' })
    await route.fetch()
    await route.abort()
  })
  await join(page)
  await expect(alert(page)).toContainText('You may have an account already')
  await closeAlert(page)
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await page.getByRole('main').getByRole('button', { name: 'Create an account' }).dblclick()
  await expect(page.getByRole('button', { name: 'My account' })).toBeVisible()
  expect(sent).toBe(2)
})

test('where a site has no players in Indonesia, phone numbers are sent with the country code on the screen', async ({
  page,
  demoSite
}) => {
  const countryList = { VN: { name: 'Vietnam', phone: '84' }, MY: { name: 'Malaysia', phone: '60' } }
  await demoSite.set({ registration: 'withoutBank', site: { countryList } })
  await page.route('**/register', async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, countryList } } })
  })
  const phone = page.getByRole('textbox', { name: 'Phone number' })
  await page.goto('/')
  await page.getByRole('button', { name: 'Login' }).first().click()
  await page.getByRole('button', { name: 'Forgot your password?' }).click()
  await page.getByRole('tab', { name: 'Phone number' }).click()
  await phone.pressSequentially('+60 12-345 6789')
  const reset = page.waitForRequest('**/apply-resetpwd')
  await page.getByRole('button', { name: 'Reset password' }).click()
  expect((await reset).postDataJSON()).toMatchObject({ mobile: '123456789', contact_country: '60' })

  await page.goto('/#/register')
  await fillLogin(page, 'linhtran7')
  await page.getByLabel('E-mail address').fill('linh.t@mail.example')
  await phone.fill('0912345678')
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await page.getByLabel('I accept the').check()
  const registration = page.waitForRequest('**/submitregister')
  await join(page)
  expect((await registration).postData()).toContain('84912345678')
})

test('a new player chooses a second PIN at the end of the registration', async ({ page, demoSite }) => {
  await demoSite.set({ registration: 'secondPin' })
  await page.goto('/#/register')
  await fillBothSteps(page)
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  await page.getByLabel('I accept the').check()
  await join(page)
  for (const digit of '839104') await page.getByRole('button', { name: digit, exact: true }).click()
  await page.getByRole('button', { name: 'OK', exact: true }).click()
  await expect(page.getByRole('button', { name: 'My account' })).toBeVisible()
})

test('a player without an account has to register an e-wallet before a withdrawal', async ({ page, demoSite }) => {
  test.slow()
  await demoSite.signIn('nobank')
  await page.goto('/#/withdraw')
  const add = page.getByRole('button', { name: 'Add account' })
  await page.getByLabel('E-wallet', { exact: true }).check()
  await choose(page, 'OVO')
  await page.getByLabel('E-wallet number').fill('5270118846')
  await expect(page.getByText('This account number is registered already.')).toBeVisible()
  // Withdrawals go to this account, so the number needs a clear confirmation by the site.
  await page.route('**/checkAccNo', (route) => route.fulfill({ json: null }), { times: 1 })
  await page.getByLabel('E-wallet number').fill('08129001734')
  await expect(page.getByText('The account number could not be checked.')).toBeVisible()

  const responses = [
    { json: { s: 'f', m: 'Not today.', data: [] } },
    { json: { message: 'Not today.', data: [] } },
    { json: null },
    { body: '<h1>Please wait</h1>' }
  ]
  for (const response of responses) {
    await page.route('**/add-user-bank', (route) => route.fulfill(response), { times: 1 })
    await add.click()
    await expect(alert(page)).toContainText(
      JSON.stringify(response).includes('Not') ? 'Not today.' : 'Your request may have arrived all the same'
    )
    await closeAlert(page)
  }
  await add.dblclick()
  await expect(alert(page)).toContainText('Your account is added.')
  await closeAlert(page)
  await expect(add).toBeHidden()
  await expect(page.getByRole('tab', { name: 'Withdraw' })).toHaveAttribute('aria-selected', 'true')

  // The deposit form can add another account in a dialog.
  await page.getByRole('tab', { name: 'Deposit' }).click()
  await page.getByRole('button', { name: 'BCA' }).first().click()
  await page.getByRole('button', { name: '+ Add' }).click()
  await choose(page, 'BNI')
  await page.getByLabel('Account number').fill('1234567890')
  await add.click()
  await closeAlert(page)
  await page.getByRole('combobox', { name: 'Your account' }).click()
  await expect(page.getByRole('option', { name: 'BNI' })).toBeVisible()
})
