import { outputOf, run } from './shell.ts'

/** The first one has no window and needs half the CPU time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']

const find = () => process.env.CHROMIUM ?? names.map((name) => outputOf(`which ${name}`)).find(Boolean)

/** Finds the browser for the journeys. If there is none, installs it where the user may install Debian packages. */
export function findChromium(): string {
  const found = find()
  if (found) return found
  const mayInstall = process.getuid?.() === 0 && outputOf('which apt-get') !== undefined
  if (mayInstall) {
    console.log('Installing Chromium from the packages of the system ...')
    run('apt-get update -qq')
    const install = (name: string) => run(`apt-get install -y -qq ${name}`, { DEBIAN_FRONTEND: 'noninteractive' })
    if (!install('chromium-headless-shell')) install('chromium')
  }
  const installed = find()
  if (installed) return installed
  console.error(`
The journeys need Chromium, and there is none. Install it ("sudo apt-get install chromium" on Debian and Ubuntu),
or name yours: CHROMIUM=/path/to/chromium npm test
`)
  process.exit(1)
}
