// Lists the texts that each language lacks. English stands in for them until they are translated.
import { globSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'

const readTable = (file: string): Record<string, string> => JSON.parse(readFileSync(file, 'utf8'))

const keys = globSync('src/locales/id/*.json').flatMap((file) => Object.keys(readTable(file)))

for (const file of globSync('src/locales/*.json').sort()) {
  const texts = readTable(file)
  const missing = keys.filter((key) => !texts[key])
  console.log(`${basename(file, '.json')}: ${missing.length} of ${keys.length} missing`)
  for (const key of missing) console.log(`  ${key}`)
}
