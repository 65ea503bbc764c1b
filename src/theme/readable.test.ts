/*
 * Checks with small palettes which text colours inksOf() and titlesOf() choose. Where
 * toContainEqual is used, one pair of name and colour is checked and other pairs may stand beside
 * it; the last two tests compare whole results.
 */
import { expect, test } from 'vitest'
import { inksOf, titlesOf } from './readable.ts'

// By the WCAG formula white on #FFCC00 has a contrast of about 1.5, black about 13.9. On the
// gradient white drops to 1.1 at its worst place and black to 1.7, so black wins.
test.each([
  ['a colour that can be read stays', '#152537', '#F8E295', '#f8e295'],
  ['white on yellow becomes black', '#FFCC00', '#FFFFFF', '#000000'],
  ['black on deep blue becomes white', '#2D3E4F', '#000000', '#ffffff'],
  ['the worst place of a gradient counts', { colors: ['#333333', '#F5F5F5'] }, '#FFFFFF', '#000000'],
  ['a border does not count', { color: '#F5F5F5', border: '#8A000000' }, '#FFFFFF', '#000000'],
  ['through a clear fill one sees the page', '#00000000', '#FFFFFF', '#000000'],
  ['without a colour of the look one is chosen', '#FFFFFF', null, '#000000']
])('%s', (_, fill, ink, expected) => {
  const palette = { colorAppBgOne: '#FFFFFF', colorMenuUnSelect: fill, colorMenuItem: ink }
  expect(inksOf(palette)).toContainEqual(['--on-colorMenuUnSelect', expected])
})

test('an icon on a picture stands out more than one on a plain colour', () => {
  // These two have a contrast of about 3.8, which has to suffice on the plain colour but not on a
  // picture.
  const palette = { colorAppBar: '#233422', colorAppBarIcon: '#7B924C' }
  expect(inksOf(palette)).toContainEqual(['--on-colorAppBar', '#7b924c'])
  expect(inksOf({ ...palette, appBarBackgroundImage: '/bar.jpg' })).toContainEqual(['--on-colorAppBar', '#ffffff'])
})

test('the bar under a game is seen through to the card, not to the page', () => {
  // Black at 39% opacity over the white page would be a mid grey, with a contrast to white of only
  // about 2.8. Over #12012A it stays nearly black, so white can stay.
  const palette = { colorAppBgOne: '#FFFFFF', colorProviderScreenMenuItemSelectedBg: '#12012A' }
  const inks = inksOf({ ...palette, colorGameTileNameFieldBg: '#64000000', colorGameTileNameText: '#FFFFFF' })
  expect(inks).toContainEqual(['--on-colorGameTileNameFieldBg', '#ffffff'])
})

test.each([
  ['white on a middling grey', '#6E6E6E', '#FFFFFF', { quiet: '1', shade: '#000000' }],
  ['dark blue on a pale one', '#B3C4D7', '#46467A', { quiet: '1', shade: '#ffffff' }],
  ['white on black', '#000000', '#FFFFFF', {}]
])('nothing fades, and boxes are tinted away from the text, where contrast is scarce: %s', (_, fill, ink, expected) => {
  // With the ink taken out, the comparison is exact: white on black must yield neither quiet nor
  // shade.
  const { '--on-colorLoginBg': __, ...rest } = Object.fromEntries(inksOf({ colorLoginBg: fill, colorLoginHeader: ink }))
  expect(rest).toEqual(Object.fromEntries(Object.entries(expected).map(([k, v]) => [`--${k}-colorLoginBg`, v])))
})

test('pale texts on a white page take the ink of the page, those that can be read stay', () => {
  // One pale stop is enough to replace the whole gradient, and the replacement is a gradient
  // again, so it still fits where CSS expects an image.
  const palette = { colorAppBgOne: '#FFFFFF', colorDashboardTitleText: { colors: ['#EEEEEE', '#0B57A9'] } }
  expect(titlesOf({ ...palette, colorDashboardHeaderText: { colors: ['#0B57A9'] } })).toEqual([
    ['--colorDashboardTitleText', 'linear-gradient(currentcolor, currentcolor)'],
    ['--colorAppVersionText', 'currentcolor']
  ])
})
