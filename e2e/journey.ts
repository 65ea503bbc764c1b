import { randomUUID } from 'node:crypto'
import { test as base } from '@playwright/test'
import type { Situation } from '../demo-site/world.ts'

interface DemoSite {
  /** Puts the stand-in site into a situation, a look, or another state; nobody else's tests see it. */
  set: (wanted: {
    situation?: Situation
    look?: string
    site?: Record<string, unknown>
    /** Signs every player out, and says so in this way. */
    endSessions?: { status?: number; message?: string }
  }) => Promise<void>
}

/** A journey through the app, in English, on a stand-in site of its own. */
export const test = base.extend<{ site: DemoSite; language: string }>({
  language: ['en', { option: true }],
  site: [
    async ({ context, baseURL, language }, use) => {
      await context.addCookies([{ name: 'world', value: randomUUID(), url: baseURL ?? '' }])
      await context.addInitScript((code) => {
        if (code && !localStorage.getItem('Language'))
          localStorage.setItem('Language', JSON.stringify({ code, name: code }))
      }, language)
      await use({
        set: async (wanted) => {
          await context.request.post('/demo', { data: wanted })
        }
      })
    },
    { auto: true }
  ]
})

export { expect } from '@playwright/test'
