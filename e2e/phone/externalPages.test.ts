import type { Page } from '@playwright/test'
import { expect, type Phone, signIn, startGame, test } from './phone.ts'

// The pages of other companies, and the adverts in them, must not act in the name of the player.

test.describe.configure({ timeout: 60_000 })

const opened = (phone: Phone) =>
  phone.calls.filter(({ methodName }) => methodName === 'openUrl').map(({ options }) => options.url)

async function openGame(phone: Phone) {
  const app = await signIn(phone)
  await startGame(app)
  await expect.poll(() => phone.webPage()?.title()).toBe('Royal Baccarat')
  const game = phone.webPage() as Page
  // A page that is left before it has loaded counts as failed.
  await game.waitForLoadState()
  return { app, game }
}

test('a game that ends by signing out closes, and the player stays signed in', async ({ phone, baseURL }) => {
  const { app, game } = await openGame(phone)
  await game.evaluate((site) => location.assign(`${site}/logout`), baseURL).catch(() => {})
  await expect.poll(() => phone.webPage()).toBeUndefined()
  await app.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(app.getByText('IDR 2,450,000.00')).toBeVisible()
  await expect(app.getByRole('alertdialog')).toHaveCount(0)
})

const advert = (script: string) => `<a href="whatsapp://send?phone=62812">Chat with us</a><script>${script}</script>`

const attacks = {
  'names an address for the browser': `AndroidInterface.abortBlobDownload('{ "sourceUrl": "https://ads.example/free.apk" }')`,
  'closes the game': 'AndroidInterface.close()',
  'opens a window': `open('https://ads.example/login')`,
  'opens the dialler': `location = 'tel:0900123'`,
  'pretends that the player has tapped': `mobileApp.postMessage({ detail: { app: 'tel:0900123' } })`
}

test('an advert in a game opens another app only if the player taps the advert', async ({ phone }) => {
  const { game } = await openGame(phone)
  // The player has just tapped, but not in an advert.
  await game.locator('body').click({ position: { x: 5, y: 5 } })
  for (const [name, script] of Object.entries(attacks)) {
    await game
      .context()
      .route(`https://ads.example/${encodeURIComponent(name)}`, (route) =>
        route.fulfill({ contentType: 'text/html', body: advert(script) })
      )
    await game.evaluate((name) => {
      const frame = Object.assign(document.createElement('iframe'), { title: name, src: `https://ads.example/${name}` })
      frame.style = 'position: fixed; inset: 0; z-index: 9'
      document.body.append(frame)
    }, name)
    await expect(game.frameLocator(`iframe[title="${name}"]`).getByText('Chat with us')).toBeVisible()
  }
  await game.frameLocator('iframe >> nth=-1').getByText('Chat with us').click()
  await expect.poll(() => opened(phone)).toEqual(['whatsapp://send?phone=62812'])
  expect(phone.webPage()).toBe(game)
})

async function openPayment(phone: Phone) {
  const app = await signIn(phone)
  await app.getByRole('button', { name: 'Funds' }).click()
  await app.getByRole('dialog').getByRole('button', { name: 'Deposit' }).click()
  await app.getByRole('main').getByRole('button', { name: 'STARSPAY' }).first().click()
  await app.getByLabel('Amount').fill('250000')
  await app.getByRole('checkbox').last().click()
  await app.getByRole('main').getByRole('button', { name: 'Deposit', exact: true }).click()
  await expect.poll(() => phone.webPage()?.url()).toContain('/pay/')
  return { app, payment: phone.webPage() as Page }
}

test('a payment page that leads on to a wallet opens it, also on a slow line after a tap', async ({ phone }) => {
  const { app, payment } = await openPayment(phone)
  await payment.locator('body').click({ position: { x: 5, y: 5 } })
  await app.clock.setFixedTime(Date.now() + 15_000)
  await payment.evaluate("location = 'dana://pay?order=1'")
  await expect.poll(() => opened(phone)).toEqual(['dana://pay?order=1'])
  await expect(app.getByRole('main', { name: 'Transfer' })).toBeVisible()
})

test('later, a payment page opens a wallet only after a tap', async ({ phone }) => {
  const { app, payment } = await openPayment(phone)
  await app.clock.setFixedTime(Date.now() + 31_000)
  await payment.evaluate(() => {
    document.body.innerHTML =
      '<button onclick="setTimeout(() => { location = \'dana://pay?order=1\' }, 1000)">Pay</button>'
    location.href = 'dana://pay?order=another'
  })
  await payment.getByRole('button', { name: 'Pay' }).click()
  await expect.poll(() => opened(phone)).toEqual(['dana://pay?order=1'])
  await expect(app.getByRole('main', { name: 'Transfer' })).toBeVisible()
})

