import './earlyConfiguration.ts'
import '@fontsource/pt-sans/latin-400.css'
import '@fontsource/pt-sans/latin-700.css'
import '@/ui/base.css'
import { QueryClientProvider } from '@tanstack/react-query'
import { createRoot } from 'react-dom/client'
import { readSiteRecord } from '@/core/siteRecord.ts'
import { configuration, useConfiguration } from '@/services/configuration.ts'
import { restoreLanguage } from '@/services/language.ts'
import { startNavigation } from '@/services/navigation.ts'
import { startCleanup } from '@/services/phone/cleanup.ts'
import { allowRotation } from '@/services/phone/device.ts'
import { onNetworkReturn } from '@/services/phone/network.ts'
import { loadPreferences, storedRecord } from '@/services/phone/preferences.ts'
import { queryClient } from '@/services/queryClient.ts'
import { restoreSession } from '@/services/session.ts'
import { App } from './App.tsx'
import { restoreTheme } from './siteTheme.ts'
import { findSite, reconnect } from './start.ts'

async function start(): Promise<void> {
  await loadPreferences()
  useConfiguration.setState({ siteRecord: readSiteRecord(storedRecord('site')) })
  restoreTheme()
  startNavigation()
  allowRotation(false)
  onNetworkReturn(reconnect)

  const texts = restoreLanguage()
  await restoreSession()
  await startCleanup()
  const found = findSite()
  await texts
  // `index.html` already shows a splash. Rendering it again would only delay a start that takes less than 1.5 s.
  const timeout = new Promise((resolve) => setTimeout(resolve, 1500))
  if (configuration().appStatus.kind === 'starting') await Promise.race([found, timeout])

  createRoot(document.getElementById('app') as HTMLElement).render(
    <QueryClientProvider client={queryClient}>
      <App />
    </QueryClientProvider>
  )
  requestIdleCallback(() => void import('./afterStart.ts').then(({ afterStart }) => afterStart()), { timeout: 1000 })
}

// No top-level `await`: lazily loaded modules import from this one and would wait for it.
void start()
