// Applies our fixes to installed packages. Each patch begins with what it changes. npm runs this after every installation.
import { spawnSync } from 'node:child_process'
import { readdirSync } from 'node:fs'

for (const file of readdirSync('patches')) {
  const apply = (...options) => spawnSync('git', ['apply', ...options, `patches/${file}`], { encoding: 'utf8' })
  if (apply('--reverse', '--check').status === 0) continue
  const { status, stderr, error } = apply()
  if (status === 0) continue
  console.error(
    error
      ? `The installation needs git: ${error.message}`
      : `patches/${file} does not fit the installed package. Run "npm ci" if the patch is new. Perhaps a new package no longer needs it.\n${stderr}`
  )
  process.exit(1)
}
