// The one entry of every npm script. It runs under any Node.js from 20 on: it installs what is missing, then starts
// the wanted script under the version that the project brings along.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const root = join(import.meta.dirname, '..')
const bin = join(root, 'node_modules/.bin')
const installed = join(root, 'node_modules/.package-lock.json')
const env = { ...process.env, PATH: bin + delimiter + process.env.PATH }

const run = (command, args) => spawnSync(command, args, { cwd: root, env, stdio: 'inherit' }).status ?? 1

const upToDate =
  existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs
if (!upToDate) {
  console.log('Installing what the project needs ...')
  const failed = run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'])
  if (failed) process.exit(failed)
}

const [script, ...args] = process.argv.slice(2)
process.exit(run(join(bin, 'node'), [`scripts/${script}.ts`, ...args]))