/** Draws a picture and makes `save` download it, as many payment pages do. */
const saveCode = (save: string) => `<button>Save QR</button><script>
  const download = (href) => Object.assign(document.createElement('a'), { href, download: 'qr' }).click()
  const picture = document.createElement('canvas').toDataURL()
  // On a busy computer, Chromium calls back from \`toBlob\` so late that the tap no longer allows a window.
  const blob = new Blob([Uint8Array.from(atob(picture.split(',')[1]), (byte) => byte.charCodeAt())], { type: 'image/png' })
  document.querySelector('button').onclick = () => { ${save} }
</script>`

const saveBlob = saveCode('const url = URL.createObjectURL(blob); download(url); URL.revokeObjectURL(url)')

const paymentPages = {
  'a `data:` address': saveCode('download(picture)'),
  'an address without its type': saveCode(`download(picture.replace('image/png', 'application/octet-stream'))`),
  'a `blob:` address': saveBlob,
  'a `blob:` address that the page may not fetch': `<meta http-equiv="Content-Security-Policy" content="connect-src 'none'">${saveBlob}`,
  'a `blob:` address in the frame of another company': '<iframe src="https://frame.example/"></iframe>',
  'a file': saveCode(`download('https://files.example/qr.png')`),
  'a file in a new window': saveCode(`window.open('https://files.example/qr.png')`),
  'a new window with the picture': saveCode('window.open(URL.createObjectURL(blob))')
}

test('"Save QR" on a payment page saves the picture in the gallery', async ({ phone }) => {
  test.setTimeout(120_000)
  const { app, payment } = await openPayment(phone)
  const saved = () =>
    phone.calls.filter(({ methodName }) => methodName === 'savePhoto').map(({ options }) => options.path)
  const show = (address: string, body: string) =>
    app.context().route(address, (route) => route.fulfill({ contentType: 'text/html', body }))
  await show('https://frame.example/', saveBlob)
  await app
    .context()
    .route('https://files.example/qr.png', (route) =>
      route.fulfill({ contentType: 'image/png', headers: { 'content-disposition': 'attachment' }, body: 'PNG' })
    )
  const idOfPage = () => phone.calls.find(({ methodName }) => methodName === 'executeScript')?.options.id
  await expect.poll(idOfPage).toBeDefined()
  const lostFile = { id: idOfPage(), sourceUrl: 'https://pay.example/lost.png', mimeType: 'image/png' }
  await phone.notify('CapgoInAppBrowser.downloadFailed', lostFile)
  await expect(payment.getByText('Failed to save image to gallery')).toBeVisible()
  expect(opened(phone)).toEqual([])

  for (const [name, page] of Object.entries(paymentPages)) {
    await show('https://pay.example/', page)
    await payment.goto('https://pay.example/')
    const frame = page.includes('iframe') ? payment.frameLocator('iframe') : payment
    const before = saved().length
    await frame.getByRole('button', { name: 'Save QR' }).click()
    await expect.poll(() => saved().length, name).toBe(before + 1)
    expect(saved().at(-1), name).toMatch(/^data:image\/png;base64,iVBOR|^file:.*\.png$/)
    // A window that was opened only for the download may still be there.
    await expect(async () => {
      await expect((phone.webPage() as Page).getByText('Image downloaded successfully'), name).toBeVisible()
    }).toPass()
  }
})

async function openScores(phone: Phone): Promise<Page> {
  await phone.setSite({ tournament: 'open' })
  const app = await signIn(phone)
  // The demo site is on this computer, so Chromium asks for a permission that a phone does not need.
  await app.context().grantPermissions(['local-network-access'])
  await app.getByRole('button', { name: 'World Cup' }).click()
  await app.getByRole('heading', { name: 'Scores' }).scrollIntoViewIfNeeded()
  await expect(app.frameLocator('iframe[title=Scores]').getByRole('row').first()).toContainText(/\d : \d/)
  return app
}

test('the page of the scores cannot sign the player out or set cookies of the site', async ({ phone, baseURL }) => {
  const app = await openScores(phone)
  const cookies = phone.cookies()
  const scores = app.frames().find((frame) => frame.url().includes('/pages/scores'))
  await scores?.evaluate(async (site) => {
    const { setCookie } = window as { setCookie?: (site: string, cookie: string) => Promise<void> }
    await setCookie?.(`${site}/`, 'site_session=another')
    await fetch(`https://localhost/_capacitor_http_interceptor_?u=${site}/logout`, { mode: 'no-cors' })
  }, baseURL)
  expect(phone.cookies()).toEqual(cookies)
  await phone.pressBack()
  await app.getByRole('button', { name: 'Refresh Main wallet' }).click()
  await expect(app.getByText('IDR 2,450,000.00')).toBeVisible()
  await expect(app.getByRole('alertdialog')).toHaveCount(0)
})

