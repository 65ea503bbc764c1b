import { expect, test } from 'vitest'
import { fileUrl } from './configuration.ts'

test.each([
  ['/banners/a.png', 'https://files.test', 'https://files.test/banners/a.png'],
  ['/banners/a.png', '', undefined],
  ['', 'https://files.test', undefined],
  ['//cdn.test/a.png', '', 'https://cdn.test/a.png'],
  ['https:////cdn.test/a.png', '', 'https://cdn.test/a.png']
])('the file "%s" of a site with its files at "%s": %s', (path, base, address) => {
  expect(fileUrl(path, base)).toBe(address)
})
