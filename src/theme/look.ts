import type { Merchant } from '../core/merchants.ts'
import { type JsonRecord, record, text } from '../core/read.ts'
import { accentsOf } from './accents.ts'
import { propertiesOf } from './properties.ts'
import { inksOf } from './readable.ts'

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

const looks = import.meta.glob<JsonRecord>('./looks/*.json', { import: 'default' })
const families = import.meta.glob<JsonRecord>('./families/*/*.json', { import: 'default' })

/** A family's look: what most families show for the number, with what this one changes laid over it. */
export async function loadPreset(merchant: Merchant, number: number): Promise<ThemePresetEntry> {
  const path = (theme: number) => `./families/${merchant}/${theme}.json`
  const known = path(number) in families ? number : lowestNumber(merchant)
  const [common, own] = await Promise.all([looks[`./looks/${known}.json`]?.(), families[path(known)]?.()])
  const changes = themeConfigFromJson(own)
  const colorPallet = Object.fromEntries(
    Object.entries({ ...common, ...changes.colorPallet }).filter(([, value]) => value !== null)
  )
  return { ...changes, colorPallet }
}

const lowestNumber = (merchant: Merchant): number =>
  Math.min(
    ...Object.keys(families).flatMap((path) => {
      const [, , family, file] = path.split('/')
      return family === merchant ? [Number.parseInt(file ?? '', 10)] : []
    })
  )

/** Lays a look over the page: one custom property a value. Nothing needs to be drawn anew for it. */
export function applyTheme(entry: ThemePresetEntry, baseFileUrl: string): void {
  const { colorPallet, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl } = entry
  const values = { ...colorPallet, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl }
  const properties = Object.entries(values)
    .flatMap(([key, value]) => propertiesOf(key, value, baseFileUrl))
    .concat(inksOf(colorPallet), accentsOf(colorPallet))
    .map(([name, value]) => `${name}:${value}`)
  // The browser's own controls and scroll bars follow the background.
  const scheme = isLight(text(colorPallet.colorAppBgOne)) ? 'light' : 'dark'
  document.documentElement.style.cssText = [`color-scheme:${scheme}`, ...properties].join(';')
}

function isLight(colour: string): boolean {
  const [red = 0, green = 0, blue = 0] = (colour.slice(-6).match(/../g) ?? []).map((part) => Number.parseInt(part, 16))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > 140
}
