import { ask, run } from './shell.ts'

/** The first of them has no window at all and takes half the processor's time. */
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome']

const find = () => process.env.CHROMIUM ?? names.map((name) => ask(`which ${name}`)).find(Boolean)

/** The browser that the journeys drive. Where there is none and Debian's packages may be installed, they are. */
export function findChromium(): string {
  const found = find()
  if (found) return found
  const mayInstall = process.getuid?.() === 0 && ask('which apt-get') !== undefined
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
