import { stat } from 'node:fs/promises'
import { closeAlert, expect, hold, readCaptcha, test } from './journey.ts'

test('a complaint with a wrong captcha shows an error and can be sent again', async ({ page }) => {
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
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  const respond = await hold(page, '**/submit-complainform')
  await send.click()
  // The form is emptied also below the live chat.
  await page.getByRole('button', { name: 'Live chat' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Live chat' }).click()
  await expect(page.locator('iframe')).toBeVisible()
  respond()
  await closeAlert(page, 'Thank you. We answer within a day.')
  await page.getByRole('region', { name: 'Live chat' }).getByRole('button', { name: 'Close' }).click()
  await expect(subject).toHaveValue('')
})

for (const theme of ['brannock/0', 'vesk/0']) {
  test(`a complaint can be sent with the masked e-mail address of the profile: ${theme}`, async ({
    page,
    demoSite
  }) => {
    await demoSite.set({ look: theme })
    await page.route('**/profile', async (route) => {
      const { data } = await (await route.fetch()).json()
      await route.fulfill({ json: { data: { ...data, User: { ...data.User, email: 'ra***@m***.example' } } } })
    })
    await demoSite.signIn()
    await page.goto('/#/complaint')
    await expect(page.getByLabel('E-mail address')).toHaveValue('ra***@m***.example')
    if (theme === 'brannock/0') await page.getByLabel('What is it about?').fill('My deposit')
    else {
      // This merchant checks the captcha before the form is sent.
      await page.getByLabel('Code in the picture').fill('0000')
      await expect(page.getByText('This is not the code in the picture')).toBeVisible()
    }
    await page.getByLabel('Tell us what happened').fill('It has not arrived.')
    await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
    await page.getByRole('button', { name: 'Send complaint' }).click()
    await closeAlert(page, 'Thank you. We answer within a day.')
  })
}

test('on some sites, only registered players can send a complaint', async ({ page, demoSite }) => {
  await demoSite.set({ look: 'vesk/0' })
  await page.goto('/#/complaint')
  await page.getByLabel('User name').fill('nobody')
  const unknown = page.getByText(/No account here has this/)
  await expect(unknown).toHaveCount(1)
  await page.getByLabel('E-mail address').fill('nobody@mail.example')
  await page.getByLabel('Tell us what happened').fill('Nobody answers.')
  await expect(unknown).toHaveCount(2)
  // A known user name or a known e-mail address is enough.
  await page.getByLabel('User name').fill('nobank')
  await expect(unknown).toHaveCount(0)
  await page.getByLabel('Code in the picture').fill(await readCaptcha(page))
  const sent = page.waitForRequest('**/submit-complainform')
  await page.getByRole('button', { name: 'Send complaint' }).click()
  expect((await sent).postDataJSON().complaint_subject).toBe('A problem with a payment')
  await closeAlert(page, 'Thank you. We answer within a day.')
})

test('the information centre shows its content under each topic', async ({ page }) => {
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
  for (const [category, contents] of Object.entries(topics)) {
    await page.getByRole('tab', { name: category }).click()
    for (const [topic, content] of Object.entries(contents)) {
      if (topic) await page.getByRole('tab', { name: topic }).click()
      await expect(page.getByText(content)).toBeVisible()
      const bank = page.getByRole('table', { name: 'BCA' })
      if (topic === 'Banking') await expect(bank).toContainText('50,000,000.00')
    }
  }
})

test('the contact page shows a QR code and opens the live chat', async ({ page }) => {
  await page.goto('/#/contact')
  await page.getByRole('button', { name: 'Signal QR Code' }).click()
  await expect(page.getByRole('img', { name: 'Signal QR Code' })).toBeVisible()
  await page.getByRole('main').getByRole('button', { name: 'Live chat' }).click()
  await expect(page.frameLocator('iframe[title="Live chat"]').getByLabel('Your message')).toBeVisible()
})

test('a required update can be installed after a complete download', async ({ page, demoSite }) => {
  await demoSite.set({ release: 'required' })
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

test('an optional update is offered once a day, also if the app stays open', async ({ page, demoSite }) => {
  await demoSite.set({ release: 'offered' })
  await page.clock.install()
  await page.goto('/')
  const offer = page.getByText('A new version of the app is ready for you.')
  await expect(offer).toBeVisible()
  await page.getByRole('button', { name: 'Install' }).click()
  await expect(page.getByText('Download Completed')).toBeVisible()
  await page.getByRole('button', { name: 'Later' }).click()
  await expect(page.getByRole('navigation', { name: 'Quick menu' })).toBeVisible()
  await expect(offer).toHaveCount(0)
  await page.clock.fastForward('24:00:00')
  await expect(offer).toBeVisible()
})
