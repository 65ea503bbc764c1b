import { expect, test } from 'vitest'
import type { JsonRecord } from '@/core/read.ts'
import { readRegisterSettings } from './api.ts'

const bca = { bank_name: 'BCA', bank_code: 'BCA' }
const dana = { provider_name: 'DANA', provider_name_slug: 'dana' }
const whole = {
  is_register_need_acc: true,
  is_register_need_bank: true,
  is_register_need_e_wallet: true,
  banks: [bca],
  fund_methods: [dana]
}

const kinds = (json: JsonRecord) => readRegisterSettings(json).account.kinds.map(({ kind }) => kind)

test('a bank account is required only if there is a bank or an e-wallet to choose', () => {
  expect(kinds(whole)).toEqual(['bank', 'ewallet'])
  expect(kinds({ ...whole, banks: { 7: bca }, fund_methods: { a: dana } })).toEqual(['bank', 'ewallet'])
  expect(kinds({ ...whole, is_register_need_bank: false })).toEqual(['ewallet'])
  expect(kinds({ ...whole, banks: [{ bank_code: 'BCA' }, null] })).toEqual(['ewallet'])
  expect(kinds({ ...whole, is_register_need_acc: 0 })).toEqual([])
})

test.each([
  [{}, { showEmail: true, captcha: false, channels: [], benefits: [] }],
  [
    { is_show_email: 0, register_page_captcha: 1 },
    { showEmail: false, captcha: true }
  ],
  [{ register_page_captcha: 2 }, { captcha: false }],
  [{ social_medias: ['Mobile', 'Telegram'] }, { channels: [] }],
  [
    { show_social_media: '1', social_medias: { 1: 'Mobile', 2: 'Telegram ID', 3: 'Pigeon' } },
    {
      channels: [
        { name: 'Mobile', kind: 'phone' },
        { name: 'Telegram ID', kind: 'messenger' }
      ]
    }
  ],
  [{ promoTitles: { a: { name_lang_2: 'Cashback' }, b: { name: null }, c: 'x' } }, { benefits: ['Cashback'] }]
])('the settings %j', (json, read) => {
  expect(readRegisterSettings(json)).toMatchObject(read)
})
