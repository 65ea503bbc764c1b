import type { Page, WebSocketRoute } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import { closeAlert, expect, fakeNotifications, tapNotification, test } from './journey.ts'

const inboxButton = (page: Page) =>
  page.getByRole('navigation', { name: 'Quick menu' }).getByRole('button', { name: /Inbox/ })
const badge = (page: Page) => inboxButton(page).locator('[data-count]')
const notification = (page: Page) => page.getByRole('alert')

/** Opens the home page and waits until the app receives push messages. */
async function start(page: Page): Promise<void> {
  const listening = page.waitForResponse(/\/push\?/)
  await page.goto('/')
  await listening
}

/** After an event for all players, each phone waits for a random time before it requests the new data: up to 30 s. */
const setRandomWait = (page: Page, seconds: number) =>
  page.addInitScript((random) => {
    Math.random = () => random
  }, seconds / 30)

test('a player reads, marks and deletes messages while new ones arrive', async ({ page, demoSite }) => {
  await setRandomWait(page, 0)
  await demoSite.signIn()
  await start(page)
  await expect(badge(page)).toHaveText('3')
  await inboxButton(page).tap()
  const message = (subject: string) => page.getByRole('article').filter({ hasText: subject })
  const old = message('Your withdrawal is paid')
  await old.getByRole('checkbox').check()

  const content =
    '<p>Hello&nbsp;<b>Rani</b></p><p>Bye</p><img src="/x" onerror="harmed = 1"><script>harmed = 2</script>'
  await demoSite.set({ memo: { subject: 'A gift for you', content, attachment: 'gift.pdf' } })
  await expect(notification(page)).toContainText('A gift for you')
  await expect(badge(page)).toHaveText('4')
  const gift = message('A gift for you')
  await gift.getByRole('button').click()
  await expect(gift.getByText('Rani')).toBeVisible()
  expect(await page.evaluate(() => 'harmed' in window)).toBe(false)
  await gift.getByRole('button', { name: 'Mark as read' }).click()
  await closeAlert(page, 'Marked as read.')
  await expect(badge(page)).toHaveText('3')

  await expect(old.getByRole('checkbox')).toBeChecked()
  const deleteTicked = page.getByRole('button', { name: 'Delete' }).first()
  await deleteTicked.click()
  await closeAlert(page, 'The message is deleted.')
  await expect(old).toHaveCount(0)
  await expect(badge(page)).toHaveText('2')
  await deleteTicked.click()
  await closeAlert(page, 'Please choose a message first.')
  for (const search of ['LANTERN', 'hello rani bye']) {
    await page.getByRole('searchbox').fill(search)
    await expect(page.getByRole('article')).toHaveCount(1)
  }

  const announcements = page.getByRole('tab', { name: /Announcements/ })
  await expect(announcements).toHaveText('Announcements1')
  await announcements.click()
  await page.getByRole('button', { name: /Banks offline tonight/ }).click()
  await page.getByRole('button', { name: 'bank-schedule.png' }).click()
  await expect(page.getByRole('img', { name: 'bank-schedule.png' })).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(announcements).toHaveText('Announcements')
})

test('a deleted message disappears from the list, even if the response is lost', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.route('**/update-memo-status', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await page.goto('/#/inbox')
  const message = page.getByRole('article').filter({ hasText: 'Your withdrawal is paid' })
  await message.getByRole('checkbox').check()
  await page.getByRole('button', { name: 'Delete' }).first().click()
  await closeAlert(page)
  await expect(message).toHaveCount(0)
})

test('a picture with special characters in its name opens, and a response without a number keeps the badge', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await start(page)
  await expect(badge(page)).toHaveText('3')
  await page.route('**/api/ajaxCheckMsgs', (route) => route.fulfill({ json: { notiCnt: 0 } }))
  await demoSite.set({ memo: { subject: 'A gift for you', attachment: 'bonus 10% #2?.png' } })
  await inboxButton(page).tap()
  await page.getByRole('article').filter({ hasText: 'A gift for you' }).getByRole('button').click()
  await page.getByRole('button', { name: 'bonus 10% #2?.png' }).click()
  await expect(page.getByRole('dialog').getByRole('img')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await expect(badge(page)).toHaveText('3')
})

test('a visitor taps a push message, signs in and sees the announcements', async ({ page, demoSite }) => {
  await fakeNotifications(page)
  await start(page)
  await demoSite.set({ push: { notification: { title: 'Banks offline tonight' }, data: { type: 'sys_memo' } } })
  await tapNotification(page)
  const panel = page.getByRole('dialog', { name: 'Login' })
  await panel.getByLabel('User name').fill('demo')
  await panel.getByLabel('Password', { exact: true }).fill(demoPassword)
  await panel.getByRole('button', { name: 'Login', exact: true }).click()
  await expect(page.getByRole('tab', { name: /Announcements/ })).toHaveAttribute('aria-selected', 'true')
})

