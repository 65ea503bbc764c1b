import { expect, test } from 'vitest'
import english from '@/locales/en.ts'
import indonesian from '@/locales/id.ts'
import { pages } from './pages.ts'

test.each([english, indonesian])('no two pages have the same name', (texts: Record<string, string>) => {
  const names = Object.values(pages).flatMap(({ title }) => (title ? (texts[title] ?? title) : []))
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([])
})
