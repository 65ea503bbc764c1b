/*
 * Signs players in and out. A login with the right password either opens the session at once or,
 * if the player needs a second step, parks the player in `session.awaiting` and names the step to
 * the app. The PIN endpoints then pick up that player and finish through the same
 * `completeSignIn`.
 */
import { randomUUID } from 'node:crypto'
import { deleteCookie } from 'hono/cookie'
import { text } from '../../src/core/read.ts'
import { closeSession, openSession, type Player, playerNamed } from '../players.ts'
import { rememberCookie } from '../sessions.ts'
import type { AddEndpoints } from '../site.ts'
import type { Session, World } from '../world.ts'

const addEndpoints: AddEndpoints = (server) => {
  server.post('/login', async (context) => {
    const { world, session } = context.var
    const { user_name, password, remember_me } = await context.req.parseBody()
    const player = playerNamed(world, text(user_name))
    // An unknown name and a wrong password get the same answer. A locked account is reported after
    // the password has matched.
    if (!player || player.password !== password) {
      return context.json({ s: 'f', m: 'Nama pengguna atau Kata Sandi salah!' })
    }
    if (player.locked) {
      return context.json({ s: 'f', m: 'This account is locked. Please contact our customer service.' })
    }
    // Stored before the second step, because the PIN request does not carry this choice.
    session.remembers = remember_me === '1'
    const action = secondStep(player)
    if (action === undefined) return context.json(completeSignIn(world, session, player))
    // Each step of a sign-in changes the CSRF token.
    Object.assign(session, { awaiting: player, token: randomUUID() })
    return context.json({ s: 's', m: '', redirectUrl: `/${action}`, action })
  })

  for (const step of ['setup-pin', 'validate-pin']) {
    server.post(`/${step}`, async (context) => {
      const { world, session } = context.var
      // A waiting sign-in takes precedence over a player who is already signed in, for example
      // right after registration. If the waiting player needs "validate-2fa", neither PIN path
      // matches and both refuse.
      const player = session.awaiting ?? session.player
      // During a sign-in, the player cannot choose another second step than the required one.
      if (!player || (session.awaiting && secondStep(player) !== step))
        return context.json({ message: 'Silahkan masuk untuk melanjutkan.' })
      const fields = await context.req.parseBody()
      // The six digits arrive as separate fields, `pincode[0]` to `pincode[5]`. If one is empty,
      // the joined text is too short for the pattern.
      const pin = [0, 1, 2, 3, 4, 5].map((index) => text(fields[`pincode[${index}]`])).join('')
      if (!/^\d{6}$/.test(pin)) return context.json({ s: 'f', m: 'The PIN has six digits.' })
      // Setting up stores the PIN first, so the comparison below can fail for "validate-pin" only.
      if (step === 'setup-pin') player.pin = pin
      if (player.pin !== pin) return context.json({ s: 'f', m: 'That PIN is not right. Please try again.' })
      return context.json(completeSignIn(world, session, player))
    })
  }

  server.get('/logout', (context) => {
    closeSession(context.var.session)
    deleteCookie(context, rememberCookie)
    return context.json({ s: 's' })
  })
}

export default addEndpoints

/**
 * The code outranks the PIN: a player who requires both is sent to "validate-2fa". Undefined means
 * that the password is enough.
 */
function secondStep(player: Player): string | undefined {
  if (player.requiresCode) return 'validate-2fa'
  if (player.requiresPin) return player.pin ? 'validate-pin' : 'setup-pin'
  return undefined
}

export function completeSignIn(world: World, session: Session, player: Player) {
  openSession(world, session, player)
  return {
    s: 's',
    m: '',
    redirectUrl: '/',
    data: { isFirstLogin: false, forceResetPassword: player.hasTemporaryPassword }
  }
}
