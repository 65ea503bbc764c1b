import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { run } from './shell.ts'

// Compiles the example of CONTRIBUTING.md, in a copy of the project. A code block that begins with a path is a new file. A
// list item such as "in `src/core/pages.ts`: `wishes: { … },`" adds lines to the first table of a file.

const copy = '.cache/example'
const guide = readFileSync('CONTRIBUTING.md', 'utf8')

rmSync(copy, { recursive: true, force: true })
for (const path of ['src', 'demo-site', 'e2e', 'scripts', 'capacitor.config.ts', 'tsconfig.json'])
  cpSync(path, `${copy}/${path}`, { recursive: true })

for (const [, path = '', code = ''] of guide.matchAll(/^```tsx?\n\/\/ (\S+\/\S+)\n(.+?)^```$/gms)) {
  mkdirSync(dirname(`${copy}/${path}`), { recursive: true })
  writeFileSync(`${copy}/${path}`, code)
}

for (const [, path = '', entries = ''] of guide.matchAll(/^- .* in `(\S+)`: (.+)$/gm)) {
  const lines = [...entries.matchAll(/`([^`]+,)`/g)].map(([, line]) => line)
  const code = readFileSync(`${copy}/${path}`, 'utf8')
  const changed = code.replace(/^(.* = )?[{[]$/m, (start) => [start, ...lines].join('\n'))
  writeFileSync(`${copy}/${path}`, changed)
}

const compiles = run(`tsc -p ${copy}`)
if (!compiles) console.error('\nThe example in CONTRIBUTING.md does not compile; see above.')
process.exit(compiles ? 0 : 1)
