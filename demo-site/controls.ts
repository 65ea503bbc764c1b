import { perWorld, type World } from './world.ts'

// The settings that a tester, or a test, can change while the site runs. `/demo` lists them.

export interface Control {
  /** The key of the setting: `demoSite.set({ luck: 'win' })` in a test. */
  name: string
  title: string
  /** The values to choose from, by name. A control without options is a button. */
  options?: Record<string, string>
  chosen?: (world: World) => string
  change: (world: World, value: unknown) => void
}

const known = new Map<string, Control>()

export const addControl = (control: Control): void => void known.set(control.name, control)

/**
 * A setting with a list of values, of which the first is the default: `const popup = addChoice(…)`, then
 * `popup(world)`.
 */
export function addChoice<Option extends string>(
  name: string,
  title: string,
  options: Record<Option, string>
): (world: World) => Option {
  const state = perWorld(() => ({ now: Object.keys(options)[0] as Option }))
  const chosen = (world: World) => state(world).now
  const change = (world: World, value: unknown) => {
    state(world).now = value as Option
  }
  addControl({ name, title, options, chosen, change })
  return chosen
}

export const controls = (): Control[] => [...known.values()]

/** Ignores unknown settings and unknown values. */
export function change(world: World, changes: Record<string, unknown>): void {
  for (const { name, options, change } of known.values()) {
    const value = changes[name]
    if (value !== undefined && (!options || String(value) in options)) change(world, value)
  }
}
