import { expect, test } from 'vitest'
import { isPlayable } from './launch.ts'

test.each([
  ['https://games.test/play', true],
  ['http://site.test:4100/arcade/koi', true],
  ['http://games.test/play', false],
  ['http://site.test/arcade/koi', false],
  ['javascript:alert(1)', false],
  ['file:///etc/passwd', false],
  ['data:text/html,x', false],
  ['//games.test', false],
  ['', false]
])('whether "%s" opens: %s', (address, opens) => {
  expect(isPlayable(address, 'http://site.test:4100/')).toBe(opens)
})
