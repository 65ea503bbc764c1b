// A screen or a panel names the keys of a look that colour it. They become the variables below for all that stands in
// it, and once more for the cards in it (class `plate`), since other colours can be seen and read there.

/** What each variable is for. The first five kinds bear words: each of those has an textColour too, such as `--on-button`. */
export const variables = {
  /** What is chosen, and the one thing to do. */
  accent: 'button',
  button: 'button',
  'other-button': 'button',
  /** The main button while it is busy, and a second button that may be as loud. */
  'busy-button': 'button',
  'extra-button': 'button',
  /** A ticked box. */
  check: 'button',
  /** The selected one of several tiles, and the others. */
  choice: 'tile',
  'other-choice': 'tile',
  /** What all stands on whatever the page is, with bold words: a menu, a dialog; and the bar of a title. */
  toolbar: 'toolbar',
  'title-bar': 'toolbar',
  /** The lines of a list, where each is filled. */
  row: 'row',
  'other-row': 'row',
  /** What all stands on if it is not the page; cards, values that stand out in them, fields, round signs. */
  background: 'box',
  card: 'box',
  highlight: 'box',
  field: 'box',
  circle: 'box',
  /** Large or bold texts, and small ones. */
  title: 'bold',
  tab: 'bold',
  amount: 'bold',
  icon: 'bold',
  loader: 'bold',
  label: 'text',
  /** Links in texts of the site. */
  link: 'text',
  /** Stand in a field: the text before anything is typed, and the caret. */
  'field-hint': 'hint',
  'field-caret': 'caret',
  /** A gradient for the letters of a title. */
  'title-gradient': 'gradient',
  /** What bears no words: lines, the way that a bar has to go, and how far it has come. */
  line: 'line',
  'field-line': 'line',
  'field-focus': 'line',
  'check-line': 'line',
  'card-line': 'line',
  track: 'line',
  bar: 'mark'
} as const

export type Variable = keyof typeof variables
export type Filled = {
  [Name in Variable]: (typeof variables)[Name] extends 'button' | 'tile' | 'toolbar' | 'row' | 'box' ? Name : never
}[Variable]

/** The keys for each variable: the first that the look has, and that can be seen, holds. */
export type Colours = Partial<Record<Variable | `on-${Filled}`, string | string[]>>
