import { closeAlert, expect, hold, test } from './journey.ts'

test('a player downloads the poker app, sees the user name for it and changes its password', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  await page.goto('/#/pokerApp')
  await expect(page.getByText(/^MELATI\d+$/)).toBeVisible()
  const download = page.context().waitForEvent('request', (request) => request.url().endsWith('/android/poker.apk'))
  await page.getByRole('button', { name: 'Android' }).click()
  await download

  const first = page.getByLabel('New password', { exact: false }).first()
  const again = page.getByLabel('Repeat new password', { exact: false })
  const save = page.getByRole('button', { name: 'Save' })
  await first.fill('secret12')
  await again.fill('secret12')
  await save.click()
  await expect(page.getByText('Please enter valid password')).toBeVisible()
  await first.fill('secret#2026')
  await save.click()
  await expect(page.getByText('The two passwords differ')).toBeVisible()
  await again.fill('secret#2026')
  const respond = await hold(page, '**/resetIdnApkPassword')
  await save.dblclick()
  respond()
  await expect(page.getByText('Your poker password is changed.')).toBeVisible()
  await closeAlert(page)
  // The new password is the current one now, so a second save fails and the player can correct it.
  await save.click()
  await expect(page.getByText('This is your password already.')).toBeVisible()
  await closeAlert(page)
  await expect(first).toHaveValue('secret#2026')

  await page.route('**/resetIdnApkPassword', (route) =>
    route.fulfill({ json: { s: 's', message: 'Unknown account.' } })
  )
  await save.click()
  await expect(page.getByText('Unknown account.')).toBeVisible()
  await closeAlert(page)
  await expect(first).toHaveValue('')
})

test('if the data of the poker app cannot be read, the page can be opened again, and an error message leads home', async ({
  page,
  demoSite
}) => {
  await demoSite.signIn()
  let body = ''
  await page.route('**/idn_apk', (route) => route.fulfill({ body }))
  for (body of ['null', '[]', '"text"', '<html></html>', '']) {
    await page.goto('/#/pokerApp')
    await expect(page.getByText(/Failed to load data!|Something went wrong!/)).toBeVisible()
    await page.goto('/#/contact')
  }
  body = '{"data": null}'
  await page.goto('/#/pokerApp')
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled()
  await page.goto('/#/contact')
  await page.reload()
  body = '{"message": "No poker account."}'
  await page.goto('/#/pokerApp')
  await expect(page.getByRole('alertdialog')).toContainText('No poker account.')
  await closeAlert(page)
  await expect(page).not.toHaveURL(/pokerApp/)
})

test('a site with a slot app explains how to play there', async ({ page, demoSite }) => {
  await demoSite.set({ site: { categories: ['slots', '918KISS'] } })
  await page.goto('/')
  await page.getByRole('button', { name: '918KISS' }).first().click()
  await expect(page.getByText('How to play 918kiss slot download version')).toBeVisible()
  await page.getByRole('button', { name: 'Contact us' }).last().click()
  await expect(page.getByRole('heading', { name: 'Contact us' })).toBeVisible()
})
