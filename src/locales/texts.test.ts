import { globSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import english from './en.ts'
import { firstTexts } from './first.ts'
import indonesian from './id.ts'

test('every key that is not an English sentence has an English text', () => {
  const coded = Object.keys(indonesian).filter((key) => /^[a-z]\w*$|_|[a-z][A-Z]/.test(key))
  expect(coded.filter((key) => !(key in english))).toEqual([])
})

test.each(['en', 'id'])('no key is in two files of "%s"', (language) => {
  const keys = globSync(`src/locales/${language}/*.json`).flatMap((file) =>
    Object.keys(JSON.parse(readFileSync(file, 'utf8')))
  )
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([])
})

test.each(globSync('src/locales/*.json'))(
  '%s has no unused keys, and the same placeholders as the English texts',
  (file) => {
    const texts: Record<string, string> = JSON.parse(readFileSync(file, 'utf8'))
    const placeholders = (text = '') => [...text.matchAll(/\{\w+\}/g)].map(String).toSorted()
    expect(Object.keys(texts).filter((key) => !(key in indonesian))).toEqual([])
    expect(
      Object.keys(texts).filter((key) => `${placeholders(texts[key])}` !== `${placeholders(english[key] ?? key)}`)
    ).toEqual([])
  }
)

/** The file and its static imports, direct and indirect. */
function withImports(file: string, known = new Set<string>()): Set<string> {
  if (known.has(file)) return known
  known.add(file)
  for (const [, path = ''] of readFileSync(file, 'utf8').matchAll(/^(?:import(?! type)|} from) .*'([@.].+\.tsx?)'$/gm))
    withImports(path.startsWith('@/') ? `src/${path.slice(2)}` : join(file, '..', path), known)
  return known
}

test('the first bundle contains the Indonesian texts that it uses', () => {
  // One call can contain several keys: `t(signedIn ? 'My Account' : 'login')`.
  const calls = [...withImports('src/app/main.tsx')].flatMap((file) => [
    ...readFileSync(file, 'utf8').matchAll(/\bt\(([^()]+)/g)
  ])
  const used = calls.flatMap(([, text = '']) => [...text.matchAll(/'(.+?)'/g)].map(([, key = '']) => key))
  const missing = used.filter((key) => key in indonesian && !(key in firstTexts))
  expect(missing, 'Move these texts to a file that src/locales/first.ts includes').toEqual([])
})
