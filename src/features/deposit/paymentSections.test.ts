import { expect, test } from 'vitest'
import { gatewaysIn, paymentSections } from './paymentSections.ts'
import { siteAccounts, updateAccount } from './siteAccounts.ts'

const setting = { id: { $oid: 'b1' }, acc_name: 'SITI RAHAYU', acc_no: '522', min_deposit: '1.000.000,00' }

const response = {
  has_bank: true,
  has_pulsa: '1',
  has_ewallet: 1,
  has_crypto: false,
  sequence: { pulsa: 3, unknown: 1, bank_manual: 1, payment_gateways: { bank: 5 }, crypto: 2, ewallet_manual: 4 },
  site_bank_list: { bca: { bank_name: 'BCA', setting }, closed: { bank_name: 'No account' }, odd: 'text' },
  pulsa_fundmethod_list_group: [{ one: { id: 'p1', bank_name: 'XL' } }, [{ id: 'p2', bank_name: 'XL', status: '2' }]],
  ewallet_fundmethod_list: [{ id: 'w1', bank_name: 'DANA', acc_no: '1', o_acc_no: '0812', is_mask_acc_name: false }],
  crypto_fundmethod_list: [{ id: 'c1', bank_name: 'USDT' }],
  newFundMethodList: [
    { provider_name: 'DANA', method: 7, setting: { account_image: 'old.png' } },
    { provider_name: 'DANA', method: '7', setting: { account_image: 'new.png' } },
    { provider_name: 'DANA', method: '7' }
  ],
  gateways_lists: { qris: { first: { gateway: 'jmpay', method: 'qris', banklist: { qris: ['QRIS'] } } }, bank: [{}] }
}

const titles = (changes: object, withGateways = true) =>
  paymentSections({ ...response, ...changes }, withGateways).map(({ title }) => title)

test.each([
  [
    'in the order of the response',
    {},
    true,
    ['Pulsa', 'Pulsa--TOP UP', 'bankTransferConfirmation', 'E-Wallet', 'QRIS Gateway']
  ],
  [
    'gateways first',
    { is_auto_approved_on_top: 1, has_pulsa: 0 },
    true,
    ['QRIS Gateway', 'bankTransferConfirmation', 'E-Wallet']
  ],
  ['no gateways', { has_bank: null, has_pulsa: 0 }, false, ['E-Wallet']],
  ['none without an order', { sequence: undefined }, true, []]
])('payment sections: %s', (_, changes, withGateways, expected) => {
  expect(titles(changes, withGateways)).toEqual(expected)
})

test('a gateway in two sections has another id and kind in each', () => {
  const unipay = (method: string) => [{ gateway: 'unipay', method }]
  const gateways = gatewaysIn({ gateways_lists: { bank: unipay('bank'), ewallet: unipay('ewallet') } })
  expect(gateways.map(({ kind }) => kind)).toEqual(['bank', 'ewallet'])
  expect(gateways[0]?.id).not.toBe(gateways[1]?.id)
})

test('maintenance and banks of a gateway are read in all their forms', () => {
  const gateway = {
    gateway: 'jmpay',
    method: ' qris ',
    maintenance: 'yes',
    banklist: { bank: [], qris: { 0: 'QRIS' } }
  }
  expect(gatewaysIn({ gateways_lists: { qris: [gateway] } })).toMatchObject([
    { kind: 'qris', closed: true, banks: [{ code: 'QRIS' }] }
  ])
})

test.each([
  ['both groups', { 0: [{ id: 1, bank_name: 'XL' }], 1: { a: { id: 2, bank_name: 'XL' } } }, ['phoneCredit', 'topUp']],
  ['the second group alone', { 1: [{ id: 2, bank_name: 'XL' }] }, ['topUp']],
  [
    'no groups',
    [
      { id: 1, bank_name: 'XL' },
      { _id: { $oid: 'p2' }, bank_name: 'XL' }
    ],
    ['phoneCredit', 'phoneCredit']
  ]
])('phone credit is read from %s', (_, pulsa_fundmethod_list_group, kinds) => {
  expect(siteAccounts({ pulsa_fundmethod_list_group }).map(({ kind }) => kind)).toEqual(kinds)
})

test('a crypto account shows its network even if the site hides names', () => {
  const hidden = {
    id: 'c1',
    bank_name: 'USDT',
    acc_name: 'USDT TRC20',
    is_show_acc_name: false,
    is_mask_acc_name: true
  }
  expect(siteAccounts({ crypto_fundmethod_list: [hidden] })[0]?.holder).toBe('USDT TRC20')
})

test('accounts are read in all their forms, and one without an id is left out', () => {
  const accounts = siteAccounts(response)
  expect(accounts.map(({ id, number, offline }) => [id, number, offline])).toEqual([
    ['b1', '522', false],
    ['w1', '0812', false],
    ['p1', '', false],
    ['p2', '', true],
    ['c1', '', false]
  ])
  expect(accounts[0]).toMatchObject({ holder: 'XXX-XXX-HAYU', limits: { min: 1_000_000, max: undefined } })
  expect(accounts[1]?.picture).toBe('/e-wallet/new.png')
})

test.each([
  ['a new number replaces both old ones', { setting: { acc_no: '999' } }, { number: '999' }],
  ['missing fields stay', { setting: { acc_no: null, status: 2 } }, { number: '0812', offline: true, name: 'DANA' }],
  ['the QR picture stays', { setting: { account_image: 'other.png' } }, { picture: '/e-wallet/new.png' }],
  [
    'a fee can be a percentage',
    { setting: { percent_check: 'yes', percentage: '2.5', admin_fee: '9' } },
    { fee: { value: 2.5, inPercent: true } }
  ]
])('when an account changes, %s', (_, update, expected) => {
  const wallet = siteAccounts(response).find(({ id }) => id === 'w1')
  expect(wallet && updateAccount(wallet, update)).toMatchObject(expected)
})
