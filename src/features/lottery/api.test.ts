import { expect, test } from 'vitest'
import { readAllDraws, readNewestDraws } from './api.ts'

test('the newest draws, also if parts of them are missing', () => {
  const draws = [{ game_name: 'Kota Senja', number1: 4831, date: '2026-12-31' }, null, {}]
  expect(readNewestDraws({ data: { hkb_lottery_results: draws } })).toMatchObject([
    { market: 'Kota Senja', number: '4831', date: '2026-12-31' },
    { market: '', number: '', date: '' }
  ])
  expect(readNewestDraws({ message: 'Too Many Requests' })).toEqual([])
})

test('the first prize of every draw, also if a draw has none', () => {
  const draws = [
    { game_name: 'Merak Emas', results: { Prize1: '0461', Prize2: '1111' }, image: 'me.png' },
    { image: 5 }
  ]
  expect(readAllDraws({ data: { hkgp_lottery_results: draws } })).toMatchObject([
    { market: 'Merak Emas', number: '0461', logo: 'me.png' },
    { number: '', logo: '5' }
  ])
  expect(readAllDraws({ data: null })).toEqual([])
})
