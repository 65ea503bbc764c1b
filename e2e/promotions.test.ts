import { closeAlert, expect, test } from './journey.ts'

test('a banner opens its promotion, and the tabs filter the list', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Welcome bonus' }).first().click()
  await expect(page.getByRole('dialog', { name: 'Welcome Bonus 100%' })).toContainText('No time limit')
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Daily Bonus' }).click()
  const promotion = page.getByRole('dialog', { name: 'Daily Bonus 10%' })
  await expect(promotion.getByText('1 year 1 month 5 days 5 hours')).toBeVisible()
  await expect(promotion.getByText('Turnover 5x, all games count.')).toBeVisible()
  await promotion.getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('button', { name: 'Slot Bonus 20%' })).toBeVisible()

  await page.getByRole('tab', { name: 'Sports' }).click()
  await expect(page.getByRole('button', { name: 'Correct Score Weekend' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Slot Bonus 20%' })).toBeHidden()
})

test('each promotion can be opened, even if the site sends no ids', async ({ page }) => {
  const banners = ['First', 'Second'].map((name) => ({ name, filterTypes: 'Slot' }))
  await page.route('**/promotion', (route) => route.fulfill({ json: { data: { banners } } }))
  await page.goto('/#/promotions')
  await page.getByRole('button', { name: 'Second' }).click()
  await expect(page.getByRole('dialog', { name: 'Second' })).toBeVisible()
})

test('a player checks a bonus code, takes the bonus and sees its progress', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/myPromotion')
  await expect(page.getByText('You have no promotion at the moment.')).toBeVisible()
  await page.getByRole('tab', { name: 'My bonus' }).click()
  const code = page.getByRole('textbox', { name: 'Bonus code' })
  await code.fill('RAMADAN')
  await page.getByRole('button', { name: 'Check code' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('This bonus is over.')
  await closeAlert(page)

  await code.fill('tahunbaru')
  await page.getByRole('button', { name: 'Check code' }).click()
  await expect(page.getByRole('heading', { name: 'New Year Bonus' })).toBeVisible()
  await page.getByRole('button', { name: 'Take the bonus' }).dblclick()
  await expect(page.getByText('IDR 2,500,000.00')).toBeVisible()
  await expect(page.getByRole('progressbar', { name: 'Bonus progress' })).toHaveText('0%')
  await expect(code).toBeHidden()

  await page.getByRole('button', { name: 'Bonus history' }).click()
  await expect(page.getByRole('dialog')).toContainText('New Year Bonus')
  await page.keyboard.press('Escape')
  await demoSite.set({ playThrough: true })
  await page.getByRole('tab', { name: 'My turnover' }).click()
  await expect(page.getByRole('progressbar')).toHaveText('100%')
})
