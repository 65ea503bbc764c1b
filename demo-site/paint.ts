import { renderAsync } from '@resvg/resvg-js'
import { drawPicture } from './pictures.ts'

// The real site sends photographs, not drawings: browsers decode those beside the page's own work, while each drawing
// would hold it up. So ours are painted once, and kept.

interface Painted {
  type: string
  bytes: Uint8Array<ArrayBuffer>
}

const painted = new Map<string, Promise<Painted>>()

export function paintPicture(path: string): Promise<Painted> {
  const picture = painted.get(path) ?? paint(drawPicture(path))
  painted.set(path, picture)
  return picture
}

async function paint(drawing: string): Promise<Painted> {
  // What moves stays a drawing.
  if (drawing.includes('<animate')) return { type: 'image/svg+xml', bytes: new TextEncoder().encode(drawing) }
  const image = await renderAsync(drawing, { font: { loadSystemFonts: false } })
  return { type: 'image/png', bytes: new Uint8Array(image.asPng()) }
}
