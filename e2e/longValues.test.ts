import type { Page } from '@playwright/test'
import { expect, test } from './journey.ts'

/** The numbers that have a line break in them or leave the screen. */
const misfits = (page: Page) =>
  page.evaluate(() => {
    const found: string[] = []
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const text = texts.currentNode as Text
      const isShown = text.parentElement?.checkVisibility({ visibilityProperty: true, opacityProperty: true })
      if (!isShown || text.parentElement?.closest('.visually-hidden')) continue
      for (const { 0: number, index } of text.data.matchAll(/\d[\d.,+]+/g)) {
        const range = document.createRange()
        range.setStart(text, index)
        range.setEnd(text, index + number.length)
        const [line, ...others] = range.getClientRects()
        if (others.length > 0 || (line && line.right > innerWidth)) found.push(number)
      }
    }
    return found
  })

const number = '880812345678901234'

for (const width of [320, 360]) {
  test(`the numbers of a player with a long past fit on a screen of ${width} pixels`, async ({ page, demoSite }) => {
    await page.setViewportSize({ width, height: 800 })
    await page.route('**/getBal', (route) => route.fulfill({ json: { data: '123456789012.50' } }))
    await page.route('**/bank_details', async (route) => {
      const { data } = await (await route.fetch()).json()
      data.detailsArray.setting.acc_no = data.detailsArray.setting.o_acc_no = number
      await route.fulfill({ json: { data } })
    })
    await demoSite.signIn('veteran')
    for (const [address, text] of [
      ['transfer', 'In progress'],
      ['withdraw', 'IDR 38,725,500.00'],
      ['memberLevel', 'You have reached the highest level.'],
      ['inbox', 'is being checked & takes a little longer'],
      ['deposit', 'CIMB Niaga']
    ] as const) {
      await page.goto(`/#/${address}`)
      await expect(page.getByText(text).first()).toBeVisible()
      await expect(page.getByRole('button', { name: '12 Inbox' })).toBeVisible()
      await expect.poll(() => misfits(page), address).toEqual([])
    }
    await page.getByRole('main').getByRole('button', { name: 'BCA' }).tap()
    await expect(page.getByText(number)).toBeVisible()
    expect(await misfits(page)).toEqual([])
  })
}
