import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { gzipSync } from 'node:zlib'
import { type Browser, type BrowserContext, chromium, type Locator, type Page } from '@playwright/test'
import { build } from 'vite'
import { demoPassword } from '../demo-site/players.ts'
import { findChromium } from './chromium.ts'

// Compares the production build with the speed budget, on a CPU that is slowed down four times. Up to 1.00 is within
// the budget.

const runs = 9
const port = 4199
const phone = { viewport: { width: 360, height: 800 }, hasTouch: true, isMobile: true }

console.log('Builds the app and measures it. This takes two to three minutes, half of them before the second result.')
await build({ logLevel: 'error' })
await build({
  logLevel: 'error',
  build: { outDir: 'dist/bench', emptyOutDir: true, rollupOptions: { input: 'bench/empty.html' } }
})
// In a process of its own, because this one is busy with the browser.
const server = spawn('node', ['demo-site/start.ts', '--built'], { env: { ...process.env, PORT: String(port) } })
process.on('exit', () => server.kill())
await once(server.stdout, 'data')
const address = `http://localhost:${port}`
const browser = await chromium.launch({ executablePath: findChromium() })

let isAnyOver = false

console.log('\nRatio to the budget:')
report('first screen, JavaScript in kB compressed', await firstScreenSize(browser), 150)
const starts = await startRatios(browser)
report('home content, against an empty React page', starts.again, 1.3)
report('home content on a first start, against the same', starts.first, 2.6)
// An empty React page that only swaps a heading and 12 pictures needs 0.29.
report('first frame of the next page after a tap, against the same', starts.next, 0.7)
report('longest task while scrolling the home page', await slowest(browser, scrollHome), 50)
report('longest wait for the response to a tap on a category', await slowest(browser, tapCategories), 100)
report('longest wait for a letter or a tap among 400 games', await slowest(browser, searchGames), 100)
report('longest task while scrolling 5,000 transactions', await slowest(browser, scrollTransactions), 50)
await browser.close()
process.exit(isAnyOver ? 1 : 0)

function report(name: string, measured: number, budget: number): void {
  // Not `>`: without a measurement (NaN), the budget is not kept.
  const isOver = !(measured <= budget)
  isAnyOver ||= isOver
  console.log(`  ${(measured / budget).toFixed(2)}  ${isOver ? 'OVER   ' : 'within '} ${name}`)
}

/** A browser profile for each run that has opened the address before, so that its files are cached. */
function visit(browser: Browser, url: string): Promise<BrowserContext[]> {
  return Promise.all(
    Array.from({ length: runs }, async () => {
      const context = await browser.newContext(phone)
      const page = await context.newPage()
      await page.goto(url)
      // The app saves its home page for the next start.
      await page.waitForTimeout(6000)
      await page.close()
      return context
    })
  )
}

async function newPage(browser: Browser, visited?: BrowserContext): Promise<Page> {
  const context = visited ?? (await browser.newContext(phone))
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return page
}

