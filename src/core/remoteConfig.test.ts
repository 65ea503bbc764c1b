import { expect, test } from 'vitest'
import { checkAppVersion, readRemoteConfig } from './remoteConfig.ts'

const build6 = { version: '1.9.9', build: 6 }

test.each([
  ['HTTPS://M.Site.Example', 'https://m.site.example/'],
  ['https://site.example/App/', 'https://site.example/App/'],
  ['site.example', '']
])('the site at %s has the address %s', (baseUrl, expected) =>
  expect(readRemoteConfig({ baseUrl }).baseUrl).toBe(expected)
)

test.each([
  ['says nothing', {}, build6, 'current'],
  ['names a later version', { version: '1.10.0' }, build6, 'too old'],
  ['names an earlier version', { version: '1.1.100' }, { version: '1.2.0', build: 1 }, 'current'],
  ['has a later build', { version_update: { min_supported_version: 5, version_code: '7' } }, build6, 'old'],
  ['supports later builds only', { version_update: { min_supported_version: 7 } }, build6, 'too old'],
  ['forces an update', { version_update: { template: 'forced' } }, build6, 'too old']
])('the app knows whether it is too old if the configuration %s', (_, json, app, expected) => {
  const { updateRequired, updateAvailable } = checkAppVersion(readRemoteConfig(json), app)
  expect(updateRequired ? 'too old' : updateAvailable ? 'old' : 'current').toBe(expected)
})
