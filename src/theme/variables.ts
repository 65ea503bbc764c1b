// A screen or a panel names the keys of a look that colour it. They become the variables below for all that stands in
// it, and once more for the cards in it (class `plate`), since other colours can be seen and read there.

/** What each variable is for. The first four kinds bear words: each of those has an ink too, such as `--button-ink`. */
export const variables = {
  /** What is chosen, and the one thing to do. */
  accent: 'button',
  button: 'button',
  'other-button': 'button',
  /** What all stands on whatever the page is, with bold words: a menu, a dialog; and the bar of a title. */
  band: 'band',
  'title-bar': 'band',
  /** The lines of a list, where each is filled. */
  row: 'row',
  'other-row': 'row',
  /** What all stands on if it is not the page; cards, values that stand out in them, fields, round signs. */
  ground: 'box',
  plate: 'box',
  value: 'box',
  field: 'box',
  disc: 'box',
  /** Large or bold texts, and small ones. */
  title: 'bold',
  tab: 'bold',
  amount: 'bold',
  label: 'text',
  /** A gradient for the letters of a title. */
  paint: 'paint',
  /** What bears no words: lines, the way that a bar has to go, and how far it has come. */
  line: 'line',
  'field-line': 'line',
  'field-focus': 'line',
  track: 'line',
  bar: 'mark'
} as const

export type Variable = keyof typeof variables
export type Filled = {
  [Name in Variable]: (typeof variables)[Name] extends 'button' | 'band' | 'row' | 'box' ? Name : never
}[Variable]

/** The keys for each variable: the first that the look has, and that can be seen, holds. */
export type Colours = Partial<Record<Variable | `${Filled}-ink`, string | string[]>>
