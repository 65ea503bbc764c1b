import { expect, test } from './journey.ts'

test('a visitor looks around, tries a game, and is asked to sign in to play', async ({ page }) => {
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await expect(page.getByText('Please login to continue')).toBeVisible()
  await page.keyboard.press('Escape')

  await page.goto('/#/slots')
  await page.reload()
  await page.getByRole('button', { name: 'Sugarbyte' }).click()
  await page.getByRole('button', { name: 'Spice Market' }).click()
  const card = page.getByRole('dialog', { name: 'Spice Market' })
  await expect(card.getByText('Sugarbyte')).toBeVisible()
  await card.getByRole('button', { name: 'Play now' }).click()
  await expect(page.getByText('Please login to continue')).toBeVisible()
})
