import { expect, test } from './journey.ts'

const hostile = `<h1>Festival of lights</h1>
<script>document.documentElement.dataset.harmed = 'script'</script>
<img src="x" onerror="document.documentElement.dataset.harmed = 'handler'">
<form action="/logout"><input name="password"><button>Sign in again</button></form>
<p>Come tonight<b>!</p>
<svg viewBox="0 0 99 20"><a xlink:href="https://elsewhere.example"><text y="15">Spin</text></a></svg>
<a href="intent://steal#Intent;end">Claim</a> <a href="javascript:document.documentElement.dataset.harmed = 'link'">Win</a>`

test('a page and a link that the site adds to the menu open, and their scripts do not run', async ({
  page,
  demoSite
}) => {
  await demoSite.set({
    site: {
      website_settings: { isOnCustomMenu: 1, custom_menu_title: 'Festival', isOnCustomMenu2: 1 },
      website_contents: {
        custom_menu_logo: 'menu-event.png',
        custom_menu_mobile: hostile,
        custom_menu2_title: 'Shop',
        custom_menu2_logo: 'menu-event.png',
        custom_menu2_url: '/pages/shop'
      }
    }
  })
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('button', { name: 'Festival' }).tap()
  await expect(page.getByRole('main', { name: 'Festival' })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Festival of lights' })).toBeVisible()
  await expect(page.getByText('Come tonight!')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Sign in again' })).toHaveCount(0)
  await page.getByText('Claim').tap()
  await expect(page.getByText('This link cannot be opened here.')).toBeVisible()
  await page.getByText('Win', { exact: true }).tap()
  await expect(page.locator('html[data-harmed]')).toHaveCount(0)
  await expect(page).toHaveURL(/#\/customPage$/)
  await page.getByText('Spin', { exact: true }).tap()
  await expect(page.getByRole('region', { name: 'DemoPlay' })).toBeVisible()
})

test('the content of a custom page cannot cover the buttons of the app', async ({ page, demoSite }) => {
  const cover = 'position: fixed !important; inset: 0 !important; contain: none !important; z-index: 99 !important'
  const html = `<style>:host { ${cover} }</style><p style="${cover}">Come tonight!</p>`
  await demoSite.set({ site: { website_contents: { custom_menu_logo: 'menu-event.png', custom_menu_mobile: html } } })
  await page.goto('/#/customPage')
  await expect(page.getByText('Come tonight!')).toBeAttached()
  await page.getByRole('navigation', { name: 'Quick menu' }).getByRole('button', { name: 'Home' }).tap()
  await expect(page).toHaveURL(/#\/home$/)
})
