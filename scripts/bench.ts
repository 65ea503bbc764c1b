import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { gzipSync } from 'node:zlib'
import { type Browser, chromium, type Locator, type Page } from '@playwright/test'
import { build } from 'vite'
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
const start = await startRatio(browser)

const results: [what: string, measured: number, budget: number][] = [
  ['first screen, JavaScript in kB compressed', size, 150],
  ['home content, against an empty React page', start, 1.5],
  ['longest task while scrolling the home page', await slowest(browser, scrolling), 50],
  ['longest wait for the answer to a tap on a category', await slowest(browser, answering), 100],
  ['longest wait for a letter or a tap among 400 games', await slowest(browser, searching), 100]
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

/** The home screen of somebody who has been here before, as nearly every start is. */
async function startRatio(browser: Browser): Promise<number> {
  const times: { empty: number[]; home: number[] } = { empty: [], home: [] }
  // In turns, so that whatever else the machine does falls on both.
  for (let run = 0; run < runs; run++) {
    times.empty.push(await timeToShow(browser, `${address}/bench/bench/empty.html`, 'main'))
    times.home.push(await timeToShow(browser, address, 'main img, main button'))
  }
  return median(times.home) / median(times.empty)
}

/** Milliseconds from the start of the second visit until the first match is on the screen. */
async function timeToShow(browser: Browser, url: string, selector: string): Promise<number> {
  const page = await newPage(browser, url)
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.querySelector(wanted)) setTimeout(() => performance.mark('shown'))
      else requestAnimationFrame(look)
    }
    look()
  }, selector)
  await page.goto(url)
  // Asking sooner would cost the page time of its own.
  await page.waitForTimeout(2000)
  const milliseconds = await page.evaluate(() => performance.getEntriesByName('shown')[0]?.startTime ?? Number.NaN)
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

function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN
}
