import { section } from './section.ts'

export const terms = [
  section(
    ['Who may play', 'Siapa yang boleh bermain'],
    [
      '<p>AppName is for people of 18 years and older. Where you live, online games must be allowed. We may ask for a document that proves your age.</p>',
      '<p>AppName untuk orang berusia 18 tahun ke atas. Permainan online harus diizinkan di tempat tinggal Anda. Kami dapat meminta dokumen yang membuktikan usia Anda.</p>'
    ]
  ),
  section(
    ['One account for each player', 'Satu akun untuk setiap pemain'],
    [
      '<p>You may have one account only, in your own name. Accounts that belong together are closed, and bonuses that were won with them are taken back.</p>',
      '<p>Anda hanya boleh memiliki satu akun atas nama sendiri. Akun ganda ditutup dan bonus yang didapat ditarik kembali.</p>'
    ]
  ),
  section(
    ['Your password', 'Kata sandi Anda'],
    [
      '<p>Keep your password and your PIN to yourself. Bets that are placed with them count as yours. Our staff never ask for them.</p>',
      '<p>Rahasiakan kata sandi dan PIN Anda. Taruhan yang dipasang dengannya dianggap milik Anda. Petugas kami tidak pernah memintanya.</p>'
    ]
  ),
  section(
    ['Deposits', 'Deposit'],
    [
      '<p>Pay from an account in your own name, to the account that the app shows you at that moment. Money that arrives elsewhere cannot be found.</p>',
      '<p>Bayar dari rekening atas nama sendiri ke rekening yang sedang ditampilkan aplikasi. Dana yang masuk ke rekening lain tidak dapat dilacak.</p>'
    ]
  ),
  section(
    ['Withdrawals', 'Penarikan dana'],
    [
      '<p>We pay to your registered bank accounts and e-wallets only. A deposit must have been played once before it can be withdrawn.</p>',
      '<p>Kami hanya membayar ke rekening bank dan e-wallet Anda yang terdaftar. Deposit harus dimainkan satu kali sebelum dapat ditarik.</p>'
    ]
  ),
  section(
    ['Bets', 'Taruhan'],
    [
      '<ul><li>A bet holds once the game has confirmed it.</li><li>When a round is broken off, the stake comes back.</li><li>When your screen and our records differ, the records count.</li></ul>',
      '<ul><li>Taruhan sah setelah dikonfirmasi permainan.</li><li>Jika putaran terputus, taruhan dikembalikan.</li><li>Jika layar Anda berbeda dengan catatan kami, catatan kami yang berlaku.</li></ul>'
    ]
  ),
  section(
    ['Bonuses', 'Bonus'],
    [
      '<p>Each bonus tells how often it must be played. Bets on both outcomes of the same game do not count.</p>',
      '<p>Setiap bonus mencantumkan berapa kali harus dimainkan. Taruhan pada dua hasil dari permainan yang sama tidak dihitung.</p>'
    ]
  ),
  section(
    ['Credit and debit cards', 'Kartu kredit dan debit'],
    [
      '<p>A card must bear the name of the account. We may ask for a photo of it, with the middle digits covered.</p>',
      '<p>Nama pada kartu harus sama dengan nama akun. Kami dapat meminta fotonya dengan angka tengah ditutup.</p>'
    ]
  ),
  section(
    ['Play with measure', 'Bermain secukupnya'],
    [
      '<p>Play for fun, with money that you can spare. Our customer service closes your account for a day, a month or for good, whenever you wish.</p>',
      '<p>Bermainlah untuk bersenang-senang dengan uang yang tidak Anda perlukan. Layanan pelanggan kami dapat menutup akun Anda selama sehari, sebulan, atau selamanya.</p>'
    ]
  )
]