test('notifications appear one after the other, open their page, and arrive again after a lost connection', async ({
  page,
  demoSite
}) => {
  await setRandomWait(page, 0)
  let connection: WebSocketRoute | undefined
  let reachable = true
  await page.routeWebSocket(/\/app\//, (socket) => {
    connection = socket
    if (reachable) socket.connectToServer()
    else void socket.close()
  })
  // Without push messages, only the WebSocket can update the badge.
  await page.route('**/push?*', (route) => route.abort())
  // The app subscribes to the channel again if the first authorization fails.
  await page.route('**/pusher/auth', (route) => route.abort(), { times: 1 })
  await demoSite.signIn()
  await page.goto('/')
  const deposit = { message: 'Your deposit is approved', notification_status: 1, notification_method: 'deposit' }
  await expect(async () => {
    // A notification is shown for 5 s, and one that is sent before the connection is open gets lost.
    await demoSite.set({ notice: deposit })
    await notification(page).getByRole('button', { name: 'Success Your deposit is approved' }).tap({ timeout: 3000 })
  }).toPass()
  await expect(page.getByRole('tab', { name: 'Statement' })).toHaveAttribute('aria-selected', 'true')

  // While the app is in the background, the time of a notification does not run out.
  const setHidden = (hidden: boolean) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'hidden', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, hidden)
  await setHidden(true)
  for (const message of ['  ', 'Somebody has won', 'Somebody else has won'])
    await demoSite.set({ noticeToAll: { message } })
  await page.waitForTimeout(5500)
  await expect(notification(page)).toHaveText('InformationSomebody has won')
  await setHidden(false)
  await expect(notification(page)).toHaveText('InformationSomebody else has won', { timeout: 15_000 })
  await expect(notification(page)).toHaveCount(0, { timeout: 10_000 })

  await expect(badge(page)).toHaveText('3')
  reachable = false
  await connection?.close()
  await demoSite.set({ memo: true })
  reachable = true
  await expect(badge(page)).toHaveText('4', { timeout: 20_000 })
})

test('without push messages, the open inbox is loaded again once the number of new messages has changed', async ({
  page,
  demoSite
}) => {
  await page.clock.install()
  await page.route('**/push?*', (route) => route.abort())
  await demoSite.signIn()
  let requests = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/memo')) requests += 1
  })
  await page.goto('/#/inbox')
  await expect(page.getByRole('article').first()).toBeVisible()
  await expect(badge(page)).toHaveText('3')
  for (const _ of [1, 2]) {
    const counted = page.waitForResponse('**/ajaxCheckMsgs')
    await page.clock.fastForward('05:00')
    await counted
  }
  expect(requests).toBe(1)
  await demoSite.set({ memo: { subject: 'A gift for you' } })
  await page.clock.fastForward('05:00')
  await expect(page.getByRole('article').filter({ hasText: 'A gift for you' })).toBeVisible()
})

test('the balance is requested some time after a notice to all, but at once for one player and after a return', async ({
  page,
  demoSite
}) => {
  await setRandomWait(page, 20)
  await page.clock.install()
  await demoSite.signIn()
  await start(page)
  let requests = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/getBal')) requests += 1
  })
  await expect(async () => {
    // A notice that is sent before the connection is open gets lost.
    await demoSite.set({ noticeToAll: { message: 'Hello' } })
    await expect(notification(page)).toContainText('Hello', { timeout: 1000 })
  }).toPass()
  await expect(notification(page)).toHaveCount(0, { timeout: 30_000 })
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.clock.runFor(1000)
  await expect.poll(() => requests).toBeGreaterThan(0)
  requests = 0

  for (const message of ['Somebody has won', 'Somebody else has won']) {
    await demoSite.set({ noticeToAll: { message } })
    await expect(notification(page)).toContainText(message)
    await page.clock.runFor(5000)
  }
  expect(requests).toBe(0)
  await page.clock.runFor(30_000)
  await expect.poll(() => requests).toBe(1)

  await page.clock.resume()
  await demoSite.set({ notice: { message: 'Your deposit is approved' } })
  await expect.poll(() => requests).toBe(2)
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect.poll(() => requests).toBe(3)
})

test('notifications arrive even if the site record fails to load after the sign-in', async ({ page, demoSite }) => {
  await start(page)
  await expect(page.getByText('Hot games')).toBeVisible()
  await page.route('**/getCommonViewData', (route) => route.abort(), { times: 1 })
  await page.getByRole('button', { name: 'Login' }).first().click()
  const panel = page.getByRole('dialog', { name: 'Login' })
  await panel.getByLabel('User name').fill('demo')
  await panel.getByLabel('Password', { exact: true }).fill(demoPassword)
  await panel.getByRole('button', { name: 'Login', exact: true }).click()
  await expect(async () => {
    await demoSite.set({ notice: { message: 'Somebody has won' } })
    await expect(notification(page)).toContainText('Somebody has won', { timeout: 1000 })
  }).toPass()
})
