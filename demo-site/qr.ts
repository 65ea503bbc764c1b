// A QR code of one size (version 4, 33 × 33, lowest protection) for texts of up to 78 letters.

const size = 33
const dataLength = 80
const checkLength = 20

export function drawQr(text: string): string {
  const cells = place(codewords(text))
  const path = cells.flatMap((row, y) => row.flatMap((dark, x) => (dark ? [`M${x + 4} ${y + 4}h1v1h-1z`] : [])))
  return `<svg xmlns="http://www.w3.org/2000/svg" width="328" height="328" viewBox="0 0 41 41" shape-rendering="crispEdges"><rect width="41" height="41" fill="#fff"/><path d="${path.join('')}"/></svg>`
}

function codewords(text: string): number[] {
  const bytes = [...Buffer.from(text)]
  if (bytes.length > dataLength - 2) throw new Error('This text is too long for the QR code')
  const bits = ['0100', ...[bytes.length, ...bytes].map((byte) => byte.toString(2).padStart(8, '0')), '0000'].join('')
  const data = (bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2))
  while (data.length < dataLength) data.push(data.length % 2 === bytes.length % 2 ? 236 : 17)
  return [...data, ...remainder(data)]
}

const powers = [1]
for (let power = 1; power < 255; power++) {
  const doubled = (powers[power - 1] ?? 0) * 2
  powers.push(doubled > 255 ? doubled ^ 285 : doubled)
}
const multiply = (a: number, b: number) => (a && b ? (powers[(powers.indexOf(a) + powers.indexOf(b)) % 255] ?? 0) : 0)

/** The check codewords: what is left when the data are divided by the generator. */
function remainder(data: number[]): number[] {
  let generator = [1]
  for (let degree = 0; degree < checkLength; degree++) {
    const root = powers[degree] ?? 0
    generator = [...generator, 0].map((factor, at) => factor ^ multiply(generator[at - 1] ?? 0, root))
  }
  const rest = [...data, ...Array<number>(checkLength).fill(0)]
  for (let at = 0; at < data.length; at++) {
    const lead = rest[at] ?? 0
    for (const [offset, factor] of generator.entries())
      rest[at + offset] = (rest[at + offset] ?? 0) ^ multiply(lead, factor)
  }
  return rest.slice(data.length)
}

function place(words: number[]): boolean[][] {
  const cells: (boolean | undefined)[][] = Array.from({ length: size }, () => Array(size).fill(undefined))
  const set = (x: number, y: number, dark: boolean) => {
    const row = cells[y]
    if (row && x >= 0 && x < size) row[x] = dark
  }
  const square = (middleX: number, middleY: number, reach: number, isDark: (ring: number) => boolean) => {
    for (let y = -reach; y <= reach; y++) {
      for (let x = -reach; x <= reach; x++) set(middleX + x, middleY + y, isDark(Math.max(Math.abs(x), Math.abs(y))))
    }
  }
  for (let at = 8; at < size - 8; at++) {
    set(at, 6, at % 2 === 0)
    set(6, at, at % 2 === 0)
  }
  for (const [x, y] of [
    [3, 3],
    [size - 4, 3],
    [3, size - 4]
  ] as const) {
    square(x, y, 4, (ring) => ring !== 2 && ring !== 4)
  }
  square(26, 26, 2, (ring) => ring !== 1)
  // How the code is protected and masked, told twice.
  for (const [at, bit] of [...'111011111000100'].entries()) {
    const dark = bit === '1'
    set(at < 6 ? at : at === 6 ? 7 : 8, at < 8 ? 8 : at === 8 ? 7 : 14 - at, dark)
    set(at < 7 ? 8 : size - 15 + at, at < 7 ? size - 1 - at : 8, dark)
  }
  set(8, size - 8, true)

  const bits = words.map((word) => word.toString(2).padStart(8, '0')).join('')
  let next = 0
  for (let right = size - 1, up = true; right > 0; right -= 2, up = !up) {
    if (right === 6) right--
    for (let step = 0; step < size; step++) {
      const y = up ? size - 1 - step : step
      for (const x of [right, right - 1]) {
        if (cells[y]?.[x] === undefined) set(x, y, (bits[next++] === '1') !== ((x + y) % 2 === 0))
      }
    }
  }
  return cells.map((row) => row.map(Boolean))
}