/** The scripts that load before the home page shows its games, in kB. */
async function firstScreenSize(browser: Browser): Promise<number> {
  const page = await newPage(browser)
  const scripts: Promise<number>[] = []
  page.on('response', (response) => {
    if (response.url().endsWith('.js'))
      scripts.push(
        response.body().then(
          (body) => gzipSync(body).length,
          // The page was closed before the script had loaded.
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

/**
 * Times in relation to an empty React page. `first` is the first start on a phone, `again` is any later start, `next`
 * is the time from a tap on the home page to the first frame of the next page.
 */
async function startRatios(browser: Browser): Promise<{ again: number; first: number; next: number }> {
  const times: Record<'empty' | 'again' | 'first' | 'next', number[]> = { empty: [], again: [], first: [], next: [] }
  const empty = `${address}/bench/bench/empty.html`
  const home = 'main img, main button'
  // All at once, before anything is measured.
  const [emptyVisited, homeVisited] = await Promise.all([visit(browser, empty), visit(browser, address)])
  // Measure in turns, so that other load on the machine affects all values.
  for (let run = 0; run < runs; run++) {
    times.empty.push(await timeToShow(await newPage(browser, emptyVisited[run]), empty, 'main'))
    times.again.push(await timeToShow(await newPage(browser, homeVisited[run]), address, home))
    times.first.push(await timeToShow(await newPage(browser), address, home))
    times.next.push(await timeToNextPage(await newPage(browser)))
  }
  const ratio = (measured: number[]) => median(measured) / median(times.empty)
  return { again: ratio(times.again), first: ratio(times.first), next: ratio(times.next) }
}

/** Milliseconds from the start of the page until the browser has painted the first match. */
async function timeToShow(page: Page, url: string, selector: string): Promise<number> {
  await page.addInitScript(markFrame, selector)
  const painted = paintTime(page)
  await page.goto(url)
  const milliseconds = await painted
  await page.context().close()
  return milliseconds
}

/**
 * Milliseconds from a tap on the home page until the browser has painted the first frame of that category. It contains
 * the title and the first games, but not all pictures.
 */
async function timeToNextPage(page: Page): Promise<number> {
  await openHome(page)
  await page.evaluate(() => {
    const markTap = ({ timeStamp }: Event) => performance.mark('tap', { startTime: timeStamp })
    addEventListener('click', markTap, { capture: true, once: true })
  })
  // The home page has no `h1`.
  await page.evaluate(markFrame, 'main h1 ~ * [data-caption]')
  const painted = paintTime(page)
  await tap(page, page.locator('[data-category="slots"]').first())
  const milliseconds = await painted
  await page.context().close()
  return milliseconds
}

/** Waits for the number that `markFrame` logs. To ask the page for it would slow the page down. */
async function paintTime(page: Page): Promise<number> {
  const message = await page.waitForEvent('console', (message) => message.text().startsWith('painted'))
  return Number(message.text().split(' ')[1])
}

/**
 * Runs in the page. Adds a text to the first frame that contains a match, because the browser measures when it paints a
 * text with `elementtiming`. A timer would measure the next long task too. Logs the milliseconds from the tap, or from the
 * start of the page, until that text was painted.
 */
function markFrame(selector: string): void {
  // Not `requestAnimationFrame`: it would keep the page busy until then.
  const observer = new MutationObserver(() => {
    if (!document.querySelector(selector)) return
    observer.disconnect()
    const text = document.createElement('p')
    text.textContent = '.'
    text.style = 'position: fixed; top: 0; margin: 0; font: 10px sans-serif'
    text.setAttribute('elementtiming', 'shown')
    document.body.append(text)
  })
  observer.observe(document, { childList: true, subtree: true })
  new PerformanceObserver((list) => {
    const [text] = list.getEntries() as (PerformanceEntry & { renderTime: number })[]
    const [tap] = performance.getEntriesByName('tap')
    console.log('painted', (text?.renderTime ?? Number.NaN) - (tap?.startTime ?? 0))
  }).observe({ type: 'element' })
}

/**
 * `measure` returns the times of several steps. It runs three times, each time on a new page. Other load on the machine
 * distorts single times, so this takes the median of each step, and returns that of the slowest step.
 */
async function slowest(
  browser: Browser,
  measure: (page: Page, takeLongest: TakeLongest) => Promise<number[]>
): Promise<number> {
  const rounds: number[][] = []
  while (rounds.length < 3) {
    const page = await newPage(browser)
    rounds.push(await measure(page, await observe(page)))
    await page.context().close()
  }
  return Math.max(...(rounds[0] ?? []).map((_, step) => median(rounds.map((times) => times[step] ?? Number.NaN))))
}

/** Returns the longest task, or the longest time between a tap and the next frame, since the last call. In milliseconds. */
type TakeLongest = (kind: 'tasks' | 'responses') => Promise<number>

async function observe(page: Page): Promise<TakeLongest> {
  await page.addInitScript(() => {
    const durations = { tasks: [0], responses: [0] }
    Object.assign(window, { durations })
    new PerformanceObserver((list) =>
      durations.tasks.push(...list.getEntries().map((entry) => entry.duration))
    ).observe({
      type: 'longtask'
    })
    new PerformanceObserver((list) =>
      durations.responses.push(...list.getEntries().map((entry) => entry.duration))
    ).observe({
      type: 'event',
      durationThreshold: 16
    } as PerformanceObserverInit)
  })
  return (kind) =>
    page.evaluate((kind) => {
      const all = (window as unknown as { durations: Record<string, number[]> }).durations[kind] ?? []
      const longest = Math.max(...all)
      all.length = 1
      return longest
    }, kind)
}

/** Playwright's own `tap` first examines the page, and that would be measured too. */
async function tap(page: Page, target: Locator): Promise<void> {
  const box = await target.boundingBox()
  if (!box) throw new Error('There is nothing to tap')
  const finger = await page.context().newCDPSession(page)
  await page.waitForTimeout(200)
  await finger.send('Input.dispatchTouchEvent', {
    type: 'touchStart',
    touchPoints: [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }]
  })
  // A real finger also rests that long. Without it, the page would still be busy with the touch when the tap comes.
  await page.waitForTimeout(70)
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

async function scrollHome(page: Page, takeLongest: TakeLongest): Promise<number[]> {
  await openHome(page)
  await takeLongest('tasks')
  for (let step = 0; step < 30; step++) {
    await page.mouse.wheel(0, 250)
    await page.waitForTimeout(40)
  }
  return [await takeLongest('tasks')]
}

async function tapCategories(page: Page, takeLongest: TakeLongest): Promise<number[]> {
  await openHome(page)
  const waits: number[] = []
  for (const name of ['slots', 'sports', 'casino']) {
    const category = page.locator(`[data-category="${name}"]`).first()
    await takeLongest('responses')
    await tap(page, category)
    await page.waitForTimeout(500)
    waits.push(await takeLongest('responses'))
    await page.goBack()
    await page.waitForTimeout(300)
  }
  return waits
}

async function openHome(page: Page): Promise<void> {
  await page.goto(address)
  await page.locator('main img').first().waitFor()
  await page.waitForTimeout(2000)
}

/** Filters and searches the list of a studio that has 400 games. */
async function searchGames(page: Page, takeLongest: TakeLongest): Promise<number[]> {
  await page.route('**/slots/*', async (route) => {
    const response = await (await route.fetch()).json()
    const games: { ID: string }[] = response.data.data.Slots
    response.data.data.Slots = Array.from({ length: 400 }, (_, index) => {
      const game = games[index % games.length]
      return { ...game, ID: `${game?.ID}${index < games.length ? '' : index}` }
    })
    await route.fulfill({ json: response })
  })
  await page.goto(`${address}/#/slotStudios`)
  await page.locator('main [data-caption]').first().waitFor()
  await page.waitForTimeout(2000)
  const waits: number[] = []
  const measure = async () => {
    await page.waitForTimeout(300)
    waits.push(await takeLongest('responses'))
  }
  await takeLongest('responses')
  for (const tab of await page.locator('main [role=tab]').all()) {
    await tap(page, tab)
    await measure()
  }
  await tap(page, page.getByRole('button', { name: /^(Search|Cari)$/ }))
  await measure()
  for (const letter of 'tigers') {
    await page.keyboard.type(letter)
    await measure()
  }
  return waits
}

/** Scrolls a statement of 5,000 transactions. */
async function scrollTransactions(page: Page, takeLongest: TakeLongest): Promise<number[]> {
  const { request } = page.context()
  await request.post(`${address}/login`, { form: { user_name: 'demo', password: demoPassword } })
  const profile = await (await request.get(`${address}/profile`)).text()
  await page.addInitScript((session) => localStorage.setItem('protected.session', session), profile)
  const transactions = Array.from({ length: 5000 }, (_, index) => ({ trans_id: `D${index}`, amount: 1234.5 }))
  await page.route('**/getStatement', (route) => route.fulfill({ json: { data: { transactions } } }))
  await page.goto(`${address}/#/history`)
  await page.getByRole('radio', { name: 'Transaksi' }).click()
  await page.getByRole('button', { name: 'Tampilkan', exact: true }).click()
  await page.getByRole('article').first().waitFor()
  await page.waitForTimeout(1000)
  await takeLongest('tasks')
  for (let step = 0; step < 60; step++) {
    await page.mouse.wheel(0, 600)
    await page.waitForTimeout(40)
  }
  return [await takeLongest('tasks')]
}

function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN
}
