import './alias.ts'
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { type Browser, chromium } from '@playwright/test'
import { findChromium } from './chromium.ts'

// Takes a screenshot of the home page in each built-in theme and puts them all on one page. Arguments choose families, and
// `player` signs in first: `npm run themes -- pellam vesk player`.

const { serve } = await import('../demo-site/server.ts')
const { themeNumbers } = await import('../demo-site/world.ts')
const { demoPassword } = await import('../demo-site/players.ts')

const folder = '.cache/themes'
const options = process.argv.slice(2)
const isPlayer = options.includes('player')
const families = Object.keys(themeNumbers).filter((family) => options.includes(family))

mkdirSync(folder, { recursive: true })
const address = await serve({ port: Number(process.env.PORT ?? 4190), app: 'development' })
const browser = await chromium.launch({ executablePath: findChromium() })
for (const family of families.length > 0 ? families : Object.keys(themeNumbers)) {
  console.log(family)
  await takeScreenshots(browser, family, themeNumbers[family] ?? [])
}
await browser.close()
writeFileSync(`${folder}/index.html`, page())
console.log(`\nAll screenshots: ${folder}/index.html`)
process.exit()

/** Loads the app once for each family, and then applies one theme after the other. */
async function takeScreenshots(browser: Browser, family: string, numbers: number[]): Promise<void> {
  const context = await browser.newContext({
    viewport: { width: 360, height: 6000 },
    isMobile: true,
    reducedMotion: 'reduce'
  })
  await context.addCookies([{ name: 'world', value: `themes of ${family}`, url: address }])
  await context.request.post(`${address}/demo`, { data: { look: `${family}/${numbers[0]}` } })
  if (isPlayer) {
    await context.request.post(`${address}/login`, { form: { user_name: 'demo', password: demoPassword } })
    const profile = await (await context.request.get(`${address}/profile`)).text()
    await context.addInitScript((session) => localStorage.setItem('protected.session', session), profile)
  }
  context.setDefaultTimeout(180_000)
  const home = await context.newPage()
  await home.goto(address)
  const footer = home.locator('main footer')
  await footer.waitFor()
  await home.waitForLoadState('networkidle')
  for (const number of numbers) {
    await home.evaluate(
      async ([theme, configuration, family, number]) => {
        const { applyTheme, loadPreset } = await import(theme)
        const { baseFileUrl } = (await import(configuration)).configuration().siteRecord
        applyTheme(await loadPreset(family, number), baseFileUrl)
      },
      ['/src/theme/theme.ts', '/src/services/configuration.ts', family, number] as const
    )
    await home.waitForTimeout(300)
    const { y = 0, height = 0 } = (await footer.boundingBox()) ?? {}
    await home.screenshot({
      path: `${folder}/${family}-${String(number).padStart(2, '0')}${isPlayer ? '-player' : ''}.jpg`,
      quality: 70,
      clip: { x: 0, y: 0, width: 360, height: y + height }
    })
  }
  await context.close()
}

function page(): string {
  const files = readdirSync(folder).filter((file) => file.endsWith('.jpg'))
  const rows = Object.values(Object.groupBy(files.sort(), (file) => file.split('-')[0] ?? ''))
  const figure = (file: string) => `<figure>${file.slice(0, -4)}<img loading="lazy" src="${file}"></figure>`
  return `<!doctype html>
<title>The home page in all themes</title>
<style>
  body { margin: 0; background: #777; color: #fff; font: 700 13px/2 system-ui; }
  section { display: flex; gap: 8px; padding: 8px; overflow-x: auto; }
  figure { margin: 0; }
  img { display: block; width: 240px; }
</style>
${rows.map((row = []) => `<section>${row.map(figure).join('')}</section>`).join('\n')}`
}
