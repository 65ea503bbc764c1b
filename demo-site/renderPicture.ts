import { renderAsync } from '@resvg/resvg-js'
import { joinFrames } from './movingPng.ts'
import { drawMoving, framesPerSecond } from './pictures/moving.ts'
import { drawPicture } from './pictures.ts'

// The drawings are sent as PNGs: browsers decode those outside the main thread, while SVGs would slow the page down.
// Each is rendered once and cached.

type Png = Uint8Array<ArrayBuffer>

const rendered = new Map<string, Promise<Png>>()

export function renderPicture(path: string): Promise<Png> {
  const picture = rendered.get(path) ?? render(path)
  rendered.set(path, picture)
  return picture
}

async function render(path: string): Promise<Png> {
  const frames = drawMoving(path)
  if (!frames) return renderDrawing(drawPicture(path))
  return joinFrames(await Promise.all(frames.map(renderDrawing)), framesPerSecond)
}

const renderDrawing = async (drawing: string): Promise<Png> =>
  new Uint8Array((await renderAsync(drawing, { font: { loadSystemFonts: false } })).asPng())
