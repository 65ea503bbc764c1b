import { expect, test } from 'vitest'
import { readWithdrawalInfo } from './withdrawalInfo.ts'

const bca = { id: 'w1', _id: { $oid: 'd1' }, provider_name: 'BCA', acc_no: 5270118846, status: 1 }
const pending = { ...bca, id: 'w2', status: 0 }

test.each([
  ['in groups', { bank: { a1: bca, a2: pending }, ewallet: [] }, 'w1'],
  ['by their keys', { 7: bca, 8: pending }, 'w1'],
  ['in a list', [bca, pending], 'w1'],
  ['with one of the two ids', [{ ...bca, id: null }], 'd1'],
  ['with an id that is a text', [{ ...bca, id: null, _id: 'd2' }], 'd2'],
  ['without any id, so that it cannot be chosen', [{ ...bca, id: null, _id: null }], undefined]
])('the accounts come %s', (_, user_banks, id) => {
  const { accounts } = readWithdrawalInfo({ user_banks, banks: [{ bank_name: 'Bank Central Asia', bank_code: 'BCA' }] })
  const logo = '/sprites/bank_logos/IDR/BCA_col.webp'
  expect(accounts).toEqual(id ? [{ id, bank: 'BCA', number: '5270118846', logo }] : [])
})

test('a coin is offered if the site pays out coins and one of its networks is open', () => {
  const cryptoTokenList = {
    USDT: [{ Network: 'TRC20', CanWithdrawal: '1' }, { Network: 'ERC20', CanWithdrawal: '0' }, { Network: 'BEP20' }],
    BTC: [{ Network: 'BTC', CanWithdrawal: 'No' }]
  }
  const { coins } = readWithdrawalInfo({ ext_withdraw: 'coin2pay', cryptoTokenList })
  expect(coins.map(({ name, networks }) => [name, networks.map(({ label }) => label)])).toEqual([
    ['USDT', ['TRC20', 'BEP20']]
  ])
  expect(readWithdrawalInfo({ cryptoTokenList }).coins).toEqual([])
})
