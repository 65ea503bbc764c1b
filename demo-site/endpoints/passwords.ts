import type { Context } from 'hono'
import { record, text } from '../../src/core/read.ts'
import { drawCaptcha, newCaptcha } from '../captcha.ts'
import { allPlayers, demoCode, findPlayer, type Player, playerNamed, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { perWorld, type Session, type World } from '../world.ts'

// New passwords, names and contact details: forgotten, demanded by the site, or wanted by the player.

interface Visit {
  captcha?: string
  /** Who has asked for a code by text message, and what the right code has been exchanged for. */
  resetting?: Player
  resetToken?: string
}

const visits = perWorld(() => new WeakMap<Session, Visit>())
export const captchaOf = (world: World, session: Session) => visits(world).get(session)?.captcha
const fields = async (context: Context) => record(await context.req.json().catch(() => ({})))
const isGoodPassword = (password: string) => /^(?=.*[a-zA-Z])(?=.*\d)\S{8,20}$/.test(password)

const addEndpoints: AddEndpoints = (site) => {
  const visitOf = (context: { var: { world: Parameters<typeof visits>[0]; session: Session } }): Visit => {
    const all = visits(context.var.world)
    const visit = all.get(context.var.session) ?? {}
    all.set(context.var.session, visit)
    return visit
  }

  for (const path of ['/captcha-image-form', '/captcha-image-forgotpw']) {
    site.get(path, (context) => {
      const captcha = newCaptcha()
      visitOf(context).captcha = captcha
      return context.json({ data: drawCaptcha(captcha) })
    })
  }

  site.post('/checkFormCaptcha', async (context) =>
    context.json((await fields(context)).captcha === visitOf(context).captcha)
  )
  site.post('/checkForgotPwCaptcha', async (context) =>
    context.json((await fields(context)).forgotPwCaptchaimg === visitOf(context).captcha)
  )

  site.post('/apply-resetpwd', async (context) => {
    const visit = visitOf(context)
    const asked = await fields(context)
    if (asked.forgotPwCaptchaimg !== visit.captcha) {
      return context.json({ s: 'f', m: 'The code does not match the picture.' })
    }
    visit.captcha = undefined
    if (asked.comm_type === 'email') {
      const known = allPlayers(context.var.world).some(({ email }) => email !== '' && email === asked.email)
      if (!known) return context.json({ s: 'f', m: '', errors: { email: 'We do not know this e-mail address.' } })
      return context.json({ s: 's', m: 'We have sent you a link. Please look into your mailbox.' })
    }
    const player = findPlayer(context.var.world, ({ mobile }) => mobile !== '' && mobile === asked.mobile)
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
    return context.json({ s: 's' })
  })

  site.post('/forceReset', playersOnly, async (context) => {
    const { player } = context.var
    const { password, password_confirmation, email, mobile_no, user_name } = await fields(context)
    if (password !== undefined) {
      const refused = refusePassword(text(password), text(password_confirmation))
      if (refused) return context.json(refused)
      Object.assign(player, { password, hasPassingPassword: false })
      player.demands.force_reset_pwd = undefined
      return context.json({ s: 's', m: 'Your password has been changed.' })
    }
    player.email = text(email, player.email)
    player.mobile = text(mobile_no, player.mobile)
    player.userName = text(user_name, player.userName)
    player.demands = {}
    return context.json({ s: 's', m: 'Your details are saved.' })
  })

  site.post('/forceResetUserName', playersOnly, async (context) => {
    const userName = text((await fields(context)).user_name)
    if (playerNamed(context.var.world, userName)) return context.json({ s: 'f', m: 'This name is taken.' })
    context.var.player.userName = userName
    return context.json({ s: 's', m: 'Your user name has been changed.' })
  })

  const isFree: Record<string, [field: string, kept: keyof Player]> = {
    '/checkUserNameAvailability': ['user_name', 'userName'],
    '/checkExistingEmail': ['email', 'email'],
    '/checkExistingMobile': ['mobile_no', 'mobile']
  }
  for (const [path, [field, kept]] of Object.entries(isFree)) {
    site.post(path, async (context) => {
      const asked = text((await context.req.parseBody())[field]).toLowerCase()
      return context.json(!allPlayers(context.var.world).some((player) => text(player[kept]).toLowerCase() === asked))
    })
  }
}

export default addEndpoints

const newCode = () => ({ status: '1', otp_prefix: String.fromCharCode(65 + Math.floor(Math.random() * 26)).repeat(2) })

function refusePassword(password: string, repeated: string) {
  if (password !== repeated) return { s: 'f', m: 'The two passwords differ.' }
  if (!isGoodPassword(password)) return { s: 'f', m: 'The password needs 8 to 20 characters with letters and digits.' }
  return undefined
}
