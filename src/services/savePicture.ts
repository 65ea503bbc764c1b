import { showToast } from './notices.ts'

/** Puts a picture among the player's own, and says how it went. */
export async function savePicture(address: string): Promise<void> {
  try {
    const picture = URL.createObjectURL(await (await fetch(address)).blob())
    Object.assign(document.createElement('a'), { href: picture, download: 'picture.png' }).click()
    URL.revokeObjectURL(picture)
    showToast('Image downloaded successfully')
  } catch {
    showToast('Failed to save image to gallery')
  }
}
