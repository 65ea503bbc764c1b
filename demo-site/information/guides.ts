import { commissions } from '../commission.ts'
import { bilingual } from '../indonesian.ts'
import { section } from './section.ts'

export const guides = {
  sportsbook: [
    section(
      ['Your first bet', 'Taruhan pertama'],
      [
        '<ol><li>Choose a match.</li><li>Tap the price of the result that you expect.</li><li>Type your stake and confirm.</li></ol>',
        '<ol><li>Pilih pertandingan.</li><li>Ketuk odds hasil yang Anda perkirakan.</li><li>Ketik taruhan lalu konfirmasi.</li></ol>'
      ]
    ),
    section(
      ['What a price means', 'Arti odds'],
      [
        '<p>IDR 10,000 at 1.85 bring IDR 18,500 when you are right.</p>',
        '<p>IDR 10.000 dengan odds 1.85 menjadi IDR 18.500 jika tebakan Anda benar.</p>'
      ]
    ),
    section(
      ['Live betting', 'Taruhan langsung'],
      [
        '<p>You can bet while the match is on. Prices change by the second, so a bet may be asked to confirm the new one.</p>',
        '<p>Anda dapat bertaruh saat pertandingan berjalan. Odds berubah setiap detik, jadi Anda mungkin diminta menyetujui odds baru.</p>'
      ]
    )
  ],
  live_casino: [
    section(
      ['At the table', 'Di meja permainan'],
      [
        '<p>A real dealer deals the cards before the camera. You have about fifteen seconds to place your chips.</p>',
        '<p>Dealer sungguhan membagikan kartu di depan kamera. Anda punya sekitar lima belas detik untuk memasang chip.</p>'
      ]
    ),
    section(
      ['Baccarat in one sentence', 'Bakarat dalam satu kalimat'],
      [
        '<p>Bet on the hand that comes closer to nine: the player, the banker, or a tie.</p>',
        '<p>Bertaruhlah pada kartu yang paling dekat dengan sembilan: pemain, bankir, atau seri.</p>'
      ]
    )
  ],
  slots: [
    section(
      ['How a slot works', 'Cara kerja slot'],
      [
        '<p>Choose your stake and spin. The same symbols side by side on a line win; the table in the game tells how much.</p>',
        '<p>Pilih taruhan lalu putar. Simbol yang sama berjajar pada satu garis menang; tabel di dalam permainan menunjukkan nilainya.</p>'
      ]
    ),
    section(
      ['Free spins', 'Putaran gratis'],
      [
        '<p>Three scatter symbols, wherever they stand, give you spins that cost nothing.</p>',
        '<p>Tiga simbol scatter di mana pun memberi Anda putaran tanpa biaya.</p>'
      ]
    )
  ]
}

/** These two pages have a single text instead of questions and answers. */
export const pokerGuide = bilingual(
  '<h3>The hands</h3><p>From the best to the least: royal flush, straight flush, four of a kind, full house, flush, straight, three of a kind, two pairs, one pair, high card.</p><h3>The table</h3><p>Take a seat, choose how much money you bring, and wait for the next hand.</p>',
  '<h3>Urutan kartu</h3><p>Dari yang terbaik: royal flush, straight flush, four of a kind, full house, flush, straight, three of a kind, dua pasang, satu pasang, kartu tertinggi.</p><h3>Meja</h3><p>Ambil tempat duduk, tentukan dana yang dibawa, dan tunggu kartu berikutnya.</p>'
)

const indonesianNames: Record<string, string> = {
  Slots: 'Slot',
  'Live Casino': 'Kasino live',
  'Fish Hunter': 'Tembak ikan',
  Sports: 'Olahraga'
}

/** The commission for the bets of direct friends. */
const rateList = (language: 'en' | 'id') =>
  commissions
    .map(({ name, rates: [rate = 0] }) => {
      const title = language === 'id' ? indonesianNames[name] : name
      return `<li>${title}: ${rate.toLocaleString(language)}%</li>`
    })
    .join('')

export const referralGuide = bilingual(
  `<h3>Invite your friends</h3><p>Send them your link. Whoever joins AppName with it plays for you too: you earn a share of each bet.</p><ul>${rateList('en')}</ul><p>Claim your share under <b>Rebate</b>. It goes to your main wallet, and you can withdraw it like any other money.</p>`,
  `<h3>Ajak teman Anda</h3><p>Kirim tautan Anda. Siapa pun yang bergabung di AppName dengannya ikut bermain untuk Anda: Anda mendapat bagian dari setiap taruhan.</p><ul>${rateList('id')}</ul><p>Klaim bagian Anda di menu <b>Rebate</b>. Dana masuk ke dompet utama dan dapat ditarik seperti dana lainnya.</p>`
)
