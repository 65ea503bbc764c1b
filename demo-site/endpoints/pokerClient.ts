import { record, text } from '../../src/core/read.ts'
import { bilingual } from '../indonesian.ts'
import { type Player, playersOnly } from '../players.ts'
import { seededRandom } from '../seededRandom.ts'
import type { AddEndpoints } from '../site.ts'

// The poker app, which has a user name and password of its own.

const passwords = new WeakMap<Player, string>()

const nameOf = ({ agentId }: Player) => `${agentId}${Math.floor(1000 + seededRandom(agentId, 'poker') * 9000)}`

const strict = /^(?=.*[a-zA-Z])(?=.*\d)(?=.*[!@#$%^&*()_+])[A-Za-z\d!@#$%^&*()_+]{8,20}$/

const addEndpoints: AddEndpoints = (server) => {
  // These files are not real packages.
  for (const client of ['poker', '918kiss'])
    server.get(`/android/${client}.apk`, (context) =>
      context.body(new Uint8Array(65_536), 200, { 'Content-Type': 'application/vnd.android.package-archive' })
    )

  server.get('/idn_apk', playersOnly, (context) =>
    context.json({ data: { player_id: nameOf(context.var.player), cat: 'poker', brand: 'idn' } })
  )

  server.post('/resetIdnApkPassword', playersOnly, async (context) => {
    const { player } = context.var
    const { agent_id, new_password, confirm_password } = record(await context.req.json().catch(() => undefined))
    const password = text(new_password)
    if (agent_id !== nameOf(player))
      return context.json({ message: bilingual('We do not know this poker account.', 'Akun poker tidak ditemukan.') })
    if (password !== confirm_password) return context.json({ message: 'The two passwords differ.' })
    const error = (!strict.test(password) && weak) || (passwords.get(player) === password && sameAsBefore)
    if (error) return context.json({ s: 'f', m: error })
    passwords.set(player, password)
    return context.json({
      s: 's',
      m: bilingual('Your poker password is changed.', 'Kata sandi poker berhasil diubah.')
    })
  })
}

export default addEndpoints

const weak = bilingual(
  'The password needs 8 to 20 characters: letters, digits and signs.',
  'Kata sandi harus 8 sampai 20 karakter: huruf, angka, dan simbol.'
)
const sameAsBefore = bilingual('This is your password already.', 'Kata sandi sama dengan yang lama.')
