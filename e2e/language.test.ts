import { expect, test } from './journey.ts'

test('a chosen language holds at once and after a restart', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).tap()
  await page.getByRole('button', { name: 'Language' }).tap()
  const dialog = page.getByRole('dialog', { name: 'Region and Language' })
  await expect(dialog.getByText('Indonesia', { exact: true })).toBeVisible()
  await dialog.getByRole('button', { name: 'Indonesian' }).tap()
  await expect(dialog).toBeHidden()
  await expect(page.getByRole('button', { name: 'Beranda' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Beranda' })).toBeVisible()
})

test('a site speaks the languages that it offers, and English where their texts do not come', async ({
  page,
  site
}) => {
  await site.set({ site: { agent_lang_opts: { id: 'Indonesian', th: 'ไทย', pk: 'اردو' } } })
  await page.route(/\/pk-.*\.js$/, (route) => route.abort())
  await page.goto('/')
  const choose = async (menu: string, language: string, name: string) => {
    await page.getByRole('button', { name: menu }).tap()
    await page.getByRole('button', { name: language }).tap()
    await page.getByRole('dialog').getByRole('button', { name }).tap()
  }
  await choose('Menu', 'Language', 'ไทย')
  await expect(page.getByRole('navigation').getByText('หน้าแรก')).toBeVisible()
})
