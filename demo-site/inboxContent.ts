import { bilingual } from './indonesian.ts'

// The texts of the messages and announcements in the inbox.

export interface InboxContent {
  topic: string
  subject: string
  content: string
  /** The file name of a picture or document. */
  attachment?: string
  /** The message went to all players. */
  isForAll?: boolean
}

export type PastInboxContent = InboxContent & { daysAgo: number; isUnread?: boolean }

const pastContent = (
  daysAgo: number,
  topic: string,
  subject: string,
  content: string,
  more: Pick<PastInboxContent, 'attachment' | 'isUnread'> = {}
): PastInboxContent => ({ daysAgo, topic, subject, content, ...more })

export const money = bilingual('Money and banks', 'Dana dan bank')
export const offers = bilingual('News and offers', 'Kabar dan promo')
const account = bilingual('Your account', 'Akun Anda')

/** Messages to a single player. */
export const toPlayer = [
  pastContent(
    0.1,
    money,
    bilingual('Your deposit has arrived', 'Deposit Anda sudah masuk'),
    bilingual('IDR 250,000 are in your wallet. Have fun!', 'IDR 250.000 sudah ada di dompet Anda. Selamat bermain!'),
    { isUnread: true }
  ),
  pastContent(
    1.2,
    money,
    bilingual('Your withdrawal is paid', 'Penarikan Anda sudah dibayar'),
    bilingual(
      'We have sent IDR 1,200,000 to your BCA account ending in 8846.',
      'Kami telah mengirim IDR 1.200.000 ke rekening BCA Anda yang berakhiran 8846.'
    ),
    { isUnread: true }
  ),
  pastContent(
    2.1,
    account,
    bilingual('You are a Gold member now', 'Anda sekarang member Gold'),
    bilingual(
      '<p>Welcome to Gold! From today on you have</p><ul><li>5% daily cashback</li><li>faster withdrawals</li><li>a gift on your birthday</li></ul>',
      '<p>Selamat datang di Gold! Mulai hari ini Anda mendapat</p><ul><li>cashback harian 5%</li><li>penarikan lebih cepat</li><li>hadiah ulang tahun</li></ul>'
    )
  ),
  pastContent(
    4.6,
    account,
    bilingual('A new phone has signed in', 'Masuk dari ponsel baru'),
    bilingual(
      'Was this you? If not, change your password at once and tell our customer service.',
      'Apakah ini Anda? Jika bukan, segera ganti kata sandi dan hubungi layanan pelanggan kami.'
    )
  ),
  pastContent(
    7.3,
    money,
    bilingual('Your deposit was refused', 'Deposit Anda ditolak'),
    bilingual(
      'The name on the transfer is not that of your account. The bank sends the money back within a day.',
      'Nama pengirim tidak sama dengan nama akun Anda. Bank mengembalikan dana dalam satu hari.'
    ),
    { attachment: 'deposit-slip.png' }
  ),
  pastContent(
    9.5,
    account,
    bilingual('Your question about the bonus', 'Pertanyaan Anda tentang bonus'),
    bilingual(
      'Hello Rani, the bonus counts once you have played five times its amount. You have played three times so far. Kind regards, Sari',
      'Halo Rani, bonus berlaku setelah Anda bermain lima kali nilainya. Sejauh ini sudah tiga kali. Salam, Sari'
    )
  ),
  pastContent(
    12.4,
    money,
    bilingual('Your cashback of the week', 'Cashback minggu ini'),
    bilingual('IDR 38,500 are in your wallet.', 'IDR 38.500 sudah ada di dompet Anda.')
  ),
  pastContent(
    16.2,
    money,
    bilingual('Your DANA account is registered', 'Akun DANA Anda sudah terdaftar'),
    bilingual('You can now withdraw to it.', 'Anda sekarang dapat menarik dana ke akun ini.')
  ),
  pastContent(
    24.8,
    offers,
    bilingual('You are in the lucky draw', 'Anda ikut undian'),
    bilingual(
      'Your three tickets take part on the last day of the month. Good luck!',
      'Tiga tiket Anda ikut undian pada hari terakhir bulan ini. Semoga beruntung!'
    )
  )
]

