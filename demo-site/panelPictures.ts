/*
 * Draws SVG texts for small pictures, with no image files behind them. Markets and ways to pay
 * derive their colour and their label from the requested path, while the player and the jackpot
 * look the same each time. All go through `svg`, which adds the root element with the given
 * canvas.
 */
import { escapeXml, nameOf, share } from './pictures.ts'

// What stands in the small panels of the home screen: players, markets, ways to pay, and the jackpot.

const svg = (box: string, drawing: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${box}">${drawing}</svg>`

const letters = 'font-family="Montserrat, Verdana, sans-serif" font-weight="800"'

/**
 * The arc below the shoulders has the same radius of 40 as the circle behind, so the figure ends
 * at its rim.
 */
export const drawPlayer = (): string =>
  svg(
    '0 0 80 80',
    `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#5b7cfa"/><stop offset="1" stop-color="#7a3ff2"/></linearGradient></defs>
  <circle cx="40" cy="40" r="40" fill="url(#sky)"/>
  <g fill="#fff" opacity=".92"><circle cx="40" cy="31" r="13"/><path d="M14 70a26 22 0 0 1 52 0 40 40 0 0 1-52 0z"/></g>`
  )

export function drawMarket(path: string): string {
  // Scales the share of the path to degrees on the colour wheel: 0.25 becomes a hue of 90.
  const hue = Math.round(share(path) * 360)
  // Cut to four characters before escaping. The other way round, an entity such as `&amp;` could
  // be cut in two and break the SVG.
  const code = escapeXml(nameOf(path).toUpperCase().slice(0, 4))
  return svg(
    '0 0 80 80',
    `<circle cx="40" cy="40" r="40" fill="hsl(${hue} 62% 36%)"/><circle cx="40" cy="40" r="33" fill="none" stroke="#ffd76a" stroke-width="2.5" stroke-dasharray="4 3"/>
  <text x="40" y="47" text-anchor="middle" ${letters} font-size="19" fill="#fff">${code}</text>`
  )
}

/**
 * The text has no colour of its own and takes that of the group, so the sign and the name match.
 * The name is not shortened, so a long one can run past the canvas of 200 units.
 */
export function drawWayToPay(path: string): string {
  const hue = Math.round(share(path) * 360)
  return svg(
    '0 0 200 56',
    `<g fill="hsl(${hue} 70% 38%)"><path d="M10 28 28 10l18 18-18 18z"/><path d="M28 18l10 10-10 10z" fill="#fff" opacity=".75"/>
  <text x="56" y="36" ${letters} font-size="21" letter-spacing="-.5">${escapeXml(nameOf(path))}</text></g>`
  )
}

export function drawJackpot(): string {
  // 18 rays at steps of 20 degrees make the full circle. Each is a triangle with its tip at 120,
  // 110, the point it is turned around, which lies behind the cup.
  const rays = Array.from(
    { length: 18 },
    (_, ray) => `<path d="M120 110 L-40 80 L-40 104z" transform="rotate(${ray * 20} 120 110)"/>`
  )
  // Centre and radius of each coin. The inner ring has 0.68 of the radius, so 17 for a coin of 25.
  const coins = [
    [56, 178, 24],
    [104, 192, 28],
    [156, 186, 25],
    [196, 200, 20],
    [24, 200, 20]
  ].map(
    ([x = 0, y = 0, size = 0]) =>
      `<circle cx="${x}" cy="${y}" r="${size}" fill="url(#gold)" stroke="#8a4b05" stroke-width="2"/><circle cx="${x}" cy="${y}" r="${size * 0.68}" fill="none" stroke="#fff3b8" stroke-width="2.5" opacity=".8"/>`
  )
  // Later shapes cover earlier ones, so the rays must come before the cup, and the coins after it.
  // The coins and the texts refer to the gradient `gold`, which is defined here.
  return svg(
    '0 0 680 220',
    `<defs>
    <radialGradient id="night" cx=".18" cy=".5" r="1"><stop stop-color="#8d2fd0"/><stop offset=".45" stop-color="#3d1180"/><stop offset="1" stop-color="#16062f"/></radialGradient>
    <linearGradient id="gold" x2="0" y2="1"><stop stop-color="#fff0a6"/><stop offset=".5" stop-color="#ffc233"/><stop offset="1" stop-color="#c9760c"/></linearGradient>
  </defs>
  <rect width="680" height="220" fill="url(#night)"/>
  <g fill="#ffe08a" opacity=".13">${rays.join('')}</g>
  <path d="M70 62h100v34c0 34-20 52-50 52s-50-18-50-52z M62 70H40c0 34 12 46 34 48 M178 70h22c0 34-12 46-34 48" fill="url(#gold)" stroke="#8a4b05" stroke-width="3"/>
  <path d="M120 76l8 17 18 2-13 13 3 18-16-9-16 9 3-18-13-13 18-2z" fill="#a3151f"/>
  <rect x="106" y="146" width="28" height="20" fill="#c9760c"/>
  ${coins.join('')}
  <text x="445" y="84" text-anchor="middle" ${letters} font-size="50" fill="url(#gold)" letter-spacing="1">MEGA JACKPOT</text>
  <rect x="228" y="112" width="428" height="72" rx="36" fill="#0b0220" stroke="url(#gold)" stroke-width="4"/>`
  )
}
