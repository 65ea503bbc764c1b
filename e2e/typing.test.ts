import type { Locator, Page } from '@playwright/test'
import { expect, test } from './journey.ts'

/** A keyboard that composes words, as those of phones do. Each step replaces the last one. */
async function composingKeyboard(page: Page) {
  const client = await page.context().newCDPSession(page)
  const compose = async (...steps: string[]) => {
    for (const text of steps)
      await client.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  }
  const finish = (text: string) => client.send('Input.insertText', { text })
  return { compose, finish }
}

/** Expects a text in a field, with "|" for the cursor. */
const expectText = (field: Locator, text: string) =>
  expect
    .poll(() =>
      field.evaluate((input: HTMLInputElement) => {
        const cursor = input.selectionStart ?? 0
        return `${input.value.slice(0, cursor)}|${input.value.slice(cursor)}`
      })
    )
    .toBe(text)

const placeCursor = (field: Locator, place: number) =>
  field.evaluate((input: HTMLInputElement, place) => {
    input.focus()
    input.setSelectionRange(place, place)
  }, place)

test('the cursor stays in its place, and words that a keyboard composes are not doubled', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ site: { website_settings: { register_form_no_steps: '1' } } })
  await page.goto('/#/register')
  const { compose, finish } = await composingKeyboard(page)

  const holder = page.getByLabel('Name on the account')
  await holder.fill('Sari Wulandari')
  await placeCursor(holder, 4)
  await page.keyboard.type(' ')
  await compose('D', 'De', 'Dewi')
  await finish('Dewi')
  await expectText(holder, 'Sari Dewi| Wulandari')
  await holder.fill('')
  await compose('J', 'Jos', 'José')
  await expectText(holder, 'José|')
  await finish('José')
  await expectText(holder, 'Jose|')

  const userName = page.getByRole('textbox', { name: 'User name' })
  const checked = page.waitForRequest('**/checkUserNameAvailability')
  await userName.focus()
  await compose('budi', 'budi_santoso1990')
  await expectText(userName, 'budi_santoso1990|')
  expect((await checked).postData()).toContain('budisantoso1\r')
  await expect(page.getByText('Your user name is budisantoso1.')).toBeVisible()
  await finish('budi_santoso1990')
  await expectText(userName, 'budisantoso1|')

  // The browser fills in the name that it knows.
  await userName.fill('')
  await userName.evaluate((input: HTMLInputElement) => {
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(input, 'sari_ww')
    input.dispatchEvent(new Event('input', { bubbles: true }))
  })
  await expectText(userName, 'sariww|')
  await expect(page.getByText('Your user name is sariww.')).toBeVisible()

  const phone = page.getByRole('textbox', { name: 'Phone number' })
  await phone.fill('+60 12-345 6789')
  await expectText(phone, '123456789|')
  await placeCursor(phone, 3)
  await page.keyboard.type('-0')
  await expectText(phone, '1230|456789')
})

test('an amount is the one that the player types, corrects or pastes', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/withdraw')
  const { compose, finish } = await composingKeyboard(page)
  const amount = page.getByLabel('Amount')
  await amount.focus()
  await compose('5', '50', '500', '5000', '50000')
  await finish('50000')
  await expectText(amount, '50,000|')
  await compose('0')
  await finish('0')
  await expectText(amount, '500,000|')
  await amount.fill('')
  await compose('1.250.000')
  await finish('1.250.000')
  await expectText(amount, '1,250,000|')
  await placeCursor(amount, 4)
  await page.keyboard.press('Backspace')
  await expectText(amount, '12|0,000')
  // The keyboard takes up the finished word again. On phones, that does not start a new composition.
  await page.evaluate(() => addEventListener('compositionstart', (event) => event.stopImmediatePropagation(), true))
  await amount.selectText()
  await compose('120,00')
  await finish('120,00')
  await expectText(amount, '12,000|')
})
