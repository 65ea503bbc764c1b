import { expect, test } from 'vitest'
import { readPaymentTarget } from './paymentTarget.ts'

const form = `<form><input type="text" name="SuccessURI" value="https://a.example/yes?a=1&amp;b=2">
  <input value='https://a.example/no' name='FailedURI' type='hidden'/><input name=FailedURI value=https://a.example/late><input name="FailedURI" type="hidden" value=""></form>`
const printed = { pay_mode: 'print', host: 'https://pay.example/p', orderNo: 7, encrypted_data: 'E' }

test.each([
  ['an address', { data: { pg_url: 'https:\\/\\/a.example\\/pg' } }, { address: 'https://a.example/pg' }],
  [
    'a page beside an address',
    { popup: '<p>', data: { pg_url: 'https://a.example' } },
    { address: 'https://a.example' }
  ],
  ['a page alone', { popup: 'https://a.example/pay', data: null }, { address: '', page: 'https://a.example/pay' }],
  ['a boolean instead of a page', { popup: true, data: { popup: 'x' } }, { address: '', page: '' }],
  [
    'the parts of an address, with its endings',
    { data: { ...printed, pg_url: form } },
    {
      address: 'https://pay.example/p?trans_id=7&pay=E',
      endings: ['https://a.example/yes?a=1&b=2', 'https://a.example/no', 'https://a.example/late']
    }
  ],
  ['parts without a host', { data: { ...printed, host: null } }, { address: '' }]
])('the payment target is read from %s', (_, response, expected) => {
  expect(readPaymentTarget(response)).toMatchObject(expected)
})
