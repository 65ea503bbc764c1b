import type { UiText } from '@/locales/keys.ts'
import { showToast } from '../popups.ts'
import { appInfo } from './appInfo.ts'
import { onPhone } from './platform.ts'

/** Many pages give their picture this type, so that a browser downloads it instead of showing it. */
const untypedPng = /^data:\w+\/octet-stream(?=;base64,iVBOR)/

export const isPicture = (address: string): boolean => address.startsWith('data:image/') || untypedPng.test(address)

/** Saves a picture in the gallery of the phone or the downloads of a browser. A toast shows the result. */
export async function savePicture(address: string): Promise<void> {
  const save = onPhone ? saveOnPhone : download
  const message: UiText = await save(address).then(
    () => 'Image downloaded successfully',
    () => 'Failed to save image to gallery'
  )
  showToast(message)
}

async function saveOnPhone(address: string): Promise<void> {
  const [{ Media }, { name }] = await Promise.all([import('@capacitor-community/media'), appInfo()])
  // Fails if the album already exists.
  await Media.createAlbum({ name }).catch(() => {})
  const { path: albums } = await Media.getAlbumsPath()
  const path = address.replace(untypedPng, 'data:image/png')
  await Media.savePhoto({ path, albumIdentifier: `${albums}/${name}` })
}

async function download(address: string): Promise<void> {
  // Browsers ignore `download` for the addresses of other sites.
  const href = address.startsWith('data:') ? address : URL.createObjectURL(await (await fetch(address)).blob())
  Object.assign(document.createElement('a'), { href, download: 'picture' }).click()
  URL.revokeObjectURL(href)
}
