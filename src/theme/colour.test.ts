import { expect, test } from 'vitest'
import { coloursOf, contrastOf, minContrast, readable, readablePair } from './colour.ts'

test.each([
  ['white on red stays', '#e94057', '#ffffff', ['#e94057', '#ffffff']],
  ['white on orange makes it a little deeper', '#ff9900', '#ffffff', ['#d68100', '#ffffff']],
  ['on yellow the words give way', '#ffcc00', '#ffffff', ['#ffcc00', '#1f1800']],
  ['coloured words keep their hue', '#e94057', '#ffc907', ['#e94057', '#ffdf6a']]
])('%s', (_, fill, label, expected) => {
  const [shown, textColour] = readablePair(fill, label)
  expect([shown, textColour]).toEqual(expected)
  expect(contrastOf(shown, textColour)).toBeGreaterThanOrEqual(2.95)
})

test('the words of a button stand in the middle of its gradient', () => {
  const gradient = { type: 'linear', colors: ['#DBBE91', '#79461D'] }
  expect(readablePair(gradient, '#ffffff')).toEqual([gradient, '#ffffff'])
})

test.each([
  ['stays where it can be read', '#f8e295', ['#152537'], '#f8e295'],
  ['becomes deeper on white, in its hue', '#5bc0ff', ['#ffffff'], '#3a7ba3'],
  ['turns black where it would be a dark red on blue', '#c20000', ['#4aa0c7'], '#000000'],
  ['turns dark when white stands on white', '#ffffff', ['#ffffff', '#eeeeee'], '#1e1e1e']
])('a text %s', (_, colour, backgrounds, expected) => {
  const shown = readable(colour, backgrounds)
  expect(shown).toBe(expected)
  expect(minContrast(shown, backgrounds)).toBeGreaterThanOrEqual(4.5)
})

test('on a gradient that fades into a dark page, the words are light and the bright end gives way', () => {
  const [fill, label] = readablePair({ colors: ['#FFFFFF', '#00000000'] }, '#000000', {
    contrast: 4.5,
    reach: 0.9,
    beneath: '#101010'
  })
  expect(minContrast(label, coloursOf(fill, '#101010'))).toBeGreaterThan(4)
})

test('borders and shadows fill nothing, and through a clear colour one sees what lies beneath', () => {
  expect(coloursOf({ color: '#80FFFFFF', border: '#8A000000', boxShadow: [{ color: '#FF0000' }] }, '#000000')).toEqual([
    '#808080'
  ])
})
