import { randomUUID } from 'node:crypto'
import type { MiddlewareHandler } from 'hono'
import { type JsonRecord, record, text } from '../../src/core/read.ts'
import { addControl } from '../controls.ts'
import { expects, filled, granted, matching, oneOf, refused, refuseFields } from '../envelope.ts'
import { say } from '../indonesian.ts'
import { perPlayer } from '../perPlayer.ts'
import { allPlayers, demoCode, type Player, playersOnly } from '../players.ts'
import type { AddEndpoints, SiteVariables } from '../site.ts'
import { perWorld } from '../world.ts'

// Before the first reward a player may have to prove an e-mail address or a telephone with a code.

const states = { done: 'Players have proved a contact', needed: 'Players must prove a contact first' }

const verification = perWorld(() => ({ state: 'done' as keyof typeof states }))

interface Proof {
  /** Where the last code went, and the letters before it. */
  contact?: string
  prefix?: string
  /** What the right code has been exchanged for. */
  successCode?: string
  isDone?: boolean
}

const proofs = perPlayer((): Proof => ({}))

/** Stands before everything that gives a reward. */
export const provenOnly: MiddlewareHandler<{ Variables: SiteVariables & { player: Player } }> = async (
  context,
  next
) => {
  const { world, player } = context.var
  if (verification(world).state === 'done' || proofs(player).isDone) return next()
  return context.json(
    refused(say('Please verify your account first.', 'Verifikasi akun Anda terlebih dahulu.'), '10001')
  )
}

const email = matching(/^\S+@\S+\.\S+$/)
const mobile = matching(/^\d{7,15}$/)
const diallingCode = matching(/^\d{1,4}$/)

const codeFields = {
  is_member_verification: oneOf(1),
  'email?': email,
  'mobileno?': mobile,
  'contact_country?': diallingCode
}

const contactOf = ({ email, mobileno, mobile }: JsonRecord) => text(email ?? mobileno ?? mobile)

const addEndpoints: AddEndpoints = (site) => {
  site.get('/member-verification', playersOnly, expects({ is_mobile: oneOf('1') }), (context) => {
    const { world, player } = context.var
    const is_verified = verification(world).state === 'done' || proofs(player).isDone === true
    const { email, mobile } = player
    return context.json(granted('', { User: { email, mobile, country_code: '62' }, is_verified }))
  })

  // Codes for another purpose are asked for at the same address, and answered elsewhere.
  site.post('/getOTP', playersOnly, async (context, next) => {
    const { world, player } = context.var
    const sent = record(await context.req.json().catch(() => undefined))
    if (!('is_member_verification' in sent)) return next()
    const contact = contactOf(sent)
    const refusal = refuseFields(sent, codeFields)
    if (refusal || contact === '')
      return context.json(no(refusal?.message ?? say('A contact is missing.', 'Kontak belum diisi.')))
    const isTaken = allPlayers(world).some((other) => other !== player && [other.email, other.mobile].includes(contact))
    if (isTaken) return context.json(no(say('This contact belongs to another account.', 'Kontak ini milik akun lain.')))
    const prefix = randomUUID()
      .replaceAll(/[^a-f]/g, '')
      .slice(0, 3)
      .padEnd(3, 'x')
      .toUpperCase()
    Object.assign(proofs(player), { contact, prefix, successCode: undefined })
    const message = say('We have sent you a verification code.', 'Kode verifikasi telah dikirim.')
    return context.json({ s: 's', m: message, data: { otp_prefix: prefix } })
  })

  site.post('/verifyOTP', playersOnly, async (context, next) => {
    const sent = record(await context.req.json().catch(() => undefined))
    if (!('is_member_verification' in sent)) return next()
    const refusal = refuseFields(sent, { ...codeFields, otp: filled, otp_prefix: matching(/^\w*$/) })
    if (refusal) return context.json(no(refusal.message))
    const proof = proofs(context.var.player)
    const isRight = proof.contact === contactOf(sent) && proof.prefix === sent.otp_prefix && sent.otp === demoCode
    if (!isRight) return context.json(no('That code is not right.'))
    proof.successCode = randomUUID().slice(0, 8)
    return context.json({
      s: 's',
      m: say('The code is right.', 'Kode benar.'),
      data: { success_code: proof.successCode }
    })
  })

  const submitted = expects({
    type: oneOf('email', 'mobile', 'phone'),
    otp_success_code: filled,
    is_mobile: oneOf(1),
    'email?': email,
    'mobile?': mobile,
    'country_code?': diallingCode
  })
  site.post('/submitMemberVerification', playersOnly, submitted, (context) => {
    const { player, sent } = context.var
    const proof = proofs(player)
    if (proof.successCode !== sent.otp_success_code || proof.contact !== contactOf(sent))
      return context.json(refused('This code is no longer good. Please ask for a new one.'))
    Object.assign(proof, { successCode: undefined, isDone: true })
    return context.json(granted(say('Your account is verified.', 'Akun Anda telah diverifikasi.')))
  })
}

export default addEndpoints

const no = (m: string) => ({ s: 'f', m })

addControl({
  name: 'verification',
  title: 'Rewards and contacts',
  options: states,
  chosen: (world) => verification(world).state,
  change: (world, wanted) => {
    verification(world).state = wanted as keyof typeof states
    for (const player of allPlayers(world)) proofs(player).isDone = false
  }
})
