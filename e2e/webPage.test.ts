import { expect, test } from './journey.ts'

test('a player follows links on an external page inside the app, and returns by closing it', async ({ page, site }) => {
  await site.set({
    site: {
      website_settings: { isOnCustomMenu2: 1 },
      website_contents: {
        custom_menu2_title: 'About',
        custom_menu2_logo: 'menu-event.png',
        custom_menu2_url: '/pages/about'
      }
    }
  })
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('button', { name: 'About' }).tap()
  const frame = page.frameLocator('iframe[title="About"]')
  await frame.getByRole('link', { name: 'Our licence' }).tap()
  await expect(frame.getByRole('heading', { name: 'Licence' })).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('region', { name: 'About' })).toHaveCount(0)
  await expect(page).toHaveURL(/#\/home$/)
})
