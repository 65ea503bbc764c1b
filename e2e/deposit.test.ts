import type { Page } from '@playwright/test'
import { addPicture, clickInFrame, closeAlert, expect, hold, test } from './journey.ts'

test.beforeEach(({ demoSite }) => demoSite.signIn())

const balance = (page: Page) => page.getByRole('region', { name: 'Wallets' }).getByText('IDR')
const send = (page: Page) => page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true })

async function choose(page: Page, method: string, index = 0) {
  await page.getByRole('main').getByRole('button', { name: method }).nth(index).tap()
  await expect(send(page)).toBeVisible()
}

async function changeTo(page: Page, bank: string) {
  await page.getByRole('combobox', { name: 'Transfer to' }).tap()
  await page.getByRole('option', { name: bank }).tap()
}

async function fill(page: Page, amount: string) {
  await page.getByLabel('Amount').fill(amount)
  await page.getByRole('checkbox').tap()
}

test('a player deposits by transfer with a receipt and a promotion, and sees the money after the approval', async ({
  page,
  demoSite
}) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await expect(page.getByText('0387714520')).toBeVisible()
  // A tap beside an open list only closes the list.
  const { x = 0, y = 0 } = (await page.getByRole('button', { name: 'Menu' }).boundingBox()) ?? {}
  await page.getByRole('combobox', { name: 'Transfer to' }).tap()
  await expect(page.getByRole('option', { name: 'BRI' })).toBeVisible()
  await page.touchscreen.tap(x + 20, y + 20)
  await expect(page.getByRole('listbox')).toBeHidden()
  // BRI is offline: the app warns, and the player cancels.
  await changeTo(page, 'BRI')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).tap()

  // An invalid form is not sent.
  await send(page).tap()
  await expect(page.getByLabel('Amount')).toBeFocused()
  await fill(page, '20000')
  await send(page).tap()
  await expect(page.getByText('This is less than the minimum')).toBeVisible()
  await page.getByLabel('Amount').fill('250000')

  // The form cannot be sent while the app loads the promotion: the deposit would go without it.
  await page.route('**/promo_details', async (route) => {
    await expect(send(page)).toBeDisabled()
    await route.continue()
  })
  await page.getByRole('combobox', { name: 'Bonus' }).tap()
  await page.getByRole('option', { name: 'Daily Bonus' }).tap()
  await expect(page.getByText('With the deposit', { exact: true })).toBeVisible()
  await expect(page.getByText('Without subsidy')).toBeVisible()

  await addPicture(page, Buffer.from('This is text'), 'letter.png')
  await expect(page.getByText('The app cannot read this picture')).toBeVisible()
  await addPicture(page)
  await expect(page.getByRole('img', { name: 'Receipt' })).toBeVisible()

  let sent = 0
  let forms = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/deposits_store')) sent += 1
    if (request.url().includes('/load_deposit_form')) forms += 1
  })
  await send(page).dblclick()
  await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
  expect(sent).toBe(1)
  await closeAlert(page)
  await expect(page.getByRole('tab', { name: 'Deposit' })).toBeVisible()
  await expect(page.getByText('Your deposit is being processed')).toBeVisible()
  await expect(page.getByText('IDR 250,000')).toBeVisible()
  // The player does not see a new form, so the app loads none.
  expect(forms).toBe(0)

  await page.getByRole('button', { name: 'Refresh', exact: true }).tap()
  await expect(page.getByText('still being processed')).toBeVisible()
  await closeAlert(page)
  // The notification and the text "being processed" are never shown together.
  await demoSite.set({ confirmed: true })
  await expect(page.getByText('has been checked')).toBeVisible()
  // The balance includes the subsidy for this bank and the bonus.
  await expect(balance(page)).toHaveText('IDR 2,727,750.00')
  await page.getByRole('button', { name: 'See how it went' }).tap()
  await expect(page.getByRole('listitem').filter({ hasText: 'BNI' })).toContainText('Confirmed')
})

