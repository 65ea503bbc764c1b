import type { PageKey } from '@/core/pages.ts'
import { useConfiguration } from '../configuration.ts'
import { type Route, useRoute } from '../route.ts'
import { isSignedIn, onSessionChange } from '../session.ts'
import { pendingChanges } from '../site/pendingChanges.ts'

// A form that the player leaves is restored when the page opens again.

/** The parts of the form on the screen, by name. Each function returns what the player has filled in. */
const parts = new Map<string, () => unknown>()

interface SavedForm {
  page: PageKey
  args: object
  /** False if a visitor has filled it in. */
  isFromPlayer: boolean
  /** The parts that the page has not taken yet. */
  values: Record<string, unknown>
}

/** The last one of each page. */
const savedForms = new Map<PageKey, SavedForm>()

/** The same page may be open for another bank. */
const isOn = ({ page, args }: SavedForm, route: Pick<Route, 'page' | 'args'>): boolean =>
  page === route.page && JSON.stringify(args) === JSON.stringify(route.args)

/** The last form that may have arrived. It can still be on the screen, for example below the message. */
let sentForm: SavedForm | undefined

onSessionChange((signedIn, isOther) => {
  if (isOther) sentForm = undefined
  for (const { page, isFromPlayer } of savedForms.values()) {
    // Somebody else may have filled in the form of a visitor.
    if (isOther || (signedIn && !isFromPlayer)) savedForms.delete(page)
  }
})

/** Not for a visitor if the form is from a player, and not while it is unknown whether the form has arrived. */
const mayRestore = (form: SavedForm): boolean =>
  isOn(form, useRoute.getState()) &&
  form.isFromPlayer === isSignedIn() &&
  !pendingChanges().some(({ from }) => isOn(form, from))

/**
 * Adds a part to the form that is saved. Returns its saved value, if there is one, and a function that removes the
 * part.
 */
export function backUp(name: string, read: () => unknown): { saved: unknown; stop: () => void } {
  parts.set(name, read)
  // The player fills in a new form.
  if (sentForm && name in sentForm.values) sentForm = undefined
  const stop = () => void (parts.get(name) === read && parts.delete(name))
  const form = savedForms.get(useRoute.getState().page)
  if (!form || !mayRestore(form)) return { saved: undefined, stop }
  const { [name]: saved, ...others } = form.values
  form.values = others
  return { saved, stop }
}

/** Secrets, and the tick with which the player confirms the form. */
const isNeverKept = (key: string) => /password|repeated|captcha|^current$|^terms$/i.test(key)

const isPlainObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/** Empties what is never kept. It is not removed, because a form needs all its fields. */
function keptValue(value: unknown, isEmptied = false): unknown {
  if (!isPlainObject(value)) return isEmptied ? (typeof value === 'boolean' ? false : '') : value
  const members = Object.entries(value)
  return Object.fromEntries(members.map(([key, member]) => [key, keptValue(member, isEmptied || isNeverKept(key))]))
}

/** The form on the screen. */
export function readForm(isFromPlayer = isSignedIn()): SavedForm {
  const { page, args } = useRoute.getState()
  const values = [...parts].map(([name, read]) => [name, keptValue(read())])
  return { page, args, isFromPlayer, values: Object.fromEntries(values.filter(([, value]) => value !== undefined)) }
}

const textOf = ({ page, values }: SavedForm) => JSON.stringify([page, values])

/** Fills in the form when its page opens. */
export function setSavedForm(form: Omit<SavedForm, 'isFromPlayer'>): void {
  savedForms.set(form.page, { ...form, isFromPlayer: isSignedIn() })
}

/** Call this before the page closes. */
export function captureForm(isFromPlayer?: boolean): void {
  const form = readForm(isFromPlayer)
  // An empty form may still be loading, and does not replace the one that the player has left before.
  if (Object.keys(form.values).length === 0) return
  if (sentForm && textOf(form) === textOf(sentForm)) savedForms.delete(form.page)
  else savedForms.set(form.page, form)
}

// The status page replaces the form until the site is open again.
useConfiguration.subscribe(({ appStatus }, before) => {
  if (appStatus.kind === 'maintenance' && before.appStatus.kind === 'open') captureForm()
})

/** Call this once a form may have arrived: if it came back, the player would send it twice. */
export function dropForm(page: Route): void {
  // The request comes from the panel over the page, for example from the login.
  if (page.overlay) return
  savedForms.delete(page.page)
  const form = readForm()
  if (isOn(form, page)) sentForm = form
}
