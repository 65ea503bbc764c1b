// The one entry of every npm script. It runs under any Node.js from 20 on: it installs what is missing, then starts
// the wanted script under the version that the project brings along.
import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const bin = join(root, 'node_modules/.bin')
const installed = join(root, 'node_modules/.package-lock.json')
const env = { ...process.env, PATH: bin + delimiter + process.env.PATH }

const run = (command, args) => spawnSync(command, args, { cwd: root, env, stdio: 'inherit' }).status ?? 1

function stop(message) {
  console.error(`\n${message}\n`)
  process.exit(1)
}

if (Number.parseInt(process.versions.node, 10) < 20)
  stop(`This needs Node.js 20 or newer, and here is ${process.versions.node}. Get it from https://nodejs.org`)

const brand = `brands/${process.env.BRAND ?? 'demo'}.json`
if (!existsSync(join(root, brand))) stop(`There is no ${brand}. The README tells how a brand is set up.`)
try {
  JSON.parse(readFileSync(join(root, brand), 'utf8'))
} catch (error) {
  stop(`${brand} cannot be read: ${error.message}`)
}

// A changed patch only fits packages without the old one.
const patches = readdirSync(join(root, 'patches')).map((file) => `patches/${file}`)
const changedAt = ['package-lock.json', 'patches', ...patches].map((path) => statSync(join(root, path)).mtimeMs)
const upToDate = existsSync(installed) && statSync(installed).mtimeMs >= Math.max(...changedAt)
if (!upToDate) {
  console.log('Installing what the project needs ...')
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']))
    stop('The installation failed; the lines above say why. It needs the network, this one time.')
}

const [script, ...args] = process.argv.slice(2)
process.exit(run(join(bin, 'node'), [`scripts/${script}.ts`, ...args]))
