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
