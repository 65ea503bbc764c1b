import type { RestoredListenerEvent } from '@capacitor/app'
import { Camera, CameraResultType, CameraSource } from '@capacitor/camera'
import { onPhone } from '../phone/platform.ts'
import { deleteSavedForm, saveForm } from './formRecovery.ts'

export type PictureSource = 'camera' | 'gallery'

/** There is no usable picture, although the player has not cancelled. */
export class UnusablePicture extends Error {
  readonly reason: 'noAccess' | 'noPicture' | 'tooLarge'

  constructor(reason: UnusablePicture['reason']) {
    super(reason)
    this.reason = reason
  }
}

/** In pixels. Small print stays readable, also in a long screenshot, and the upload is fast. */
const maxSent = 1600 * 1200
/** Decoding a larger picture can crash the app. */
const maxPixels = 120_000_000

/** Returns a picture that is ready to be sent, or undefined if the player cancels. */
export const pickPicture = (source: PictureSource): Promise<File | undefined> =>
  prepare(onPhone ? readResult(getPhoto(source)) : pickInBrowser(source))

/** A picture that is not ready yet. If Android has ended the app meanwhile, the result of the plug-in. */
export type PendingPicture = Promise<File | undefined> | RestoredListenerEvent

/** Continues where `pickPicture` was when the player left the form, or Android ended the app. */
export const resumePicture = (pending: PendingPicture): Promise<File | undefined> =>
  pending instanceof Promise
    ? pending
    : prepare(readResult(pending.error ? Promise.reject(pending.error) : Promise.resolve(pending.data)))

async function prepare(picking: Promise<PickedPicture | undefined>): Promise<File | undefined> {
  const picked = await picking
  if (!picked) return undefined
  try {
    return await makeSmaller(picked)
  } finally {
    URL.revokeObjectURL(picked.address)
  }
}

interface PickedPicture {
  address: string
  fileName: string
}

interface Photo {
  dataUrl?: string
}

/**
 * The newer methods of the plug-in return HEIC, which the web view cannot read, and lose the picture if Android ends the app
 * meanwhile.
 */
async function getPhoto(source: PictureSource): Promise<Photo> {
  await saveForm()
  try {
    return await Camera.getPhoto({
      source: source === 'camera' ? CameraSource.Camera : CameraSource.Photos,
      // With `Uri`, the picture would stay on the phone as a file.
      resultType: CameraResultType.DataUrl,
      quality: 90,
      // A narrower picture needs less memory. The plug-in leaves out pixels, so `makeSmaller` does the rest. With a limit for
      // the height, a long screenshot would lose its small print.
      width: 3200
    })
  } finally {
    void deleteSavedForm()
  }
}

/** By the message of the plug-in. */
const problems: Record<string, UnusablePicture['reason']> = {
  'User denied access to camera': 'noAccess',
  'Out of memory': 'tooLarge'
}

async function readResult(result: Promise<Photo>): Promise<PickedPicture | undefined> {
  try {
    const { dataUrl: address } = await result
    // The site may save pictures under their names.
    return address ? { address, fileName: `${Date.now()}.jpg` } : undefined
  } catch (failure) {
    const { message } = failure as Error
    if (message === 'User cancelled photos app') return undefined
    throw new UnusablePicture(problems[message] ?? 'noPicture')
  }
}

function pickInBrowser(source: PictureSource): Promise<PickedPicture | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' })
  if (source === 'camera') input.capture = 'environment'
  return new Promise((resolve) => {
    input.oncancel = () => resolve(undefined)
    input.onchange = () => {
      const file = input.files?.[0]
      resolve(file && { address: URL.createObjectURL(file), fileName: file.name })
    }
    input.click()
  })
}

/** This also removes what the camera has saved in the file, such as the location. */
async function makeSmaller({ address, fileName }: PickedPicture): Promise<File> {
  const picture = new Image()
  await new Promise((resolve, reject) => {
    picture.onload = resolve
    picture.onerror = () => reject(new UnusablePicture('noPicture'))
    picture.src = address
  })
  const { naturalWidth, naturalHeight } = picture
  if (naturalWidth * naturalHeight > maxPixels) throw new UnusablePicture('tooLarge')
  const scale = Math.min(1, Math.sqrt(maxSent / (naturalWidth * naturalHeight)))
  const canvas = new OffscreenCanvas(Math.ceil(naturalWidth * scale), Math.ceil(naturalHeight * scale))
  const context = canvas.getContext('2d')
  if (!context) throw new UnusablePicture('tooLarge')
  // Transparent parts would become black.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  context.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return new File([await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 })], fileName || 'picture.jpg', {
    type: 'image/jpeg'
  })
}
