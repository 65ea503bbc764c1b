/*
 * Checks authenticator codes at the sign-in and when a player switches them on or off, and signs
 * in with a Google account. For the sign-in, `session.awaiting` holds the player until the right
 * code arrives. Both ways to sign in end in `completeSignIn`, and the code checks share
 * `isRightCode`.
 */
import { record, text } from '../../src/core/read.ts'
import { codeNow, secretOf, setUpPicture } from '../authenticator.ts'
import { demoCode, type Player, playerNamed, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { completeSignIn } from './signIn.ts'

// Authenticator codes, and the sign-in with a Google account.

const addEndpoints: AddEndpoints = (server) => {
  server.post('/validate-2fa', async (context) => {
    const { world, session } = context.var
    const { pincode } = record(await context.req.json())
    // A session that awaits nobody, or a player who needs no code, gets the same answer as a wrong
    // code.
    if (!session.awaiting?.requiresCode || !isRightCode(session.awaiting, pincode))
      return context.json({ s: 'f', m: 'That code is not right.' })
    return context.json(completeSignIn(world, session, session.awaiting))
  })

  server.get('/security', playersOnly, (context) => {
    const { requiresCode: enabled, userName } = context.var.player
    // The secret and its picture are sent only while the codes are off, when the player still has
    // to set up the app.
    const setUp = enabled ? {} : { secret: secretOf(userName), qrcode_img: setUpPicture(userName) }
    return context.json({ data: { fa2: { enabled, ...setUp } } })
  })

  // Both switches ask for a right code first. A wrong one gives status 422 and leaves
  // `requiresCode` as it was.
  for (const [path, on] of [
    ['/enable2FA', true],
    ['/disable2FA', false]
  ] as const) {
    server.post(path, playersOnly, async (context) => {
      const { player } = context.var
      const { pincode } = record(await context.req.json())
      if (!isRightCode(player, pincode)) return context.json({ s: 'f', m: 'That code is not right.' }, 422)
      player.requiresCode = on
      return context.json({ s: 's', m: on ? 'Your account is protected now.' : 'We no longer ask for codes.' })
    })
  }

  server.post('/authViaIdp', async (context) => {
    const { world, session } = context.var
    const { firebase } = record(await context.req.json())
    // The player is looked up under a fixed name; in a world without that player, the sign-in
    // fails.
    const player = playerNamed(world, 'google')
    if (!player || text(record(firebase).id_token) === '') {
      return context.json({ status: 'f', message: 'Google did not vouch for you.' })
    }
    return context.json(completeSignIn(world, session, player))
  })
}

/**
 * `isRightCode` is a constant declared below, so it must not be called while the module loads. The
 * handlers call it only when a request arrives.
 */
export default addEndpoints

/** The last code of the authenticator app also counts: the player may need a few seconds to enter it. */
const isRightCode = ({ userName }: Player, code: unknown) =>
  [demoCode, codeNow(secretOf(userName)), codeNow(secretOf(userName), Date.now() - 30_000)].includes(String(code))
