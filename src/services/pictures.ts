import { Camera, CameraResultType, CameraSource } from '@capacitor/camera'
import { deleteSavedForm, saveForm } from './formBackup.ts'
import { onPhone } from './platform.ts'

export type PictureSource = 'camera' | 'gallery'

/** Why there is no picture, although the player wants to give one. */
export class UnusablePicture extends Error {
  readonly reason: 'noAccess' | 'noPicture' | 'tooLarge'

  constructor(reason: UnusablePicture['reason']) {
    super(reason)
    this.reason = reason
  }
}

/** Small print stays readable at this size, and the picture leaves quickly. */
const longestSide = 1600
/** A phone that unpacks more than these may end the app. */
const mostPixels = 120_000_000

/** A picture of the player's, ready to be sent; undefined for whoever has thought better of it. */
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
  /** The file's name. */
  name: string
}

async function pickOnPhone(source: PictureSource): Promise<PickedPicture | undefined> {
  try {
    const address = await (source === 'camera' ? takePhoto() : chooseFromGallery())
    return address ? { address, name: nameOf(address) } : undefined
  } catch (failure) {
    if (isCancelled(failure as PickError)) return undefined
    throw new UnusablePicture(isDenied(failure as PickError) ? 'noAccess' : 'noPicture')
  }
}

const nameOf = (address: string) => address.split('/').at(-1) ?? ''

// The phone unpacks a large photo more easily than its web view.
const quality = 90

async function chooseFromGallery(): Promise<string | undefined> {
  const size = { targetWidth: longestSide, targetHeight: longestSide }
  return (await Camera.chooseFromGallery({ ...size, quality })).results[0]?.webPath
}

/** Only the older method of the plug-in gives the photo to the next start, if Android ends the app meanwhile. */
async function takePhoto(): Promise<string | undefined> {
  const options = { source: CameraSource.Camera, resultType: CameraResultType.Uri, quality }
  await saveForm()
  try {
    return (await Camera.getPhoto({ ...options, width: longestSide, height: longestSide })).webPath
  } finally {
    void deleteSavedForm()
  }
}

/** The photo that a restored form was waiting for. */
export const readPhoto = (address: string): Promise<File> => makeSmaller({ address, name: nameOf(address) })

function pickInBrowser(source: PictureSource): Promise<PickedPicture | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' })
  if (source === 'camera') input.capture = 'environment'
  return new Promise((resolve) => {
    input.oncancel = () => resolve(undefined)
    input.onchange = () => {
      const file = input.files?.[0]
      resolve(file && { address: URL.createObjectURL(file), name: file.name })
    }
    input.click()
  })
}

/** Drawn anew, a picture also loses what the camera has noted in it, such as the place. */
async function makeSmaller({ address, name }: PickedPicture): Promise<File> {
  const picture = new Image()
  await new Promise((resolve, reject) => {
    picture.onload = resolve
    picture.onerror = () => reject(new UnusablePicture('noPicture'))
    picture.src = address
  })
  const { naturalWidth, naturalHeight } = picture
  if (naturalWidth * naturalHeight > mostPixels) throw new UnusablePicture('tooLarge')
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight))
  const canvas = new OffscreenCanvas(Math.ceil(naturalWidth * scale), Math.ceil(naturalHeight * scale))
  const paper = canvas.getContext('2d')
  if (!paper) throw new UnusablePicture('tooLarge')
  // What is see-through would come out black.
  paper.fillStyle = '#fff'
  paper.fillRect(0, 0, canvas.width, canvas.height)
  paper.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return new File([await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 })], name || 'picture.jpg', {
    type: 'image/jpeg'
  })
}
