import { addChoice } from '../controls.ts'
import { bilingual } from '../indonesian.ts'
import { perWorld, type World } from '../world.ts'

// The prizes of the lucky draw, and the mega prizes, which are bought with gold coins.

interface Prize {
  id: string
  name: string
  picture: string
  quantity: number
}

export interface DrawPrize extends Prize {
  rank: string
  /** In rupiah. */
  worth: number
}

export interface MegaPrize extends Prize {
  gold: number
}

const drawPrize = (id: string, rank: string, name: string, picture: string, quantity: number, worth: number) => ({
  id,
  rank,
  name,
  picture,
  quantity,
  worth
})

export const drawPrizes: DrawPrize[] = [
  drawPrize(
    '7',
    bilingual('Grand prize', 'Hadiah utama'),
    bilingual('Scooter 110 cc', 'Sepeda motor 110 cc'),
    'scooter',
    1,
    19.5e6
  ),
  drawPrize(
    '8',
    bilingual('Second prize', 'Hadiah kedua'),
    bilingual('Phone 256 GB', 'Ponsel 256 GB'),
    'phone',
    2,
    6_499_000
  ),
  drawPrize(
    '9',
    bilingual('Third prize', 'Hadiah ketiga'),
    bilingual('Smart watch', 'Jam tangan pintar'),
    'watch',
    5,
    1_899_000
  ),
  drawPrize(
    '10',
    bilingual('Consolation prize', 'Hadiah hiburan'),
    bilingual('Shopping voucher Rp 500.000', 'Voucher belanja Rp 500.000'),
    'shopping-voucher',
    20,
    500_000
  )
]

const megaPrize = (id: string, gold: number, quantity: number, picture: string, name: string) => ({
  id,
  gold,
  quantity,
  picture,
  name
})

export const megaPrizes: MegaPrize[] = [
  megaPrize('P31', 500, 1, 'lantern', bilingual('Lantern of the year', 'Lentera edisi tahun ini')),
  megaPrize('P12', 1000, 25, 'phone-credit', bilingual('Phone credit Rp 100.000', 'Pulsa Rp 100.000')),
  megaPrize(
    'P14',
    2500,
    12,
    'shopping-voucher',
    bilingual('Shopping voucher Rp 250.000', 'Voucher belanja Rp 250.000')
  ),
  megaPrize('P21', 4000, 6, 'rice-cooker', bilingual('Rice cooker 1.8 litres', 'Penanak nasi 1,8 liter')),
  megaPrize('P09', 7500, 8, 'headphones', bilingual('Wireless headphones', 'Headphone nirkabel')),
  megaPrize('P18', 30_000, 2, 'television', bilingual('Smart TV 43 inches', 'TV pintar 43 inci')),
  megaPrize('P24', 35_000, 3, 'game-console', bilingual('Game console', 'Konsol game')),
  megaPrize('P27', 60_000, 3, 'gold-bar', bilingual('Gold bar 5 g', 'Emas batangan 5 gram')),
  megaPrize('P03', 45_000, 0, 'phone', bilingual('Phone 128 GB', 'Ponsel 128 GB')),
  megaPrize('P05', 150_000, 0, 'scooter', bilingual('Electric scooter', 'Skuter listrik'))
]

export const unknownPrize = bilingual('We do not know this prize.', 'Hadiah tidak ditemukan.')

const supply = addChoice('prizes', 'Prizes of the rewards centre', {
  full: 'There are prizes',
  gone: 'Every prize has run out',
  none: 'There are no prizes at all'
})

/** The number of prizes that players have won or bought, by prize id. */
const takenCounts = perWorld(() => new Map<string, number>())

function withStock<T extends Prize>(world: World, prizes: T[]): T[] {
  if (supply(world) === 'none') return []
  return prizes.map((prize) => ({
    ...prize,
    quantity: supply(world) === 'gone' ? 0 : prize.quantity - (takenCounts(world).get(prize.id) ?? 0)
  }))
}

export const drawPrizesOf = (world: World): DrawPrize[] => withStock(world, drawPrizes)
export const megaPrizesOf = (world: World): MegaPrize[] => withStock(world, megaPrizes)

export function reduceStock(world: World, { id }: Prize): void {
  takenCounts(world).set(id, (takenCounts(world).get(id) ?? 0) + 1)
}
