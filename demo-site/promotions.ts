import { addChoice } from './controls.ts'
import { bilingual } from './indonesian.ts'
import type { World } from './world.ts'

// Promotions with a deposit, and bonuses for a code.

/** The turnover that is required before the player can withdraw again. */
export interface Terms {
  /** Internal. Players enter the code. */
  id: string
  code: string
  title: string
  /** The required turnover, as a multiple of the money. */
  times: number
  /** The required winnings, as a multiple of the money. */
  winTimes?: number
  /** The number of days until the offer expires. */
  days: number
  /** If set, only bets in these categories count. */
  categories?: string[]
}

export interface DepositPromotion extends Terms {
  percent: number
  min: number
  maxBonus: number
  /** The bonus is paid with the deposit instead of after the turnover. */
  isPaidAhead: boolean
  methods: number[]
  /** Not listed: the player has to know the code. */
  secret?: boolean
  terms: string
}

const byHand = [5, 6, 7]

export const depositPromotions: DepositPromotion[] = [
  {
    id: '66e2c4f5ab3d5e0014de6701',
    code: 'HARIAN10',
    title: bilingual('Daily Bonus 10%', 'Bonus Harian 10%'),
    percent: 10,
    min: 50_000,
    maxBonus: 500_000,
    isPaidAhead: true,
    times: 5,
    days: 30,
    methods: [...byHand, 8, 9],
    terms: bilingual(
      '<p>From IDR 50,000 on, at most IDR 500,000. The bonus comes with the deposit. Turnover 5x, all games count.</p>',
      '<p>Minimal deposit Rp 50.000, bonus maksimal Rp 500.000. Bonus diberikan di depan. Turnover 5x, semua permainan dihitung.</p>'
    )
  },
  {
    id: '66e2c4f5ab3d5e0014de6702',
    code: 'SLOT20',
    title: bilingual('Slot Bonus 20%', 'Bonus Slot 20%'),
    percent: 20,
    min: 100_000,
    maxBonus: 1_000_000,
    isPaidAhead: false,
    times: 3,
    days: 14,
    categories: ['slots'],
    methods: byHand,
    terms: bilingual(
      '<p>From IDR 100,000 on. The bonus comes once the turnover of 3x is reached. Only slots count.</p>',
      '<p>Minimal deposit Rp 100.000. Bonus diberikan setelah turnover 3x tercapai. Hanya permainan slot yang dihitung.</p>'
    )
  },
  {
    id: '66e2c4f5ab3d5e0014de6703',
    code: 'MENANG25',
    title: bilingual('Winner Bonus 25%', 'Bonus Juara 25%'),
    percent: 25,
    min: 200_000,
    maxBonus: 2_000_000,
    isPaidAhead: true,
    times: 2,
    winTimes: 1,
    days: 7,
    methods: [5],
    terms: bilingual(
      '<p>For bank transfers from IDR 200,000 on. Turnover 2x, and winnings as high as deposit and bonus.</p>',
      '<p>Khusus transfer bank mulai Rp 200.000. Turnover 2x dan kemenangan sebesar deposit ditambah bonus.</p>'
    )
  },
  {
    id: '66e2c4f5ab3d5e0014de6704',
    code: 'KRIPTO15',
    title: bilingual('Crypto Bonus 15%', 'Bonus Kripto 15%'),
    percent: 15,
    min: 100_000,
    maxBonus: 5_000_000,
    isPaidAhead: true,
    times: 4,
    days: 30,
    methods: [8],
    terms: bilingual('<p>For deposits in crypto. Turnover 4x.</p>', '<p>Khusus deposit kripto. Turnover 4x.</p>')
  },
  {
    id: '66e2c4f5ab3d5e0014de6705',
    code: 'VIP30',
    title: bilingual('VIP Bonus 30%', 'Bonus VIP 30%'),
    percent: 30,
    min: 50_000,
    maxBonus: 3_000_000,
    isPaidAhead: true,
    times: 6,
    days: 30,
    methods: [...byHand, 8, 9],
    secret: true,
    terms: bilingual('<p>Only for who has the code. Turnover 6x.</p>', '<p>Khusus pemilik kode. Turnover 6x.</p>')
  }
]

export interface BonusEvent extends Terms {
  credit: number
  /** Shown to the player: once or monthly. */
  frequency: string
  isMonthly?: boolean
  /** The bonus has expired and cannot be taken. */
  hasExpired?: boolean
}

const once = bilingual('Once', 'Sekali')

export const bonusEvents: BonusEvent[] = [
  {
    id: '65b0aa11bb22cc33dd44ee55',
    code: 'TAHUNBARU',
    title: bilingual('New Year Bonus', 'Bonus Tahun Baru'),
    credit: 50_000,
    times: 10,
    winTimes: 2,
    days: 7,
    frequency: once
  },
  {
    id: '65b0aa11bb22cc33dd44ee56',
    code: 'GAJIAN',
    title: bilingual('Payday Bonus', 'Bonus Gajian'),
    credit: 25_000,
    times: 4,
    days: 5,
    frequency: bilingual('Monthly', 'Bulanan'),
    isMonthly: true
  },
  {
    id: '65b0aa11bb22cc33dd44ee57',
    code: 'RAMADAN',
    title: bilingual('Ramadan Bonus', 'Bonus Ramadan'),
    credit: 30_000,
    times: 8,
    days: 7,
    frequency: once,
    hasExpired: true
  }
]

export const termsOf = (code: string): Terms | undefined =>
  [...depositPromotions, ...bonusEvents].find((terms) => terms.code === code)

export const isDepositPromotion = (terms: Terms): terms is DepositPromotion => 'percent' in terms

export const bonusOf = ({ percent, maxBonus }: DepositPromotion, amount: number): number =>
  Math.min(Math.floor((amount * percent) / 100), maxBonus)

const rights = addChoice('promotions', 'Promotions with a deposit', {
  everybody: 'Every player may take one',
  nobody: 'Players may not take any'
})

export const mayTakePromotions = (world: World): boolean => rights(world) === 'everybody'
