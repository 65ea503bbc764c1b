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

/** By `keyOf`: the same page may be open for another bank. */
const savedForms = new Map<string, SavedForm>()

const keyOf = ({ page, args }: Pick<Route, 'page' | 'args'>): string => JSON.stringify([page, args])

/** The last form that may have arrived. It can still be on the screen, for example below the message. */
let sentForm: SavedForm | undefined

onSessionChange((signedIn, isOther) => {
  if (isOther) sentForm = undefined
  for (const [key, { isFromPlayer }] of savedForms) {
    // Somebody else may have filled in the form of a visitor.
    if (isOther || (signedIn && !isFromPlayer)) savedForms.delete(key)
  }
})

/** Not for a visitor if the form is from a player, and not while it is unknown whether the form has arrived. */
const mayRestore = (form: SavedForm): boolean =>
  form.isFromPlayer === isSignedIn() && !pendingChanges().some(({ from }) => keyOf(from) === keyOf(form))

/**
 * Adds a part to the form that is saved. Returns its saved value, if there is one, and a function that removes the
 * part.
 */
export function backUp(name: string, read: () => unknown): { saved: unknown; stop: () => void } {
  parts.set(name, read)
  // The player fills in a new form.
  if (sentForm && name in sentForm.values) sentForm = undefined
  const stop = () => void (parts.get(name) === read && parts.delete(name))
  const form = savedForms.get(keyOf(useRoute.getState()))
  if (!form || !mayRestore(form)) return { saved: undefined, stop }
  const { [name]: saved, ...others } = form.values
  form.values = others
  return { saved, stop }
}

const isSecret = (key: string) => /password|repeated|captcha|^current$/i.test(key)

const isPlainObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype

/** Empties passwords and captchas. They are not removed, because a form needs all its fields. */
function withoutSecrets(value: unknown, isHidden = false): unknown {
  if (!isPlainObject(value)) return isHidden ? '' : value
  const members = Object.entries(value)
  return Object.fromEntries(members.map(([key, member]) => [key, withoutSecrets(member, isHidden || isSecret(key))]))
}

/** The form on the screen. */
export function readForm(isFromPlayer = isSignedIn()): SavedForm {
  const { page, args } = useRoute.getState()
  const values = [...parts].map(([name, read]) => [name, withoutSecrets(read())])
  return { page, args, isFromPlayer, values: Object.fromEntries(values.filter(([, value]) => value !== undefined)) }
}

const textOf = ({ page, args, values }: SavedForm) => JSON.stringify([page, args, values])

/** Fills in the form when its page opens. */
export function setSavedForm(form: Omit<SavedForm, 'isFromPlayer'>): void {
  savedForms.set(keyOf(form), { ...form, isFromPlayer: isSignedIn() })
}

/** Call this before the page closes. */
export function captureForm(isFromPlayer?: boolean): void {
  const form = readForm(isFromPlayer)
  // An empty form may still be loading, and does not replace the one that the player has left before.
  if (Object.keys(form.values).length === 0) return
  if (sentForm && textOf(form) === textOf(sentForm)) savedForms.delete(keyOf(form))
  else savedForms.set(keyOf(form), form)
}

// The status page replaces the form until the site is open again.
useConfiguration.subscribe(({ appStatus }, before) => {
  if (appStatus.kind === 'maintenance' && before.appStatus.kind === 'open') captureForm()
})

/** Call this once a form may have arrived: if it came back, the player would send it twice. */
export function dropForm(page: Route): void {
  // The request comes from the panel over the page, for example from the login.
  if (page.overlay) return
  savedForms.delete(keyOf(page))
  const form = readForm()
  if (keyOf(form) === keyOf(page)) sentForm = form
}
