import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { gzipSync } from 'node:zlib'
import { type Browser, chromium, type Locator, type Page } from '@playwright/test'
import { build } from 'vite'
import { demoPassword } from '../demo-site/players.ts'
import { findChromium } from './chromium.ts'

// Measures the production build against the budget, at four times slowed processor. A ratio up to 1 is within it.

const runs = 9
const port = 4199
const phone = { viewport: { width: 360, height: 800 }, hasTouch: true, isMobile: true }

await build({ logLevel: 'warn' })
await build({
  logLevel: 'warn',
  build: { outDir: 'dist/bench', emptyOutDir: true, rollupOptions: { input: 'bench/empty.html' } }
})
// In a process of its own: this one is busy with the browser.
const site = spawn('node', ['demo-site/start.ts', '--built'], { env: { ...process.env, PORT: String(port) } })
process.on('exit', () => site.kill())
await once(site.stdout, 'data')
const address = `http://localhost:${port}`
const browser = await chromium.launch({ executablePath: findChromium() })

const size = await firstScreenSize(browser)
const starts = await startRatios(browser)

const results: [what: string, measured: number, budget: number][] = [
  ['first screen, JavaScript in kB compressed', size, 150],
  ['home content, against an empty React page', starts.again, 1.5],
  ['home content on a first start, against the same', starts.first, 2.5],
  ['the next page with its content, against the same', starts.next, 0.25],
  ['longest task while scrolling the home page', await slowest(browser, scrolling), 50],
  ['longest wait for the answer to a tap on a category', await slowest(browser, answering), 100],
  ['longest wait for a letter or a tap among 400 games', await slowest(browser, searching), 100],
  ['longest task while scrolling 5,000 transactions', await slowest(browser, reading), 50]
]

console.log('\nOf the budget:')
for (const [what, measured, budget] of results) {
  const ratio = measured / budget
  console.log(`  ${ratio.toFixed(2)}  ${ratio > 1 ? 'OVER   ' : 'within '} ${what}`)
}
await browser.close()
process.exit(results.some(([, measured, budget]) => measured > budget) ? 1 : 0)

async function newPage(browser: Browser, visited?: string): Promise<Page> {
  const context = await browser.newContext(phone)
  if (visited) {
    const before = await context.newPage()
    await before.goto(visited)
    await before.waitForTimeout(3500)
    await before.close()
  }
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return page
}

/** What has to arrive before the home page shows its games. */
async function firstScreenSize(browser: Browser): Promise<number> {
  const page = await newPage(browser)
  const scripts: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.url().endsWith('.js'))
      scripts.push(
        response.body().then(
          (body) => gzipSync(body).length,
          // Still on its way when the page closed.
          () => 0
        )
      )
  })
  await page.goto(address)
  await page.locator('main img').first().waitFor()
  const sizes = await Promise.all(scripts)
  await page.context().close()
  return sizes.reduce((sum, size) => sum + size, 0) / 1000
}

/** Until the home screen stands, for somebody who has been here before, as at nearly every start, and for a newcomer. */
async function startRatios(browser: Browser): Promise<{ again: number; first: number; next: number }> {
  const times: Record<'empty' | 'again' | 'first' | 'next', number[]> = { empty: [], again: [], first: [], next: [] }
  const empty = `${address}/bench/bench/empty.html`
  const home = 'main img, main button'
  // In turns, so that whatever else the machine does falls on all.
  for (let run = 0; run < runs; run++) {
    times.empty.push(await timeToShow(await newPage(browser, empty), empty, 'main'))
    times.again.push(await timeToShow(await newPage(browser, address), address, home))
    times.first.push(await timeToShow(await newPage(browser), address, home))
    times.next.push(await timeToGoOn(await newPage(browser)))
  }
  const ratio = (measured: number[]) => median(measured) / median(times.empty)
  return { again: ratio(times.again), first: ratio(times.first), next: ratio(times.next) }
}

/** Milliseconds from the start of the page until the first match is on the screen. */
async function timeToShow(page: Page, url: string, selector: string): Promise<number> {
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.querySelector(wanted)) setTimeout(() => performance.mark('shown'))
      else requestAnimationFrame(look)
    }
    look()
  }, selector)
  await page.goto(url)
  // Asking sooner would cost the page time of its own.
  await page.waitForTimeout(3000)
  const milliseconds = await page.evaluate(() => performance.getEntriesByName('shown')[0]?.startTime ?? Number.NaN)
  await page.context().close()
  return milliseconds
}

/** Milliseconds from a tap on the home screen until the games of that category are on the screen. */
async function timeToGoOn(page: Page): Promise<number> {
  await openHome(page)
  await page.evaluate(() => {
    const isThere = () =>
      location.hash === '#/slots' &&
      [...document.querySelectorAll('main li button')].some((one) => one.checkVisibility())
    const look = (from: number) => {
      if (isThere()) setTimeout(() => performance.measure('next', { start: from }))
      else requestAnimationFrame(() => look(from))
    }
    addEventListener('click', ({ timeStamp }) => look(timeStamp), { capture: true, once: true })
  })
  await tap(page, page.locator('[data-category="slots"]').first())
  await page.waitForTimeout(1500)
  const milliseconds = await page.evaluate(() => performance.getEntriesByName('next')[0]?.duration ?? Number.NaN)
  await page.context().close()
  return milliseconds
}