/** More messages, for a player who has played for a year. Some are as long as operators write them. */
export const ofTheYear = [
  pastContent(
    0.3,
    money,
    bilingual(
      'Your withdrawal of IDR 3,750,000 to BRI 034101000743399 is being checked &amp; <b>takes a little longer</b>',
      'Penarikan Anda sebesar IDR 3.750.000 ke BRI 034101000743399 sedang diperiksa &amp; <b>butuh waktu lebih lama</b>'
    ),
    bilingual(
      '<p>We check large withdrawals by hand. There is nothing you have to do.</p>',
      '<p>Penarikan besar kami periksa secara manual. Anda tidak perlu melakukan apa pun.</p>'
    )
  ),
  ...Array.from({ length: 50 }, (_, week) =>
    pastContent(
      week * 7 + 1.4,
      money,
      bilingual('Your cashback of the week', 'Cashback minggu ini'),
      bilingual('IDR 1,038,500 are in your wallet.', 'IDR 1.038.500 sudah ada di dompet Anda.')
    )
  )
]

export const toAll = [
  pastContent(
    0.6,
    offers,
    bilingual('Weekend bonus', 'Bonus akhir pekan'),
    bilingual(
      '<p>Bonus <b>10%</b> on every deposit on Saturday &amp; Sunday.</p>',
      '<p>Bonus <b>10%</b> untuk setiap deposit pada Sabtu &amp; Minggu.</p>'
    ),
    { attachment: 'weekend-bonus.jpg', isUnread: true }
  ),
  pastContent(
    5.4,
    offers,
    bilingual('The Lantern Festival begins', 'Festival Lentera dimulai'),
    bilingual(
      '<p>Three lanterns a day are yours. Each of them hides a gift.</p>',
      '<p>Tiga lentera setiap hari untuk Anda. Masing-masing menyimpan hadiah.</p>'
    ),
    { attachment: 'lantern-festival.PNG' }
  ),
  pastContent(
    19.7,
    offers,
    bilingual('Twelve new games', 'Dua belas game baru'),
    bilingual('Monkey Temple and Neon Samurai lead the way.', 'Monkey Temple dan Neon Samurai di barisan depan.'),
    { attachment: 'monkey-temple.jpeg' }
  ),
  pastContent(
    30.9,
    offers,
    bilingual('How to play safely', 'Bermain dengan aman'),
    bilingual(
      'Set yourself a limit, and keep to it. Our guide tells you how.',
      'Tetapkan batas Anda dan patuhi. Panduan kami menjelaskan caranya.'
    ),
    { attachment: 'panduan.pdf' }
  )
].map((past) => ({ ...past, isForAll: true }))

export const welcome = pastContent(
  33,
  offers,
  bilingual('Welcome to DemoPlay', 'Selamat datang di DemoPlay'),
  bilingual(
    'It is good to have you here. Your first deposit is doubled.',
    'Senang Anda bergabung. Deposit pertama Anda digandakan.'
  )
)

export const announcements = [
  pastContent(
    0.2,
    money,
    bilingual('Banks offline tonight', 'Jadwal bank offline malam ini'),
    bilingual(
      '<p>BCA is offline from 21:00 to 23:00, BRI from 22:00 to 24:00. Please use an e-wallet meanwhile.</p>',
      '<p>BCA offline pukul 21.00 sampai 23.00, BRI pukul 22.00 sampai 24.00. Silakan gunakan e-wallet.</p>'
    ),
    { attachment: 'bank-schedule.png', isUnread: true }
  ),
  pastContent(
    3.5,
    money,
    bilingual('Deposits by QRIS', 'Deposit dengan QRIS'),
    bilingual('Scan, pay, play: from IDR 10,000 on.', 'Pindai, bayar, main: mulai IDR 10.000.')
  ),
  pastContent(
    11,
    account,
    bilingual('Beware of false sites', 'Waspada situs palsu'),
    bilingual(
      'We never ask for your password, neither by phone nor in a chat.',
      'Kami tidak pernah meminta kata sandi Anda, baik lewat telepon maupun chat.'
    )
  )
]