test('a deposit waits for its receipt, and a long screenshot stays readable', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '250000')
  const screenshot = await page.evaluate(() => {
    const { convertToBlob } = OffscreenCanvas.prototype
    const { promise, resolve } = Promise.withResolvers<void>()
    OffscreenCanvas.prototype.convertToBlob = function (options) {
      return promise.then(() => convertToBlob.call(this, options))
    }
    Object.assign(window, { finishPicture: resolve })
    return Object.assign(document.createElement('canvas'), { width: 1080, height: 9000 }).toDataURL()
  })
  await addPicture(page, Buffer.from(screenshot.split(',')[1] ?? '', 'base64'))
  let sent = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/deposits_store')) sent += 1
  })
  await send(page).tap()
  await expect(page.getByRole('alert')).toHaveText('The picture is being prepared. Please wait.')
  await page.evaluate('finishPicture()')
  const receipt = page.getByRole('img', { name: 'Receipt' })
  await expect(receipt).toBeVisible()
  expect(await receipt.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(450)
  await expect(page.getByRole('alert')).toHaveCount(0)
  expect(sent).toBe(0)
  await send(page).tap()
  await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
})

test('on a slow line, a receipt gets more time, and all of it again after an old CSRF token', async ({ page }) => {
  await page.clock.install()
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '250000')
  // Noise makes the file large: its upload takes about 50 s at 10 kB/s.
  const photo = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 800, height: 800 })
    const noise = Uint8ClampedArray.from({ length: 800 * 800 * 4 }, () => Math.random() * 256)
    canvas.getContext('2d')?.putImageData(new ImageData(noise, 800), 0, 0)
    return canvas.toDataURL()
  })
  await addPicture(page, Buffer.from(photo.split(',')[1] ?? '', 'base64'))
  await expect(page.getByRole('img', { name: 'Receipt' })).toBeVisible()
  let sent = 0
  await page.route('**/deposits_store', async (route) => {
    sent += 1
    await page.clock.runFor(50_000)
    if (sent === 1) await route.fulfill({ status: 419, json: { message: 'CSRF token mismatch.' } })
    else await route.continue()
  })
  await send(page).tap()
  await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
  expect(sent).toBe(2)
})

test('a player deposits by e-wallet, phone credit and crypto', async ({ page, demoSite }) => {
  test.slow()
  await page.goto('/#/deposit')
  const methods = [
    { method: 'DANA', number: '081298764410', reference: 'DN-55821' },
    { method: 'Telkomsel', number: '081300112233', reference: 'SN 0455/21' },
    { method: 'Telkomsel', index: 1, number: '081311897702', reference: 'TOP-1188' },
    { method: 'USDT', number: 'TXk3Qh7mVd2pWc9RzLb5Ns8Ya4Ge6Fu1Jt', code: 'KRIPTO15' }
  ]
  for (const { method, index, number, reference, code } of methods) {
    await choose(page, method, index)
    await expect(page.getByText(number)).toBeVisible()
    await fill(page, '100000')
    if (reference) {
      await send(page).tap()
      await expect(page.getByText('Please enter reference number')).toBeVisible()
      await page.getByLabel('Reference number').fill(reference)
    }
    if (code) {
      await page.getByRole('button', { name: 'Enter it here' }).tap()
      await page.getByLabel('Promo code').fill(` ${code}`)
      await send(page).tap()
      await expect(page.getByText('Please apply this code first')).toBeVisible()
      await page.getByRole('button', { name: 'Apply' }).tap()
      await expect(page.getByRole('heading', { name: 'Crypto Bonus 15%' })).toBeVisible()
    }
    await send(page).tap()
    await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
    await closeAlert(page)
    await expect(page.getByText('Your deposit is being processed')).toBeVisible()
    await demoSite.set({ rejected: true })
  }
  await expect(balance(page)).toHaveText('IDR 2,450,000.00')
})

test('a rejected deposit keeps the form as typed, and a lost response is not shown as a success', async ({
  page,
  demoSite
}) => {
  await page.goto('/#/deposit')
  await expect(page.getByRole('button', { name: 'BCA' })).toBeVisible()
  await demoSite.set({ deposits: 'bca', moneyAnswers: 'silent' })
  // The account has gone offline since the page loaded.
  await page.getByRole('button', { name: 'BCA' }).tap()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).tap()
  await choose(page, 'Bank Mandiri')
  await fill(page, '75000')
  await send(page).tap()
  await expect(page.getByText('The deposit was not accepted')).toBeVisible()
  await closeAlert(page)
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')

  await demoSite.set({ moneyAnswers: 'lost' })
  await send(page).tap()
  await expect(page.getByText('Your statement shows whether your transaction arrived')).toBeVisible()
  await closeAlert(page)
  await expect(page.getByText('Your deposit is being processed')).toBeVisible()
})

