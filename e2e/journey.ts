import { randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { demoPassword } from '../demo-site/players.ts'
import type { Situation, World } from '../demo-site/world.ts'

export interface DemoSite {
  /**
   * Changes the demo site for this test only. Takes the controls of the page `/demo` by name, and `site`, which changes
   * fields of the site record.
   */
  set: (
    changes: { situation?: Situation; luck?: World['luck']; look?: string } & Record<string, unknown>
  ) => Promise<void>
  /** Opens the app with a player who has signed in earlier. */
  signIn: (userName?: string) => Promise<void>
}

/** A `world` cookie gives each browser a demo site of its own. */
export async function openSite(context: BrowserContext, url = '', language = 'en'): Promise<DemoSite> {
  await context.addCookies([{ name: 'world', value: randomUUID(), url }])
  await context.addInitScript((code) => {
    if (code && !localStorage.getItem('Language'))
      localStorage.setItem('Language', JSON.stringify({ code, name: code }))
  }, language)
  return {
    set: async (changes) => {
      await context.request.post('/demo', { data: changes })
    },
    signIn: async (userName = 'demo') => {
      await context.request.post('/login', { form: { user_name: userName, password: demoPassword, remember_me: '1' } })
      const profile = await (await context.request.get('/profile')).text()
      await context.addInitScript((session) => localStorage.setItem('protected.session', session), profile)
    }
  }
}

/** Each test has a browser in English and a demo site of its own. */
export const test = base.extend<{ demoSite: DemoSite; language: string }>({
  language: ['en', { option: true }],
  demoSite: [
    async ({ context, baseURL, language }, use) => {
      await use(await openSite(context, baseURL, language))
    },
    { auto: true }
  ]
})

/** Reads the digits out of the SVG of the captcha. */
export async function readCaptcha(page: Page): Promise<string> {
  const picture = page.getByRole('button', { name: 'New picture' }).locator('img')
  const svg = Buffer.from((await picture.getAttribute('src'))?.split('base64,')[1] ?? '', 'base64').toString()
  return [...svg.matchAll(/>(\d)<\/text>/g)].map(([, digit]) => digit).join('')
}

/** Adds a picture to a form, as from the gallery of the phone. */
export async function addPicture(page: Page, buffer = readFileSync('brands/demo.png'), name = 'picture.png') {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: /Choose a(nother)? picture/ }).tap()
  await page.getByRole('button', { name: 'Gallery' }).tap()
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer })
}

/**
 * Clicks a button or link of an external page. Not with a tap: in a new frame, Chromium loses one in 200 if the computer is
 * very busy, and version 150 with a window loses all.
 */
export const clickInFrame = (page: Page, name: string) =>
  page.frameLocator('iframe').getByText(name, { exact: true }).dispatchEvent('click')

export const pressBack = (page: Page) =>
  page.evaluate(() => window.dispatchEvent(new KeyboardEvent('keydown', { key: 'BrowserBack' })))

/** Holds requests to an address until the returned function is called. */
export async function hold(page: Page, address: string | RegExp): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>()
  await page.route(address, (route) => promise.then(() => route.continue()))
  return resolve
}

/** Replaces the notifications of the browser, so that `tapNotification` can tap the last one. */
export const fakeNotifications = (page: Page) =>
  page.addInitScript(() => {
    class FakeNotification {
      static permission = 'granted'
      constructor() {
        Object.assign(window, { notification: this })
      }
    }
    Object.assign(window, { Notification: FakeNotification })
  })

export async function tapNotification(page: Page): Promise<void> {
  await page.waitForFunction(() => 'notification' in window)
  await page.evaluate(() =>
    (window as unknown as { notification: Notification }).notification.onclick?.(new Event('click'))
  )
}

/**
 * Checks the text of an alert and confirms it. Waits 300 ms, because the app ignores taps at the same place for that
 * time.
 */
export async function closeAlert(page: Page, text = ''): Promise<void> {
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText(text)
  await alert.getByRole('button', { name: 'Ok' }).tap()
  await page.waitForTimeout(300)
}

export { expect }
