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

test('closed and blocked games say so', async ({ page, site }) => {
  await site.signIn()
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Speed Roulette' }).click()
  await expect(page.getByText('This game is under maintenance')).toBeVisible()
  await page.getByRole('button', { name: 'Ok' }).click()
  await page.getByRole('button', { name: 'Grand Roulette' }).click()
  await expect(page.getByText('This game is not available for your account.')).toBeVisible()
})

for (const analytics of [true, false]) {
  test(`a launch that fails is told, and ${analytics ? '' : 'not '}reported`, async ({ page, site }) => {
    const reports: (string | null)[] = []
    await page.route('**/update/*', async (route) => {
      const answer = await route.fetch()
      await route.fulfill({ json: { ...(await answer.json()), analytics } })
    })
    await page.route('**/report-error.php', (route) => {
      reports.push(route.request().postData())
      return route.fulfill({ body: '' })
    })
    await site.signIn()
    await page.goto('/#/sports')
    await page.getByRole('button', { name: 'Final Whistle' }).click()
    await expect(page.getByText('The game provider does not answer.')).toBeVisible()
    const message = 'other category::sports::final-whistle::Game Launch Issue--1.0.0'
    const report = {
      error_code: '520',
      agent_code: 'DEMOAAA',
      route: 'sports/final-whistle',
      message,
      app_version: '1.0.0'
    }
    await expect.poll(() => reports).toEqual(analytics ? [new URLSearchParams(report).toString()] : [])
  })
}
