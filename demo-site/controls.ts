import { perWorld, type World } from './world.ts'

// What a person, or a test, can change about the site while it runs. The page /demo offers all of it.

export interface Control {
  /** Under this name a change is sent: `site.set({ luck: 'win' })` in a test. */
  name: string
  title: string
  /** The states to choose from, and the one that holds; without any the control is a button. */
  options?: Record<string, string>
  chosen?: (world: World) => string
  change: (world: World, wanted: unknown) => void
}

const known = new Map<string, Control>()

export const addControl = (control: Control): void => void known.set(control.name, control)

/** A state with a name, which starts with the first of its options: `const popup = addChoice(…)`, then `popup(world)`. */
export function addChoice<Option extends string>(
  name: string,
  title: string,
  options: Record<Option, string>
): (world: World) => Option {
  const state = perWorld(() => ({ now: Object.keys(options)[0] as Option }))
  const chosen = (world: World) => state(world).now
  const change = (world: World, wanted: unknown) => {
    state(world).now = wanted as Option
  }
  addControl({ name, title, options, chosen, change })
  return chosen
}

export const controls = (): Control[] => [...known.values()]

/** Makes all the changes that are named; a state that a control does not have changes nothing. */
export function change(world: World, wanted: Record<string, unknown>): void {
  for (const { name, options, change } of known.values()) {
    const value = wanted[name]
    if (value !== undefined && (!options || String(value) in options)) change(world, value)
  }
}
