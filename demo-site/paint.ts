import { renderAsync } from '@resvg/resvg-js'
import { joinFrames } from './movingPng.ts'
import { drawMoving, framesPerSecond } from './pictures/moving.ts'
import { drawPicture } from './pictures.ts'

// The drawings are sent as PNGs: browsers decode those outside the main thread, while SVGs would slow the page down.
// Each is rendered once and cached.

type Png = Uint8Array<ArrayBuffer>

const painted = new Map<string, Promise<Png>>()

export function paintPicture(path: string): Promise<Png> {
  const picture = painted.get(path) ?? paint(path)
  painted.set(path, picture)
  return picture
}

async function paint(path: string): Promise<Png> {
  const frames = drawMoving(path)
  if (!frames) return paintDrawing(drawPicture(path))
  return joinFrames(await Promise.all(frames.map(paintDrawing)), framesPerSecond)
}

const paintDrawing = async (drawing: string): Promise<Png> =>
  new Uint8Array((await renderAsync(drawing, { font: { loadSystemFonts: false } })).asPng())
