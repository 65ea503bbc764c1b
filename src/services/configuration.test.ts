import { expect, test } from 'vitest'
import { readRemoteConfig } from '@/core/remoteConfig.ts'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { fileBase, fileUrl } from './configuration.ts'

test.each([
  ['/banners/a.png', 'https://files.test', 'https://files.test/banners/a.png'],
  ['/banners/a.png', '', undefined],
  ['', 'https://files.test', undefined],
  ['//cdn.test/a.png', '', 'https://cdn.test/a.png'],
  ['https:////cdn.test/a.png', '', 'https://cdn.test/a.png']
])('the path "%s" at the file address "%s" becomes %s', (path, base, address) => {
  expect(fileUrl(path, base)).toBe(address)
})

test.each([
  ['https://files.test', 'https://files.test'],
  [null, 'https://site.test']
])('if the file address of the site is "%s", its files are at %s', (base_file_url, address) => {
  const remote = readRemoteConfig({ baseUrl: 'https://site.test/' })
  expect(fileBase({ siteRecord: readSiteRecord({ base_file_url }), remote })).toBe(address)
})
