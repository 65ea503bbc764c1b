import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import english from './en.ts'
import { firstTexts } from './first.ts'
import indonesian from './id.ts'

test('every text that is no English sentence itself has English words', () => {
  const coded = Object.keys(indonesian).filter((key) => /^[a-z]\w*$|_|[a-z][A-Z]/.test(key))
  expect(coded.filter((key) => !(key in english))).toEqual([])
})

test.each(['en', 'id'])('no text has two places in the table of "%s"', (language) => {
  const keys = globSync(`src/locales/${language}/*.json`).flatMap((file) =>
    Object.keys(JSON.parse(readFileSync(file, 'utf8')))
  )
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([])
})

test.each(globSync('src/locales/*.json'))('%s has no text that nobody needs, and the same gaps to fill', (file) => {
  const texts: Record<string, string> = JSON.parse(readFileSync(file, 'utf8'))
  const gaps = (text = '') => [...text.matchAll(/\{\w+\}/g)].map(String).toSorted()
  expect(Object.keys(texts).filter((key) => !(key in indonesian))).toEqual([])
  expect(Object.keys(texts).filter((key) => `${gaps(texts[key])}` !== `${gaps(english[key] ?? key)}`)).toEqual([])
})

/** A file and all that it brings along. */
function withImports(file: string, known = new Set<string>()): Set<string> {
  if (known.has(file)) return known
  known.add(file)
  for (const [, path = ''] of readFileSync(file, 'utf8').matchAll(/^(?:import|} from) .*'([@.].+\.tsx?)'$/gm))
    withImports(path.startsWith('@/') ? `src/${path.slice(2)}` : join(file, '..', path), known)
  return known
}

test('what comes with the app has its Indonesian words at once', () => {
  // A condition can choose between two texts.
  const calls = [...withImports('src/app/main.tsx')].flatMap((file) => [
    ...readFileSync(file, 'utf8').matchAll(/\bt\(([^()]+)/g)
  ])
  const used = calls.flatMap(([, text = '']) => [...text.matchAll(/'(.+?)'/g)].map(([, key = '']) => key))
  const late = used.filter((key) => key in indonesian && !(key in firstTexts))
  expect(late).toEqual([])
})
