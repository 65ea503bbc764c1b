import { expect, test } from 'vitest'
import { change } from '../controls.ts'
import { demoPassword } from '../players.ts'
import { createSite } from '../site.ts'
import { worldNamed } from '../world.ts'

const server = await createSite()

async function signIn(world: string) {
  const form = new URLSearchParams({ user_name: 'demo', password: demoPassword })
  const response = await server.request('/login', { method: 'POST', body: form, headers: { cookie: `world=${world}` } })
  const session = response.headers.getSetCookie()[0]?.split(';')[0]
  const headers = { cookie: `world=${world}; ${session}` }
  return {
    get: async (path: string) => (await server.request(path, { headers })).json(),
    post: async (path: string, body: object) =>
      (await server.request(path, { method: 'POST', headers, body: JSON.stringify(body) })).json()
  }
}

test('a daily reward can be claimed once, and a spin that wins another spin can be repeated', async () => {
  const world = worldNamed('check-in')
  const player = await signIn('check-in')
  const claim = () => player.get('/claim_reward?type=lucky-draw&is_mobile=1')
  const spin = () => player.get('/spin_wheel_result?type=lucky-draw&today_sequence=4&is_mobile=1')
  const balances = async () => (await player.get('/get_reward_balance')).data
  const before = await balances()

  expect([await claim(), await claim()]).toMatchObject([{ status: 'success' }, { status: 'f' }])
  expect(await spin()).toMatchObject({ status: 'f' })
  change(world, { nextDay: true, wheel: 'again' })
  expect(await claim()).toMatchObject({ status: 'f' })
  expect([await spin(), await spin()]).toMatchObject([{ status: 'success' }, { status: 'success' }])
  change(world, { wheel: 'gold' })
  expect([await spin(), await spin()]).toMatchObject([{ status: 'success' }, { status: 'f' }])
  expect(await balances()).toMatchObject({
    silver_coins: before.silver_coins + 30,
    gold_coins: before.gold_coins + 10
  })
})

test('the last prize of its kind can be bought once, and its address can change until it is shipped', async () => {
  const world = worldNamed('prizes')
  const player = await signIn('prizes')
  const claim = () => player.post('/claim_mega_prize', { id: 'P31', is_mobile: 1 })
  const gold = async () => (await player.get('/get_reward_balance')).data.gold_coins
  const before = await gold()
  expect([await claim(), await claim()]).toMatchObject([{ status: 'success' }, { status: 'f' }])
  expect(await gold()).toBe(before - 500)

  await player.post('/confirm_prize_address', { id: 'P31', type: 2, is_mobile: 1 })
  const [{ unique_id, address_id }] = (await player.get('/ajaxRedemption?is_mobile=1')).data
  const delivery = { address_id, prize_unique_id: unique_id, is_mobile: 1, prize_type: 2 }
  expect(await player.post('/set_primary_address', delivery)).toMatchObject({ status: 'success' })
  change(world, { nextDay: true })
  expect(await player.post('/set_primary_address', delivery)).toMatchObject({ status: 'f' })
})
