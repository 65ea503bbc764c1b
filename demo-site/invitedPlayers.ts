// Players who joined with the code of "demo" or "veteran", and those whom they invited in turn. Their bets earn the
// referral commission.

interface InvitedPlayer {
  userName: string
  fullName: string
  /** The user name of the inviter. */
  invitedBy: string
  daysAgo: number
  /** Multiplies the stakes and deposits. A player with 0 has registered but never played. */
  stakeFactor: number
}

const row = (
  userName: string,
  fullName: string,
  invitedBy: string,
  daysAgo: number,
  stakeFactor: number
): InvitedPlayer => ({
  userName,
  fullName,
  invitedBy,
  daysAgo,
  stakeFactor
})

export const invitedPlayers = [
  row('agus1987', 'Agus Setiawan', 'demo', 2, 0),
  row('mayasari21', 'Maya Sari', 'demo', 5, 10),
  row('rizkyp99', 'Rizky Pratama', 'demo', 11, 20),
  row('wulanayu', 'Wulan Ayu Lestari', 'demo', 19, 0),
  row('fajarnug', 'Fajar Nugroho', 'demo', 26, 35),
  row('dewilestari', 'Dewi Lestari', 'demo', 48, 50),
  row('hendra88', 'Hendra Gunawan', 'demo', 73, 40),
  row('sitinur', 'Siti Nurhaliza', 'demo', 110, 25),
  row('jokosus', 'Joko Susilo', 'demo', 117, 60),
  row('intanp', 'Intan Permata', 'dewilestari', 9, 30),
  row('yogaadi', 'Yoga Aditya', 'dewilestari', 31, 40),
  row('ratnaw', 'Ratna Wijaya', 'jokosus', 57, 60),
  row('ekoprast', 'Eko Prasetyo', 'jokosus', 88, 30),
  row('lilismar', 'Lilis Marlina', 'ratnaw', 21, 50),
  row('bayukrisna', 'Bayu Krisna', 'ekoprast', 40, 40),
  row('maharaniayu7', 'Maharani Ayu Paramitha Sastrowardoyo', 'veteran', 36, 60),
  row('nugrahawijay', 'Nugraha Wijayakusuma', 'veteran', 95, 60)
]
