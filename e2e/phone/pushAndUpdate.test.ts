import { expect, signIn, test } from './phone.ts'

test.describe.configure({ timeout: 60_000 })

test('a tapped push message opens its page, and the app shows messages that arrive while it is open', async ({
  phone
}) => {
  phone.plugins.FirebaseMessaging = { getToken: () => ({ token: 'token-of-this-phone' }) }
  await signIn(phone)
  const login = phone.calls.find(({ options }) => options?.url?.endsWith('/login'))
  expect(JSON.stringify(login?.options.data)).toContain('token-of-this-phone')
  await phone.endApp()
  const app = await phone.startApp()
  const tab = (name: string) => app.getByRole('tab', { name, selected: true })
  // A phone sends the event as soon as the app listens. Here it is repeated until then.
  await expect(async () => {
    await phone.notify('FirebaseMessaging.notificationActionPerformed', {
      notification: { data: { type: 'sys_memo' } }
    })
    await expect(tab('Announcements')).toBeVisible({ timeout: 1000 })
  }).toPass()
  expect(phone.calls).toContainEqual(expect.objectContaining({ methodName: 'subscribeToTopic' }))

  await app.getByRole('button', { name: 'Turn on notifications' }).click()
  await expect(app.getByRole('button', { name: 'Turn on notifications' })).toHaveCount(0)
  const message = { title: 'A gift', body: 'It is yours.', data: { type: 'memo' } }
  await phone.notify('FirebaseMessaging.notificationReceived', { notification: message })
  const shown = () => phone.calls.find(({ methodName }) => methodName === 'schedule')?.options.notifications[0]
  await expect.poll(shown).toMatchObject({ title: 'A gift', body: 'It is yours.' })
  await phone.notify('LocalNotifications.localNotificationActionPerformed', { notification: shown() })
  await expect(tab('Messages')).toBeVisible()
})

test('after "Logout", the messages of the player leave the phone, and the next player gets another token', async ({
  phone
}) => {
  let token = 1
  let canDelete = false
  phone.plugins.FirebaseMessaging = {
    getToken: () => ({ token: `token-${token}` }),
    deleteToken: () => {
      if (!canDelete) throw new Error('SERVICE_NOT_AVAILABLE')
      token += 1
    }
  }
  const app = await signIn(phone)
  const count = (method: string) => phone.calls.filter(({ methodName }) => methodName === method).length
  await expect.poll(() => count('subscribeToTopic')).toBe(1)
  await app.getByRole('button', { name: 'My Account' }).click()
  await app.getByRole('button', { name: 'Logout' }).click()
  await expect.poll(() => count('removeAllDeliveredNotifications')).toBe(1)
  await expect.poll(() => count('deleteToken')).toBe(1)
  await phone.endApp()

  canDelete = true
  await signIn(phone)
  const sent = phone.calls.filter(({ options }) => options?.url?.endsWith('/login'))
  expect(sent.map(({ options }) => /token-\d/.exec(JSON.stringify(options.data))?.[0])).toEqual(['token-1', 'token-2'])
  // Only the new token receives the messages for all players.
  const last = (method: string) => phone.calls.findLastIndex(({ methodName }) => methodName === method)
  await expect.poll(() => last('subscribeToTopic')).toBeGreaterThan(last('deleteToken'))
})

test('a new version is installed once it is completely downloaded, and not downloaded again if the phone refuses it', async ({
  phone
}) => {
  await phone.setSite({ release: 'required' })
  let finish = (_: Error | undefined) => {}
  const refusals = [{}, { code: 'PACKAGE_MISSING' }]
  phone.plugins.AppUpdate = {
    install: () => {
      const refusal = refusals.shift()
      if (refusal) throw Object.assign(new Error('INSTALL_FAILED_INSUFFICIENT_STORAGE'), refusal)
    },
    download: () =>
      new Promise<void>((resolve, reject) => {
        finish = (failure) => (failure ? reject(failure) : resolve())
      })
  }
  const count = (method: string) => phone.calls.filter(({ methodName }) => methodName === method).length
  const app = await phone.startApp()
  await app.getByRole('button', { name: 'Download', exact: true }).click()
  await expect(app.getByRole('progressbar')).toBeVisible()
  await expect.poll(() => count('download')).toBe(1)
  await phone.notify('AppUpdate.progress', { received: 1, total: 4 })
  await expect(app.getByText('25 %')).toBeVisible()
  finish(new Error('The connection is gone'))
  await app.getByRole('button', { name: 'Retry' }).click()
  await expect.poll(() => count('download')).toBe(2)
  expect(count('install')).toBe(0)
  finish(undefined)
  await expect(app.getByRole('alert')).toContainText('Your phone did not install the new version.')
  await app.getByRole('button', { name: 'Install' }).click()
  // Android has deleted the package to make room.
  await app.getByRole('button', { name: 'Retry' }).click()
  await expect.poll(() => count('download')).toBe(3)
  finish(undefined)
  await expect(app.getByText('Your phone will ask you once more')).toBeVisible()
  expect(count('install')).toBe(3)
})
