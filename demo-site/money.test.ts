/*
 * Tests that money is neither lost nor counted twice on its way through deposits, withdrawals,
 * promotions and gateway payments. The helpers fetch a form, fill it in with the token it came
 * with, and send it as the app would. A post to `/demo` then plays the part of the staff or of the
 * games: it confirms, rejects or plays through. The cookie and the CSRF token are shared by all
 * helpers and renewed before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { number, record, text } from '../src/core/read.ts'
import { createSite } from './site.ts'

const server = await createSite()
const bca = '66c0a1d27f1b2c0012ab5001'
const dailyBonus = '66e2c4f5ab3d5e0014de6701'
const slotBonus = '66e2c4f5ab3d5e0014de6702'

let cookie = ''
let token = ''

/**
 * Sends a GET without a body and a POST with one, either as a form or as JSON. It also updates the
 * shared cookie, so calls must not overlap. A reply that is not JSON, such as a payment page,
 * becomes an empty object instead of a parsing error.
 */
async function send(path: string, body?: object, form = false): Promise<Record<string, never>> {
  const sent = form ? new URLSearchParams(Object.entries(body ?? {})) : body && JSON.stringify(body)
  const type = { 'content-type': form ? 'application/x-www-form-urlencoded' : 'application/json' }
  const headers = { cookie, 'is-mobile': 'true', 'x-csrf-token': token, ...(body && type) }
  const response = await server.request(path, { method: body ? 'POST' : 'GET', headers, body: sent })
  const session = response.headers.get('set-cookie')?.split(';')[0]
  if (session) cookie = `${cookie}; ${session}`
  return response.headers.get('content-type')?.includes('json') ? response.json() : ({} as never)
}

const dataOf = async (path: string, body?: object) => record((await send(path, body)).data)
const balance = async () => number((await send('/getBal')).data)

/**
 * Loads a new form each time, because its token belongs to that form. `more` is spread last and
 * can therefore replace any field. The sent fields are returned too, so that a test can send
 * exactly the same form again.
 */
const deposit = async (amount: number, more: object = {}) => {
  const form = await dataOf(`/account/load_deposit_form?isgateway=0&method=5&provider=${bca}`)
  const own = record(record((form.userBanks as unknown[])[0])._id).$oid
  const fields = {
    deposite_amount: String(amount),
    bank_name: bca,
    ref_no: '',
    bank_user_id: own,
    deposite_method: '5'
  }
  const sent = { ...fields, termcondition: 'on', deposit_token: text(form.deposit_token), ...more }
  return { sent, response: await send('/deposits_store', sent, true) }
}

/**
 * Pays out to the first bank account that the page lists, so the player must have one.
 */
const withdraw = async (amount: number) => {
  const page = await dataOf('/account/withdrawal')
  const [account] = Object.values(record(record(page.user_banks).bank))
  const target = { withdrawType: 'existing', user_acc_id: record(account).id, acc_name: page.user_full_name }
  const sent = { amount: String(amount), ...target, withdraw_token: page.withdraw_token, wallet_type: 'game' }
  return { sent, response: await send('/withdraw-submit', sent) }
}

let worlds = 0
beforeEach(async () => {
  // A new world for each test, `money 0`, `money 1` and so on, keeps balances and pending deposits
  // apart. Setting the cookie anew also drops the session of the test before.
  cookie = `world=money ${worlds++}`
  token = text((await send('/ajaxCSRFToken')).data)
  await send('/login', { user_name: 'demo', password: 'demo1234' }, true)
  // Read again after the sign-in, so that the test sends the token of the signed-in session.
  token = text((await send('/ajaxCSRFToken')).data)
})

test('a withdrawal leaves the balance at once, and returns if the site rejects it', async () => {
  const before = await balance()
  const { sent, response } = await withdraw(200_000)
  expect(response.s).toBe('s')
  expect(await balance()).toBe(before - 200_000)

  // The repeated form carries the same `withdraw_token`. If it were accepted, the amount would be
  // taken twice.
  expect((await send('/withdraw-submit', sent)).s, 'the same form again').toBe('f')
  await send('/demo', { rejected: true })
  expect(await balance()).toBe(before)
  // One more than the whole balance must be refused.
  expect((await withdraw(before + 1)).response.s).toBe('f')
})