test('only the page of the scores gets the session for them', async ({ phone }) => {
  const app = await openScores(phone)
  await app.getByRole('button', { name: 'Open as a page' }).click()
  const sent = () => phone.calls.filter(({ options }) => options?.code?.includes('SESSION_TOKEN')).length
  await expect.poll(sent).toBeGreaterThan(0)
  await app.context().route('https://other.example/**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: '<p>Nothing</p><script>postMessage = ({ token }) => { document.body.textContent = token }</script>'
    })
  )
  const page = phone.webPage() as Page
  const before = sent()
  await page.goto('https://other.example/')
  await expect.poll(sent).toBeGreaterThan(before)
  await expect(page.getByText('Nothing')).toBeVisible()
})

async function openChat(phone: Phone, app: Page): Promise<Page> {
  await app.getByRole('button', { name: 'Menu' }).click()
  await app.getByRole('button', { name: 'Help', exact: true }).click()
  await expect.poll(() => phone.webPage()?.url()).toBe('https://chat.example/')
  return phone.webPage() as Page
}

/** Signs in on a site with a chat in its menu. */
async function signInWithChat(phone: Phone, body: string): Promise<Page> {
  await phone.setSite({
    site: {
      website_settings: { isOnCustomMenu2: 1 },
      website_contents: {
        custom_menu2_title: 'Help',
        custom_menu2_logo: 'menu-event.png',
        custom_menu2_url: 'https://chat.example/'
      }
    }
  })
  const app = await signIn(phone)
  await app.context().route('https://chat.example/', (route) => route.fulfill({ contentType: 'text/html', body }))
  return app
}

test('a link in a chat opens its app, or the player reads that the app is missing', async ({ phone }) => {
  const app = await signInWithChat(
    phone,
    `<a href="intent://send?phone=62812#Intent;scheme=whatsapp;package=com.whatsapp;end">WhatsApp</a>
    <a href="intent://prize#Intent;scheme=prize;end">Your prize</a>
    <a href="fb-messenger://user/1">Messenger</a>`
  )
  Object.assign(phone.plugins.AppLauncher ?? {}, {
    openUrl: ({ url }: { url: string }) => ({ completed: url.startsWith('whatsapp:') })
  })
  const chat = await openChat(phone, app)
  await chat.getByText('WhatsApp').click()
  await expect.poll(() => opened(phone)).toEqual(['whatsapp://send?phone=62812'])
  await chat.getByText('Your prize').click()
  await chat.getByText('Messenger').click()
  await expect(chat.getByText('Unable to open fb-messenger. Please check if the app is installed.')).toBeVisible()
  expect(opened(phone)).toEqual(['whatsapp://send?phone=62812', 'fb-messenger://user/1'])
  expect(phone.webPage()).toBe(chat)
})

const savedChat = `<script>
  document.write(document.cookie || 'No cookie', ', ', localStorage.chat ?? 'no chat')
  document.cookie = localStorage.chat = 'Chat of demo'
</script>`
const newChat = 'No cookie, no chat'
const oldChat = 'Chat of demo, Chat of demo'

test('a chat is gone after "Logout", but not what the app has saved', async ({ phone }) => {
  const app = await signInWithChat(phone, savedChat)
  const readChat = async () => {
    const text = await (await openChat(phone, app)).locator('body').innerText()
    await phone.pressBack()
    return text
  }
  expect(await readChat()).toBe(newChat)
  expect(await readChat()).toBe(oldChat)
  await app.getByRole('button', { name: 'My Account' }).click()
  await app.getByRole('button', { name: 'Logout' }).click()
  await expect.poll(() => phone.calls.some(({ pluginId }) => pluginId === 'PageStorage')).toBe(true)
  expect(await readChat()).toBe(newChat)
  expect(await app.evaluate(() => localStorage.getItem('splash'))).not.toBeNull()
})

for (const appEnds of [false, true]) {
  const end = appEnds ? 'the app ends' : 'it is closed'
  test(`if the session ends while a chat is open, it stays until ${end}`, async ({ phone }) => {
    const app = await signInWithChat(phone, savedChat)
    const chat = await openChat(phone, app)
    await expect(chat.locator('body')).toHaveText(newChat)
    await phone.setSite({ endSessions: {} })
    // Some requests of the app go on below the page.
    await app.getByRole('button', { name: 'Refresh Main wallet', includeHidden: true }).dispatchEvent('click')
    const deletions = () => phone.calls.filter(({ methodName }) => methodName === 'deleteCookies')
    await expect.poll(deletions).toHaveLength(2)
    await expect.poll(phone.cookies).toHaveLength(1)
    const cookiesOfVisitor = phone.cookies()
    await chat.reload()
    await expect(chat.locator('body')).toHaveText(oldChat)

    if (appEnds) {
      await phone.endApp()
      await expect((await openChat(phone, await phone.startApp())).locator('body')).toHaveText(newChat)
    } else {
      await phone.pressBack()
      await app.getByRole('alertdialog').getByRole('button').first().click()
      await expect((await openChat(phone, app)).locator('body')).toHaveText(newChat)
      expect(phone.cookies()).toEqual(cookiesOfVisitor)
    }
  })
}
