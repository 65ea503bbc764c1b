import { record } from '../../src/core/read.ts'
import { isCaptcha } from '../captcha.ts'
import { requestError } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import type { AddEndpoints } from '../site.ts'

// The complaint form, for players and visitors.

const fields = {
  complaint_name: /\S/,
  complaint_email: /^\S+@\S+\.\S+$/,
  complaint_subject: /\S/,
  complaint_message: /\S/,
  captcha: /\S/
}

const addEndpoints: AddEndpoints = (server) => {
  server.post('/submit-complainform', async (context) => {
    const sent = record(await context.req.json().catch(() => undefined))
    const invalid = requestError(sent, fields)
    if (invalid) return context.json({ s: 'f', m: invalid.message })
    // The captcha stays valid until the app requests a new one.
    if (!isCaptcha(context.var.session, 'form', sent.captcha))
      return context.json({ s: 'f', m: 'The code does not match the picture.' })
    const thanks = bilingual('Thank you. We answer within a day.', 'Terima kasih, keluhan Anda sudah kami terima.')
    return context.json({ s: 's', m: thanks })
  })
}

export default addEndpoints
