import type { Merchant } from '@/core/merchants.ts'
import { record, text } from '@/core/read.ts'
import { accentVariables } from './accents.ts'
import { coloursOf, dialogColours, isLight, pageColours, readable } from './colour.ts'
import { colourProps, updateColours } from './colourProps.ts'
import { labelsOf } from './labels.ts'
import { propertiesOf } from './properties.ts'
import type { Palette } from './variables.ts'

/** The colours and pictures of the whole app. */
export interface ThemePresetEntry {
  /** A style sheet of the site. Only its HTML texts use it. */
  cssFileUrl: string
  dashboardTopBgImageUrl: string
  dashboardHotGamesBgImageUrl: string
  colorPallet: Palette
}

export function readThemeConfig(value: unknown): ThemePresetEntry {
  const json = record(value)
  return {
    cssFileUrl: text(json.cssFileUrl),
    dashboardTopBgImageUrl: text(json.dashboardTopBgImageUrl),
    dashboardHotGamesBgImageUrl: text(json.dashboardHotGamesBgImageUrl),
    colorPallet: record(json.colorPallet)
  }
}

/** The numbers of the built-in themes by family, in ascending order. */
declare const __THEMES__: Record<string, number[]>

const presets = new Map<string, Promise<ThemePresetEntry>>()

/** A built-in theme. If the family has none with this number, its first one. */
export function loadPreset(merchant: Merchant, number: number): Promise<ThemePresetEntry> {
  const known = __THEMES__[merchant]?.includes(number) ? number : __THEMES__[merchant]?.[0]
  const name = `${merchant}/${known}`
  const preset = presets.get(name) ?? fetchPreset(`presets/${known}`, `families/${name}`)
  presets.set(name, preset)
  // The next call tries again.
  preset.catch(() => presets.delete(name))
  return preset
}

/** The theme that all families have under this number, with the changes of one family. A change to null removes a value. */
async function fetchPreset(...files: [common: string, family: string]): Promise<ThemePresetEntry> {
  const [common, family] = await Promise.all(files.map(fetchThemeFile))
  const changes = readThemeConfig(family)
  // `Object.assign` changes the object in place: copying its hundreds of values would take most of the time here.
  return { ...changes, colorPallet: Object.assign(record(common), changes.colorPallet) }
}

async function fetchThemeFile(file: string): Promise<unknown> {
  const folder = import.meta.env.DEV ? 'src/theme' : 'theme'
  return (await fetch(`${folder}/${file}.json`)).json()
}

// Not in the `style` attribute of the root element: the phone writes the safe areas of its screen there.
const styleSheet = new CSSStyleSheet()

/** Sets one CSS variable for each value of the theme, so React does not have to render again. */
export function applyTheme(entry: ThemePresetEntry, baseFileUrl: string): void {
  const { colorPallet: palette, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl } = entry
  const { fills, textColours } = labelsOf(palette)
  const page = pageColours(palette)
  const properties = Object.entries({ ...palette, ...fills, dashboardTopBgImageUrl, dashboardHotGamesBgImageUrl })
    .flatMap(([key, value]) => propertiesOf(key, value, baseFileUrl))
    .concat(textColours)
  const rule = (selector: string, properties: [name: string, value: string][]) =>
    `${selector}{${properties.map((property) => property.join(':')).join(';')}}`
  styleSheet.replaceSync(
    rule(':root', [
      // For what the browser renders itself, such as scroll bars and autofilled fields.
      ['color-scheme', isLight(page[0]) ? 'light' : 'dark'],
      ['--on-page', readable(coloursOf(palette.colorDashboardDetailsText)[0], page)],
      ...properties,
      ...accentVariables(page, palette)
    ]) + rule('.popup', accentVariables(dialogColours(palette), palette))
  )
  const colourSheet = updateColours(palette, baseFileUrl)
  // The saved home page still needs the style sheet that `index.html` has added for it.
  const snapshotSheets = document.adoptedStyleSheets.filter((sheet) => sheet !== styleSheet && sheet !== colourSheet)
  document.adoptedStyleSheets = [...snapshotSheets, styleSheet, colourSheet]
  dispatchEvent(new Event('themechange'))
  requestIdleCallback(async () => {
    document.adoptedStyleSheets = [styleSheet, colourSheet]
    const { screenColours } = await import('./screenColours.ts')
    for (const [name, colours] of Object.entries(screenColours)) requestIdleCallback(() => colourProps(name, colours))
  })
}

/** The value of a CSS variable such as `--on-page`; empty if the theme does not set it. */
export const themeValue = (name: string): string =>
  (styleSheet.cssRules[0] as CSSStyleRule).style.getPropertyValue(name).trim()

/** The rules that apply to elements on the page. They are saved with the home page, which shows before the app has started. */
export const themeCss = (): string =>
  document.adoptedStyleSheets
    .flatMap(({ cssRules }) => [...cssRules])
    .filter((rule) => rule instanceof CSSStyleRule && document.querySelector(rule.selectorText))
    .map(({ cssText }) => cssText)
    .join('')