test('a deposit that may have arrived does not come back when its page opens again', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  await page.route('**/deposits_store', (route) => route.abort())
  await send(page).tap()
  await closeAlert(page, 'Your statement shows whether your transaction arrived')
  await page.getByRole('button', { name: '+ Add' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap()
  await page.goto('/#/history')
  await expect(page.getByRole('main', { name: 'Statement' })).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

test('a deposit that was sent to another bank does not come back at the first one', async ({ page, demoSite }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  await changeTo(page, 'BCA')
  await expect(page.getByText('5220304411')).toBeVisible()
  await send(page).tap()
  await closeAlert(page, 'Waiting for admin approval!')
  await demoSite.set({ confirmed: true })
  await expect(page.getByText('Your deposit is being processed')).toBeHidden()
  await choose(page, 'BNI')
  await expect(page.getByLabel('Amount')).toHaveValue('')
})

test('a look at another bank makes no deposit invalid, before it is sent or while it is', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  await page.goto('/#/deposit')
  await choose(page, 'BCA')
  await page.goBack()
  await page.goBack()
  await expect(page.getByText('0387714520')).toBeVisible()
  await expect(page.getByLabel('Amount')).toHaveValue('75,000')
  await page.getByRole('checkbox').tap()
  const sendDeposit = await hold(page, '**/deposits_store')
  await send(page).tap()
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'BCA' }).tap()
  await page.waitForTimeout(1000)
  sendDeposit()
  await closeAlert(page, 'Waiting for admin approval!')
})

test('another bank that does not open makes no deposit invalid', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  // The site sends the other form, but the response is lost.
  await page.route('**/load_deposit_form?*', (route) => route.fetch().then(() => route.abort()), { times: 2 })
  await changeTo(page, 'BCA')
  await closeAlert(page)
  await send(page).tap()
  await closeAlert(page, 'Waiting for admin approval!')
})

test('a deposit that may have arrived is not accepted again after a break of the network', async ({
  page,
  context,
  demoSite
}) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  // The form is outdated, but no new one loads.
  await page.route('**/load_deposit_form?*', (route) => route.abort())
  await changeTo(page, 'BCA')
  await closeAlert(page)
  await page.route('**/deposits_store', (route) => route.fetch().then(() => route.abort()), { times: 1 })
  await send(page).tap()
  await demoSite.set({ confirmed: true })
  await closeAlert(page, 'The site did not confirm this')
  await page.unroute('**/load_deposit_form?*')
  // Only `onLine` changes: after the event, a message about the network would cover the form.
  await page.route('**/deposits_store', (route) => route.abort(), { times: 1 })
  await page.evaluate(() => Object.defineProperty(navigator, 'onLine', { value: false, configurable: true }))
  await send(page).tap()
  await closeAlert(page, 'Please check your network connectivity')
  await page.evaluate(() => Reflect.deleteProperty(navigator, 'onLine'))
  await context.setOffline(true)
  await context.setOffline(false)
  await page.waitForTimeout(1000)
  await send(page).tap()
  await closeAlert(page, 'This form has been used already')
})

test('a form that opens again after its deposit has arrived accepts the next one', async ({ page, demoSite }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '75000')
  const sendDeposit = await hold(page, '**/deposits_store')
  await send(page).tap()
  await page.goto('/#/history')
  await expect(page.getByRole('main', { name: 'Statement' })).toBeVisible()
  sendDeposit()
  await closeAlert(page, 'Waiting for admin approval!')
  await demoSite.set({ confirmed: true })
  await page.goBack()
  await expect(page.getByLabel('Amount')).toHaveValue('')
  await fill(page, '60000')
  await send(page).tap()
  await closeAlert(page, 'Waiting for admin approval!')
})

test('a player pays on the page of a gateway, or is told where the payment is if that page does not open', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ moneyAnswers: 'unreadable' })
  await page.goto('/#/deposit')
  await expect(page.getByRole('button', { name: 'Flypay' })).toBeDisabled()
  // The gateway has closed since the page loaded.
  await demoSite.set({ deposits: 'starspay' })
  await page.getByRole('button', { name: 'STARSPAY' }).first().tap()
  await expect(page.getByRole('alertdialog')).toContainText('This gateway is closed for maintenance')
  await closeAlert(page)
  await demoSite.set({ deposits: 'open' })
  await choose(page, 'STARSPAY')
  await fill(page, '100000')
  await send(page).tap()
  await expect(page.getByText('Your payment waits under Transfer')).toBeVisible()
  await closeAlert(page)
  await expect(page.getByLabel('Amount')).toHaveValue('100,000')
  await page.getByRole('button', { name: 'Back' }).tap()

  await demoSite.set({ moneyAnswers: 'none' })
  await choose(page, 'Quickpay')
  await fill(page, '100000')
  await send(page).tap()
  await clickInFrame(page, 'I have paid')
  await expect(page.getByRole('tab', { name: 'Transfer', selected: true })).toBeVisible()
  await expect(balance(page)).toHaveText('IDR 2,550,000.00')
  await expect(page.getByRole('listitem').filter({ hasText: 'IDR 100,000' }).first()).toContainText('Confirmed')
})

