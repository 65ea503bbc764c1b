/*
 * Builds the records of the promotions page and of the pop-up banner from one list of adverts. The
 * list is put together once, when the module loads, from fixed offers and the deposit promotions
 * that are not secret. `describe` turns an advert into the common fields, and both exports spread
 * its result and add their own. Dates are counted from the moment of the call, so an offer with
 * five days left has five days left in each answer.
 */
import { day, timeText } from './clock.ts'
import { addChoice } from './controls.ts'
import { bilingual } from './indonesian.ts'
import { depositPromotions } from './promotions.ts'
import type { World } from './world.ts'

// The promotions page shows the promotions that need a deposit, and other offers of the site.

interface Advert {
  /**
   * Also the order of the advert. Numbers below 12 are marked for the home page: the welcome bonus
   * and the first deposit promotion.
   */
  rowId: number
  name: string
  /**
   * An advert with a code gets the type `deposit`, one without gets `others`.
   */
  code?: string
  /** A file name. */
  picture: string
  description: string
  /** The tabs of the promotions page, separated by commas. */
  tabs: string
  /** Undefined if the offer has no end. */
  daysLeft?: number
}

/** The pictures of the promotions that need a deposit, in their order. */
const promotionPictures = ['daily-bonus', 'slot-jackpot', 'winner-kingdom', 'crypto-rocket']

/**
 * The deposit promotions are numbered after the filter, from 11, so a secret one leaves no gap and
 * does not shift the pictures or the days left of those behind it. A fifth one would get an empty
 * picture name and no end. The fixed offers go on at 21, so more than ten deposit promotions would
 * repeat numbers.
 */
const adverts: Advert[] = [
  {
    rowId: 1,
    name: bilingual('Welcome Bonus 100%', 'Bonus Selamat Datang 100%'),
    picture: 'welcome-bonus',
    description: bilingual(
      '<p>Your first deposit counts twice, up to <b>IDR 1,000,000</b>. Ask our customer service for it.</p>',
      '<p>Deposit pertama Anda digandakan hingga <b>Rp 1.000.000</b>. Klaim melalui layanan pelanggan.</p>'
    ),
    tabs: 'Special,Slot,Casino'
  },
  ...depositPromotions
    .filter(({ secret }) => !secret)
    .map(
      ({ title, code, terms, categories }, index): Advert => ({
        rowId: 11 + index,
        name: title,
        code,
        picture: promotionPictures[index] ?? '',
        description: terms,
        tabs: categories ? 'Slot' : 'Special,Slot,Casino,Sports',
        daysLeft: [400, 45, 12, 5][index]
      })
    ),
  {
    rowId: 21,
    name: bilingual('Cashback 5% every day', 'Cashback 5% setiap hari'),
    picture: 'daily-cashback',
    description: bilingual(
      '<p>Lost yesterday? Every morning at nine, <b>5%</b> of it is back in your wallet.</p>',
      '<p>Kalah kemarin? Setiap pagi pukul sembilan, <b>5%</b> kembali ke dompet Anda.</p>'
    ),
    tabs: 'Casino,Others'
  },
  {
    rowId: 22,
    name: bilingual('Correct Score Weekend', 'Tebak Skor Akhir Pekan'),
    picture: 'weekend-football',
    description: bilingual(
      '<p>Tell us the score of the match of the week. All who are right share <b>IDR 25,000,000</b>.</p>',
      '<p>Tebak skor pertandingan minggu ini. Semua yang benar berbagi <b>Rp 25.000.000</b>.</p>'
    ),
    tabs: 'Sports',
    daysLeft: 2
  },
  {
    rowId: 23,
    name: bilingual('Invite a friend', 'Ajak teman'),
    picture: 'invite-a-friend',
    description: bilingual(
      '<p>A share of every bet that your friends make is yours, for as long as they play.</p>',
      '<p>Dapatkan bagian dari setiap taruhan teman Anda, selama mereka bermain.</p>'
    ),
    tabs: 'Others'
  }
]

/** The fields that all endpoints send for a promotion. `files` is the base address of its picture. */
function describe({ rowId, name, code = '', picture, description, tabs, daysLeft }: Advert, files: string) {
  // An offer without an end still needs a date for `dateto`, so it gets one 3650 days ahead. Its
  // `expiredTime` is 0 and `no_limit` is true, which tells it from a real end. With 5 days left,
  // `expiredTime` is the time five days from now in whole seconds.
  const end = Date.now() + (daysLeft ?? 3650) * day
  return {
    rowId,
    name,
    name_lang_2: name,
    promo_code: code,
    image: `${files}/promotions/${picture}.webp`,
    description,
    description_lang_2: '',
    sequence: rowId,
    expiredTime: daysLeft ? Math.floor(end / 1000) : 0,
    language: 'id',
    datefrom: '2026-01-01 00:00:00',
    dateto: timeText(end),
    type: code ? 'deposit' : 'others',
    status: '1',
    url: '',
    isHomePromo: Number(rowId < 12),
    homeDescription: '',
    jackpot_text: '',
    jackpot_amount: 0,
    homoPromoImgSrc: '',
    category: tabs.split(',')[0]?.toLowerCase(),
    created_by: 'admin',
    created_at: '2025-12-20 09:00:00',
    updated_at: '2025-12-28 14:30:00',
    no_limit: daysLeft === undefined,
    filterTypes: tabs
  }
}

/**
 * Splits the days left into years and days: 400 becomes '1' and 35, and 45 becomes '0' and 45. The
 * years and hours are strings but the days are a number. An offer without an end has zero in all
 * three.
 */
export const advertRecords = (origin: string) =>
  adverts.map((advert) => ({
    ...describe(advert, `${origin}/files`),
    remaining_years: String(Math.floor((advert.daysLeft ?? 0) / 365)),
    remaining_days: (advert.daysLeft ?? 0) % 365,
    remaining_hrs: advert.daysLeft ? '5' : '0'
  }))

const popup = addChoice('popup', 'Pop-up banner', {
  none: 'None',
  shown: 'The daily bonus, when deposits or withdrawals open'
})

/** The banner that opens over the deposit and withdrawal pages. `files` is the base address of its picture. */
export function popupBanner(world: World, origin: string, files: string) {
  // The banner is found by its picture, which the first deposit promotion that is not secret gets.
  // If there is none, the result is null, as when the control is set to none.
  const advert = adverts.find(({ picture }) => picture === 'daily-bonus')
  if (!advert || popup(world) === 'none') return null
  // Wraps milliseconds as a decimal string, in the form that MongoDB's extended JSON uses for
  // dates.
  const utc = (time: number) => ({ $date: { $numberLong: String(time) } })
  // The order matters: `url` comes after the spread and replaces the empty one from `describe`.
  // The 400 days of the UTC end agree with the days left of the first deposit promotion.
  return {
    ...describe(advert, files),
    url: `${origin}/promotion`,
    multipleImgName: '',
    img_type: '1',
    datefrom_utc: utc(Date.parse('2026-01-01')),
    dateto_utc: utc(Date.now() + 400 * day)
  }
}