/**
 * Does the same things several times, each time on a new page. What the machine does beside would make the longest of
 * single times a matter of luck, so each thing counts with its middle one.
 */
async function slowest(browser: Browser, round: (page: Page, seen: Seen) => Promise<number[]>): Promise<number> {
  const rounds: number[][] = []
  while (rounds.length < 5) {
    const page = await newPage(browser)
    rounds.push(await round(page, await watch(page)))
    await page.context().close()
  }
  return Math.max(...(rounds[0] ?? []).map((_, thing) => median(rounds.map((times) => times[thing] ?? Number.NaN))))
}

type Seen = (what: 'tasks' | 'answers') => Promise<number>

/** Keeps the longest tasks and answers of a page from now on. Asking for the longest of them starts anew. */
async function watch(page: Page): Promise<Seen> {
  await page.addInitScript(() => {
    const seen = { tasks: [0], answers: [0] }
    Object.assign(window, { seen })
    new PerformanceObserver((list) => seen.tasks.push(...list.getEntries().map((entry) => entry.duration))).observe({
      type: 'longtask'
    })
    new PerformanceObserver((list) => seen.answers.push(...list.getEntries().map((entry) => entry.duration))).observe({
      type: 'event',
      durationThreshold: 16
    } as PerformanceObserverInit)
  })
  return (what) =>
    page.evaluate((name) => {
      const all = (window as unknown as { seen: Record<string, number[]> }).seen[name] ?? []
      const longest = Math.max(...all)
      all.length = 1
      return longest
    }, what)
}

/** Taps without a look at the page just before: that would be part of what is measured. */
async function tap(page: Page, target: Locator): Promise<void> {
  const box = await target.boundingBox()
  if (!box) throw new Error('There is nothing to tap')
  const finger = await page.context().newCDPSession(page)
  await page.waitForTimeout(200)
  await finger.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }]
  })
  // A finger rests that long. Without it the page would still answer the touch when the tap comes.
  await page.waitForTimeout(70)
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

async function scrolling(page: Page, seen: Seen): Promise<number[]> {
  await openHome(page)
  await seen('tasks')
  for (let step = 0; step < 30; step++) {
    await page.mouse.wheel(0, 250)
    await page.waitForTimeout(40)
  }
  return [await seen('tasks')]
}

async function answering(page: Page, seen: Seen): Promise<number[]> {
  await openHome(page)
  const waits: number[] = []
  for (const name of ['slots', 'sports', 'casino']) {
    const category = page.locator(`[data-category="${name}"]`).first()
    await seen('answers')
    await tap(page, category)
    await page.waitForTimeout(700)
    waits.push(await seen('answers'))
    await page.goBack()
    await page.waitForTimeout(500)
  }
  return waits
}

async function openHome(page: Page): Promise<void> {
  await page.goto(address)
  await page.locator('main img').first().waitFor()
  await page.waitForTimeout(2000)
}

/** Filters and searches the list of a studio that has 400 games. */
async function searching(page: Page, seen: Seen): Promise<number[]> {
  await page.route('**/slots/*', async (route) => {
    const answer = await (await route.fetch()).json()
    const games: { ID: string }[] = answer.data.data.Slots
    answer.data.data.Slots = Array.from({ length: 400 }, (_, place) => {
      const game = games[place % games.length]
      return { ...game, ID: `${game?.ID}${place < games.length ? '' : place}` }
    })
    await route.fulfill({ json: answer })
  })
  await page.goto(`${address}/#/slotStudios`)
  await page.locator('main [data-caption]').first().waitFor()
  await page.waitForTimeout(2000)
  const waits: number[] = []
  const answer = async () => {
    await page.waitForTimeout(500)
    waits.push(await seen('answers'))
  }
  await seen('answers')
  for (const tab of await page.locator('main [role=tab]').all()) {
    await tap(page, tab)
    await answer()
  }
  await tap(page, page.getByRole('button', { name: /^(Search|Cari)$/ }))
  await answer()
  for (const letter of 'tigers') {
    await page.keyboard.type(letter)
    await answer()
  }
  return waits
}

/** Scrolls a statement of 5,000 transactions. */
async function reading(page: Page, seen: Seen): Promise<number[]> {
  const { request } = page.context()
  await request.post(`${address}/login`, { form: { user_name: 'demo', password: demoPassword } })
  const profile = await (await request.get(`${address}/profile`)).text()
  await page.addInitScript((kept) => localStorage.setItem('protected.session', kept), profile)
  const transactions = Array.from({ length: 5000 }, (_, place) => ({ trans_id: `D${place}`, amount: 1234.5 }))
  await page.route('**/getStatement', (route) => route.fulfill({ json: { data: { transactions } } }))
  await page.goto(`${address}/#/history`)
  await page.getByText('Transaksi', { exact: true }).click()
  await page.getByRole('button', { name: 'Tampilkan', exact: true }).click()
  await page.getByRole('article').first().waitFor()
  await page.waitForTimeout(1000)
  await seen('tasks')
  for (let step = 0; step < 60; step++) {
    await page.mouse.wheel(0, 600)
    await page.waitForTimeout(40)
  }
  return [await seen('tasks')]
}

function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN
}
