import { section } from './section.ts'

// The app links to some questions by position: the first general one, the seventh about deposits and the fifth about
// withdrawals.

export const questions = {
  general: [
    section(
      ['What is AppName?', 'Apa itu AppName?'],
      [
        '<p>A home for games: slots, live tables, sports, lottery, fish hunting and more, all with one account and one wallet.</p>',
        '<p>Rumah bagi permainan: slot, meja live, olahraga, togel, tembak ikan, dan lainnya, dengan satu akun dan satu dompet.</p>'
      ]
    ),
    section(
      ['Are my data safe?', 'Apakah data saya aman?'],
      [
        '<p>Yes. They travel encrypted, and nobody but you and our customer service sees them.</p>',
        '<p>Ya. Data dikirim terenkripsi dan hanya dilihat oleh Anda dan layanan pelanggan kami.</p>'
      ]
    ),
    section(
      ['I have forgotten my password', 'Saya lupa kata sandi'],
      [
        '<p>Tap <b>Forgot password</b> where you sign in. We send you a code or a link.</p>',
        '<p>Ketuk <b>Lupa kata sandi</b> saat masuk. Kami mengirim kode atau tautan kepada Anda.</p>'
      ]
    ),
    section(
      ['Can I change my user name?', 'Bisakah saya mengganti nama pengguna?'],
      [
        '<p>Once, when we ask you for it. After that it stays.</p>',
        '<p>Satu kali, saat kami memintanya. Setelah itu nama tetap.</p>'
      ]
    ),
    section(
      ['What does a member level bring me?', 'Apa manfaat level member?'],
      [
        '<p>The more you play, the higher you rise: with more cashback, faster withdrawals and gifts.</p>',
        '<p>Semakin sering bermain, semakin tinggi level Anda: cashback lebih besar, penarikan lebih cepat, dan hadiah.</p>'
      ]
    )
  ],
  deposit: [
    section(
      ['How long does a deposit take?', 'Berapa lama proses deposit?'],
      [
        '<p>About a minute. At night, when the banks rest, it may take longer.</p>',
        '<p>Sekitar satu menit. Pada malam hari, saat bank offline, bisa lebih lama.</p>'
      ]
    ),
    section(
      ['Which banks can I use?', 'Bank apa saja yang bisa dipakai?'],
      [
        '<p>All that the page <b>Banking</b> shows as active.</p>',
        '<p>Semua yang ditandai aktif pada halaman <b>Perbankan</b>.</p>'
      ]
    ),
    section(
      ['What is the least that I can deposit?', 'Berapa deposit minimum?'],
      [
        '<p>That depends on the bank or e-wallet. The form tells you before you pay.</p>',
        '<p>Tergantung bank atau e-wallet. Formulir menampilkannya sebelum Anda membayar.</p>'
      ]
    ),
    section(
      ['My deposit has not arrived', 'Deposit saya belum masuk'],
      [
        '<p>Wait for five minutes, then send the receipt to our live chat.</p>',
        '<p>Tunggu lima menit, lalu kirim bukti transfer ke live chat kami.</p>'
      ]
    ),
    section(
      ['May somebody else pay for me?', 'Bolehkah orang lain membayar untuk saya?'],
      [
        '<p>No. The name on the transfer must be yours, or the bank sends the money back.</p>',
        '<p>Tidak. Nama pengirim harus nama Anda, jika tidak bank mengembalikan dananya.</p>'
      ]
    ),
    section(
      ['Is there a fee?', 'Apakah ada biaya?'],
      [
        '<p>Most ways to pay are free. Where there is a fee, the deposit page shows it before you pay.</p>',
        '<p>Sebagian besar metode gratis. Jika ada biaya, halaman deposit menampilkannya sebelum Anda membayar.</p>'
      ]
    ),
    section(
      ['How do I make a deposit?', 'Bagaimana cara deposit?'],
      [
        '<ol><li>Open <b>Funds</b> and choose <b>Deposit</b>.</li><li>Choose a way to pay, and copy the account number.</li><li>Pay with the app of your bank.</li><li>Fill in the amount, add the receipt, and send the form.</li></ol>',
        '<ol><li>Buka <b>Dana</b> dan pilih <b>Deposit</b>.</li><li>Pilih cara bayar dan salin nomor rekening.</li><li>Bayar dengan aplikasi bank Anda.</li><li>Isi jumlah, lampirkan bukti, lalu kirim formulir.</li></ol>'
      ]
    )
  ],
  withdraw: [
    section(
      ['How long does a withdrawal take?', 'Berapa lama proses penarikan?'],
      ['<p>Five minutes, day and night.</p>', '<p>Lima menit, siang dan malam.</p>']
    ),
    section(
      ['Why was my withdrawal refused?', 'Mengapa penarikan saya ditolak?'],
      [
        '<p>Mostly because a deposit or a bonus has not been played often enough. The page <b>My promotions</b> tells how much is missing.</p>',
        '<p>Biasanya karena deposit atau bonus belum cukup dimainkan. Halaman <b>Promosi saya</b> menunjukkan sisanya.</p>'
      ]
    ),
    section(
      ['Can I withdraw to another account?', 'Bisakah menarik ke rekening lain?'],
      [
        '<p>To any that is registered and bears your name. You can add one on the same page.</p>',
        '<p>Ke semua rekening terdaftar atas nama Anda. Rekening baru dapat ditambahkan di halaman yang sama.</p>'
      ]
    ),
    section(
      ['How often may I withdraw?', 'Berapa kali saya boleh menarik dana?'],
      ['<p>As often as you like.</p>', '<p>Sesering yang Anda mau.</p>']
    ),
    section(
      ['How do I withdraw money?', 'Bagaimana cara menarik dana?'],
      [
        '<ol><li>Open <b>Funds</b> and choose <b>Withdrawal</b>.</li><li>Choose the account that we shall pay to.</li><li>Type the amount and send the form.</li></ol>',
        '<ol><li>Buka <b>Dana</b> dan pilih <b>Penarikan</b>.</li><li>Pilih rekening tujuan.</li><li>Ketik jumlahnya, lalu kirim formulir.</li></ol>'
      ]
    )
  ],
  games: [
    section(
      ['Can I try a game for free?', 'Bisakah mencoba permainan gratis?'],
      [
        '<p>Many of them: tap <b>Demo</b> instead of <b>Play now</b>.</p>',
        '<p>Banyak yang bisa: ketuk <b>Demo</b>, bukan <b>Main sekarang</b>.</p>'
      ]
    ),
    section(
      ['The connection broke while I was playing', 'Koneksi terputus saat bermain'],
      [
        '<p>Open the game again. It goes on where it stopped, or gives you the stake back.</p>',
        '<p>Buka permainannya lagi. Permainan berlanjut atau taruhan dikembalikan.</p>'
      ]
    ),
    section(
      ['Are the games fair?', 'Apakah permainannya adil?'],
      [
        '<p>Chance decides, and independent laboratories watch over it. Nobody here can change a result.</p>',
        '<p>Hasil ditentukan secara acak dan diawasi laboratorium independen. Tidak ada yang dapat mengubah hasil.</p>'
      ]
    )
  ],
  technical: [
    section(
      ['The app does not open', 'Aplikasi tidak terbuka'],
      [
        '<p>Close it, switch to another network, and open it again. If that does not help, install the newest version.</p>',
        '<p>Tutup aplikasi, ganti jaringan, lalu buka lagi. Jika belum berhasil, pasang versi terbaru.</p>'
      ]
    ),
    section(
      ['Which phones does it run on?', 'Ponsel apa saja yang didukung?'],
      ['<p>On phones with Android 8 and newer.</p>', '<p>Ponsel dengan Android 8 atau lebih baru.</p>']
    ),
    section(
      ['A game stays black', 'Layar permainan tetap hitam'],
      [
        '<p>Its maker may be repairing it. Try another game, or come back in an hour.</p>',
        '<p>Mungkin sedang diperbaiki pembuatnya. Coba permainan lain atau kembali satu jam lagi.</p>'
      ]
    )
  ]
}
