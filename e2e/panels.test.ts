import { expect, test } from './journey.ts'

test('the jackpot climbs and winners pass by while the player looks, unless the phone asks for calm', async ({
  page
}) => {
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

test('a site that refuses to name the jackpot is asked again only after a while', async ({ page }) => {
  let asked = 0
  await page.route('**/getPokerJackpotAmt', (route) => {
    asked += 1
    return asked < 3 ? route.fulfill({ json: { message: 'Too Many Requests,Please Slow Down' } }) : route.continue()
  })
  await page.clock.install()
  await page.goto('/')
  const jackpot = page.getByRole('region', { name: 'Jackpot' })
  await jackpot.scrollIntoViewIfNeeded()
  await expect.poll(() => asked).toBe(1)
  // The clock also runs by itself.
  await page.clock.runFor(2000)
  expect(asked).toBe(1)
  // The wait begins when the app has read the answer, which a busy machine may do late.
  const goOn = async () => {
    await page.clock.runFor(1000)
    return asked
  }
  await expect.poll(goOn).toBe(2)
  // The wait goes on while the player is elsewhere, but nothing is asked there.
  await page.getByRole('navigation', { name: 'Games' }).getByRole('button', { name: 'Sports' }).click()
  await expect(page.getByRole('button', { name: 'Final Whistle' })).toBeVisible()
  await page.clock.runFor(20_000)
  expect(asked).toBe(2)
  await page.goBack()
  await jackpot.scrollIntoViewIfNeeded()
  await expect.poll(() => asked).toBe(3)
  await expect(jackpot).toContainText(/IDR\s+[\d,]{9,}/)
})

for (const [merchant, said, online] of [
  ['vesk', { total_users: 1000, ttl_deposit: 5000 }, '300'],
  ['vesk', { total_users: 1000 }, undefined],
  ['tavrin', {}, '20,540']
] as const) {
  test(`${merchant} counts ${online ?? 'no'} players online where the site says ${JSON.stringify(said)}`, async ({
    page,
    site
  }) => {
    await site.set({ look: `${merchant}/0` })
    await page.route('**/getHomeView', (route) => route.fulfill({ json: { data: said } }))
    await page.goto('/')
    await expect(page.getByText('24/7 Support').first()).toBeAttached()
    const counter = page.getByRole('listitem').filter({ hasText: 'Online' })
    if (online) await expect(counter).toContainText(online)
    else await expect(counter).toHaveCount(0)
  })
}

test('a player goes from the newest lottery results to all of them, also when the first try fails', async ({
  page,
  site
}) => {
  await site.set({ look: 'pellam/0' })
  await page.goto('/')
  await page.route('**/togel-result', (route) => route.fulfill({ status: 503, json: { message: 'Busy' } }), {
    times: 1
  })
  await page.getByRole('button', { name: 'View More' }).first().click()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('heading', { name: 'Danau Biru' }).first()).toBeVisible()
})
