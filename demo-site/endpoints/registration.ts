/*
 * Serves the settings of the registration form and turns a submitted form into a signed-in player.
 * Both endpoints ask `registrationForm` for the same settings, so what the form shows and what the
 * server checks stay in step. A token, kept for the session, ties a submission to a form that was
 * loaded before and is dropped after success. The submission is checked completely before a
 * player, a bank account or an open session comes into being.
 */
import { randomUUID } from 'node:crypto'
import { text } from '../../src/core/read.ts'
import { addAccount, banks } from '../bankAccounts.ts'
import { isCaptcha } from '../captcha.ts'
import { countries } from '../countries.ts'
import { errorResponse, usedForm, wrongFields } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import {
  detailError,
  holderPattern,
  holderRequirement,
  inviterOf,
  nationalNumber,
  passwordPattern,
  passwordRequirement,
  referralCodeError
} from '../memberDetails.ts'
import { addPlayer, openSession } from '../players.ts'
import { endsWithPin, registrationFields, registrationForm, wholeNumber } from '../registrationForm.ts'
import type { AddEndpoints } from '../site.ts'
import type { Session } from '../world.ts'
import { accountError, bankRecord, ewalletRecord } from './bankAccounts.ts'

/**
 * Keyed weakly by the session object, so a token does not keep a discarded session in memory.
 */
const tokens = new WeakMap<Session, string>()

const addEndpoints: AddEndpoints = (server) => {
  server.get('/register', (context) => {
    const { world, session } = context.var
    // Loading the form again returns the same token, so a second tab or a reload does not spoil a
    // form that is already open. A UUID without its hyphens has 32 characters, of which 20 are
    // kept.
    const token = tokens.get(session) ?? randomUUID().replaceAll('-', '').slice(0, 20)
    tokens.set(session, token)
    return context.json({
      data: {
        banks: banks.filter(({ kind }) => kind === 'bank').map(bankRecord),
        fund_methods: banks.filter(({ kind }) => kind === 'ewallet').map(ewalletRecord),
        countryList: countries,
        pwd_requirement: passwordRequirement,
        pwd_regex: passwordPattern,
        accname_requirement: holderRequirement,
        accname_regex: holderPattern,
        has_ewallet: true,
        ...registrationForm(world),
        register_token: token,
        referral_code: '',
        acc_no_length: 12,
        EwalletList: [{ EwalletID: 1, EwalletName: 'DANA' }],
        promoTitles: benefits,
        social_medias: { 1: 'Mobile', 2: 'Telegram' }
      }
    })
  })

  server.post('/submitregister', async (context) => {
    const { world, session } = context.var
    const form = registrationForm(world)
    const sent = await context.req.parseBody()
    // The rules depend on the form settings and on the sent values. Shape errors are answered
    // here, so the checks below can work on fields that have passed.
    const invalid = errorResponse(wrongFields(sent, registrationFields(form, sent)))
    if (invalid) return invalid

    // Trims the surrounding spaces. The password is read without this helper further down, because
    // spaces may belong to it.
    const field = (name: string) => text(sent[name]).trim()
    // The first check that yields a message wins, and the later ones do not run. A false or empty
    // result means that a check passed or does not apply: the captcha, e-mail and account checks
    // follow the form settings, and phone and messenger are checked when filled in. The token
    // comes first, so a used form does not get as far as the captcha.
    const error =
      (tokens.get(session) !== sent.register_token && usedForm) ||
      (form.register_page_captcha && !isCaptcha(session, 'form', sent.captcha) && wrongCaptcha) ||
      detailError(world, 'userName', field('user_name')) ||
      (form.is_show_email && detailError(world, 'email', field('email'))) ||
      (field('mobile_no') && detailError(world, 'mobile', field('mobile_no'))) ||
      (field('social_media_username') && detailError(world, 'messenger', field('social_media_username'))) ||
      referralCodeError(world, field('ref_code')) ||
      (form.is_register_need_acc && accountError(world, field('bank_name'), field('method'), field('acc_no')))
    if (error) return context.json({ s: 'f', m: error })

    // If the number does not match the pattern, `exec` gives null and the defaults apply: dialling
    // code 62 and an empty number.
    const [, diallingCode = '62', mobile = ''] = wholeNumber.exec(field('mobile_no')) ?? []
    const player = addPlayer(world, {
      userName: field('user_name'),
      password: text(sent.password),
      fullName: field('acc_name'),
      email: field('email'),
      mobile: nationalNumber(mobile),
      diallingCode,
      messenger: field('social_media_username'),
      wantsEmails: sent.subscribe === '1',
      invitedWith: inviterOf(world, field('ref_code'))?.agentId ?? '',
      requiresPin: endsWithPin(world)
    })
    // Needs the new player as owner, so it follows `addPlayer`. `accountError` has already checked
    // the same bank and number under the same condition.
    if (form.is_register_need_acc) addAccount(world, player, field('bank_name'), field('acc_no'))
    // From here on, sending the same form again ends with `usedForm` instead of a second player.
    tokens.delete(session)
    session.remembers = true
    openSession(world, session, player)
    // The player is signed in already at this point. The setup-pin endpoint allows that, since it
    // falls back to the player of the session when no sign-in is waiting.
    const next = endsWithPin(world) ? { redirectUrl: '/', action: 'setup-pin' } : { redirectUrl: '/home' }
    return context.json({ s: 's', m: bilingual('Welcome! You are registered.', 'Pendaftaran berhasil.'), ...next })
  })
}

export default addEndpoints

const wrongCaptcha = 'The code does not match the picture.'

/** Shown next to the fields of the registration form. */
const benefits = [
  ['NEW50', 'Bonus deposit pertama 50%', 'First deposit bonus 50%'],
  ['HARIAN10', 'Bonus deposit harian 10%', 'Daily deposit bonus 10%'],
  ['CASHBACK5', 'Cashback mingguan 5%', 'Weekly cashback 5%'],
  ['TEMAN', 'Komisi dari setiap teman yang bermain', 'A commission for every friend who plays'],
  ['ULTAH', 'Hadiah ulang tahun', 'A present on your birthday'],
  ['UNDIAN', 'Tiket undian setiap minggu', 'Lucky draw tickets every week']
].map(([code = '', indonesian = '', english = ''], index) => ({
  rowId: 11 + index,
  name: bilingual(english, indonesian),
  name_lang_2: english,
  promo_code: code,
  image: `${code.toLowerCase()}.jpg`,
  description: '',
  description_lang_2: '',
  sequence: index + 1,
  expiredTime: 0,
  language: 'id',
  datefrom: '2025-01-01',
  dateto: '2030-12-31',
  type: 'deposit',
  status: '1',
  url: '',
  isHomePromo: 1,
  homeDescription: '',
  jackpot_text: '',
  jackpot_amount: 0,
  homoPromoImgSrc: '',
  category: 'slots',
  created_by: 'admin',
  created_at: '2025-01-01 00:00:00',
  updated_at: '2025-06-01 08:30:00',
  remaining_years: '0',
  remaining_days: 210,
  remaining_hrs: '5',
  no_limit: false,
  filterTypes: 'new'
}))