test('a player who leaves the form while it is sent is told where the payment is', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY')
  await fill(page, '100000')
  const sendOrder = await hold(page, '**/gatewaystore')
  await send(page).tap()
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(page.getByLabel('Amount')).toBeHidden()
  sendOrder()
  await expect(page.getByText('Your payment waits under Transfer')).toBeVisible()
  await closeAlert(page)
  await expect(page.locator('iframe[title=STARSPAY]')).toBeHidden()
})

test('many quick taps order a single payment', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY')
  await fill(page, '100000')
  let orders = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/gatewaystore')) orders += 1
  })
  const slowPhone = await page.context().newCDPSession(page)
  await slowPhone.send('Emulation.setCPUThrottlingRate', { rate: 10 })
  await send(page).evaluate((button: HTMLButtonElement) => {
    const tapping = setInterval(() => {
      if (document.querySelector('iframe')) clearInterval(tapping)
      else button.click()
    }, 5)
  })
  await expect(page.locator('iframe[title=STARSPAY]')).toBeVisible()
  expect(orders).toBe(1)
})

test('the error of an order that the player has left does not appear over the next one', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY')
  await fill(page, '100000')
  const late = Promise.withResolvers<void>()
  await page.route(
    '**/gatewaystore',
    async (route) => {
      await late.promise
      await route.fulfill({ status: 422, json: { message: 'Closed' } })
    },
    { times: 1 }
  )
  await send(page).tap()
  await page.getByRole('button', { name: 'Back' }).tap()
  await choose(page, 'Pay24u')
  await fill(page, '100000')
  await send(page).tap()
  await expect(page.locator('iframe[title=Pay24u]')).toBeVisible()
  const response = page.waitForResponse('**/gatewaystore')
  late.resolve()
  await response
  await page.waitForTimeout(500)
  await expect(page.getByRole('alertdialog')).toBeHidden()
})

test('a gateway that is closed or has no payment page shows the reason', async ({ page, demoSite }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY')
  await fill(page, '100000')
  await page.route('**/gatewaystore', (route) =>
    route.fulfill({ json: { s: 's', m: 'The bank is being repaired until 15:00.', data: { pg_url: null } } })
  )
  await send(page).tap()
  await expect(page.getByRole('alertdialog')).toContainText('The bank is being repaired until 15:00.')
  await closeAlert(page)
  await page.unroute('**/gatewaystore')
  await demoSite.set({ deposits: 'starspay' })
  await send(page).tap()
  await expect(page.getByRole('alertdialog')).toContainText('This gateway is closed for maintenance')
})

test('the limits of a deposit depend on the bank and the promotion', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY')
  const bank = async (name: string) => {
    await page.getByRole('combobox', { name: 'Bank' }).tap()
    await page.getByRole('option', { name }).tap()
  }
  await bank('Bank BRI')
  await fill(page, '12000000')
  await expect(page.getByText('This is more than the maximum')).toBeVisible()
  await expect(page.getByText('At most IDR 10,000,000')).toBeVisible()
  await bank('Bank BNI')
  await expect(page.getByText('This is more than the maximum')).toBeHidden()

  await page.getByLabel('Amount').fill('30000')
  await page.getByRole('combobox', { name: 'Bonus' }).tap()
  await page.getByRole('option', { name: 'Daily Bonus' }).tap()
  await expect(page.getByText('At least IDR 50,000')).toBeVisible()
  await expect(page.getByText('This is less than the minimum')).toBeVisible()

  // A virtual account allows no promotions, and the dropped one does not come back with another bank.
  await bank('Mandiri VA')
  await expect(page.getByText('Daily Bonus 10% is no longer part of this deposit.')).toBeVisible()
  await bank('Bank BNI')
  await expect(page.getByRole('combobox', { name: 'Bonus' })).toBeVisible()
  await expect(page.getByText('This is less than the minimum')).toBeHidden()
})

