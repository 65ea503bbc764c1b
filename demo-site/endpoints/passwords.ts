import type { Context } from 'hono'
import { record, text } from '../../src/core/read.ts'
import { isCaptcha } from '../captcha.ts'
import { isCountry } from '../countries.ts'
import { say } from '../indonesian.ts'
import { type Detail, isPassword, nationalNumber, passwordRequirement, refuseDetail } from '../memberDetails.ts'
import { allPlayers, demoCode, findPlayer, type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { perWorld, type Session } from '../world.ts'

// Changes of passwords, user names and contacts: after "Forgot password", because the site requires them, or because
// the player wants them.

interface Visit {
  /** The player who has requested a code by text message. `resetToken` is set once the right code is entered. */
  resetting?: Player
  resetToken?: string
}

const visits = perWorld(() => new WeakMap<Session, Visit>())
const fields = async (context: Context) => record(await context.req.json().catch(() => ({})))

const addEndpoints: AddEndpoints = (site) => {
  const visitOf = (context: { var: { world: Parameters<typeof visits>[0]; session: Session } }): Visit => {
    const all = visits(context.var.world)
    const visit = all.get(context.var.session) ?? {}
    all.set(context.var.session, visit)
    return visit
  }

  site.post('/apply-resetpwd', async (context) => {
    const visit = visitOf(context)
    const asked = await fields(context)
    if (!isCaptcha(context.var.session, 'forgotPassword', asked.forgotPwCaptchaimg)) {
      return context.json({ s: 'f', m: 'The code does not match the picture.' })
    }
    if (asked.comm_type === 'email') {
      const known = allPlayers(context.var.world).some(({ email }) => email !== '' && email === asked.email)
      if (!known) return context.json({ s: 'f', m: '', errors: { email: 'We do not know this e-mail address.' } })
      return context.json({ s: 's', m: 'We have sent you a link. Please look into your mailbox.' })
    }
    const wanted = nationalNumber(text(asked.mobile))
    const player = findPlayer(context.var.world, ({ mobile }) => mobile !== '' && mobile === wanted)
    if (!player) return context.json({ s: 'f', m: 'We do not know this phone number.' })
    visit.resetting = player
    return context.json({ s: 's', m: 'We have sent you a code.', action: 'fpw-verify-otp', data: newCode() })
  })

  site.post('/reset-password/resend-sms-otp', (context) =>
    context.json({ s: 's', m: 'We have sent you a new code.', data: newCode() })
  )

  site.post('/fpw-verify-otp', async (context) => {
    const visit = visitOf(context)
    if (!visit.resetting || (await fields(context)).otp !== demoCode) {
      return context.json({ s: 'f', m: 'That code is not right.' })
    }
    visit.resetToken = crypto.randomUUID()
    return context.json({ s: 's', m: '', resetToken: visit.resetToken })
  })

  site.post('/reset-password', async (context) => {
    const visit = visitOf(context)
    const { reset_token, password, password_confirm } = await fields(context)
    if (!visit.resetting || !visit.resetToken || reset_token !== visit.resetToken) {
      return context.json({ s: 'f', m: 'This code is no longer good. Please ask for a new one.' })
    }
    const refused = refusePassword(text(password), text(password_confirm))
    if (refused) return context.json(refused)
    visit.resetting.password = text(password)
    visits(context.var.world).delete(context.var.session)
    return context.json({ s: 's', m: 'Your password has been changed.' })
  })

  site.post('/chg-pass', playersOnly, async (context) => {
    const { player } = context.var
    const { currentPwd, newPwd, confirmPwd } = await fields(context)
    if (currentPwd !== player.password) {
      return context.json({ message: 'Your current password is not right.' }, 422)
    }
    const refused = refusePassword(text(newPwd), text(confirmPwd))
    if (refused) return context.json({ message: refused.m }, 422)
    player.password = text(newPwd)
    return context.json({ s: 's', m: 'Your password has been changed.' })
  })

  site.post('/forceReset', playersOnly, async (context) => {
    const { player, world } = context.var
    const { password, password_confirmation, email, mobile_no, contact_country, user_name } = await fields(context)
    if (password !== undefined) {
      const refused = refusePassword(text(password), text(password_confirmation))
      if (refused) return context.json(refused)
      if (password === player.password) return context.json({ s: 'f', m: oldPassword })
      Object.assign(player, { password, hasPassingPassword: false })
      player.demands.force_reset_pwd = undefined
      return context.json({ s: 's', m: 'Your password has been changed.' })
    }
    const given = Object.entries({ email, mobile: mobile_no, userName: user_name })
      .filter(([, wanted]) => wanted !== undefined)
      .map(([detail, wanted]) => ({ detail: detail as Detail, wanted: text(wanted) }))
    const refused = given.map(({ detail, wanted }) => refuseDetail(world, detail, wanted, player)).find(Boolean)
    if (refused) return context.json({ s: 'f', m: refused })
    if (given.length === 0 || (mobile_no !== undefined && !isCountry(contact_country)))
      return context.json({ message: 'The given data was invalid.', exception: 'ValidationException' }, 422)

    for (const { detail, wanted } of given) player[detail] = detail === 'mobile' ? nationalNumber(wanted) : wanted
    if (isCountry(contact_country)) player.diallingCode = contact_country
    const { force_reset_username, force_reset_email_phone = '' } = player.demands
    const missing = force_reset_email_phone
      .split(',')
      .filter((wanted) => !given.some(({ detail }) => detail === wanted))
    player.demands.force_reset_username = force_reset_username && user_name === undefined
    player.demands.force_reset_email_phone = missing.join(',')
    return context.json({ s: 's', m: 'Your details are saved.' })
  })

  site.post('/forceResetUserName', playersOnly, async (context) => {
    const userName = text((await fields(context)).user_name)
    const refused = refuseDetail(context.var.world, 'userName', userName)
    if (refused) return context.json({ s: 'f', m: refused })
    context.var.player.userName = userName
    return context.json({ s: 's', m: 'Your user name has been changed.' })
  })
}

export default addEndpoints

const oldPassword = say(
  'The new password must differ from the old one.',
  'Kata sandi tidak boleh sama dengan yang lama.'
)

const newCode = () => ({ status: '1', otp_prefix: String.fromCharCode(65 + Math.floor(Math.random() * 26)).repeat(2) })

function refusePassword(password: string, repeated: string) {
  if (password !== repeated) return { s: 'f', m: 'The two passwords differ.' }
  if (!isPassword(password)) return { s: 'f', m: passwordRequirement.message }
  return undefined
}
