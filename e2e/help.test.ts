import { stat } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { closeAlert, expect, test } from './journey.ts'

/** Reads the code out of the picture, which draws each digit as a text. */
async function fillCode(page: Page): Promise<void> {
  const picture = (await page.locator('form img').getAttribute('src')) ?? ''
  const drawing = Buffer.from(picture.split(',')[1] ?? '', 'base64').toString()
  const digits = [...drawing.matchAll(/>(\d)</g)].map(([, digit]) => digit)
  await page.getByLabel('Code in the picture').fill(digits.join(''))
}

test('a complaint is refused for a wrong code, then sent', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Complaint' }).click()
  await page.getByLabel('User name').fill('rani')
  await page.getByLabel('E-mail address').fill('rani@shop.online')
  const subject = page.getByLabel('What is it about?')
  await subject.fill('My deposit')
  await page.getByLabel('Tell us what happened').fill('It has not arrived.')
  await page.getByLabel('Code in the picture').fill('0000')
  const send = page.getByRole('button', { name: 'Send complaint' })
  await send.click()
  await closeAlert(page, 'The code does not match the picture.')
  await expect(subject).toHaveValue('My deposit')
  await fillCode(page)
  await send.click()
  await closeAlert(page, 'Thank you. We answer within a day.')
  await expect(subject).toHaveValue('')
})

for (const look of ['brannock/0', 'vesk/0']) {
  test(`what the site has filled in itself does not stop a complaint: ${look}`, async ({ page, site }) => {
    await site.set({ look })
    await page.route('**/profile', async (route) => {
      const { data } = await (await route.fetch()).json()
      await route.fulfill({ json: { data: { ...data, User: { ...data.User, email: 'ra***@m***.example' } } } })
    })
    await site.signIn()
    await page.goto('/#/complaint')
    await expect(page.getByLabel('E-mail address')).toHaveValue('ra***@m***.example')
    if (look === 'brannock/0') await page.getByLabel('What is it about?').fill('My deposit')
    else {
      // These sites say at once that a code is wrong.
      await page.getByLabel('Code in the picture').fill('0000')
      await expect(page.getByText('This is not the code in the picture')).toBeVisible()
    }
    await page.getByLabel('Tell us what happened').fill('It has not arrived.')
    await fillCode(page)
    await page.getByRole('button', { name: 'Send complaint' }).click()
    await closeAlert(page, 'Thank you. We answer within a day.')
  })
}

test('some sites listen to their own players only', async ({ page, site }) => {
  await site.set({ look: 'vesk/0' })
  await page.goto('/#/complaint')
  await page.getByLabel('User name').fill('nobody7')
  await page.getByLabel('E-mail address').fill('nobody@mail.example')
  await page.getByLabel('Tell us what happened').fill('Nobody answers.')
  const stranger = page.getByText(/No account here has this/)
  await expect(stranger).toHaveCount(2)
  // One of the two is enough.
  await page.getByLabel('User name').fill('nobank')
  await expect(stranger).toHaveCount(0)
  await fillCode(page)
  const sent = page.waitForRequest('**/submit-complainform')
  await page.getByRole('button', { name: 'Send complaint' }).click()
  expect((await sent).postDataJSON().complaint_subject).toBe('A problem with a payment')
  await closeAlert(page, 'Thank you. We answer within a day.')
})

test('the information centre has an answer under each topic', async ({ page }) => {
  await page.route('**/info/faq-general', (route) => route.fulfill({ json: {} }), { times: 1 })
  await page.goto('/#/information')
  await page.getByRole('button', { name: 'Try again' }).click()
  await page.getByRole('button', { name: 'What is DemoPlay?' }).click()
  await expect(page.getByText('A home for games')).toBeVisible()

  const topics = {
    'Terms & Conditions': { '': 'Who may play' },
    FAQ: {
      Deposits: 'How long does a deposit take?',
      Withdrawal: 'How long does a withdrawal take?',
      Gaming: 'Are the games fair?',
      Technical: 'The app does not open',
      Banking: 'Banks and limits'
    },
    'How to Play': {
      'Live Casino': 'At the table',
      Slots: 'How a slot works',
      Poker: 'royal flush',
      'Sportsbook and Live Betting': 'Your first bet'
    },
    Referral: { '': 'Invite your friends' }
  }
  for (const [category, answers] of Object.entries(topics)) {
    await page.getByRole('tab', { name: category }).click()
    for (const [topic, answer] of Object.entries(answers)) {
      if (topic) await page.getByRole('tab', { name: topic }).click()
      await expect(page.getByText(answer)).toBeVisible()
      const bank = page.getByRole('table', { name: 'BCA' })
      if (topic === 'Banking') await expect(bank).toContainText('50,000,000.00')
    }
  }
})

test('customer service shows its code for other phones', async ({ page }) => {
  await page.goto('/#/contact')
  await page.getByRole('button', { name: 'Signal QR Code' }).click()
  await expect(page.getByRole('img', { name: 'Signal QR Code' })).toBeVisible()
  await page.getByRole('main').getByRole('button', { name: 'Live chat' }).click()
  await expect(page.frameLocator('iframe[title="Live chat"]').getByLabel('Your message')).toBeVisible()
})

test('a new version that the site needs is installed once it is whole', async ({ page, site }) => {
  await site.set({ release: 'required' })
  await page.route('**/download/*', (route) => route.abort('connectionreset'), { times: 1 })
  await page.goto('/')
  await page.getByRole('button', { name: 'Download', exact: true }).click()
  await expect(page.getByText('Download Failed')).toBeVisible()
  const installed = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  const file = await installed
  expect(file.suggestedFilename()).toBe('demoplay.apk')
  expect((await stat(await file.path())).size).toBe(6_553_600)
  await expect(page.getByRole('button', { name: 'Install' })).toBeVisible()
})

test('a new version that can wait is offered once a day', async ({ page, site }) => {
  await site.set({ release: 'offered' })
  await page.goto('/')
  const offer = page.getByText('A new version of the app is ready for you.')
  await expect(offer).toBeVisible()
  await page.getByRole('button', { name: 'Install' }).click()
  await expect(page.getByText('Download Completed')).toBeVisible()
  await page.getByRole('button', { name: 'Later' }).click()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
  await expect(offer).toHaveCount(0)
})
