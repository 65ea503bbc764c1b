import { expect, test } from 'vitest'
import { playableAddress } from './launch.ts'

test.each([
  ['https://games.test/play', 'https://games.test/play'],
  ['http://site.test:4100/arcade/koi', 'http://site.test:4100/arcade/koi'],
  ['http://games.test/play', 'https://games.test/play'],
  ['javascript:alert(1)', ''],
  ['file:///etc/passwd', ''],
  ['data:text/html,x', ''],
  ['//games.test', ''],
  ['', '']
])('the game at "%s" opens at "%s"', (address, opened) => {
  expect(playableAddress(address, 'http://site.test:4100/')).toBe(opened)
})
