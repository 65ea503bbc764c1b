import type { Merchant } from '@/core/merchants.ts'
import { type JsonRecord, record, text } from '@/core/read.ts'
import { accentVariables } from './accents.ts'
import { coloursOf, dialogColours, isLight, pageColours, readable } from './colour.ts'
import { colourProps, updateColours } from './colourProps.ts'
import { labelsOf } from './labels.ts'
import { propertiesOf } from './properties.ts'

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

const looks = new Map<string, Promise<ThemePresetEntry>>()

/** A family's look. It is put together once, however often it is asked for. */
export function loadPreset(merchant: Merchant, number: number): Promise<ThemePresetEntry> {
  const known = __LOOKS__[merchant]?.includes(number) ? number : __LOOKS__[merchant]?.[0]
  const name = `${merchant}/${known}`
  const look = looks.get(name) ?? putTogether(`presets/${known}`, `families/${name}`)
  looks.set(name, look)
  // One that did not arrive is asked for again.
  look.catch(() => looks.delete(name))
  return look
}

/** What most families show for a number, with what this one changes laid over it; null stands for nothing. */
async function putTogether(...files: [common: string, own: string]): Promise<ThemePresetEntry> {
  const [common, own] = await Promise.all(files.map(readLook))
  const changes = themeConfigFromJson(own)
  // Copying some hundred values takes longer than all else that happens to a look.
  return { ...changes, colorPallet: Object.assign(record(common), changes.colorPallet) }
}

async function readLook(file: string): Promise<unknown> {
  const folder = import.meta.env.DEV ? 'src/theme' : 'theme'
  return (await fetch(`${folder}/${file}.json`)).json()
}

// A sheet of its own: the phone writes the measures of its screen into the page's own style.
const styleSheet = new CSSStyleSheet()

/** Lays a look over the page: one custom property a value. Nothing needs to be drawn anew for it. */
export function applyTheme(entry: ThemePresetEntry, baseFileUrl: string): void {
  const { colorPallet: palette, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl } = entry
  const { fills, textColours } = labelsOf(palette)
  const page = pageColours(palette)
  const own = Object.entries({ ...palette, ...fills, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl })
    .flatMap(([key, value]) => propertiesOf(key, value, baseFileUrl))
    .concat(textColours)
  const rule = (selector: string, properties: [name: string, value: string][]) =>
    `${selector}{${properties.map((property) => property.join(':')).join(';')}}`
  styleSheet.replaceSync(
    rule(':root', [
      // Keyboards, filled-in fields and scroll bars come in two colours.
      ['color-scheme', isLight(page[0]) ? 'light' : 'dark'],
      ['--on-page', readable(coloursOf(palette.colorDashboardDetailsText)[0], page)],
      ...own,
      ...accentVariables(page, palette)
    ]) + rule('.popup', accentVariables(dialogColours(palette), palette))
  )
  // What `index.html` has put there for the time until now stays beneath.
  const worn = updateColours(palette, baseFileUrl)
  const before = document.adoptedStyleSheets.filter((other) => other !== styleSheet && other !== worn)
  document.adoptedStyleSheets = [...before, styleSheet, worn]
  requestIdleCallback(async () => {
    document.adoptedStyleSheets = [styleSheet, worn]
    const { screenColours } = await import('./screenColours.ts')
    for (const [name, colours] of Object.entries(screenColours)) requestIdleCallback(() => colourProps(name, colours))
  })
}

/** What a property of the look is, such as `--on-page`; empty where the look has none. */
export const themeValue = (name: string): string =>
  (styleSheet.cssRules[0] as CSSStyleRule).style.getPropertyValue(name).trim()

/** The rules of what the page shows now, for when it is shown again before any of this has run. */
export const themeCss = (): string =>
  document.adoptedStyleSheets
    .flatMap(({ cssRules }) => [...cssRules])
    .filter((rule) => rule instanceof CSSStyleRule && document.querySelector(rule.selectorText))
    .map(({ cssText }) => cssText)
    .join('')
