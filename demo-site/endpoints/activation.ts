/*
 * Takes a player through the application in a fixed order: `/getOTP` sends a code to a contact,
 * `/verifyOTP` exchanges it for a success code, and `/submit_activation_referral` accepts the form
 * only with that success code. The steps are tied together by the text that `contactOf` builds
 * from the sent fields, so it must come out the same each time. `/activate-referral` supplies the
 * data for the form, including the latest request.
 */
import { type JsonRecord, record, text } from '../../src/core/read.ts'
import { activationOf, applyForReferral, isApplicationPending, isReferralActive } from '../activation.ts'
import { accountsOf } from '../bankAccounts.ts'
import { timeText } from '../clock.ts'
import { countries, isCountry } from '../countries.ts'
import { errorResponse, type Fields, wrongFields } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { detailError, nationalNumber } from '../memberDetails.ts'
import { exchangeCode, isVerified, sendCode } from '../oneTimeCodes.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'
import { accountRecord, banksWithIds } from './bankAccounts.ts'

// The application for the referral programme: the player verifies a contact and sends a picture of the identity card.

const addEndpoints: AddEndpoints = (server) => {
  // The banks offered here come from `bankAccountsOf`, which the submission also searches, so the
  // form and its check agree on which accounts count.
  server.get('/activate-referral', playersOnly, (context) => {
    const { world, player } = context.var
    const { email, mobile, fullName: first_name } = player
    return context.json({
      data: {
        countryList: countries,
        isMobile: true,
        userBanks: bankAccountsOf(world, player).map(accountRecord),
        user_ewallet_add_status: false,
        user_bank_add_status: true,
        user_full_name: first_name,
        latest_activate_record: activationRecord(world, player),
        User: { email, mobile, first_name },
        bank: banksWithIds
      }
    })
  })

  // Other features use `/getOTP` and `/verifyOTP`, too, and are recognised by another field.
  server.post('/getOTP', playersOnly, async (context, next) => {
    const { world, player } = context.var
    const sent = record(await context.req.json().catch(() => undefined))
    // The presence of the field decides, not its value: a body with `is_activate_referral: 0`
    // stays here and fails `isOne`, while one without the field goes on to the next handler.
    if (!('is_activate_referral' in sent)) return next()
    const invalid = errorResponse(wrongFields(sent, { is_activate_referral: isOne, ...contactFields(sent) }))
    if (invalid) return invalid
    // The contact is checked before a code is sent, so a refused address or number does not use up
    // the waiting time.
    const error = sent.email
      ? detailError(world, 'email', text(sent.email), player)
      : detailError(world, 'mobile', text(sent.mobileno), player)
    if (error) return context.json({ s: 'f', m: error })
    const otp_prefix = sendCode(player, contactOf(sent))
    // `sendCode` gives no prefix when the player asks again too early.
    if (!otp_prefix) return context.json({ s: 'f', m: tooSoon })
    return context.json({ s: 's', m: 'We have sent you a code.', data: { status: 'success', otp_prefix } })
  })

  server.post('/verifyOTP', playersOnly, async (context, next) => {
    const sent = record(await context.req.json().catch(() => undefined))
    if (!('is_activate_referral' in sent)) return next()
    const fields: Fields = {
      is_activate_referral: isOne,
      // The prefix may be null, but a missing one does not pass this test.
      otp_prefix: (prefix) => prefix === null || typeof prefix === 'string',
      otp: /^\d{4,6}$/,
      name: /\S/,
      ...contactFields(sent)
    }
    const invalid = errorResponse(wrongFields(sent, fields))
    if (invalid) return invalid
    // The contact is built again from this request, so the player must send the same address or
    // number as for `/getOTP`.
    const success_code = exchangeCode(context.var.player, contactOf(sent), sent.otp_prefix, sent.otp)
    if (!success_code) return context.json({ s: 'f', m: 'That code is not right.' })
    return context.json({
      s: 's',
      m: bilingual('The code is right.', 'Kode OTP benar.'),
      data: { status: 'success', success_code }
    })
  })

  server.post('/submit_activation_referral', playersOnly, async (context) => {
    const { world, player } = context.var
    const sent = await context.req.parseBody()
    // The lookup covers only the player's own bank accounts. The rule for `bank_name` below then
    // just asks whether it found one.
    const account = bankAccountsOf(world, player).find(({ withdrawId }) => withdrawId === sent.bank_name)
    const picture = sent.user_identification
    // The contact decides which `type` fits: with an `email` field it must be 'email', without one
    // 'mobile' or 'phone'. The number is called `mobile` in this form, not `mobileno`, hence the
    // second argument of `contactFields`.
    const fields: Fields = {
      type: sent.email === undefined ? /^(mobile|phone)$/ : /^email$/,
      otp_success_code: /./,
      ...contactFields(sent, 'mobile'),
      bank_name: () => account !== undefined,
      method: /^5$/,
      name: /\S/,
      terms: /^on$/,
      // This looks only at the declared type; `isPicture` reads the content later.
      user_identification: (file) => file instanceof File && file.type === 'image/png'
    }
    const invalid = errorResponse(wrongFields(sent, fields))
    // The rules above already demand an account and a file. Testing both again lets TypeScript
    // narrow their types for the lines below.
    if (invalid || !account || !(picture instanceof File)) return invalid

    // The first reason that applies wins, and the later ones are not evaluated. The file is read
    // last, so only if the request is otherwise acceptable; if no reason applies, the result is
    // `false`.
    const error =
      (isApplicationPending(world, player) &&
        bilingual('Your request is being looked at.', 'Permintaan Anda sedang diproses.')) ||
      (isReferralActive(world, player) && bilingual('You can invite others already.', 'Referral Anda sudah aktif.')) ||
      (!isVerified(player, contactOf(sent), sent.otp_success_code) && 'That code is not right.') ||
      (!(await isPicture(picture)) && bilingual('This file is no picture.', 'Foto identitas tidak terbaca.'))
    if (error) return context.json({ status: 'error', msg: error })
    // A player who verified an e-mail address need not send a number, so the one in the account
    // stands in. Of the picture, only the file name is passed on.
    applyForReferral(world, player, { account, mobile: text(sent.mobile, player.mobile), picture: picture.name })
    return context.json({
      status: 'success',
      msg: bilingual('We have your request, and will look at it soon.', 'Permintaan aktivasi sedang diproses.')
    })
  })
}

