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
  ['a visitor sees open pages', { wanted: 'promotions' }, 'promotions'],
  ['a visitor sees home for a player page', { wanted: 'deposit' }, 'home'],
  [
    'what the site demands is no business of visitors',
    { wanted: 'promotions', site: { force_reset_pwd: true } },
    'promotions'
  ],
  ['a player sees what she wants', { wanted: 'deposit', user: rani }, 'deposit'],
  [
    'a made-up name goes first',
    { user: { user_name: 'dpx1204', agent_id: 'DPX' }, newPassword: true },
    'chooseUserName'
  ],
  ['no agent id is in no name', { user: { user_name: 'rani88', agent_id: '' } }, 'deposit'],
  ['a sign-in asks for a new password', { user: rani, newPassword: true }, 'choosePassword'],
  ['the site asks for a phone number', { user: rani, site: { force_reset_email_phone: 'Mobile' } }, 'updateDetails'],
  ['the site asks for nothing it can name', { user: rani, site: { force_reset_email_phone: 'none' } }, 'deposit'],
  ['the site asks for a new password', { user: rani, site: { force_reset_pwd: 'true' } }, 'renewPassword'],
  ['who has an account needs no other', { user: rani, wanted: 'register' }, 'home'],
  ['a demand that is met leads home', { user: rani, wanted: 'renewPassword' }, 'home']
])('%s', (_, { wanted = 'deposit', user, site = {}, newPassword = false }, shown) => {
  const player = readPlayer({ data: { User: user } })
  expect(shownPage(wanted, player, commonViewDataFromJson(site), newPassword)).toBe(shown)
})
