/*
 * Checks how propertiesOf() turns theme values into CSS, first with single values, then with the
 * files of the project. One test converts each entry of the theme files, the other compares the
 * variables that style sheets and components use with those declared or known. Both rely on the
 * key table and on paths relative to the project root.
 */
import { globSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import keyTable from './keys.json'
import { propertiesOf } from './properties.ts'
import { variables } from './variables.ts'

const keys = Object.keys(keyTable)

// A damaged value has to give no property at all, not an empty one. In the mirrored row, the
// points -1 and 0 lie at 0% and 50% of the box; mirroring makes three stops over twice that
// length, hence 0%, 50% and 100%.
test.each([
  ['an opaque colour', '#1A2B3C', { '--k': '#1a2b3c' }],
  ['a translucent colour, opacity first', '#801A2B3C', { '--k': '#1a2b3c80' }],
  ['a damaged colour', '#zz', {}],
  ['a list of one colour', ['#FF0000'], { '--k': 'linear-gradient(180deg, #ff0000 0%, #ff0000 100%)' }],
  [
    'a gradient from left to right',
    { type: 'linear', colors: ['#000000', '#FFFFFF'] },
    { '--k': 'linear-gradient(90deg, #000000 0%, #ffffff 100%)' }
  ],
  [
    'a gradient to the middle of the box, mirrored',
    { type: 'linear', colors: ['#000000', '#FFFFFF'], begin: { x: 0, y: -1 }, end: { x: 0, y: 0 }, tileMode: 2 },
    { '--k': 'repeating-linear-gradient(180deg, #000000 0%, #ffffff 50%, #000000 100%)' }
  ],
  [
    'a glow from above',
    { type: 'radial', colors: ['#000000', '#FFFFFF'], center: { x: 0, y: -1 }, radius: 1 },
    { '--k': 'radial-gradient(100% 100% at 50% 0%, #000000 0%, #ffffff 100%)' }
  ],
  ['a gradient with a damaged colour', { type: 'linear', colors: ['#000000', 'x'] }, {}],
  ['insets', { left: 1, top: 2, right: 3, bottom: 4 }, { '--k': '2px 3px 4px 1px' }],
  ["a number in a colour's place", 5, {}],
  ["a keyword in a colour's place", 'red', {}],
  ['a picture of the site', '/images/a.jpg', { '--k': 'url("https://files.example/images/a.jpg")' }],
  [
    'a round decoration with two shadows',
    {
      color: '#FFFFFF',
      shape: 1,
      boxShadow: [
        { color: '#000000', offsetX: 1 },
        { color: '#FF0000', spreadRadius: 2 }
      ]
    },
    {
      '--k': '#ffffff',
      '--k-border': '0 solid transparent',
      '--k-radius': '50%',
      '--k-shadow': '0px 0px 0px 2px #ff0000, 1px 0px 0px 0px #000000'
    }
  ]
])('%s', (_, value, properties) => {
  // The key k has none of the endings that allow plain numbers and keywords, so 5 and red yield
  // nothing.
  expect(Object.fromEntries(propertiesOf('k', value, 'https://files.example'))).toEqual(properties)
})

test('every value of every built-in theme can be turned into CSS', () => {
  const files = globSync('src/theme/{presets,families/*}/*.json')
  // If the pattern matched no file, the list of damaged keys would be empty and the test would
  // pass without checking anything.
  expect(files).not.toEqual([])
  const damaged = files.flatMap((file) => {
    const json = JSON.parse(readFileSync(file, 'utf8'))
    // Some files hold the palette under colorPallet, others are the palette itself. An unknown key
    // is reported whatever its value, while null and booleans are accepted although they yield no
    // property. The base 'x' is needed because a picture path without a base gives nothing and
    // would count as damaged.
    return Object.entries(json.colorPallet ?? json)
      .filter(
        ([key, value]) =>
          !keys.includes(key) ||
          (value !== null && typeof value !== 'boolean' && propertiesOf(key, value, 'x').length === 0)
      )
      .map(([key]) => `${file}: ${key}`)
  })
  expect(damaged).toEqual([])
})

test('style sheets name only keys that exist', () => {
  const sheets = globSync('src/**/*.css').map((file) => readFileSync(file, 'utf8'))
  const code = globSync('src/**/*.tsx').map((file) => readFileSync(file, 'utf8'))
  // Matches a name before a colon, bare as in CSS, or quoted or in brackets as in a style object.
  const declared = new Set([...sheets, ...code].flatMap((text) => text.match(/--[\w-]+(?=['"]?\]?:)/g) ?? []))
  const used = new Set(
    [...sheets, ...code].flatMap((text) => [...text.matchAll(/var\((--[\w-]+)/g)].map(([, name]) => name ?? ''))
  )
  // Set by the phone, and by the library that positions popups.
  const external = [
    '--safe-area-inset-top',
    '--safe-area-inset-bottom',
    '--anchor-width',
    '--collapsible-panel-height',
    '--available-height',
    '--transform-origin',
    '--drawer-swipe-movement-x',
    '--drawer-swipe-progress'
  ]
  // A theme has these beside its palette.
  const pictures = ['dashboardTopBgImageUrl', 'dashboardHotGamesBgImageUrl']
  // Removes the dashes, a leading on- and one ending before the lookup: --on-colorAppBar is looked
  // up as colorAppBar, --background-padding as background.
  const known = (name: string) =>
    external.includes(name) ||
    [...keys, ...pictures, ...Object.keys(variables)].includes(
      name.slice(2).replace(/^on-|-(border|radius|shadow|padding)$/, '')
    )
  expect([...used].filter((name) => !declared.has(name) && !known(name))).toEqual([])
})
