import { expect, test } from 'vitest'
import { maskEmail, maskPhone } from './mask.ts'

test('a masked contact shows a few characters, and a short one no more than it has', () => {
  expect(['rinawat@mail.id', 'ab@xy.com', 'rina', ''].map(maskEmail)).toEqual([
    'ri**********.id',
    'ab****com',
    'ri**',
    ''
  ])
  expect(['0812345678', '123', ''].map(maskPhone)).toEqual(['*******678', '123', ''])
})
