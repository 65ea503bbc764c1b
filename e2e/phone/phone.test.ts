import type { Locator, Page } from '@playwright/test'
import { expect, signIn, startGame, test } from './phone.ts'

// Every request goes through the faked phone, which takes longer.
test.describe.configure({ timeout: 60_000 })

const balance = 'IDR 2,450,000.00'

test('a player is still signed in after a restart of the app', async ({ phone }) => {
  await signIn(phone)
  await phone.endApp()
  expect(phone.cookies()).toEqual([])
  const app = await phone.startApp()
  await app.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(app.getByText(balance)).toBeVisible()
  await expect(app.getByRole('alertdialog')).toHaveCount(0)
  expect(phone.cookies()).toMatchObject([{ name: 'site_session', attributes: ['HttpOnly'] }])
  expect([...phone.userAgents]).toHaveLength(1)
})

test('the next morning, a player who is remembered can change something at once', async ({ phone }) => {
  await phone.setSite({ sessions: 'remembered' })
  await signIn(phone)
  await phone.endApp()
  phone.letHoursPass(8)
  await phone.setSite({ idle: true })
  const app = await phone.startApp()
  await app.getByRole('button', { name: 'My account' }).click()
  const pin = app.getByRole('switch', { name: 'Second PIN at login' })
  await pin.click()
  await expect(pin).toBeChecked()
  await expect(app.getByRole('alertdialog')).toHaveCount(0)
  expect(phone.cookies().filter(({ name }) => name === 'site_session')).toHaveLength(1)
})

test('a game can be rotated and closed with the back button, and the app stays in portrait', async ({ phone }) => {
  const app = await signIn(phone)
  await app.context().route(/games\.example|wa\.me/, (route) => route.fulfill({ body: 'Here' }))
  await app
    .context()
    .route('https://games.example/table.apk', (route) =>
      route.fulfill({ headers: { 'content-disposition': 'attachment' } })
    )
  await phone.rotate()
  expect(app.viewportSize()).toEqual({ width: 360, height: 800 })
  await startGame(app)
  await expect.poll(() => phone.webPage()?.title()).toBe('Royal Baccarat')
  const game = phone.webPage() as Page
  await phone.rotate()
  expect(game.viewportSize()).toEqual({ width: 800, height: 360 })

  // The game returns to its first address by script. Then it gets links to another page, to apps and to a picture.
  await game.evaluate(() => {
    const start = location.href
    history.pushState(null, '', '#table')
    history.replaceState(null, '', start)
    document.body.innerHTML =
      '<a href="https://games.example/rules" target="_blank">Rules</a> <a href="https://wa.me/62812" target="_blank">Ask</a> <a href="https://games.example/table.apk">Install</a> <a href="tel:021">Call</a> <a href="data:image/png;base64,aGk=" download>Picture</a>' +
      '<button onclick="location = \'mailto:a@b.example\'">Write</button>'
  })
  await game.getByRole('link', { name: 'Call' }).click()
  await game.getByRole('button', { name: 'Write' }).click()
  await game.getByRole('link', { name: 'Picture' }).click()
  await expect(game.getByText('Image downloaded successfully')).toBeVisible()
  await game.getByRole('link', { name: 'Rules' }).click()
  await expect.poll(() => phone.webPage()?.url()).toBe('https://games.example/rules')
  await phone.pressBack()
  expect(phone.webPage()).toBe(game)
  const opened = () =>
    phone.calls.filter(({ methodName }) => methodName === 'openUrl').map(({ options }) => options.url)
  await game.getByRole('link', { name: 'Ask' }).click()
  await expect.poll(opened).toEqual(['tel:021', 'mailto:a@b.example', 'https://wa.me/62812'])
  await expect.poll(phone.webPage).toBe(game)
  await game.getByRole('link', { name: 'Install' }).click()
  await expect.poll(() => opened().at(-1)).toBe('https://games.example/table.apk')

  await phone.pressBack(false)
  expect(phone.webPage()).toBe(game)
  await phone.pressBack()
  await expect(app.getByText(balance)).toBeVisible()
  expect(app.viewportSize()).toEqual({ width: 360, height: 800 })
})

