import { randomUUID } from 'node:crypto'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import type { Situation, World } from '../demo-site/world.ts'

export interface DemoSite {
  /**
   * Puts the stand-in site into a situation, a look, or another state; nobody else's tests see it. Takes whatever the
   * site's own page /demo offers, by the names of its controls, and `site`, which changes the site's own record.
   */
  set: (
    wanted: { situation?: Situation; luck?: World['luck']; look?: string } & Record<string, unknown>
  ) => Promise<void>
  /** The app opens with a player who signed in some time ago. */
  signIn: (userName?: string) => Promise<void>
}

/** Gives a browser a demo site of its own. */
export async function openSite(context: BrowserContext, url = '', language = 'en'): Promise<DemoSite> {
  await context.addCookies([{ name: 'world', value: randomUUID(), url }])
  await context.addInitScript((code) => {
    if (code && !localStorage.getItem('Language'))
      localStorage.setItem('Language', JSON.stringify({ code, name: code }))
  }, language)
  return {
    set: async (wanted) => {
      await context.request.post('/demo', { data: wanted })
    },
    signIn: async (userName = 'demo') => {
      await context.request.post('/login', { form: { user_name: userName, password: demoPassword } })
      const profile = await (await context.request.get('/profile')).text()
      await context.addInitScript((kept) => localStorage.setItem('protected.session', kept), profile)
    }
  }
}

/** A journey through the app, in English, on a stand-in site of its own. */
export const test = base.extend<{ site: DemoSite; language: string }>({
  language: ['en', { option: true }],
  site: [
    async ({ context, baseURL, language }, use) => {
      await use(await openSite(context, baseURL, language))
    },
    { auto: true }
  ]
})

/** The code that the stand-in site has drawn. */
export async function readCaptcha(page: Page): Promise<string> {
  const picture = page.getByRole('button', { name: 'New picture' }).locator('img')
  const drawn = Buffer.from((await picture.getAttribute('src'))?.split('base64,')[1] ?? '', 'base64').toString()
  return [...drawn.matchAll(/>(\d)<\/text>/g)].map(([, digit]) => digit).join('')
}

/** The phone's own back button. */
export const pressBack = (page: Page) =>
  page.evaluate(() => window.dispatchEvent(new KeyboardEvent('keydown', { key: 'BrowserBack' })))

/** Reads an alert and confirms it. For 300 ms after that, a tap at the same place counts as the second half of a double tap. */
export async function closeAlert(page: Page, text = ''): Promise<void> {
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText(text)
  await alert.getByRole('button', { name: 'Ok' }).tap()
  await page.waitForTimeout(300)
}

export { expect }
