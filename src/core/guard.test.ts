import { expect, test } from 'vitest'
import { shownPage } from './guard.ts'
import type { PageKey } from './pages.ts'
import { readPlayer } from './player.ts'
import type { JsonRecord } from './read.ts'
import { readSiteRecord } from './siteRecord.ts'

interface Case {
  requested?: PageKey
  user?: JsonRecord
  siteRecord?: JsonRecord
  mustChangePassword?: boolean
}

const rani = { user_name: 'rani88', agent_id: 'DPX' }

test.each<[string, Case, PageKey]>([
  ['a visitor sees open pages', { requested: 'promotions' }, 'promotions'],
  ['a visitor sees home for a player page', { requested: 'deposit' }, 'home'],
  [
    'requirements of the site do not concern visitors',
    { requested: 'promotions', siteRecord: { force_reset_pwd: true } },
    'promotions'
  ],
  ['a player sees the requested page', { requested: 'deposit', user: rani }, 'deposit'],
  [
    'a generated user name is replaced first',
    { user: { user_name: 'dpx1204', agent_id: 'DPX' }, mustChangePassword: true },
    'chooseUserName'
  ],
  ['without an agent id, no name counts as generated', { user: { user_name: 'rani88', agent_id: '' } }, 'deposit'],
  ['a sign-in requires a new password', { user: rani, mustChangePassword: true }, 'choosePassword'],
  [
    'the site requires a phone number',
    { user: rani, siteRecord: { force_reset_email_phone: 'Mobile' } },
    'updateDetails'
  ],
  [
    'a requirement that the app does not know is ignored',
    { user: rani, siteRecord: { force_reset_email_phone: 'none' } },
    'deposit'
  ],
  ['the site requires a new password', { user: rani, siteRecord: { force_reset_pwd: 'true' } }, 'renewPassword'],
  ['a player cannot register again', { user: rani, requested: 'register' }, 'home'],
  ['a forced page leads home once nothing is required', { user: rani, requested: 'renewPassword' }, 'home']
])('%s', (_, { requested = 'deposit', user, siteRecord = {}, mustChangePassword = false }, shown) => {
  const player = readPlayer({ data: { User: user } })
  expect(shownPage(requested, player, readSiteRecord(siteRecord), mustChangePassword)).toBe(shown)
})
