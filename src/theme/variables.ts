// A screen or a panel lists the theme keys of its colours. They become the CSS variables below. Cards in it (class `card`)
// get values of their own, because other colours are visible and readable on their background.

/**
 * The kind of each variable decides how its colour is adjusted. Buttons, tiles, toolbars, rows and boxes also have a text
 * colour, such as `--on-button`.
 */
export const variables = {
  /** The selected item, and the primary button. */
  accent: 'button',
  button: 'button',
  'other-button': 'button',
  /** The primary button while its action is pending, and a second button that may stand out as much. */
  'busy-button': 'button',
  'extra-button': 'button',
  /** A ticked checkbox. */
  check: 'button',
  /** The selected one of several tiles, and the others. */
  choice: 'tile',
  'other-choice': 'tile',
  /** The background of a bar, menu or dialog with bold text, and that of a title. */
  toolbar: 'toolbar',
  'title-bar': 'toolbar',
  /** The rows of a list, in one colour or in two by turns. */
  row: 'row',
  'other-row': 'row',
  /** A panel, the cards in it, highlighted values on these, fields, and icon circles. */
  background: 'box',
  card: 'box',
  highlight: 'box',
  field: 'box',
  circle: 'box',
  /** Large or bold text, and icons. */
  title: 'bold',
  tab: 'bold',
  amount: 'bold',
  icon: 'bold',
  loader: 'bold',
  /** Small text. */
  label: 'text',
  /** Links in HTML of the site. */
  link: 'text',
  /** The placeholder of a field, and its caret. */
  'field-hint': 'hint',
  'field-caret': 'caret',
  /** A gradient for the letters of a title. */
  'title-gradient': 'gradient',
  line: 'line',
  'field-line': 'line',
  'field-focus': 'line',
  'check-line': 'line',
  'card-line': 'line',
  /** The track of a progress bar, and the part that is done. */
  track: 'line',
  bar: 'mark'
} as const

export type Variable = keyof typeof variables
export type Filled = {
  [Name in Variable]: (typeof variables)[Name] extends 'button' | 'tile' | 'toolbar' | 'row' | 'box' ? Name : never
}[Variable]

export type ThemeKey = keyof typeof import('./keys.json')

/** The values of a theme: colours, gradients, decorations and others, as the site writes them. */
export type Palette = Partial<Record<ThemeKey, unknown>>

/** The theme keys for each variable. The first one with a visible colour counts. */
export type Colours = Partial<Record<Variable | `on-${Filled}`, ThemeKey | ThemeKey[]>>
