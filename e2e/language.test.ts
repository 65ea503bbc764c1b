import { expect, test } from './journey.ts'

test('a player chooses a language, and the app keeps it after a restart', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('button', { name: 'Language' }).tap()
  const dialog = page.getByRole('dialog', { name: 'Region and Language' })
  await expect(dialog.getByText('Indonesia', { exact: true })).toBeVisible()
  // The menu opens even if it is tapped while the dialog is still closing.
  await page.evaluate(() => {
    const buttons = [...document.querySelectorAll('button')]
    for (const name of ['Close', 'Menu']) buttons.find(({ textContent }) => textContent === name)?.click()
  })
  await page.getByRole('button', { name: 'Language' }).tap()
  await dialog.getByRole('button', { name: 'Indonesian' }).tap()
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('button', { name: 'Beranda' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Beranda' })).toBeVisible()
})

test('a player can choose each language of the site, and sees English if its texts fail to load', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ site: { agent_lang_opts: { en: 'English', th: 'ไทย', kh: 'ខ្មែរ', pk: 'اردو' } } })
  await page.route(/\/pk-.*\.js$/, (route) => route.abort())
  await page.goto('/')
  const choose = async (menu: string, language: string, name: string) => {
    await page.getByRole('button', { name: menu }).tap()
    await page.getByRole('button', { name: language }).tap()
    await page.getByRole('dialog').getByRole('button', { name }).tap()
  }
  await choose('Menu', 'Language', 'ไทย')
  await expect(page.getByRole('navigation').getByText('หน้าแรก')).toBeVisible()
  await choose('เมนู', 'ภาษา', 'ខ្មែរ')
  await expect(page.getByRole('navigation').getByText('ទំព័រដើម')).toBeVisible()
  await expect(page.locator('html')).toHaveAttribute('lang', 'km')
  await choose('ម៉ឺនុយ', 'ភាសា', 'اردو')
  await expect(page.getByRole('navigation').getByText('Home')).toBeVisible()
})

test('in Urdu, the page and the menu run from right to left', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'pellam/0', site: { agent_lang_opts: { en: 'English', pk: 'اردو' } } })
  await page.addInitScript(() => localStorage.setItem('Language', JSON.stringify({ code: 'pk', name: 'اردو' })))
  await page.goto('/')
  const first = page
    .locator('main section[aria-roledescription=carousel]:has(article) li:not([aria-hidden]) > *')
    .first()
  const start = async () => {
    const box = await first.boundingBox()
    return Math.round((box?.x ?? 0) + (box?.width ?? 0))
  }
  // On a busy computer, this row of the home page takes long.
  await first.waitFor()
  await expect.poll(start).toBe(344)
  await page.locator('header button').first().tap()
  const menu = page.getByRole('dialog')
  await expect.poll(async () => (await menu.boundingBox())?.x).toBe(272)
})
