import { expect, test } from './journey.ts'

test('customer service answers inside the app', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Live chat' }).tap()
  const choices = page.getByRole('dialog', { name: 'Live chat' })
  await expect(choices.getByRole('button')).toHaveText(['Live chat', 'WhatsApp', 'Telegram'])
  await choices.getByRole('button', { name: 'Live chat' }).tap()

  const chat = page.frameLocator('iframe[title="Live chat"]')
  await chat.getByLabel('Your message').fill('How long does a deposit take?')
  await chat.getByRole('button', { name: 'Send' }).tap()
  await expect(chat.getByText('A deposit takes about a minute.')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
})

test('a site without a bottom bar has the chat on a button, and says when there is none', async ({ page, site }) => {
  await site.set({ site: { website_settings: { isMobileBottomBar: '0', chatUrl: '' } } })
  await page.goto('/')
  await page.getByRole('button', { name: 'Live chat' }).tap()
  await expect(page.getByText('Contact information for Live chat is not available.')).toBeVisible()
})
