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

test('the games of a studio go on down to the last one, and a filter begins at the top', async ({ page }) => {
  await page.goto('/#/slots')
  await page.getByRole('button', { name: 'Lumina Play' }).click()
  await expect(page.getByRole('button', { name: 'Starlight Koi' })).toBeVisible()
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await expect(page.getByRole('button', { name: 'Saffron Voyage' })).toBeInViewport()
  await page.getByRole('tab', { name: 'Top' }).click()
  await expect(page.getByRole('button', { name: 'Coral Kingdom' })).toBeInViewport()
})

for (const analytics of [true, false]) {
  test(`a launch that fails is told, and ${analytics ? '' : 'not '}reported`, async ({ page, site, baseURL }) => {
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
      route: `${baseURL}/sports/final-whistle`,
      message,
      app_version: '1.0.0'
    }
    await expect.poll(() => reports).toEqual(analytics ? [new URLSearchParams(report).toString()] : [])
  })
}

test('a player finds a game by search, plays, wins, and comes back to the new balance', async ({ page, site }) => {
  await site.signIn()
  await site.set({ luck: 'win' })
  await page.goto('/#/slots')
  await expect(page.getByText('IDR 2,450,000.00')).toBeVisible()
  await page.getByRole('button', { name: 'Lumina Play' }).click()
  await page.getByRole('button', { name: 'Search' }).click()
  await page.getByRole('searchbox').fill('hatch')
  await expect(page.getByRole('button', { name: 'Starlight Koi' })).toBeHidden()
  await page.getByRole('button', { name: 'Dragon Hatchery' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()

  const game = page.frameLocator('iframe[title="Dragon Hatchery"]')
  await game.getByRole('button', { name: 'Spin' }).click()
  await expect(game.getByText('You win')).toBeVisible()
  const balance = await game.locator('#balance').innerText()
  expect(balance).not.toBe('2,450,000')

  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'cancel' }).click()
  await expect(game.getByRole('button', { name: 'Spin' })).toBeVisible()
  await page.getByRole('button', { name: 'Close', exact: true }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect(page.getByText(`IDR ${balance}.00`)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Dragon Hatchery' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Starlight Koi' })).toBeHidden()
})
