import { expect, test } from 'vitest'
import { isGameUrl } from './launch.ts'

test.each([
  ['https://games.test/play', true],
  ['http://games.test/play', true],
  ['javascript:alert(1)', false],
  ['file:///etc/passwd', false],
  ['data:text/html,x', false],
  ['//games.test', false],
  ['http://', false],
  ['', false]
])('"%s" is the address of a game: %s', (url, expected) => expect(isGameUrl(url)).toBe(expected))
