import { readFileSync, rmSync } from 'node:fs'
import { run } from './shell.ts'

// Type check, lint, the example of CONTRIBUTING.md, unit tests and journeys. The last line has the number of passed and
// failed tests.

if (process.argv.length > 2)
  console.log('This runs everything. For one file: npm run journeys -- e2e/deposit.test.ts\n')

const unitReport = '.cache/unit.json'
const journeyReport = '.cache/journeys.json'
rmSync('.cache', { recursive: true, force: true })

const checked = [run('tsc'), run('biome check --error-on-warnings .'), run('node scripts/example.ts')]
const tested = [
  run(`vitest run --reporter=default --reporter=json --outputFile.json=${unitReport}`),
  run('vite build --logLevel warn') && run('playwright test')
]

const unit = readReport(unitReport)
const journeys = readReport(journeyReport).stats ?? {}
const repeated = journeys.flaky ?? 0
const passed = (unit.numPassedTests ?? 0) + (journeys.expected ?? 0) + repeated
const failed = (unit.numFailedTests ?? 0) + (journeys.unexpected ?? 0)
const broken = [...checked, ...tested].includes(false)

if (checked.includes(false))
  console.error('\nThe type check, the lint or the example of CONTRIBUTING.md has faults; see above.')
if (tested.includes(false) && failed === 0) console.error('\nSome tests could not run; see above.')
if (repeated > 0) console.error(`\n${repeated} of the journeys passed only when repeated; see above.`)
// If only the type check, the lint or a build has failed, count it as one failure.
console.log(`\n${passed} passed, ${failed || Number(broken)} failed`)
process.exit(broken || passed === 0 ? 1 : 0)

function readReport(file: string) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return {}
  }
}
