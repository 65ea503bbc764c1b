/*
 * Lets players prove a contact and keeps those who have not away from the rewards. The steps
 * depend on each other: `/getOTP` sends a code, `/verifyOTP` exchanges it for a success code, and
 * `/submitMemberVerification` accepts that and marks the player. `verifiedOnly` and the status
 * endpoint read the mark through `hasVerifiedContact`. The player and the contact must be the same
 * in all three steps.
 */
import type { MiddlewareHandler } from 'hono'
import { type JsonRecord, record, text } from '../../src/core/read.ts'
import { addChoice } from '../controls.ts'
import { isCountry } from '../countries.ts'
import { expects, failure, oneOf, requestError, success } from '../envelope.ts'
import type { Fields } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { exchangeCode, isVerified, sendCode } from '../oneTimeCodes.ts'
import { perPlayer } from '../perPlayer.ts'
import { allPlayers, type Player, playersOnly } from '../players.ts'
import type { AddEndpoints, SiteVariables } from '../site.ts'
import type { World } from '../world.ts'

// Before the first reward, a player may have to verify an e-mail address or a phone number.

const verification = addChoice('verification', 'Contacts in the rewards centre', {
  done: 'Players have proved one',
  needed: 'Players must prove one first'
})

/** The players who have verified a contact while the control was on "needed". */
const verifiedPlayers = perPlayer(() => ({ hasVerified: false }))

/**
 * With the control on "done", everybody counts as verified and the marks are not consulted. They
 * are not erased either, so they count again once the control returns to "needed".
 */
const hasVerifiedContact = (world: World, player: Player) =>
  verification(world) === 'done' || verifiedPlayers(player).hasVerified

/** Middleware for the endpoints that give rewards. */
export const verifiedOnly: MiddlewareHandler<{ Variables: SiteVariables & { player: Player } }> = async (
  context,
  next
) => {
  // Reads the player from the context, so `playersOnly` has to run earlier in the chain.
  const { world, player } = context.var
  if (hasVerifiedContact(world, player)) return next()
  return context.json(
    failure(bilingual('Please verify your account first.', 'Verifikasi akun Anda terlebih dahulu.'), '10001')
  )
}

const addEndpoints: AddEndpoints = (server) => {
  server.get('/member-verification', playersOnly, expects({ is_mobile: oneOf('1') }), (context) => {
    const { world, player } = context.var
    const { email, mobile } = player
    return context.json(
      success('', { User: { email, mobile, country_code: '62' }, is_verified: hasVerifiedContact(world, player) })
    )
  })

  // Other features use `/getOTP` and `/verifyOTP`, too, and are recognised by another field.
  server.post('/getOTP', playersOnly, async (context, next) => {
    const { world, player } = context.var
    const sent = record(await context.req.json().catch(() => undefined))
    // Without the marking field the request goes on to the next handler of this path. That handler
    // can read the body again, because Hono keeps it after the first reading.
    if (!('is_member_verification' in sent)) return next()
    const contact = contactOf(sent)
    // The contact may be the player's own, but not the e-mail address or phone number of another
    // account.
    const isTaken = allPlayers(world).some((other) => other !== player && [other.email, other.mobile].includes(contact))
    // A format error goes before the taken contact, since `??` moves on only if `requestError`
    // found nothing. A free contact then leaves false, which passes the check below.
    const invalid =
      requestError(sent, { is_member_verification: oneOf(1), ...contactFields(sent, 'mobileno', 'contact_country') })
        ?.message ??
      (isTaken && bilingual('This contact belongs to another account.', 'Kontak ini milik akun lain.'))
    if (invalid) return context.json({ s: 'f', m: invalid })
    // No prefix means that no code was sent because the last request is too recent.
    const otp_prefix = sendCode(player, contact)
    if (!otp_prefix) return context.json({ s: 'f', m: tooSoon })
    return context.json({ s: 's', m: 'We have sent you a code.', data: { otp_prefix } })
  })

  server.post('/verifyOTP', playersOnly, async (context, next) => {
    const sent = record(await context.req.json().catch(() => undefined))
    if (!('is_member_verification' in sent)) return next()
    // The code needs at least one character, while `/^/` lets even an empty prefix through.
    // Whether the two belong together is left to `exchangeCode`.
    const invalid = requestError(sent, {
      is_member_verification: oneOf(1),
      otp: /./,
      otp_prefix: /^/,
      ...contactFields(sent, 'mobileno', 'contact_country')
    })
    if (invalid) return context.json({ s: 'f', m: invalid.message })
    const success_code = exchangeCode(context.var.player, contactOf(sent), sent.otp_prefix, sent.otp)
    if (!success_code) return context.json({ s: 'f', m: 'That code is not right.' })
    return context.json({ s: 's', m: bilingual('The code is right.', 'Kode benar.'), data: { success_code } })
  })

  // The rules depend on the request: with an e-mail address the type must be "email", otherwise
  // "mobile" or "phone". The telephone fields are called `mobile` and `country_code` here, not
  // `mobileno` and `contact_country` as in the two steps before.
  const submitted = expects((sent) => ({
    type: sent.email === undefined ? /^(mobile|phone)$/ : /^email$/,
    otp_success_code: /./,
    is_mobile: oneOf(1),
    ...contactFields(sent, 'mobile', 'country_code')
  }))
  server.post('/submitMemberVerification', playersOnly, submitted, (context) => {
    const { player, sent } = context.var
    // The success code is checked together with the contact, so a code earned for one address does
    // not prove another.
    if (!isVerified(player, contactOf(sent), sent.otp_success_code))
      return context.json(failure('This code is no longer good. Please ask for a new one.'))
    verifiedPlayers(player).hasVerified = true
    return context.json(success(bilingual('Your account is verified.', 'Akun Anda telah diverifikasi.')))
  })
}

export default addEndpoints

const tooSoon = bilingual(
  'Please wait 60 seconds before you ask for a new code.',
  'Tunggu 60 detik sebelum meminta kode baru.'
)

/**
 * Covers the field names of all three steps. An e-mail address goes before a phone number, as in
 * `contactFields`, so the contact that is used is the one whose format was checked.
 */
const contactOf = ({ email, mobileno, mobile }: JsonRecord) => text(email ?? mobileno ?? mobile)

/** An e-mail address or a phone number. The country is missing if the app does not know it. */
const contactFields = (sent: JsonRecord, telephone: string, country: string): Fields =>
  sent.email === undefined
    ? { [telephone]: /^\d{7,15}$/, ...(country in sent && { [country]: isCountry }) }
    : { email: /^\S+@\S+\.\S+$/ }
