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
  await page.clock.runFor(5000)
  expect(asked).toBe(2)
  await expect.poll(goOn).toBe(3)
  await expect(jackpot).toContainText(/IDR\s+[\d,]{9,}/)
})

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
