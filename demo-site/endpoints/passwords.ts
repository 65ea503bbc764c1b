import type { Context } from 'hono'
import { record, text } from '../../src/core/read.ts'
import { isCaptcha } from '../captcha.ts'
import { isCountry } from '../countries.ts'
import { oneOf, requestError } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { type Detail, detailError, isPassword, nationalNumber, passwordRequirement } from '../memberDetails.ts'
import { allPlayers, demoCode, findPlayer, type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { perWorld, type Session, type World } from '../world.ts'

// Changes of passwords, user names and contacts: after "Forgot password", because the site requires them, or because
// the player wants them.

interface PasswordReset {
  /** The player who has requested a code by text message. `resetToken` is set once the right code is entered. */
  resetting?: Player
  /** The prefix of the last code. The earlier ones are no longer valid. */
  prefix?: string
  resetToken?: string
}

const resets = perWorld(() => new WeakMap<Session, PasswordReset>())
const readFields = async (context: Context) => record(await context.req.json().catch(() => ({})))

const addEndpoints: AddEndpoints = (server) => {
  server.post('/apply-resetpwd', async (context) => {
    const reset = resetOf(context.var.world, context.var.session)
    const sent = await readFields(context)
    if (!isCaptcha(context.var.session, 'forgotPassword', sent.forgotPwCaptchaimg)) {
      return context.json({ s: 'f', m: 'The code does not match the picture.' })
    }
    if (sent.comm_type === 'email') {
      const known = allPlayers(context.var.world).some(({ email }) => email !== '' && email === sent.email)
      if (!known) return context.json({ s: 'f', m: '', errors: { email: 'We do not know this e-mail address.' } })
      return context.json({ s: 's', m: 'We have sent you a link. Please look into your mailbox.' })
    }
    const value = nationalNumber(text(sent.mobile))
    const player = findPlayer(context.var.world, ({ mobile }) => mobile !== '' && mobile === value)
    if (!player) return context.json({ s: 'f', m: 'We do not know this phone number.' })
    reset.resetting = player
    return context.json({ s: 's', m: 'We have sent you a code.', action: 'fpw-verify-otp', data: newCode(reset) })
  })

  server.post('/reset-password/resend-sms-otp', (context) =>
    context.json({
      s: 's',
      m: 'We have sent you a new code.',
      data: newCode(resetOf(context.var.world, context.var.session))
    })
  )

  server.post('/fpw-verify-otp', async (context) => {
    const reset = resetOf(context.var.world, context.var.session)
    const sent = await readFields(context)
    const invalid = requestError(sent, {
      otp: /./,
      otp_prefix: oneOf(reset.prefix),
      mobile: (mobile) => nationalNumber(text(mobile)) === reset.resetting?.mobile,
      contact_country: isCountry
    })
    if (invalid) return context.json({ s: 'f', m: invalid.message })
    if (sent.otp !== demoCode) return context.json({ s: 'f', m: 'That code is not right.' })
    reset.resetToken = crypto.randomUUID()
    return context.json({ s: 's', m: '', resetToken: reset.resetToken })
  })

  server.post('/reset-password', async (context) => {
    const reset = resetOf(context.var.world, context.var.session)
    const { reset_token, password, password_confirm } = await readFields(context)
    if (!reset.resetting || !reset.resetToken || reset_token !== reset.resetToken) {
      return context.json({ s: 'f', m: 'This code is no longer good. Please ask for a new one.' })
    }
    const error = passwordError(text(password), text(password_confirm))
    if (error) return context.json(error)
    reset.resetting.password = text(password)
    resets(context.var.world).delete(context.var.session)
    return context.json({ s: 's', m: 'Your password has been changed.' })
  })

  server.post('/chg-pass', playersOnly, async (context) => {
    const { player } = context.var
    const { currentPwd, newPwd, confirmPwd } = await readFields(context)
    if (currentPwd !== player.password) {
      return context.json({ message: 'Your current password is not right.' }, 422)
    }
    const error = passwordError(text(newPwd), text(confirmPwd))
    if (error) return context.json({ message: error.m }, 422)
    player.password = text(newPwd)
    return context.json({ s: 's', m: 'Your password has been changed.' })
  })

  server.post('/forceReset', playersOnly, async (context) => {
    const { player, world } = context.var
    const { password, password_confirmation, email, mobile_no, contact_country, user_name } = await readFields(context)
    if (password !== undefined) {
      const error = passwordError(text(password), text(password_confirmation))
      if (error) return context.json(error)
      if (password === player.password) return context.json({ s: 'f', m: oldPassword })
      Object.assign(player, { password, hasTemporaryPassword: false })
      player.requirements.force_reset_pwd = undefined
      return context.json({ s: 's', m: 'Your password has been changed.' })
    }
    const given = Object.entries({ email, mobile: mobile_no, userName: user_name })
      .filter(([, value]) => value !== undefined)
      .map(([detail, value]) => ({ detail: detail as Detail, value: text(value) }))
    const error = given.map(({ detail, value }) => detailError(world, detail, value, player)).find(Boolean)
    if (error) return context.json({ s: 'f', m: error })
    if (given.length === 0 || (mobile_no !== undefined && !isCountry(contact_country)))
      return context.json({ message: 'The given data was invalid.', exception: 'ValidationException' }, 422)

    for (const { detail, value } of given) player[detail] = detail === 'mobile' ? nationalNumber(value) : value
    if (isCountry(contact_country)) player.diallingCode = contact_country
    const { force_reset_username, force_reset_email_phone = '' } = player.requirements
    const missing = force_reset_email_phone.split(',').filter((value) => !given.some(({ detail }) => detail === value))
    player.requirements.force_reset_username = force_reset_username && user_name === undefined
    player.requirements.force_reset_email_phone = missing.join(',')
    return context.json({ s: 's', m: 'Your details are saved.' })
  })

  server.post('/forceResetUserName', playersOnly, async (context) => {
    const userName = text((await readFields(context)).user_name)
    const error = detailError(context.var.world, 'userName', userName)
    if (error) return context.json({ s: 'f', m: error })
    context.var.player.userName = userName
    return context.json({ s: 's', m: 'Your user name has been changed.' })
  })
}

export default addEndpoints

function resetOf(world: World, session: Session): PasswordReset {
  const all = resets(world)
  const reset = all.get(session) ?? {}
  all.set(session, reset)
  return reset
}

const oldPassword = bilingual(
  'The new password must differ from the old one.',
  'Kata sandi tidak boleh sama dengan yang lama.'
)

/** Each code has the next letter as its prefix. */
function newCode(reset: PasswordReset) {
  const last = reset.prefix?.charCodeAt(0) ?? 64
  reset.prefix = String.fromCharCode(last === 90 ? 65 : last + 1).repeat(2)
  return { status: '1', otp_prefix: reset.prefix }
}

function passwordError(password: string, repeated: string) {
  if (password !== repeated) return { s: 'f', m: 'The two passwords differ.' }
  if (!isPassword(password)) return { s: 'f', m: passwordRequirement.message }
  return undefined
}