test('a game fills the screen and shows notifications, and the app explains why the phone has closed it', async ({
  phone
}) => {
  const app = await signIn(phone)
  await startGame(app)
  await expect.poll(() => phone.webPage()?.title()).toBe('Royal Baccarat')
  const opened = phone.calls.find(({ methodName }) => methodName === 'openWebView')
  expect(opened?.options).toMatchObject({ toolbarType: 'blank', enabledSafeTopMargin: false })

  await phone.notify('FirebaseMessaging.notificationReceived', { notification: { body: 'Your deposit has arrived' } })
  await expect(phone.webPage()?.getByText('Your deposit has arrived') as Locator).toBeVisible()
  await phone.crashWebPage()
  await expect(app.getByRole('alertdialog', { name: 'Royal Baccarat' })).toContainText(
    'Your phone has closed this page'
  )
})

test('the app shows an error if a game does not load', async ({ phone }) => {
  const app = await signIn(phone)
  await app.context().route('**/arcade/**', (route) => route.abort())
  await startGame(app)
  await expect(app.getByRole('alertdialog')).toContainText('Something went wrong!')
  expect(phone.webPage()).toBeUndefined()
})

test('without access to the camera there is an error, and the form keeps its values', async ({ phone }) => {
  phone.plugins.Camera = {
    getPhoto: () => {
      throw new Error('User denied access to camera')
    }
  }
  const app = await signIn(phone)
  await app.getByRole('button', { name: 'Funds' }).click()
  await app.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
  await app.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await app.getByLabel('Amount').fill('250000')
  await app.getByRole('button', { name: 'Choose a picture' }).click()
  await app.getByRole('button', { name: 'Camera' }).click()
  await expect(app.getByText('The app is not allowed to use the camera or your pictures.')).toBeVisible()
  await expect(app.getByLabel('Amount')).toHaveValue(/250/)
})

test('a form and its picture are restored if the phone ends the app while the camera or the gallery is open', async ({
  phone
}) => {
  // The app starts four times.
  test.setTimeout(120_000)
  phone.plugins.Camera = { getPhoto: () => new Promise(() => {}) }
  const before = await signIn(phone)
  await before.getByRole('button', { name: 'Funds' }).click()
  await before.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
  await before.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await before.getByLabel('Amount').fill('250000')
  await before.getByRole('combobox', { name: 'Bonus' }).click()
  await before.getByRole('option', { name: 'Daily Bonus' }).click()

  /** The phone ends the app while the player picks a picture, and gives `result` to the next start. */
  const restart = async (page: Page, source: string, result: object, expected: (app: Page) => Locator) => {
    phone.calls.length = 0
    await page.getByRole('button', { name: /Choose a(nother)? picture/ }).click()
    await page.getByRole('button', { name: source }).click()
    await expect.poll(() => phone.calls.some(({ methodName }) => methodName === 'getPhoto')).toBe(true)
    await phone.endApp()
    const app = await phone.startApp()
    await expect.poll(() => phone.hasListener('App.appRestoredResult')).toBe(true)
    await phone.notify('App.appRestoredResult', { pluginId: 'Camera', methodName: 'getPhoto', ...result })
    await expect(expected(app)).toBeVisible()
    await expect(app.getByLabel('Amount')).toHaveValue(/250/)
    await expect(app.getByRole('heading', { name: 'Daily Bonus' })).toBeVisible()
    expect([...phone.secrets.keys()].filter((key) => key.includes('form'))).toEqual([])
    return app
  }
  const dataUrl = await before.evaluate(() => document.createElement('canvas').toDataURL())
  const app = await restart(before, 'Camera', { success: true, data: { dataUrl } }, (page) =>
    page.getByRole('img', { name: 'Receipt' })
  )
  const explanation = (page: Page) => page.getByText('The app cannot read this picture')
  // The player wants to replace the photo, and then does not. By then, the first one is gone.
  const cancelled = { success: false, error: { message: 'User cancelled photos app' } }
  const empty = await restart(app, 'Gallery', cancelled, explanation)
  await restart(empty, 'Gallery', { success: false, error: { message: 'Unable to process bitmap' } }, explanation)
})

test('an account number can be copied even if the web view denies access to the clipboard', async ({ phone }) => {
  const app = await signIn(phone)
  await app.getByRole('button', { name: 'Funds' }).click()
  await app.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
  await app.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  await app.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new DOMException('Write permission denied.'))
  })
  await app.getByRole('button', { name: 'Copy: Account number' }).click()
  await expect(app.getByText('Copied', { exact: true })).toBeVisible()
  await app.context().grantPermissions(['clipboard-read'])
  expect(await app.evaluate(() => navigator.clipboard.readText())).toMatch(/^\d{10}$/)
})

