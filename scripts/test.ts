import { readFileSync, rmSync } from 'node:fs'
import { run } from './shell.ts'

// Type check, lint, unit tests, journeys; then one line that counts them.

const unitReport = '.cache/unit.json'
const journeyReport = '.cache/journeys.json'
rmSync('.cache', { recursive: true, force: true })

const checked = [run('tsc'), run('biome check --error-on-warnings .')]
const tested = [
  run(`vitest run --reporter=default --reporter=json --outputFile.json=${unitReport}`),
  run('vite build --logLevel warn') && run('playwright test')
]

const unit = report(unitReport)
const journeys = report(journeyReport).stats ?? {}
const passed = (unit.numPassedTests ?? 0) + (journeys.expected ?? 0) + (journeys.flaky ?? 0)
const failed = (unit.numFailedTests ?? 0) + (journeys.unexpected ?? 0)
const broken = [...checked, ...tested].includes(false)

if (checked.includes(false)) console.error('\nThe type check or the lint found faults; see above.')
if (tested.includes(false) && failed === 0) console.error('\nSome tests could not run; see above.')
// What found faults without a test to name them counts as one.
console.log(`\n${passed} passed, ${failed || Number(broken)} failed`)
process.exit(broken || passed === 0 ? 1 : 0)

function report(file: string) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return {}
  }
}
