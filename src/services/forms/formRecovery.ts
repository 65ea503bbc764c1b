import { App } from '@capacitor/app'
import { pageNamed } from '@/core/pages.ts'
import { record, text } from '@/core/read.ts'
import { onPhone } from '../phone/platform.ts'
import { readSecret, saveSecret } from '../phone/protectedStorage.ts'
import { goToPage, mayShow } from '../route.ts'
import { readForm, setSavedForm } from './formBackup.ts'

// Android may end the app while the camera or the gallery is open. Until it closes, the form is saved for the next start.

const storageKey = 'form'

export async function saveForm(): Promise<void> {
  const withoutFiles = (_: string, value: unknown) => (value instanceof File ? undefined : value)
  await saveSecret(storageKey, JSON.stringify(readForm(), withoutFiles))
}

export const deleteSavedForm = (): Promise<void> => saveSecret(storageKey, undefined)

/** If Android ended the app meanwhile, opens the form again with the picture. */
export async function restoreForm(): Promise<void> {
  if (!onPhone) return
  const { page: name, args: savedArgs, values } = record(await readSecret(storageKey))
  const page = pageNamed(text(name))
  if (!page) return
  await deleteSavedForm()
  await App.addListener('appRestoredResult', (picture) => {
    if (picture.pluginId !== 'Camera' || !mayShow(page)) return
    const args = record(savedArgs)
    setSavedForm({ page, args, values: { ...record(values), picture } })
    goToPage(page, args)
  })
}
