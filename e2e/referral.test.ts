import type { Page } from '@playwright/test'
import { addPicture, closeAlert, expect, hold, pressBack, test } from './journey.ts'

/** Fills in the application for the referral programme and sends it. */
async function apply(page: Page) {
  const code = page.getByRole('textbox', { name: /One-time code/ }).first()
  await page.getByRole('button', { name: 'Send code' }).click()
  await expect(code).toBeVisible()
  // "Back" leads to the choice of the contact, so that a wrong one can be corrected.
  await pressBack(page)
  await page.getByRole('tab', { name: 'E-mail address' }).click()
  await page.getByRole('button', { name: 'Send code' }).click()
  await code.pressSequentially('123456')
  await page.getByRole('button', { name: 'Verify', exact: true }).click()
  await expect(page.getByText('Verified')).toBeVisible()
  await page.getByRole('combobox', { name: 'Bank' }).click()
  await page.getByRole('option').first().click()
  await addPicture(page)
  await page.getByRole('button', { name: 'Continue' }).dblclick()
  // "Back" leads from the terms to the form, which keeps its values.
  await expect(page.getByLabel('I agree')).toBeVisible()
  await pressBack(page)
  await page.getByRole('button', { name: 'Continue' }).click()
  await page.getByLabel('I agree').check()
  await page.getByRole('button', { name: 'Send', exact: true }).dblclick()
}

test('a player applies for the referral programme, sees the decision, and can share a link after the approval', async ({
  page,
  demoSite
}) => {
  await demoSite.set({ referral: 'refused' })
  // The player cannot change the name, and the site accepts only digits as a phone number.
  await page.route('**/profile', async (route) => {
    const { data } = await (await route.fetch()).json()
    Object.assign(data.User, { first_name: 'T', mobile: '+62 812-3456-7808' })
    await route.fulfill({ json: { data } })
  })
  await demoSite.signIn('google')
  const profile = page.waitForResponse('**/profile')
  await page.goto('/')
  await (await profile).finished()
  await page.goto('/#/activateReferral')
  await expect(page.getByLabel('Full name')).toHaveValue('T')
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('Bank not selected')).toBeVisible()
  const respond = await hold(page, '**/submit_activation_referral')
  await apply(page)
  await page.getByRole('navigation').getByRole('button', { name: 'Home' }).click()
  await expect(page.getByRole('main', { name: 'Home' })).toBeVisible()
  respond()
  await closeAlert(page)

  const reason = 'The picture of your identity card is blurred.'
  const referral = page.getByRole('main', { name: 'Referral', exact: true })
  const activation = page.getByRole('main', { name: 'Referral activation' })
  await page.goto('/#/referral')
  await expect(referral.getByText(reason)).toBeVisible()
  await page.getByRole('button', { name: 'Activate referral' }).click()
  await expect(activation.getByText(reason)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible()
  await demoSite.set({ referral: 'pending' })
  await page.reload()
  await expect(activation.getByText('We are checking your request')).toBeVisible()
  await page.goto('/#/referral')
  await expect(referral.getByText('We are checking your request')).toBeVisible()

  await demoSite.set({ referral: 'accepted' })
  await page.goto('/#/downline')
  await expect(page.getByText(/register\?ref=\w+/)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Share' })).toBeVisible()
})

test('an application for the referral programme accepts only banks, and contains the picture', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn('google')
  await page.goto('/#/activateReferral')
  await page.getByRole('button', { name: 'Add an account' }).click()
  const kinds = page.getByRole('dialog').getByRole('group', { name: 'Kind of account' }).getByRole('radio')
  await expect(kinds).toHaveCount(1)
  await page.getByRole('button', { name: 'Cancel' }).click()
  // Playwright shows the files in a request only if it is intercepted.
  await page.route('**/submit_activation_referral', (route) => route.continue())
  const sent = page.waitForRequest('**/submit_activation_referral')
  await apply(page)
  expect((await sent).postDataBuffer()?.toString('latin1')).toContain('filename="picture.png"')
})

test('a search for invited players without a response shows an error, even after a successful one', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/downline')
  const show = page.getByRole('button', { name: 'Show' })
  const found = page.waitForResponse('**/getReferalDownline')
  await show.click()
  await (await found).finished()
  await expect(page.getByRole('article').first()).toBeVisible()
  await page.route('**/getReferalDownline', () => {})
  await page.clock.install()
  const sent = page.waitForRequest('**/getReferalDownline')
  await show.click()
  await sent
  await page.clock.runFor(31_000)
  await expect(page.getByText('Please check your network connectivity and try again')).toBeVisible()
  await expect(show).toBeEnabled()
})

test('a player claims a commission once and sees it in the balance', async ({ page, demoSite }) => {
  await demoSite.signIn()
  await page.goto('/#/commissionRebate')
  const claim = page.getByRole('button', { name: /^Claim IDR/ })
  const sum = (await claim.textContent())?.replace('Claim ', '') ?? ''
  // A player who leaves the page and returns during the claim does not send a second one.
  const returned = Promise.withResolvers<void>()
  let sent = 0
  await page.route('**/claimCommissionRebate', async (route) => {
    sent += 1
    await returned.promise
    await route.continue()
  })
  await claim.dblclick()
  await page.getByRole('tab', { name: 'Transfer' }).click()
  await expect(page.getByRole('main', { name: 'Transfer' })).toBeVisible()
  await page.getByRole('tab', { name: 'Rebate' }).click()
  await claim.click()
  // Until the remaining commission has loaded, there is nothing to claim.
  await page.route('**/getRebateList', () => {})
  returned.resolve()
  const successDialog = page.getByRole('dialog', { name: 'Success' })
  await expect(successDialog).toContainText(sum)
  await successDialog.getByRole('button', { name: 'Ok' }).click()
  await expect(claim).toHaveCount(0)
  expect(sent).toBe(1)
  await page.getByRole('button', { name: 'Claims so far' }).click()
  await expect(page.getByRole('dialog').getByText(sum)).toHaveCount(1)
  await page.unroute('**/getRebateList')
  await page.reload()

  await page.getByRole('combobox', { name: 'Games' }).click()
  await page.getByRole('option', { name: 'Sports' }).click()
  await page.route('**/account/rebate-list', (route) => route.fulfill({ json: { data: { status: 0 } } }))
  await claim.click()
  await expect(page.getByText('No rebate yet')).toBeVisible()
  await expect(successDialog).toContainText('Balance now')
  await page.unroute('**/account/rebate-list')
  await page.reload()

  await page.route('**/getRebateList', (route) => route.fulfill({ json: { data: { filtered_data: [] } } }))
  await page.getByRole('combobox', { name: 'Games' }).click()
  await page.getByRole('option', { name: 'Fish Hunter' }).click()
  await expect(page.getByText('No rebate yet')).toBeVisible()
})
