import { clickInFrame, expect, test } from './journey.ts'

test('a visitor chats with customer service inside the app', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Live chat', exact: true }).tap()
  const choices = page.getByRole('dialog', { name: 'Live chat' })
  await expect(choices.getByRole('button')).toHaveText(['Live chat', 'WhatsApp', 'Telegram', 'Close'])
  await choices.getByRole('button', { name: 'Live chat' }).tap()

  const chat = page.frameLocator('iframe[title="Live chat"]')
  await chat.getByLabel('Your message').fill('How long does a deposit take?')
  await clickInFrame(page, 'Send')
  await expect(chat.getByText('A deposit takes about a minute.')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
})

test('a site without a bottom bar has a chat button, which shows a message if there is no chat', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ site: { website_settings: { isMobileBottomBar: '0', chatUrl: '' } } })
  await page.clock.install()
  await page.goto('/')
  const chat = page.getByRole('button', { name: 'Live chat' })
  await expect(chat).toBeVisible()
  // The message disappears by itself, which a slow machine would miss.
  await page.clock.pauseAt(Date.now() + 60_000)
  await chat.tap()
  await expect(page.getByText('Contact information for Live chat is not available.')).toBeVisible()
})

test('a visitor can chat with customer service while the site is closed', async ({ page, demoSite }) => {
  await page.goto('/')
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
  // The app saves the site record a moment after the start.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('site') ?? '')).toContain('chatUrl')
  await demoSite.set({ situation: 'maintenance' })
  await page.reload()
  await expect(page.getByRole('heading', { name: 'We will be back soon' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'WhatsApp' })).toBeVisible()
  await page.getByRole('button', { name: 'Live chat' }).tap()
  await expect(page.frameLocator('iframe[title="Live chat"]').getByText('How can I help you?')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('button', { name: 'Retry' })).toBeVisible()
})
