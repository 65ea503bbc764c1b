import type { Merchant } from '../core/merchants.ts'
import { type JsonRecord, record, text } from '../core/read.ts'
import { accentsOf } from './accents.ts'
import { propertiesOf } from './properties.ts'
import { inksOf, titlesOf } from './readable.ts'

/** The look of the whole app as data: a built-in one of a site family, or the copy kept from the last run. */
export interface ThemePresetEntry {
  /** The site's style sheet that goes with the look; only pages written by the site use it. */
  cssFileUrl: string
  dashboardTopBgImageUrl: string
  dashboardHotGamesBgImageUrl: string
  colorPallet: JsonRecord
}

export function themeConfigFromJson(value: unknown): ThemePresetEntry {
  const json = record(value)
  return {
    cssFileUrl: text(json.cssFileUrl),
    dashboardTopBgImageUrl: text(json.dashboardTopBgImageUrl),
    dashboardHotGamesBgImageUrl: text(json.dashboardHotGamesBgImageUrl),
    colorPallet: record(json.colorPallet)
  }
}

/** The numbers of the looks that each family has, from the lowest up. */
declare const __LOOKS__: Record<string, number[]>

const files = new Map<string, Promise<unknown>>()

function readLook(file: string): Promise<unknown> {
  const folder = import.meta.env.DEV ? 'src/theme' : 'theme'
  const read = files.get(file) ?? fetch(`${folder}/${file}.json`).then((answer) => answer.json())
  files.set(file, read)
  // A file that did not arrive is asked for again.
  read.catch(() => files.delete(file))
  return read
}

/** A family's look: what most families show for the number, with what this one changes laid over it. */
export async function loadPreset(merchant: Merchant, number: number): Promise<ThemePresetEntry> {
  const known = __LOOKS__[merchant]?.includes(number) ? number : __LOOKS__[merchant]?.[0]
  const [common, own] = await Promise.all([readLook(`looks/${known}`), readLook(`families/${merchant}/${known}`)])
  const changes = themeConfigFromJson(own)
  const colorPallet = Object.fromEntries(
    Object.entries({ ...record(common), ...changes.colorPallet }).filter(([, value]) => value !== null)
  )
  return { ...changes, colorPallet }
}

// A sheet of its own: the phone writes the measures of its screen into the page's own style.
const sheet = new CSSStyleSheet()

/** Lays a look over the page: one custom property a value. Nothing needs to be drawn anew for it. */
export function applyTheme(entry: ThemePresetEntry, baseFileUrl: string): void {
  const { colorPallet, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl } = entry
  const values = { ...colorPallet, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl }
  const properties = Object.entries(values)
    .flatMap(([key, value]) => propertiesOf(key, value, baseFileUrl))
    .concat(inksOf(colorPallet), accentsOf(colorPallet), titlesOf(colorPallet))
    .map(([name, value]) => `${name}:${value}`)
  sheet.replaceSync(`:root{${properties.join(';')}}`)
  document.adoptedStyleSheets = [sheet]
}
