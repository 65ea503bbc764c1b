import { expect, test } from './journey.ts'

test('the jackpot and the winners change while they are in view, but not with reduced motion', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await page.goto('/')
  const jackpot = page.getByRole('region', { name: 'Jackpot' })
  await jackpot.scrollIntoViewIfNeeded()
  const amount = async () => Number((await jackpot.innerText()).match(/[\d,]{5,}/)?.[0].replaceAll(',', ''))
  await expect.poll(amount).toBeGreaterThan(1_000_000)
  const first = await amount()
  await expect.poll(amount).toBeGreaterThan(first)

  const winners = page.getByText(/\w+\*\*\*\w/)
  await winners.first().scrollIntoViewIfNeeded()
  const newest = await winners.first().innerText()
  await expect.poll(() => winners.first().innerText()).not.toBe(newest)

  await page.emulateMedia({ reducedMotion: 'reduce' })
  const last = await amount()
  await page.waitForTimeout(2500)
  expect(await amount()).toBe(last)
})

test('after "too many requests", the jackpot waits before it loads again', async ({ page }) => {
  let requests = 0
  await page.route('**/getPokerJackpotAmt', (route) => {
    requests += 1
    return requests < 3 ? route.fulfill({ json: { message: 'Too Many Requests,Please Slow Down' } }) : route.continue()
  })
  await page.clock.install()
  await page.goto('/')
  const jackpot = page.getByRole('region', { name: 'Jackpot' })
  await jackpot.scrollIntoViewIfNeeded()
  await expect.poll(() => requests).toBe(1)
  // The installed clock also runs by itself.
  await page.clock.runFor(2000)
  expect(requests).toBe(1)
  // The wait starts when the app has read the response, which can be late on a slow machine.
  const countAfterSecond = async () => {
    await page.clock.runFor(1000)
    return requests
  }
  await expect.poll(countAfterSecond).toBe(2)
  // The wait continues on other pages, but the jackpot is only loaded on the home page.
  await page.getByRole('navigation', { name: 'Games' }).getByRole('button', { name: 'Sports' }).click()
  await expect(page.getByRole('main', { name: 'Sports' })).toBeVisible()
  await page.clock.runFor(20_000)
  expect(requests).toBe(2)
  await page.goBack()
  await jackpot.scrollIntoViewIfNeeded()
  await expect.poll(() => requests).toBe(3)
  await expect(jackpot).toContainText(/IDR\s+[\d,]{9,}/)
})

for (const [merchant, totals, online] of [
  ['vesk', { total_users: 1000, ttl_deposit: 5000 }, '300'],
  ['vesk', { total_users: 1000 }, undefined],
  ['tavrin', {}, '20,540']
] as const) {
  test(`${merchant} shows ${online ?? 'no'} players online if the site sends ${JSON.stringify(totals)}`, async ({
    page,
    demoSite
  }) => {
    await demoSite.set({ look: `${merchant}/0` })
    await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: totals } }))
    await page.goto('/')
    await expect(page.getByText('24/7 Support').first()).toBeAttached()
    const counter = page.getByRole('listitem').filter({ hasText: 'Online' })
    if (online) await expect(counter).toContainText(online)
    else await expect(counter).toHaveCount(0)
  })
}

test('a player opens all lottery results from the home page, and can try again if they fail to load', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ look: 'pellam/0' })
  await page.goto('/')
  await page.route('**/togel-result', (route) => route.fulfill({ status: 503, json: { message: 'Busy' } }), {
    times: 1
  })
  await page.getByRole('button', { name: 'View More' }).first().click()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('heading', { name: 'Danau Biru' }).first()).toBeVisible()
})

test('the last deposits and withdrawals move past below the average times', async ({ page, demoSite }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await demoSite.set({ look: 'merriton/0' })
  await page.goto('/')
  const entries = page.getByRole('region', { name: 'Latest transactions' }).getByRole('listitem')
  await entries.first().scrollIntoViewIfNeeded()
  await expect(entries.nth(0)).toContainText('Deposit')
  await expect(entries.nth(1)).toContainText('Withdrawal')
  // There is room for two at a time.
  await expect(entries.nth(2)).toBeInViewport({ ratio: 1 })
})
