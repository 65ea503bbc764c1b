import { configuration, fileBase, useConfiguration } from '@/services/configuration.ts'
import { saveSplash } from '@/services/homeSnapshot.ts'
import { type Brightness, setSystemBars } from '@/services/phone/device.ts'
import { savePreference, storedRecord } from '@/services/phone/preferences.ts'
import { isLight } from '@/theme/colour.ts'
import { applyTheme, loadPreset, readThemeConfig, type ThemePresetEntry, themeValue } from '@/theme/theme.ts'

let hasSiteTheme = false

/**
 * Shows the theme of the last run. At the first start there is none, and the fallback colours of the style sheets
 * apply.
 */
export function restoreTheme(): void {
  const stored = storedRecord('prefsAppTheme')
  if (stored) setTheme(readThemeConfig(stored))
}

/** For a first start that ends on a status page, before the site has chosen a theme. */
export async function applyDefaultTheme(): Promise<void> {
  if (hasSiteTheme || storedRecord('prefsAppTheme')) return
  const entry = await loadPreset('brannock', 0)
  if (!hasSiteTheme) setTheme(entry)
}

export async function applySiteTheme(): Promise<void> {
  const entry = await fetchTheme()
  hasSiteTheme = true
  setTheme(entry)
  savePreference('prefsThemeNumber', String(themeNumber()))
  savePreference('prefsAppTheme', entry)
}

let shownTheme = ''
let shownEntry: ThemePresetEntry | undefined

// The theme has pictures of the site, so it depends on the address of the site's files.
useConfiguration.subscribe((now, before) => {
  if (shownEntry && fileBase(now) !== fileBase(before)) setTheme(shownEntry)
})

function setTheme(entry: ThemePresetEntry): void {
  const files = fileBase()
  const { settings } = configuration().siteRecord
  const theme = files + JSON.stringify(entry)
  if (theme === shownTheme) return
  shownTheme = theme
  shownEntry = entry
  applyTheme(entry, files)
  const splash = ['--colorSplashBgOne', '--colorSplashBgTwo', '--on-colorSplashBgOne']
  saveSplash(splash.map((name) => `${name}:${themeValue(name)}`).join(';'))
  setSystemBars(
    brightnessBehind('--on-colorAppBar'),
    brightnessBehind(settings?.isMobileBottomBar ? '--on-colorBottomNavBarBg' : '--on-page')
  )
}

/** A dark text colour has a light background. */
const brightnessBehind = (textColour: string): Brightness =>
  themeValue(textColour) !== '' && !isLight(themeValue(textColour)) ? 'light' : 'dark'

export const fetchTheme = (): Promise<ThemePresetEntry> =>
  loadPreset(configuration().remote?.merchant ?? 'brannock', themeNumber())

/** The site's own number, or that of the configuration, or 0. */
function themeNumber(): number {
  const { remote, siteRecord } = configuration()
  const number = (siteRecord.themeNumber || remote?.theme.split('_').at(-1)) ?? ''
  return /^\s*\d+\s*$/.test(number) ? Number(number) : 0
}
