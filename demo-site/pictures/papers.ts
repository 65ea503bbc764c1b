/*
 * Draws a document as a 300 by 400 picture: a sheet with a torn lower edge, a title bar, rows in
 * two columns and a closing remark. The texts come from a fixed table, looked up by exact name,
 * and the layout is the same for all entries.
 */
import { Defs } from './defs.ts'
import { lettered } from './lettering.ts'
import { patch, svg } from './shapes.ts'

// Attachments of messages that are documents: receipts and tables.

interface Paper {
  title: string
  /**
   * Four rows fit. The fourth is at y 280, and a fifth at 326 would run into the stamp at 342.
   */
  rows: [left: string, right: string][]
  /** At the bottom, in red or green. */
  stamp: [text: string, colour: string]
}

const papers: Record<string, Paper> = {
  'Deposit Slip': {
    title: 'Transfer BCA',
    rows: [
      ['Date', '21/03 18:42'],
      ['From', 'Dewi Anggraini'],
      ['To', 'DemoPlay'],
      ['Amount', 'IDR 300,000']
    ],
    stamp: ['Other name', '#d0142e']
  },
  'Bank Schedule': {
    title: 'Bank offline',
    rows: [
      ['BCA', '21:00 - 23:00'],
      ['BRI', '22:00 - 24:00'],
      ['BNI', '00:00 - 01:30'],
      ['Mandiri', '23:30 - 00:30']
    ],
    stamp: ['E-wallets: all night', '#12894a']
  }
}

export function drawPaper(name: string): string {
  const defs = new Defs()
  const paper = papers[name]
  // An unknown name gives an empty picture of the usual size instead of an error.
  if (!paper) return svg(300, 400, defs, '')
  const write = (
    text: string,
    x: number,
    y: number,
    wide: number,
    high: number,
    fill: string,
    align: 'left' | 'middle'
  ) => lettered({ text, lettering: 'modern', x, y, wide, high, fill, lines: 1, align })
  const rows = paper.rows.flatMap(([left, right], index) => {
    const y = 142 + index * 46
    return [
      patch(`M32 ${y + 22}H268V${y + 23}H32z`, '#d5dbe8'),
      write(left, 34, y, 80, 13, '#68728c', 'left'),
      write(right, 132, y, 134, 14, '#1c2438', 'left')
    ]
  })
  // The torn edge runs from right to left: 13 teeth of 20 cover the 260 from x 280 to 20. The last
  // one ends at 20 382, so closing the path draws the left side.
  const teeth = Array.from({ length: 13 }, (_, index) => `L${280 - index * 20 - 10} 372L${280 - index * 20 - 20} 382`)
  const markup = [
    patch('M0 0H300V400H0z', defs.slant('#3d6af0', '#7a3ff2')),
    patch(`M20 18H280V382${teeth.join('')}z`, '#fff'),
    patch('M20 18H280V92H20z', defs.across('#17307a', '#3d6af0')),
    write(paper.title, 150, 55, 200, 24, '#fff', 'middle'),
    ...rows,
    write(paper.stamp[0], 150, 342, 190, 17, paper.stamp[1], 'middle')
  ]
  return svg(300, 400, defs, markup.join(''))
}
