import './headStart.ts'
import '@fontsource/pt-sans/latin-400.css'
import '@fontsource/pt-sans/latin-700.css'
import '../ui/base.css'
import { QueryClientProvider } from '@tanstack/react-query'
import { createRoot } from 'react-dom/client'
import { commonViewDataFromJson } from '../core/siteRecord.ts'
import { configuration, useConfiguration } from '../services/configuration.ts'
import { restoreLanguage } from '../services/language.ts'
import { startNavigation } from '../services/navigation.ts'
import { onNetworkReturn } from '../services/network.ts'
import { loadPreferences, storedRecord } from '../services/preferences.ts'
import { queries } from '../services/queries.ts'
import { setUpScreen } from '../services/screen.ts'
import { restoreSession } from '../services/session.ts'
import { App } from './App.tsx'
import { restoreLook } from './look.ts'
import { findSite } from './start.ts'

await loadPreferences()
useConfiguration.setState({ site: commonViewDataFromJson(storedRecord('site')) })
restoreLook()
startNavigation()
void setUpScreen()
onNetworkReturn(() => {
  if (configuration().situation.kind === 'offline') void findSite()
})

const opened = Promise.all([restoreSession(), restoreLanguage()]).then(findSite)
// The page's own splash stands already. Drawing it anew would only hold up a start that takes no longer than this.
await Promise.race([opened, new Promise((resolve) => setTimeout(resolve, 1500))])

createRoot(document.getElementById('app') as HTMLElement).render(
  <QueryClientProvider client={queries}>
    <App />
  </QueryClientProvider>
)
