import { drawJackpot, drawMarket, drawPlayer, drawWayToPay } from './panelPictures.ts'

// Pictures of the stand-in site are drawn from their names, so that every path has one and it is always the same.

/** A number between 0 and 1 that belongs to a text. */
export function share(text: string, salt = ''): number {
  let hash = 2166136261
  for (const letter of text + salt) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  return ((hash >>> 0) % 10_000) / 10_000
}

export const nameOf = (path: string) =>
  (path.split('/').at(-1) ?? '')
    .replace(/\.\w+$/, '')
    .replaceAll(/[-_]+/g, ' ')
    .replace(/\b\w/g, (letter) => letter.toUpperCase())

export const escapeXml = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;')

export function drawPicture(path: string): string {
  if (path.startsWith('/ImageFile/logo')) return drawLogo()
  if (path.startsWith('/AvatarImages/')) return drawPlayer()
  if (path.startsWith('/progressive_img/')) return drawJackpot()
  if (path.startsWith('/assets/imgs/hkgp_game_logos/')) return drawMarket(path)
  if (path.startsWith('/payment/')) return drawWayToPay(path)
  return drawBackdrop(path)
}

function drawLogo(): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 60">
  <defs>
    <linearGradient id="gold" x2="0" y2="1"><stop stop-color="#ffe9a8"/><stop offset=".55" stop-color="#f2b632"/><stop offset="1" stop-color="#c47a12"/></linearGradient>
  </defs>
  <g fill="url(#gold)">
    <path d="M32 6l7 13 15 2-11 10 3 15-14-7-14 7 3-15L10 21l15-2z"/>
    <text x="66" y="40" font-family="Montserrat, Verdana, sans-serif" font-size="28" font-weight="800" letter-spacing="-.5">DemoPlay</text>
  </g>
</svg>`
}

function drawBackdrop(path: string): string {
  const name = nameOf(path)
  const hue = Math.round(share(path) * 360)
  const circles = [0, 1, 2, 3].map((place) => {
    const [x, y, size] = ['x', 'y', 'size'].map((salt) => share(path, salt + place))
    return `<circle cx="${(x ?? 0) * 400}" cy="${(y ?? 0) * 240}" r="${30 + (size ?? 0) * 90}" fill="hsl(${hue + place * 25} 80% 60%)" opacity=".22"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 240" preserveAspectRatio="xMidYMid slice">
  <defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="hsl(${hue} 65% 34%)"/><stop offset="1" stop-color="hsl(${hue + 50} 70% 16%)"/></linearGradient></defs>
  <rect width="400" height="240" fill="url(#sky)"/>${circles.join('')}
  <text x="200" y="130" text-anchor="middle" font-family="Montserrat, Verdana, sans-serif" font-size="${Math.min(34, 620 / Math.max(name.length, 1))}" font-weight="800" fill="#fff">${escapeXml(name)}</text>
</svg>`
}
