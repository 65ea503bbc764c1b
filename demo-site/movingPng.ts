/*
 * Turns still PNGs into one animated PNG by taking their chunks apart and writing them in a new
 * order, without decoding any pixels. The header comes from the first frame, so all frames must
 * share its size and colour format.
 */
import { crc32 } from 'node:zlib'

/** Joins PNGs of the same size to an animated PNG that repeats for ever. */
export function joinFrames(frames: Uint8Array[], framesPerSecond: number): Uint8Array<ArrayBuffer> {
  const parts = frames.map(chunksOf)
  const head = parts[0]?.find(({ name }) => name === 'IHDR')?.data ?? Buffer.alloc(0)
  let step = 0
  const shown = parts.flatMap((chunks, frame) => {
    const control = Buffer.alloc(26)
    // Control and `fdAT` chunks share one sequence without gaps, while the `IDAT` chunks of the
    // first frame take no number. Two frames with one data chunk each give 0 for the first
    // control, then 1 and 2.
    control.writeUInt32BE(step++)
    head.copy(control, 4, 0, 8)
    control.writeUInt16BE(1, 20)
    // The delay is a fraction, 1 over the rate: at 20 frames per second each one stays for 1/20 s.
    control.writeUInt16BE(framesPerSecond, 22)
    const pixels = chunks.filter(({ name }) => name === 'IDAT')
    return [
      chunk('fcTL', control),
      ...pixels.map(({ data }) =>
        frame === 0 ? chunk('IDAT', data) : chunk('fdAT', Buffer.concat([number(step++), data]))
      )
    ]
  })
  const signature = Buffer.from('89504e470d0a1a0a', 'hex')
  // Zero as the number of rounds means endless repetition.
  const count = Buffer.concat([number(frames.length), number(0)])
  return Uint8Array.from(
    Buffer.concat([signature, chunk('IHDR', head), chunk('acTL', count), ...shown, chunk('IEND', Buffer.alloc(0))])
  )
}

function number(value: number): Buffer {
  const bytes = Buffer.alloc(4)
  bytes.writeUInt32BE(value)
  return bytes
}

function chunk(name: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name), data])
  // The checksum covers name and data but not the length.
  return Buffer.concat([number(data.length), body, number(crc32(body))])
}

function chunksOf(png: Uint8Array): { name: string; data: Buffer }[] {
  const bytes = Buffer.from(png)
  const chunks = []
  // Starts after the signature of 8 bytes. Each step also skips the checksum of 4 bytes, since
  // `chunk` calculates a new one.
  for (let at = 8; at < bytes.length; ) {
    const end = at + 8 + bytes.readUInt32BE(at)
    chunks.push({ name: bytes.toString('latin1', at + 4, at + 8), data: bytes.subarray(at + 8, end) })
    at = end + 4
  }
  return chunks
}
