import { Camera, CameraResultType, CameraSource } from '@capacitor/camera'
import { deleteSavedForm, saveForm } from './formBackup.ts'
import { onPhone } from './platform.ts'

export type PictureSource = 'camera' | 'gallery'

/** There is no usable picture, although the player has not cancelled. */
export class UnusablePicture extends Error {
  readonly reason: 'noAccess' | 'noPicture' | 'tooLarge'

  constructor(reason: UnusablePicture['reason']) {
    super(reason)
    this.reason = reason
  }
}

/** In pixels. Small print stays readable at this size, and the upload is fast. */
const maxSide = 1600
/** Decoding a larger picture can crash the app. */
const maxPixels = 120_000_000

/** Returns a picture that is ready to be sent, or undefined if the player cancels. */
export async function pickPicture(source: PictureSource): Promise<File | undefined> {
  const picked = await (onPhone ? pickOnPhone(source) : pickInBrowser(source))
  if (!picked) return undefined
  try {
    return await makeSmaller(picked)
  } finally {
    URL.revokeObjectURL(picked.address)
  }
}

const isCancelled = ({ code = '', message }: PickError) =>
  ['OS-PLUG-CAMR-0006', 'OS-PLUG-CAMR-0020'].includes(code) || message === 'User cancelled photos app'

const isDenied = ({ code = '', message }: PickError) =>
  ['OS-PLUG-CAMR-0003', 'OS-PLUG-CAMR-0005', 'OS-PLUG-CAMR-0007'].includes(code) ||
  message === 'User denied access to camera'

type PickError = Error & { code?: string }

interface PickedPicture {
  address: string
  fileName: string
}

async function pickOnPhone(source: PictureSource): Promise<PickedPicture | undefined> {
  try {
    const address = await (source === 'camera' ? takePhoto() : chooseFromGallery())
    return address ? { address, fileName: nameOf(address) } : undefined
  } catch (failure) {
    if (isCancelled(failure as PickError)) return undefined
    throw new UnusablePicture(isDenied(failure as PickError) ? 'noAccess' : 'noPicture')
  }
}

const nameOf = (address: string) => address.split('/').at(-1) ?? ''

// The plug-in makes photos smaller too: for large ones, Android needs less memory than the web view.
const quality = 90

async function chooseFromGallery(): Promise<string | undefined> {
  const size = { targetWidth: maxSide, targetHeight: maxSide }
  return (await Camera.chooseFromGallery({ ...size, quality })).results[0]?.webPath
}

/** If Android ends the app meanwhile, only the older method of the plug-in passes the photo to the next start. */
async function takePhoto(): Promise<string | undefined> {
  const options = { source: CameraSource.Camera, resultType: CameraResultType.Uri, quality }
  await saveForm()
  try {
    return (await Camera.getPhoto({ ...options, width: maxSide, height: maxSide })).webPath
  } finally {
    void deleteSavedForm()
  }
}

/** Prepares the photo of a restored form. */
export const readPhoto = (address: string): Promise<File> => makeSmaller({ address, fileName: nameOf(address) })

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
  const scale = Math.min(1, maxSide / Math.max(naturalWidth, naturalHeight))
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
