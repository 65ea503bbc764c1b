import type { UiText } from '@/locales/keys.ts'
import { appInfo } from './appInfo.ts'
import { onPhone } from './platform.ts'
import { showToast } from './popups.ts'

/** Puts a picture among the phone's own, or into a browser's downloads, and says how it went. */
export async function savePicture(address: string): Promise<void> {
  const save = onPhone ? saveOnPhone : download
  const message: UiText = await save(address).then(
    () => 'Image downloaded successfully',
    () => 'Failed to save image to gallery'
  )
  showToast(message)
}

async function saveOnPhone(path: string): Promise<void> {
  const [{ Media }, { name }] = await Promise.all([import('@capacitor-community/media'), appInfo()])
  // It is there from the second picture on.
  await Media.createAlbum({ name }).catch(() => {})
  const { path: albums } = await Media.getAlbumsPath()
  await Media.savePhoto({ path, albumIdentifier: `${albums}/${name}` })
}

async function download(address: string): Promise<void> {
  // Browsers download only what is the page's own.
  const own = address.startsWith('data:') ? address : URL.createObjectURL(await (await fetch(address)).blob())
  Object.assign(document.createElement('a'), { href: own, download: 'picture' }).click()
  URL.revokeObjectURL(own)
}
