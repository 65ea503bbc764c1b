import { App } from '@capacitor/app'
import { pageNamed } from '@/core/pages.ts'
import { record, text } from '@/core/read.ts'
import { onPhone } from './platform.ts'
import { readSecret, saveSecret } from './protectedStorage.ts'
import { goToPage, mayShow, useRoute } from './route.ts'
import { onSessionChange } from './session.ts'

// Android may end the app while the camera is open. The form that needs the photo is saved until the camera closes, and the
// next start continues it.

const storageKey = 'form'

/** What the form on the screen consists of, by name. */
const parts = new Map<string, () => unknown>()

/** The parts of a saved form that its page has not taken yet. */
let restored: Record<string, unknown> = {}

/** Adds a part to the form that is saved. Gives its saved value, if there is one, and how to remove the part again. */
export function backUp(name: string, read: () => unknown): { saved: unknown; stop: () => void } {
  parts.set(name, read)
  const { [name]: saved, ...others } = restored
  restored = others
  return { saved, stop: () => void parts.delete(name) }
}

/** Files cannot be saved, and passwords must not be. */
const withoutSecrets = (key: string, value: unknown) =>
  value instanceof File || /password/i.test(key) ? undefined : value

export async function saveForm(): Promise<void> {
  const { page, args } = useRoute.getState()
  const values = Object.fromEntries([...parts].map(([name, read]) => [name, read()]))
  await saveSecret(storageKey, JSON.stringify({ page, args, values }, withoutSecrets))
}

export const forgetForm = (): Promise<void> => saveSecret(storageKey, undefined)

/** Opens the form of the last run again if the phone brings a photo for it. */
export async function restoreForm(): Promise<void> {
  if (!onPhone) return
  const { page: name, args, values } = record(await readSecret(storageKey))
  const page = pageNamed(text(name))
  if (!page) return
  await forgetForm()
  await App.addListener('appRestoredResult', ({ pluginId, data }) => {
    if (pluginId !== 'Camera' || !mayShow(page)) return
    // Without a photo the player has closed the camera.
    restored = { ...record(values), photo: record(data).webPath }
    goToPage(page, record(args))
  })
}

onSessionChange(() => {
  restored = {}
})
