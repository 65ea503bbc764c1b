/*
 * Registers its routes from two tables, so a new check needs only a new entry. `checks` links a
 * path to the form field it reads and the function that judges the value; `captchas` links the
 * path of a picture to the path and field of its check. The pictures and their checks meet in the
 * session, under the same kind.
 */
import { record } from '../../src/core/read.ts'
import { type CaptchaKind, isCaptcha, newCaptcha } from '../captcha.ts'
import { referralCodeError, takenError } from '../memberDetails.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'

// Checks of single fields while a visitor types. The response is `true` or an error message.

const checks: Record<string, [field: string, errorOf: (world: World, value: string) => string | undefined]> = {
  checkUserNameAvailability: ['user_name', (world, name) => takenError(world, 'userName', name)],
  checkExistingEmail: ['email', (world, email) => takenError(world, 'email', email)],
  checkExistingMobile: ['mobile_no', (world, mobile) => takenError(world, 'mobile', mobile)],
  checkSocialUsernameAvailability: ['social_media_username', (world, name) => takenError(world, 'messenger', name)],
  checkRefCodeAvailability: ['ref_code', referralCodeError]
}

/**
 * The kind keeps the two forms apart, so a code is compared with the picture of its own form.
 */
const captchas: Record<string, [kind: CaptchaKind, check: string, field: string]> = {
  'captcha-image-form': ['form', 'checkFormCaptcha', 'captcha'],
  'captcha-image-forgotpw': ['forgotPassword', 'checkForgotPwCaptcha', 'forgotPwCaptchaimg']
}

const addEndpoints: AddEndpoints = (server) => {
  for (const [path, [field, errorOf]] of Object.entries(checks)) {
    server.post(`/${path}`, async (context) => {
      const value = (await context.req.parseBody())[field]
      // The field may be missing or hold a file; both give 422 before `errorOf` runs.
      if (typeof value !== 'string') return context.json({ message: `The ${field} field is required.` }, 422)
      return context.json(errorOf(context.var.world, value) ?? true)
    })
  }

  for (const [path, [kind, check, field]] of Object.entries(captchas)) {
    server.get(`/${path}`, (context) => context.json({ data: newCaptcha(context.var.session, kind) }))
    server.post(`/${check}`, async (context) => {
      // A body that is not JSON counts as one without a code, instead of failing the request.
      const code = record(await context.req.json().catch(() => undefined))[field]
      // `??` replaces only null and undefined, so a `false` for a wrong code is sent as it is and
      // not as 'expired'.
      return context.json(isCaptcha(context.var.session, kind, code) ?? 'expired')
    })
  }
}

export default addEndpoints
