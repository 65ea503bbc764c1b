import { expect, test } from 'vitest'
import { coloursOf, contrastOf, minContrast, readable, readablePair } from './colour.ts'

test.each([
  ['white on red stays', '#e94057', '#ffffff', ['#e94057', '#ffffff']],
  ['white on orange darkens the fill', '#ff9900', '#ffffff', ['#d68100', '#ffffff']],
  ['white on yellow becomes dark', '#ffcc00', '#ffffff', ['#ffcc00', '#1f1800']],
  ['a coloured label keeps its hue', '#e94057', '#ffc907', ['#e94057', '#ffdf6a']]
])('%s', (_, fill, label, expected) => {
  const [newFill, newLabel] = readablePair(fill, label)
  expect([newFill, newLabel]).toEqual(expected)
  expect(contrastOf(newFill, newLabel)).toBeGreaterThanOrEqual(2.95)
})

test('the label of a button has to be readable on the middle of its gradient only', () => {
  const gradient = { type: 'linear', colors: ['#DBBE91', '#79461D'] }
  expect(readablePair(gradient, '#ffffff')).toEqual([gradient, '#ffffff'])
})

test.each([
  ['keeps its colour if it is readable', '#f8e295', ['#152537'], '#f8e295'],
  ['gets darker on white and keeps its hue', '#5bc0ff', ['#ffffff'], '#3a7ba3'],
  ['turns black instead of dark red on blue', '#c20000', ['#4aa0c7'], '#000000'],
  ['turns dark if it is white on white', '#ffffff', ['#ffffff', '#eeeeee'], '#1e1e1e']
])('a text %s', (_, colour, backgrounds, expected) => {
  const shown = readable(colour, backgrounds)
  expect(shown).toBe(expected)
  expect(minContrast(shown, backgrounds)).toBeGreaterThanOrEqual(4.5)
})

test('on a gradient that fades into a dark page, the label is light and the bright end gets darker', () => {
  const [fill, label] = readablePair({ colors: ['#FFFFFF', '#00000000'] }, '#000000', {
    contrast: 4.5,
    reach: 0.9,
    beneath: '#101010'
  })
  expect(minContrast(label, coloursOf(fill, '#101010'))).toBeGreaterThan(4)
})

test('borders and shadows are no fill, and a translucent colour is mixed with the one beneath', () => {
  expect(coloursOf({ color: '#80FFFFFF', border: '#8A000000', boxShadow: [{ color: '#FF0000' }] }, '#000000')).toEqual([
    '#808080'
  ])
})
