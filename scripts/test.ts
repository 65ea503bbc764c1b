import { readFileSync, rmSync } from 'node:fs'
import { findChromium } from './chromium.ts'
import { run } from './shell.ts'

// Type check, lint, unit tests, journeys; then one line that counts them.

const unitReport = '.cache/unit.json'
const journeyReport = '.cache/journeys.json'
rmSync('.cache', { recursive: true, force: true })
const chromium = findChromium()

const checked = [run('tsc'), run('biome check --error-on-warnings .')]
const tested = [
  run(`vitest run --reporter=default --reporter=json --outputFile.json=${unitReport}`),
  run('vite build --logLevel warn') && run('playwright test', { CHROMIUM: chromium })
]

const unit = report(unitReport)
const journeys = report(journeyReport).stats ?? {}
const passed = (unit.numPassedTests ?? 0) + (journeys.expected ?? 0) + (journeys.flaky ?? 0)
const failed = (unit.numFailedTests ?? 0) + (journeys.unexpected ?? 0)
const broken = [...checked, ...tested].includes(false)

if (checked.includes(false)) console.error('\nThe type check or the lint found faults; see above.')
console.log(`\n${passed} passed, ${failed} failed`)
process.exit(broken || passed === 0 ? 1 : 0)

function report(file: string) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return {}
  }
}