test('a deposit reaches the balance once it is approved, and only one can be pending', async () => {
  const before = await balance()
  const { sent, response } = await deposit(100_000)
  expect(response).toMatchObject({ deposit_amount: '100000' })
  // First the same form again, then a new one with its own token. The second must fail as well,
  // since the first deposit is still pending.
  expect(await send('/deposits_store', sent, true)).toHaveProperty('message')
  expect((await deposit(100_000)).response).toHaveProperty('message')
  expect(await balance()).toBe(before)

  await send('/demo', { confirmed: true })
  expect(await balance()).toBe(before + 100_000)
})

// The numbers are the bonus paid at approval and the one paid after the turnover, both for a
// deposit of 200,000. The first row thus adds 220,000 at once and nothing later, the second
// 200,000 and then another 40,000.
test.each([
  ['with the deposit', dailyBonus, 20_000, 0],
  ['after the turnover', slotBonus, 0, 40_000]
])(
  'a promotion pays its bonus %s, and blocks withdrawals until the turnover is reached',
  async (_, promotion, first, later) => {
    const before = await balance()
    await deposit(200_000, { promo_event: promotion })
    await send('/demo', { confirmed: true })
    expect(await balance()).toBe(before + 200_000 + first)
    expect((await withdraw(50_000)).response.s).toBe('f')
    // The same promotion cannot be taken again while its turnover is open, and the error has to be
    // attached to the field of the promotion.
    expect((await deposit(200_000, { promo_event: promotion })).response).toHaveProperty('errors.promo_event')

    await send('/demo', { playThrough: true })
    expect(await balance()).toBe(before + 200_000 + first + later)
    expect(await dataOf('/ajaxmyTurnover')).toMatchObject({ progress_percentage: 100 })
    expect((await withdraw(50_000)).response.s).toBe('s')
  }
)

test('a gateway payment counts once, and not after it was cancelled', async () => {
  const before = await balance()
  const order = async () => {
    const form = await dataOf('/account/load_deposit_form?isgateway=jmpay&method=9&provider=0&pgmethod=0')
    const [bank] = form.bank as Record<string, unknown>[]
    const { bank_code: bank_name, standard_code: standard, min_amount, max_amount } = bank ?? {}
    // The amount is sent as formatted text, with a comma and decimals, and must still be read as
    // 50,000.
    const choice = { bank_name, standard, min_amount, max_amount, deposite_amount: '50,000.00', promo_event: '0' }
    const { deposit_token } = form
    const sent = { gateway_method: 'jmpay', method: '9', ...choice, termcondition: 'on', deposit_token }
    // The reply holds the full address of the payment page, but only its path is needed to ask the
    // server in this process.
    return new URL(text((await send('/gatewaystore', sent)).popup)).pathname
  }
  const paid = await order()
  // Of the four decisions only the first may add money: the second repeats it, and the last comes
  // after the order was cancelled.
  await send(paid, { decision: 'paid' }, true)
  await send(paid, { decision: 'paid' }, true)
  const cancelled = await order()
  await send(cancelled, { decision: 'cancel' }, true)
  await send(cancelled, { decision: 'paid' }, true)
  expect(await balance()).toBe(before + 50_000)
})

test('the transactions of a day add up to the change of the balance', async () => {
  const before = await balance()
  await deposit(500_000, { promo_event: dailyBonus })
  await send('/demo', { confirmed: true })
  await send('/ajaxHKBTran', { amt: '75000.00' })
  // The bonus blocks withdrawals, so the turnover has to be reached before the next step.
  await send('/demo', { playThrough: true })
  await withdraw(100_000)
  await deposit(300_000)
  await send('/demo', { rejected: true })
  // Nothing decides on this withdrawal any more, so the sum must also be right with one still
  // pending.
  await withdraw(150_000)

  const after = await balance()
  // Gives a UTC time with a blank in place of the `T`. The range runs from 24 hours ago until now,
  // and is built after the last transaction so that it includes them all.
  const day = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().replace('T', ' ')
  const transactions = { transaction_type: 2, start_date: day(-1), end_date: day(0) }
  const { total_credit, total_debit } = await dataOf('/getStatement', transactions)
  expect(number(total_credit) - number(total_debit)).toBe(after - before)
})
