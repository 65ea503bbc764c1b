import { expect, test } from 'vitest'
import { degreesTo } from './wheelMotion.ts'

test.each([
  [3, 8, 0, 720 + 202.5],
  [3, 8, 202.5, 1080],
  [0, 4, 350, 720 + 325],
  [0, 1, 90, 720 + 90]
])('segment %i of %i comes to the pointer from %f degrees', (segment, count, from, degrees) => {
  expect(degreesTo(segment, count, from)).toBe(degrees)
})
