// Starts the npm scripts. This file runs on any Node.js from version 20 on. It installs missing packages, and then runs the
// script with the version of Node.js that is among them.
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

/** The example has every setting. If one of them is an empty object, it can have any members. */
function problemsOf(settings, example, path = '') {
  return Object.keys({ ...example, ...settings }).flatMap((key) => {
    const [name, value, expected] = [path + key, settings[key] ?? undefined, example[key]]
    if (value === undefined) return `"${name}" is missing`
    if (expected === undefined) return `"${name}" is unknown`
    if (typeof value !== typeof expected) return `"${name}" must have the type ${typeof expected}`
    const isGroup = typeof expected === 'object' && Object.keys(expected).length > 0
    return isGroup ? problemsOf(value, expected, `${name}.`) : []
  })
}

if (Number.parseInt(process.versions.node, 10) < 20)
  stop(`This needs Node.js 20 or newer, but this is ${process.versions.node}. Get it from https://nodejs.org`)

const brand = `brands/${process.env.BRAND ?? 'demo'}.json`
if (!existsSync(join(root, brand))) stop(`There is no ${brand}. The README explains how to set up a brand.`)
const read = (file) => JSON.parse(readFileSync(join(root, file), 'utf8'))
let problems = []
try {
  problems = problemsOf(read(brand), read('brands/demo.json'))
} catch (error) {
  stop(`${brand} cannot be read: ${error.message}`)
}
if (problems.length > 0) stop(`In ${brand}:\n- ${problems.join('\n- ')}\n\nsrc/core/brand.ts explains every setting.`)

// After a change of a patch, install the packages again: it does not fit on top of the old patch.
const patches = readdirSync(join(root, 'patches')).map((file) => `patches/${file}`)
const changedAt = ['package-lock.json', 'patches', ...patches].map((path) => statSync(join(root, path)).mtimeMs)
const upToDate = existsSync(installed) && statSync(installed).mtimeMs >= Math.max(...changedAt)
if (!upToDate) {
  console.log('Installing the packages of the project ...')
  if (run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']))
    stop('The installation failed; the lines above say why. It needs a connection to the internet.')
}

const [script, ...args] = process.argv.slice(2)
process.exit(run(join(bin, 'node'), [`scripts/${script}.ts`, ...args]))
