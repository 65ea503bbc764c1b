import { closeAlert, expect, test } from './journey.ts'

test('a visitor browses the games and has to sign in to play', async ({ page }) => {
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

test('a game under maintenance and a blocked one show a message', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Speed Roulette' }).click()
  await expect(page.getByText('This game is under maintenance')).toBeVisible()
  await closeAlert(page)
  await page.getByRole('button', { name: 'Grand Roulette' }).click()
  await expect(page.getByText('This game is not available for your account.')).toBeVisible()
})

test('one game, studio or prize draw under maintenance does not close the site', async ({ page, demoSite }) => {
  const message = 'Royal Baccarat is under maintenance'
  await demoSite.signIn()
  await page.route('**/subGameLaunch*', (route) => route.fulfill({ status: 500, json: { message } }))
  await page.goto('/#/casino')
  await page.getByRole('button', { name: 'Royal Baccarat' }).click()
  await page.getByRole('button', { name: 'Play now' }).click()
  await expect(page.getByRole('alertdialog')).toContainText(message)
  await closeAlert(page)
  await page.route('**/slots/*', (route) => route.fulfill({ json: { message: 'Jade Orbit is closed.', data: {} } }))
  await page.goto('/#/slotStudios')
  await page.getByRole('button', { name: 'Jade Orbit' }).click()
  await expect(page.getByText('Jade Orbit is closed.')).toBeVisible()
  const closed = 'The lucky draw is under maintenance'
  await page.route('**/ajaxTicketInfo*', (route) => route.fulfill({ status: 500, json: { message: closed } }))
  await page.goto('/#/luckyDraw')
  await expect(page.getByText(closed)).toBeVisible()
})

test('a player scrolls to the last game of a studio, and a filter shows its first game', async ({ page }) => {
  await page.goto('/#/slots')
  await page.getByRole('button', { name: 'Lumina Play' }).click()
  await expect(page.getByRole('button', { name: 'Starlight Koi' })).toBeVisible()
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await expect(page.getByRole('button', { name: 'Saffron Voyage' })).toBeInViewport()
  await page.getByRole('tab', { name: 'Top' }).click()
  await expect(page.getByRole('button', { name: 'Coral Kingdom' })).toBeInViewport()
})

test('a double tap opens a single game', async ({ page, demoSite }) => {
  let launches = 0
  await page.route('**/sports/goalmouth', async (route) => {
    launches += 1
    await new Promise((resolve) => setTimeout(resolve, 500))
    await route.continue()
  })
  await demoSite.signIn()
  await page.goto('/')
  const category = page.getByRole('button', { name: 'Sports', exact: true })
  // Until the page has settled.
  await category.tap({ trial: true })
  // The second tap comes as soon as the new page has a game.
  await page.evaluate(() =>
    new MutationObserver((_, observer) => {
      const game = document.querySelector('h1 ~ * [data-caption]')?.getBoundingClientRect()
      if (!game) return
      observer.disconnect()
      document
        .elementFromPoint(game.x + 20, game.y + 20)
        ?.closest('button')
        ?.click()
    }).observe(document, { childList: true, subtree: true })
  )
  await category.tap()
  await page.getByRole('main', { name: 'Sports' }).getByRole('button', { name: 'Goalmouth' }).dblclick()
  await expect(page.locator('iframe[title="Goalmouth"]')).toBeVisible()
  expect(launches).toBe(1)

  await page.goto('/#/casino')
  await page.reload()
  await page.getByRole('button', { name: 'Royal Baccarat' }).dblclick()
  await page.getByRole('dialog', { name: 'Royal Baccarat' }).getByRole('button', { name: 'Play now' }).click()
  await expect(page.locator('iframe[title="Royal Baccarat"]')).toBeVisible()
})

test('a studio shows each game once, and under the right tabs', async ({ page }) => {
  const game = (Name: string, ...FilterTypes: string[]) => ({ ID: Name, Name, FilterTypes })
  const Slots = [game('Koi', 'New'), game('Koi', 'New'), game('Tiger', 'Top'), game('Lotus')]
  const list = { Slots, GameFilterTypes: ['ALL', 'New', 'Top'] }
  await page.route('**/slots/lumina-play', (route) => route.fulfill({ json: { data: { data: list } } }))
  await page.goto('/#/slotStudios')
  const games = page.getByRole('button', { name: /^(Koi|Tiger|Lotus)$/ })
  await expect(games).toHaveText(['Koi', 'Tiger', 'Lotus'])
  for (const [tab, names] of Object.entries({ Top: ['Tiger'], New: ['Koi'], All: ['Koi', 'Tiger', 'Lotus'] })) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(games).toHaveText(names)
  }
  await page.getByRole('button', { name: 'Filter' }).click()
  await expect(page.getByRole('radio')).toHaveCount(3)
})

test('a studio without a list opens its lobby, and a studio where the player has no account shows a message', async ({
  page,
  demoSite,
  baseURL
}) => {
  const studio = (name: string) => ({ display_name: name, game_code: name, brand_slug: name, category: 'slots' })
  const slots = { a: studio('sugarbyte'), b: studio('jade-orbit'), c: { ...studio('simpleplay'), has_demo: true } }
  await demoSite.set({ site: { games_data: { slots } } })
  const lobby = { GameUrlSrc: `${baseURL}/arcade/reels` }
  await page.route('**/getGameViewByID', (route) => route.fulfill({ json: { data: lobby } }))
  let checks = 0
  await page.route('**/getPGIDs', (route) => {
    checks += 1
    return route.fulfill({ json: { data: checks === 1 ? [3, 5] : [0] } })
  })
  let lists = 0
  await page.route('**/slots/*', (route) => {
    lists += 1
    return route.continue()
  })
  await demoSite.signIn()
  await page.goto('/#/slotStudios')
  await page.getByRole('button', { name: 'jade-orbit' }).click()
  await expect(page.getByText('You cannot play at this studio yet.')).toBeVisible()
  expect(lists).toBe(1)
  await page.getByRole('button', { name: 'sugarbyte' }).click()
  await expect(page.getByRole('searchbox').or(page.getByRole('button', { name: 'Search' }))).toBeVisible()
  expect(checks).toBe(2)
  await page.getByRole('button', { name: 'simpleplay' }).click()
  await expect(page.locator('iframe[title="simpleplay"]')).toBeVisible()
})

for (const analytics of [true, false]) {
  test(`a game that does not start shows a message and is ${analytics ? '' : 'not '}reported`, async ({
    page,
    demoSite,
    baseURL
  }) => {
    const reports: (string | null)[] = []
    await page.route('**/update/*', async (route) => {
      const response = await route.fetch()
      await route.fulfill({ json: { ...(await response.json()), analytics } })
    })
    await page.route('**/report-error.php', (route) => {
      reports.push(route.request().postData())
      return route.fulfill({ body: '' })
    })
    await demoSite.signIn()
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

test('a player searches a game, wins, and returns to the list with the new balance', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await demoSite.set({ luck: 'win' })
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
  await page.evaluate(() => history.back())
  await page.getByRole('button', { name: 'Yes' }).click()
  await expect(page.getByText(`IDR ${balance}.00`)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Dragon Hatchery' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Starlight Koi' })).toBeHidden()
})
