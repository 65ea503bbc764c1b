import { configuration, fileBase, useConfiguration } from '@/services/configuration.ts'
import { type Brightness, setSystemBars } from '@/services/device.ts'
import { saveSplash } from '@/services/homeSnapshot.ts'
import { savePreference, storedRecord } from '@/services/preferences.ts'
import { isLight } from '@/theme/colour.ts'
import { applyTheme, loadPreset, type ThemePresetEntry, themeConfigFromJson, themeValue } from '@/theme/theme.ts'

let chosen = false

/** The look of the last run, at once; a first run starts in the general one. */
export function restoreTheme(): void {
  const stored = storedRecord('prefsAppTheme')
  if (stored) setTheme(themeConfigFromJson(stored))
}

/** The general look, for a first start that ends before the site has named one. */
export async function applyDefaultTheme(): Promise<void> {
  if (chosen || storedRecord('prefsAppTheme')) return
  const entry = await loadPreset('brannock', 0)
  if (!chosen) setTheme(entry)
}

/** The look that the site asks for: its own number, else the configuration's, else 0. */
export async function applySiteTheme(): Promise<void> {
  const entry = await fetchTheme()
  chosen = true
  setTheme(entry)
  savePreference('prefsThemeNumber', String(lookNumber()))
  savePreference('prefsAppTheme', entry)
}

let worn = ''
let shownEntry: ThemePresetEntry | undefined

// The pictures of the theme move with the site's files.
useConfiguration.subscribe((now, before) => {
  if (shownEntry && fileBase(now) !== fileBase(before)) setTheme(shownEntry)
})

function setTheme(entry: ThemePresetEntry): void {
  const files = fileBase()
  const { settings } = configuration().site
  const look = files + JSON.stringify(entry)
  if (look === worn) return
  worn = look
  shownEntry = entry
  applyTheme(entry, files)
  const splash = ['--colorSplashBgOne', '--colorSplashBgTwo', '--on-colorSplashBgOne']
  saveSplash(splash.map((name) => `${name}:${themeValue(name)}`).join(';'))
  setSystemBars(
    groundUnder('--on-colorAppBar'),
    groundUnder(settings?.isMobileBottomBar ? '--on-colorBottomNavBarBg' : '--on-page')
  )
}

/** Dark signs stand on a light ground. */
const groundUnder = (ink: string): Brightness =>
  themeValue(ink) !== '' && !isLight(themeValue(ink)) ? 'light' : 'dark'

export const fetchTheme = (): Promise<ThemePresetEntry> =>
  loadPreset(configuration().remote?.merchant ?? 'brannock', lookNumber())

function lookNumber(): number {
  const { remote, site } = configuration()
  const named = (site.themeNumber || remote?.theme.split('_').at(-1)) ?? ''
  return /^\s*\d+\s*$/.test(named) ? Number(named) : 0
}
