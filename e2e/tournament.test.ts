import { expect, test } from './journey.ts'

test('a player compares the odds of a match and bets with a bookmaker', async ({ page, demoSite }) => {
  await demoSite.set({ tournament: 'open' })
  await demoSite.signIn()
  await page.goto('/')
  await page.getByRole('navigation', { name: 'Games' }).getByRole('button', { name: 'World Cup' }).click()
  await page.getByRole('tab', { name: 'Upcoming' }).click()
  const match = page.getByRole('list', { name: 'Match Schedule' }).getByRole('button')
  await match.nth(1).click()
  await expect(match.nth(1)).toHaveAttribute('aria-pressed', 'true')

  const odds = page.getByRole('region', { name: 'Odds compared' })
  const price = odds.getByRole('button', { name: /^Arena Sportsbook, 1: \d/ })
  // One bookmaker takes no bets on a tie, and another has no odds.
  await expect(odds.getByRole('button', { name: /^Goalmouth, / })).toHaveCount(2)
  await expect(odds.getByRole('listitem')).toHaveCount(2)
  await page.route('**/fifa/odds/**', (route) => route.fulfill({ status: 500, json: {} }))
  await match.nth(1).click()
  await expect(page.getByText('No odds for this match')).toBeVisible()
  await page.unroute('**/fifa/odds/**')
  await match.nth(1).click()
  await price.click()
  await expect(page.getByRole('region', { name: 'Arena Sportsbook' }).locator('iframe')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()

  // A price that has changed is loaded again, so that the next tap works, also with an address without "https://".
  const oldPrice = (await price.textContent()) ?? ''
  await page.route('**/fifa/open-bet', async (route) => {
    if (route.request().postDataJSON().value === oldPrice)
      return route.fulfill({ json: { message: 'The price has changed.', data: { launch_url: '' } } })
    await route.fulfill({ json: { data: { launch_url: 'sport.example/bet' } } })
  })
  await page.route('**/fifa/odds/**', async (route) => {
    const body = await (await route.fetch()).text()
    await route.fulfill({ contentType: 'application/json', body: body.replaceAll(`"${oldPrice}"`, '"7.77"') })
  })
  await price.click()
  await expect(page.getByText('The price has changed.')).toBeVisible()
  await page.getByRole('button', { name: 'Arena Sportsbook, 1: 7.77' }).click()
  await expect(page.locator('iframe[src="https://sport.example/bet"]')).toBeVisible()
  await page.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Yes' }).click()
  await page.unrouteAll()

  await page.getByRole('tab', { name: 'Ended' }).click()
  await price.click()
  await expect(page.getByText('Bets on this match are closed.')).toBeVisible()

  await page.getByRole('button', { name: 'Standings' }).click()
  await expect(page.getByText('Group stage · 4 groups · 16 teams')).toBeVisible()
  await expect(page.getByRole('table', { name: 'Group A' }).getByRole('row', { name: /Argentina/ })).toBeVisible()
})

test('only the frame with the scores can request a session', async ({ page }) => {
  let sessions = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/tournament/session')) sessions += 1
  })
  await page.goto('/#/tournament')
  const scores = page.frameLocator('iframe[title=Scores]')
  await page.getByRole('heading', { name: 'Scores' }).scrollIntoViewIfNeeded()
  await expect(scores.getByRole('row').first()).toContainText(/\d : \d/)
  expect(sessions).toBe(1)
  await page.evaluate(() => window.postMessage({ type: 'TALLYRA_WORLDCUP_TOKEN_REQUIRED' }, '*'))
  await scores.locator('body').evaluate(() => {
    parent.postMessage('TALLYRA_WORLDCUP_TOKEN_REQUIRED', '*')
    parent.postMessage(null, '*')
    parent.postMessage({ type: 'SOMETHING_ELSE' }, '*')
  })
  await page.waitForTimeout(300)
  expect(sessions).toBe(1)
})

test('scores that do not allow frames open as a page', async ({ page }) => {
  await page.clock.install()
  await page.route('**/pages/scores', async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, headers: { ...response.headers(), 'X-Frame-Options': 'DENY' } })
  })
  await page.goto('/#/tournament')
  await page.getByRole('heading', { name: 'Scores' }).scrollIntoViewIfNeeded()
  await expect(async () => {
    await page.clock.runFor(7000)
    await expect(page.getByText('The scores cannot be shown here.')).toBeVisible({ timeout: 500 })
  }).toPass()
  await page.getByRole('button', { name: 'Open as a page' }).click()
  await expect(page.getByRole('region', { name: 'Scores' })).toBeVisible()
})

test('a tournament that failed to load can be loaded again', async ({ page }) => {
  const responses = [
    { status: 500, json: { message: 'No matches today.' } },
    { json: null },
    { json: [] },
    { body: '<html>' }
  ]
  for (const response of responses) {
    await page.route(/fifa(\/matches)?$/, (route) => route.fulfill(response))
    for (const [name, title] of Object.entries({ groupStage: 'Group stage', tournament: 'World Cup' })) {
      const loaded = page.waitForResponse(/fifa(\/matches)?$/)
      await page.goto(`/#/${name}`)
      await loaded
      const main = page.getByRole('main', { name: title })
      await expect(main.getByRole('button', { name: 'Try again' })).toBeVisible()
    }
  }
})

test('matches without teams, times or odds appear in the list', async ({ page }) => {
  const matches = [
    { match_no: 1, is_live: true, status_name: 'live', home_team: null, away_team: 'nobody' },
    'no match',
    {
      utc_date_time: 'soon',
      status_name: 'Postponed',
      home_team: { abbreviation: 'IND', short_club_name: 'A/B' },
      away_team: { name: 'C' }
    }
  ]
  const data = {
    match_schedule: matches,
    providers: { one: 'One', two: 2 },
    markets: { '1x2': '1X2' },
    iframe_url: 'javascript:alert(1)'
  }
  await page.route('**/fifa/matches', (route) => route.fulfill({ json: { data } }))
  const requests: string[] = []
  await page.route('**/fifa/odds/**', (route) => {
    requests.push(route.request().url())
    return route.request().url().includes('/one/')
      ? route.fulfill({ json: { data: { '1x2': { away: { display_value: 4.1 }, home: {}, tie: 'none' } } } })
      : route.fulfill({ body: '<html>' })
  })
  await page.goto('/#/tournament')
  const match = page.getByRole('list', { name: 'Match Schedule' }).getByRole('button')
  await expect(match).toHaveCount(2)
  await expect(page.getByText('No odds for this match')).toBeVisible()
  // Without known teams, no odds are loaded.
  expect(requests).toEqual([])
  await match.last().click()
  await expect(match.last()).toContainText('Postponed')
  await expect(page.getByRole('button', { name: 'One, 2: 4.1' })).toBeVisible()
  await expect(page.locator('iframe')).toHaveCount(0)
  await page.getByRole('button', { name: 'One, 2: 4.1' }).click()
  await expect(page.getByRole('alertdialog')).toContainText('Please login to continue')
})
