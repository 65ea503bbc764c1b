import { expect, test } from 'vitest'
import { shownPage } from './guard.ts'
import type { PageKey } from './pages.ts'
import { readPlayer } from './player.ts'
import type { JsonRecord } from './read.ts'
import { commonViewDataFromJson } from './siteRecord.ts'

interface Case {
  wanted?: PageKey
  user?: JsonRecord
  site?: JsonRecord
  newPassword?: boolean
}

const rani = { user_name: 'rani88', agent_id: 'DPX' }

test.each<[string, Case, PageKey]>([
  ['a visitor sees open pages', { wanted: 'Promo' }, 'Promo'],
  ['a visitor sees home for a player page', { wanted: 'Deposit' }, 'Home'],
  ['what the site demands is no business of visitors', { wanted: 'Promo', site: { force_reset_pwd: true } }, 'Promo'],
  ['a player sees what she wants', { wanted: 'Deposit', user: rani }, 'Deposit'],
  [
    'a made-up name goes first',
    { user: { user_name: 'dpx1204', agent_id: 'DPX' }, newPassword: true },
    'ChangeUsernamePath'
  ],
  ['no agent id is in no name', { user: { user_name: 'rani88', agent_id: '' } }, 'Deposit'],
  ['a sign-in asks for a new password', { user: rani, newPassword: true }, 'ResetPasswordPath'],
  ['the site asks for a phone number', { user: rani, site: { force_reset_email_phone: 'Mobile' } }, 'getPhoneNumber'],
  ['the site asks for nothing it can name', { user: rani, site: { force_reset_email_phone: 'none' } }, 'Deposit'],
  ['the site asks for a new password', { user: rani, site: { force_reset_pwd: 'true' } }, 'Password'],
  ['a demand that is met leads home', { user: rani, wanted: 'Password' }, 'Home']
])('%s', (_, { wanted = 'Deposit', user, site = {}, newPassword = false }, shown) => {
  const player = readPlayer({ data: { User: user } })
  expect(shownPage(wanted, player, commonViewDataFromJson(site), newPassword)).toBe(shown)
})
