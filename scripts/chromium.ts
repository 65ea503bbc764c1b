import { ask, run } from './shell.ts'

const find = () =>
  process.env.CHROMIUM ?? ask('which chromium') ?? ask('which chromium-browser') ?? ask('which google-chrome')

/** The browser that the journeys drive. Where there is none and Debian's packages may be installed, they are. */
export function findChromium(): string {
  const found = find()
  if (found) return found
  const mayInstall = process.getuid?.() === 0 && ask('which apt-get') !== undefined
  if (mayInstall) {
    console.log('Installing Chromium from the packages of the system ...')
    run('apt-get update -qq')
    run('apt-get install -y -qq chromium', { DEBIAN_FRONTEND: 'noninteractive' })
  }
  const installed = find()
  if (installed) return installed
  console.error(`
The journeys need Chromium, and there is none. Install it ("sudo apt-get install chromium" on Debian and Ubuntu),
or name yours: CHROMIUM=/path/to/chromium npm test
`)
  process.exit(1)
}
