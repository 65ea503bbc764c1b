import { afterWebPage } from '../route.ts'
import { onSessionChange } from '../session.ts'
import { onNetworkReturn } from './network.ts'
import { clearPageStorage } from './pageStorage.ts'
import { onPhone } from './platform.ts'
import { savePreference, storedRecord } from './preferences.ts'

// The next player must find nothing of the last one on the phone. What has to be deleted is saved until that has succeeded:
// the app may end before, and the token for push messages can only be deleted with a network.

const deletions = {
  pageStorage: clearPageStorage,
  pushMessages: () => import('./push.ts').then(({ deletePushMessages }) => deletePushMessages())
}

type Leftover = keyof typeof deletions

const running = new Map<Leftover, Promise<boolean>>()

/** Resolves to false if that is not possible now. */
export function deleteLeftover(name: Leftover): Promise<boolean> {
  if (!storedRecord('leftovers')?.[name]) return Promise.resolve(true)
  const attempt = running.get(name) ?? tryToDelete(name)
  running.set(name, attempt)
  return attempt
}

async function tryToDelete(name: Leftover): Promise<boolean> {
  try {
    await deletions[name]()
    savePreference('leftovers', { ...storedRecord('leftovers'), [name]: undefined })
    return true
  } catch {
    console.warn(`Could not delete ${name}`)
    return false
  } finally {
    running.delete(name)
  }
}

/** Deletes what the last run has left. Await this before the first request, which would send the old cookies. */
export async function startCleanup(): Promise<void> {
  if (!onPhone) return
  onSessionChange((signedIn) => {
    if (signedIn) return
    savePreference('leftovers', { pageStorage: true, pushMessages: true })
    // The other listeners first delete what they have saved themselves.
    setTimeout(() => {
      void deleteLeftover('pushMessages')
      // The player may still be playing or paying.
      afterWebPage(() => void deleteLeftover('pageStorage'))
    })
  })
  onNetworkReturn(() => void deleteLeftover('pushMessages'))
  void deleteLeftover('pushMessages')
  await deleteLeftover('pageStorage')
}