test('another bank keeps the bonus, unless it does not offer the same one', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await page.getByRole('combobox', { name: 'Bonus' }).tap()
  await page.getByRole('option', { name: 'Daily Bonus' }).tap()
  await fill(page, '60000')
  const transferTo = async (bank: string, number: string) => {
    await changeTo(page, bank)
    await expect(page.getByText(number)).toBeVisible()
  }
  const bonus = page.getByText('With the deposit', { exact: true })
  await transferTo('BCA', '5220304411')
  await expect(bonus).toBeVisible()
  await page.route('**/deposit-promo-details', (route) => route.fulfill({ json: { data: { promotions: [] } } }))
  await transferTo('BNI', '0387714520')
  await expect(page.getByText('Daily Bonus 10% is no longer part of this deposit.')).toBeVisible()
  await expect(bonus).toBeHidden()
  const sent = page.waitForRequest('**/deposits_store')
  await send(page).tap()
  expect((await sent).postData()).not.toContain('promo_event')
})

test('a promotion that has ended leaves the form, and the player reads it', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await page.getByRole('combobox', { name: 'Bonus' }).tap()
  await page.getByRole('option', { name: 'Daily Bonus' }).tap()
  await fill(page, '60000')
  await page.route(
    '**/deposits_store',
    (route) => route.fulfill({ status: 422, json: { message: 'Promo berakhir.' } }),
    {
      times: 1
    }
  )
  await page.route('**/deposit-promo-details', (route) => route.fulfill({ json: { data: { promotions: [] } } }))
  await send(page).tap()
  await closeAlert(page, 'Promo berakhir.')
  await expect(page.getByText('Daily Bonus 10% is no longer part of this deposit.')).toBeVisible()
  await send(page).tap()
  await expect(page.getByText('Waiting for admin approval!')).toBeVisible()
})

test('a gateway opens with the payment method that was tapped and sends the chosen bank', async ({ page }) => {
  await page.goto('/#/deposit')
  await choose(page, 'STARSPAY', 1)
  await expect(page.getByRole('combobox', { name: 'Bank' })).toContainText('QRIS')
  await page.getByRole('button', { name: 'Back' }).tap()
  await choose(page, 'Pay24u')
  await page.getByRole('combobox', { name: 'Bank' }).tap()
  await page.getByRole('option', { name: 'Bank BNI Syariah' }).tap()
  await fill(page, '100000')
  const order = page.waitForRequest('**/gatewaystore')
  await send(page).tap()
  expect((await order).postDataJSON()).toMatchObject({ bank_name: 'BNI^^02', deposite_amount: '100,000.00' })
  await expect(page.locator('iframe[title=Pay24u]')).toBeVisible()
})

test('a player who opens the menu while a deposit is sent can make another one afterwards', async ({
  page,
  demoSite
}) => {
  await page.goto('/#/deposit')
  await choose(page, 'BNI')
  await fill(page, '100000')
  const sendDeposit = await hold(page, '**/deposits_store')
  await send(page).tap()
  await page.getByRole('button', { name: 'Menu', exact: true }).tap()
  await page.getByRole('button', { name: 'Close menu' }).tap()
  sendDeposit()
  await closeAlert(page)
  await expect(page.getByText('Your deposit is being processed')).toBeVisible()
  await demoSite.set({ confirmed: true })
  await choose(page, 'BNI')
  await fill(page, '75000')
  await send(page).tap()
  await expect(page.getByText('Your deposit of IDR 75,000 has been sent')).toBeVisible()
})

test('a player without a bank account who may not add one is sent to customer service before the form', async ({
  page
}) => {
  const without = { userBanks: [], is_allow_add_fundacc: false, user_bank_add_status: false }
  await page.route(/load_deposit_form|activate-referral/, async (route) => {
    const { data } = await (await route.fetch()).json()
    await route.fulfill({ json: { data: { ...data, ...without, latest_activate_record: null } } })
  })
  const help = page.getByRole('main').getByRole('button', { name: 'Contact us' })
  await page.goto('/#/deposit')
  await page.getByRole('button', { name: 'BCA' }).first().tap()
  await expect(page.getByText('Your bank account is not registered yet')).toBeVisible()
  await expect(help).toBeVisible()
  await page.goto('/#/activateReferral')
  await expect(help).toBeVisible()
})

test('a deposit form without a payment method offers the choice again', async ({ page }) => {
  // The history keeps the page without its arguments, as after a lost session.
  await page.goto('/#/depositTo')
  await choose(page, 'BNI')
  await page.goto('/#/depositBy')
  await choose(page, 'STARSPAY')
})
