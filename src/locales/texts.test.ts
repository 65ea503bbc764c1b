import { globSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { pages } from '../core/pages.ts'
import english from './en.ts'
import indonesian from './id.ts'

/** The texts that the code shows. */
const shown = globSync('src/{app,features,services,ui}/**/*.{ts,tsx}', { exclude: ['**/*.test.*', 'src/ui/kit/**'] })
  .flatMap((file) => [
    ...readFileSync(file, 'utf8').matchAll(/(?:\b(?:t|translate|showToast)\(|\bbody: )(['"])(.+?)\1/g)
  ])
  .map(([, , key = '']) => key)
const titles = Object.entries(pages).flatMap(([page, { title }]) => (page === 'kit' || title === '' ? [] : [title]))

const sameEverywhere = ['google@mail.example', 'RNG', 'REKOMENDASI', 'GAME TERPOPULER', 'SEMUA']

test('every text has Indonesian words', () => {
  const missing = [...shown, ...titles].filter((key) => !(key in indonesian) && !sameEverywhere.includes(key))
  expect(missing).toEqual([])
})

test('every text that is no English sentence itself has English words', () => {
  const coded = [...shown, ...titles].filter((key) => /^[a-z]\w*$|_|[a-z][A-Z]/.test(key))
  expect(coded.filter((key) => !(key in english))).toEqual([])
})
