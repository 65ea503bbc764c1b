// Mends installed packages until their makers do; each patch tells what. npm runs this after every installation.
import { spawnSync } from 'node:child_process'
import { readdirSync } from 'node:fs'

for (const file of readdirSync('patches')) {
  const apply = (...how) => spawnSync('git', ['apply', ...how, `patches/${file}`], { encoding: 'utf8' })
  if (apply('--reverse', '--check').status === 0) continue
  const { status, stderr } = apply()
  if (status === 0) continue
  console.error(`patches/${file} does not fit what is installed. Perhaps a new version needs it no more.\n${stderr}`)
  process.exit(1)
}
