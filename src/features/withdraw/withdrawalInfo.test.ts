import { expect, test } from 'vitest'
import { readPage } from './withdrawalInfo.ts'

const bca = { id: 'w1', _id: { $oid: 'd1' }, provider_name: 'BCA', acc_no: 5270118846, status: 1 }
const waiting = { ...bca, id: 'w2', status: 0 }

test.each([
  ['in groups', { bank: { a1: bca, a2: waiting }, ewallet: [] }, 'w1'],
  ['by their keys', { 7: bca, 8: waiting }, 'w1'],
  ['in a list', [bca, waiting], 'w1'],
  ['with one of the two ids', [{ ...bca, id: null }], 'd1'],
  ['with an id that is a text', [{ ...bca, id: null, _id: 'd2' }], 'd2'],
  ['without any id, which cannot be named', [{ ...bca, id: null, _id: null }], undefined]
])('the accounts come %s', (_, user_banks, id) => {
  const { accounts } = readPage({ user_banks, banks: [{ bank_name: 'Bank Central Asia', bank_code: 'BCA' }] })
  const logo = '/sprites/bank_logos/IDR/BCA_col.webp'
  expect(accounts).toEqual(id ? [{ id, bank: 'BCA', number: '5270118846', logo }] : [])
})

test('coins are offered on open networks, where the site pays them at all', () => {
  const cryptoTokenList = {
    USDT: [{ Network: 'TRC20', CanWithdrawal: '1' }, { Network: 'ERC20', CanWithdrawal: '0' }, { Network: 'BEP20' }],
    BTC: [{ Network: 'BTC', CanWithdrawal: 'No' }]
  }
  const { coins } = readPage({ ext_withdraw: 'coin2pay', cryptoTokenList })
  expect(coins.map(({ name, networks }) => [name, networks.map(({ label }) => label)])).toEqual([
    ['USDT', ['TRC20', 'BEP20']]
  ])
  expect(readPage({ cryptoTokenList }).coins).toEqual([])
})