test('the system bars cover no open list, and the top bar covers no focused field', async ({ phone }) => {
  const app = await signIn(phone)
  const systemBars = { top: 28, bottom: 48 }
  await app.evaluate(({ top, bottom }) => {
    // Capacitor sets these variables on a phone.
    document.documentElement.style.cssText += `--safe-area-inset-top: ${top}px; --safe-area-inset-bottom: ${bottom}px`
  }, systemBars)
  await app.getByRole('button', { name: 'Funds' }).click()
  await app.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
  await app.getByRole('main').getByRole('button', { name: 'BNI' }).first().click()
  const bonus = app.getByRole('combobox', { name: 'Bonus' })
  // There is just enough room below the field if the list extends behind the system bar.
  await bonus.evaluate((field) => scrollBy(0, field.getBoundingClientRect().bottom - 600))
  await bonus.click()
  const list = await app.getByRole('listbox').boundingBox()
  expect((list?.y ?? 0) + (list?.height ?? 0)).toBeLessThan(800 - systemBars.bottom)
  await phone.pressBack()

  const amount = app.getByLabel('Amount')
  await amount.evaluate((field) => scrollBy(0, field.getBoundingClientRect().top - 20))
  await amount.focus()
  const bar = await app.getByRole('banner').boundingBox()
  expect((await amount.boundingBox())?.y).toBeGreaterThanOrEqual(bar?.height ?? 800)
})

const text = `<a href="https://wa.me/62812">Ask us</a>
<iframe src="https://www.youtube.com/embed/1"></iframe>
<iframe src="https://scores.example/today" title="Scores"></iframe>`

test('links in a text of the site open other apps, and only videos are embedded', async ({ phone }) => {
  await phone.setSite({
    site: {
      website_settings: { isOnCustomMenu: 1, custom_menu_title: 'Festival', isOnCustomMenu2: 1 },
      website_contents: {
        custom_menu_logo: 'menu-event.png',
        custom_menu_mobile: text,
        custom_menu2_title: 'Hotline',
        custom_menu2_logo: 'menu-event.png',
        custom_menu2_url: 'tel:021555'
      }
    }
  })
  const app = await phone.startApp()
  await app.context().route(/youtube|scores/, (route) => route.fulfill({ contentType: 'text/html', body: 'here' }))
  const opened = () =>
    phone.calls.filter(({ methodName }) => methodName === 'openUrl').map(({ options }) => options.url)
  await app.getByRole('button', { name: 'Menu' }).click()
  await app.getByRole('button', { name: 'Hotline' }).click()
  await expect.poll(opened).toEqual(['tel:021555'])
  await app.getByRole('button', { name: 'Menu' }).click()
  await app.getByRole('button', { name: 'Festival' }).click()
  await app.getByText('Ask us').click()
  await expect.poll(opened).toEqual(['tel:021555', 'https://wa.me/62812'])
  await expect(app.locator('iframe')).toHaveCount(1)
  await app.getByText('Scores').click()
  await expect.poll(() => phone.webPage()?.url()).toBe('https://scores.example/today')
  await phone.pressBack()

  // The page runs no inline scripts, even if one gets past the HTML filter.
  const ran = await app.evaluate(() => {
    const script = Object.assign(document.createElement('script'), { textContent: 'window.ran = true' })
    document.body.append(script)
    return 'ran' in window
  })
  expect(ran).toBe(false)
})

test('pictures and pages with an http address are loaded over https', async ({ phone }) => {
  const html = '<img src="http://cdn.example/shop.png"><a href="http://shop.example/today">Our shop</a>'
  await phone.setSite({
    site: {
      website_settings: { isOnCustomMenu: 1, custom_menu_title: 'Festival' },
      website_contents: { custom_menu_logo: 'menu-event.png', custom_menu_mobile: html }
    }
  })
  const app = await phone.startApp()
  const loaded: string[] = []
  await app.context().route('*://*.example/**', (route) => {
    loaded.push(route.request().url())
    return route.fulfill({ contentType: 'text/html', body: 'here' })
  })
  await app.getByRole('button', { name: 'Menu' }).click()
  await app.getByRole('button', { name: 'Festival' }).click()
  await app.getByText('Our shop').click()
  await expect.poll(() => loaded).toEqual(['https://cdn.example/shop.png', 'https://shop.example/today'])
  await expect(phone.webPage()?.getByText('here') as Locator).toBeVisible()
  await phone.webPage()?.evaluate("location = 'http://shop.example/tomorrow'")
  await expect.poll(() => loaded.at(-1)).toBe('https://shop.example/tomorrow')
})

