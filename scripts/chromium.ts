import { outputOf, run } from './shell.ts'

/** The first one has no window and needs half the CPU time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']

const find = () => process.env.CHROMIUM ?? names.map((name) => outputOf(`which ${name}`)).find(Boolean)

/** Finds the browser for the journeys, and installs one if there is none. An empty path means Playwright's own. */
export function findChromium(): string {
  const found = find()
  if (found !== undefined) return found
  const isRoot = process.getuid?.() === 0
  if (isRoot && outputOf('which apt-get') !== undefined) {
    console.log('Installing Chromium from the packages of the system ...')
    run('apt-get update -qq')
    const install = (name: string) => run(`apt-get install -y -qq ${name}`, { DEBIAN_FRONTEND: 'noninteractive' })
    if (!install('chromium-headless-shell')) install('chromium')
  } else if (run('playwright install --only-shell chromium')) {
    // The processes of the journeys need not ask again.
    process.env.CHROMIUM = ''
  }
  const installed = find()
  if (installed !== undefined) return installed
  console.error(`
The journeys need Chromium or Chrome, and there is none. Install it ("sudo apt-get install chromium" on Debian and Ubuntu),
or name yours: CHROMIUM=/path/to/chromium npm test
`)
  process.exit(1)
}