export default addEndpoints

const tooSoon = bilingual(
  'Please wait 60 seconds before you ask for a new code.',
  'Tunggu 60 detik sebelum meminta kode baru.'
)

/**
 * The comparison is strict: the number 1 passes, the text '1' and `true` do not.
 */
const isOne = (value: unknown) => value === 1

/** An e-mail address, or a phone number with its country. */
const contactFields = (sent: JsonRecord, telephone = 'mobileno'): Fields =>
  sent.email === undefined ? { [telephone]: /^\d+$/, contact_country: isCountry } : { email: /./ }

/**
 * An e-mail address wins over a number. Otherwise the text is the country, a space and the
 * national number, so 'ID' gives 'ID ' and the digits. Accepting both `mobileno` and `mobile`
 * makes the form yield the same text as the two code requests.
 */
const contactOf = ({ email, mobileno, mobile, contact_country }: JsonRecord) =>
  text(email) || `${contact_country} ${nationalNumber(text(mobileno ?? mobile))}`

/** Checks the first bytes, since the app sends every picture with the type PNG. */
const isPicture = async (file: File) =>
  /^(\x89PNG|\xff\xd8|GIF8|RIFF|BM|.{4}ftyp)/s.test(
    Buffer.from(await file.slice(0, 12).arrayBuffer()).toString('latin1')
  )

/** The form accepts only banks, no e-wallets. */
const bankAccountsOf = (world: World, player: Player) =>
  accountsOf(world, player).filter(({ bank }) => bank.kind === 'bank')

/**
 * Gives null if the player has not applied. Until there is a decision, `updated_at` repeats the
 * time of the application, and `reject_reason` appears only if there is a reason.
 */
export function activationRecord(world: World, player: Player) {
  const request = activationOf(world, player)
  if (!request) return null
  const { id, account, mobile, picture, appliedAt, decidedAt, status, reason } = request
  return {
    _id: id,
    agent_id: player.agentId,
    player_id: player.id,
    user_identification: picture,
    method: 5,
    bank_id: account.withdrawId,
    acc_name: account.holder,
    acc_no: account.number,
    status,
    use_by: '',
    created_at: timeText(appliedAt),
    updated_at: timeText(decidedAt ?? appliedAt),
    mobile,
    ...(reason && { reject_reason: reason })
  }
}