test('all files in a text of the site are loaded from the site', async ({ phone }) => {
  const html = `<video src="/files/text/show.mp4" poster="/files/text/show.png"></video>
    <img srcset="/files/text/wide.png 1x, /files/text/wider.png 2x" alt="">
    <table background="/files/text/old.png"><tr><td style="background: url('/files/text/new.png')">Paper</td></tr></table>`
  await phone.setSite({
    site: {
      website_settings: { isOnCustomMenu: 1, custom_menu_title: 'Festival' },
      website_contents: { custom_menu_logo: 'menu-event.png', custom_menu_mobile: html }
    }
  })
  const app = await phone.startApp()
  const loaded = new Set<string>()
  app.on('request', (request) => {
    if (request.url().includes('/files/text/')) loaded.add(request.url())
  })
  const logo = await app.getByRole('img', { name: 'DemoPlay' }).first().getAttribute('src')
  await app.getByRole('button', { name: 'Menu' }).click()
  await app.getByRole('button', { name: 'Festival' }).click()
  const files = ['new.png', 'old.png', 'show.mp4', 'show.png', 'wide.png']
  await expect
    .poll(() => [...loaded].sort())
    .toEqual(files.map((name) => new URL(`/files/text/${name}`, logo ?? '').href))
})

test('the tournament scores load both in their frame and as an external page', async ({ phone }) => {
  await phone.setSite({ tournament: 'open' })
  const app = await phone.startApp()
  // The demo site is on this computer, so Chromium asks for a permission that a phone does not need.
  await app.context().grantPermissions(['local-network-access'])
  await app.getByRole('button', { name: 'World Cup' }).click()
  await app.getByRole('heading', { name: 'Scores' }).scrollIntoViewIfNeeded()
  await expect(app.frameLocator('iframe[title=Scores]').getByRole('row').first()).toContainText(/\d : \d/)
  await app.getByRole('button', { name: 'Open as a page' }).click()
  await expect(async () =>
    expect(await phone.webPage()?.getByRole('row').first().textContent()).toMatch(/\d : \d/)
  ).toPass()
})

test('a withdrawal without a network is not sent, and the form keeps its values', async ({ phone }) => {
  const app = await signIn(phone)
  await app.getByRole('button', { name: 'Funds' }).click()
  await app.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).click()
  const amount = app.getByLabel('Amount')
  await amount.fill('100000')
  await app.getByRole('combobox', { name: 'Account' }).click()
  await app.getByRole('option').first().click()
  await app.getByRole('main').getByRole('button', { name: 'Withdraw', exact: true }).click()
  const review = app.getByRole('dialog').getByRole('button', { name: 'Withdraw' })
  await expect(review).toBeVisible()
  await phone.setNetwork(false)
  await review.click()
  await expect(app.getByRole('alertdialog')).toContainText('Please check your network connectivity')
  await phone.pressBack()
  await expect(app.getByText('Connection Error')).toBeVisible()
  await phone.setNetwork(true)
  await expect(amount).toHaveValue('100,000')
})

test('the app shows that the network is lost, and continues when it is back', async ({ phone }) => {
  await phone.setNetwork(false)
  const app = await phone.startApp()
  await expect(app.getByText('Connection Error')).toBeVisible()
  await phone.setNetwork(true)
  const menu = app.getByRole('navigation', { name: 'Quick menu' })
  await expect(menu).toBeVisible()

  await phone.setNetwork(false)
  await expect(app.getByText('Connection Error')).toBeVisible()
  await phone.setNetwork(true)
  await expect(app.getByText('Connection Error')).toHaveCount(0)
  await expect(menu).toBeVisible()
})

test.describe('a Huawei phone', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 12) AppleWebKit/537.36 Version/4.0 Chrome/99.0 Mobile' })

  test('with an old web view gets a link to the update', async ({ phone }) => {
    const app = await phone.startApp()
    await expect(app.getByRole('link', { name: 'HUAWEI WebView' })).toBeVisible()
    await expect(app.getByRole('link', { name: 'Chrome' })).toBeHidden()
  })
})
