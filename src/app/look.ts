import { configuration } from '../services/configuration.ts'
import { savePreference, storedRecord } from '../services/preferences.ts'
import { applyTheme, loadPreset, themeConfigFromJson } from '../theme/look.ts'

/** The look of the last run, at once; a first run starts in the general one. */
export function restoreLook(): void {
  const stored = storedRecord('prefsAppTheme')
  if (stored) applyTheme(themeConfigFromJson(stored), configuration().site.baseFileUrl)
  else void loadPreset('brannock', 0).then((entry) => chosen || applyTheme(entry, ''))
}

let chosen = false

/** The look that the site asks for: its own number, else the configuration's, else 0. */
export async function chooseLook(): Promise<void> {
  const { remote, site } = configuration()
  const named = site.themeNumber || remote?.theme.split('_').at(-1)
  const number = /^\s*\d+\s*$/.test(named ?? '') ? Number(named) : 0
  const merchant = remote?.merchant ?? 'brannock'
  const entry = await loadPreset(merchant, number)
  chosen = true
  applyTheme(entry, site.baseFileUrl)
  savePreference('prefsThemeNumber', String(number))
  savePreference('prefsAppTheme', entry)
}
