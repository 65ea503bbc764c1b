import { expect, test } from 'vitest'
import { maskEmail, maskPhone } from './mask.ts'

test('a contact shows just enough to be known by its owner', () => {
  expect(['rinawat@mail.id', 'ab@xy.com', 'rina', ''].map(maskEmail)).toEqual([
    'ri**********.id',
    'ab****com',
    'ri**',
    ''
  ])
  expect(['0812345678', '123', ''].map(maskPhone)).toEqual(['*******678', '123', ''])
})
