/*
 * Runs a new player's registration and a commission claim against the whole site, through its HTTP
 * paths. Each test works in a world of its own, chosen by a cookie, and each `visitor` is a
 * separate browser with its own cookies. Two visitors of the same world therefore share its
 * players but not their sessions.
 */
import { expect, test } from 'vitest'
import { change } from './controls.ts'
import { demoPassword } from './players.ts'
import { createSite } from './site.ts'
import { worldNamed } from './world.ts'

const server = await createSite()

/**
 * Holds the cookies of one browser in a closure. The first cookie that a response sets is appended
 * without its attributes, so the next request carries the session; requests must be awaited one
 * after the other for that.
 */
function visitor(world: string) {
  let cookie = `world=${world}`
  const request = async (path: string, body?: FormData | string) => {
    const response = await server.request(path, { method: body ? 'POST' : 'GET', headers: { cookie }, body })
    const [session] = response.headers.getSetCookie()
    if (session) cookie += `; ${session.split(';')[0]}`
    return response.json()
  }
  return {
    get: (path: string) => request(path),
    post: (path: string, body: object) => request(path, JSON.stringify(body)),
    fill: (path: string, fields: Record<string, string>) => {
      const form = new FormData()
      for (const [name, value] of Object.entries(fields)) form.set(name, value)
      return request(path, form)
    }
  }
}

test('a new player can sign in again, and nobody else can register the same name, phone or bank account', async () => {
  // Must come before the form is sent, as the form below has an empty `captcha`.
  change(worldNamed('registration'), { registration: 'withoutCaptcha' })
  const sari = visitor('registration')
  const { data } = await sari.get('/register')
  const form = {
    acc_name: 'Sari Wulandari',
    user_name: 'sariw77',
    password: 'melati2Taman',
    password_confirm: 'melati2Taman',
    mobile_no: '6281290017342',
    email: 'sari.w@surel.example',
    captcha: '',
    terms: 'on',
    acc_no: '5270118877',
    bank_name: 'BCA',
    method: '5',
    isRegHasBank: 'true',
    register_token: data.register_token,
    ref_code: 'MELATI9',
    remember_me: '1'
  }
  // Only the account number differs between the two attempts. The second one sends the same
  // `register_token`, so a refused attempt must not use it up.
  expect(await sari.fill('/submitregister', { ...form, acc_no: '5270118846' })).toMatchObject({ s: 'f' })
  expect(await sari.fill('/submitregister', form)).toMatchObject({ s: 's' })
  expect((await sari.get('/profile')).data.User).toMatchObject({ user_name: 'sariw77', credit_balance: '0' })

  const other = visitor('registration')
  // The number was registered with 62 in front. All three spellings have to be recognised as the
  // same number, and any reply other than `true` counts as taken.
  for (const mobile_no of ['81290017342', '081290017342', '6281290017342'])
    expect(await other.fill('/checkExistingMobile', { mobile_no })).not.toBe(true)
  expect(await other.fill('/checkAccNo', { acc_no: form.acc_no, method: '5' })).not.toBe(true)
  // Signs in with other capitals than those registered, so user names must be matched regardless
  // of case.
  expect(await other.fill('/login', { user_name: 'SariW77', password: form.password })).toMatchObject({ s: 's' })
  expect((await other.get('/activate-referral')).data.userBanks).toMatchObject([{ acc_no: form.acc_no }])

  // The demo player's list of referred players must now start with the new one, who gave the code
  // `MELATI9`.
  await other.fill('/login', { user_name: 'demo', password: demoPassword })
  expect((await other.get('/referral-downline')).data.ref_down[0]).toMatchObject({ user_name: 'sariw77' })
})

test('a commission is paid once, and only if the amount is the one that the player has seen', async () => {
  const rani = visitor('commission')
  await rani.fill('/login', { user_name: 'demo', password: demoPassword })
  const { date_option } = await rani.post('/getDateRangeByGameId', { select_game_id: '5' })
  const select_date_range = date_option[0].value
  const shown = (await rani.post('/getRebateList', { game_type: '5', select_date_range })).data.page_data
  // Sends back everything the list has shown and replaces the total alone, so a refusal can only
  // come from the amount or from an earlier claim.
  const claim = (total_claimable_amount: number) =>
    rani.post('/claimCommissionRebate', { ...shown, total_claimable_amount })
  const before = Number((await rani.get('/getBal')).data)

  expect(shown.total_claimable_amount).toBeGreaterThan(0)
  // The order matters: the wrong amount must be refused without using up the commission, then the
  // right one is paid, and the same claim again is refused.
  expect(await claim(shown.total_claimable_amount + 1)).toMatchObject({ status: 0 })
  expect(await claim(shown.total_claimable_amount)).toMatchObject({ status: 1 })
  expect(await claim(shown.total_claimable_amount)).toMatchObject({ status: 0 })
  // Two payments would show here as twice the amount.
  expect(Number((await rani.get('/getBal')).data)).toBe(before + shown.total_claimable_amount)
})
