import { expect, test } from 'vitest'
import { apiLanguageCode } from './languages.ts'
import { nextLanguage, readSiteRecord, withoutPlayer } from './siteRecord.ts'

test.each([
  ['records', { id: { code: 'id', name: 'Indonesian' }, ms: { name: 'Melayu' } }, ['id Indonesian', 'ms Melayu']],
  ['names by code', { en: 'English', th: 'Thai' }, ['en English', 'th Thai']],
  ['a code without a name', [{ code: 'vn' }], ['vn vn']],
  ['nothing', null, ['id Indonesian', 'en English', 'cn Mandarin']]
])('the languages of a site that sends %s', (_, agent_lang_opts, expected) => {
  const { languages } = readSiteRecord({ agent_lang_opts })
  expect(languages.map(({ code, name }) => `${code} ${name}`)).toEqual(expected)
})

test.each([
  ['a first start in CN', 'CN', undefined, 'cn'],
  ['a first start in MY', 'MY', undefined, 'ms'],
  ['a first start in VN', 'VN', undefined, 'vi'],
  ['a first start in IN', 'IN', undefined, 'hi'],
  ['a first start in KH, whose code the site also uses for the language', 'KH', undefined, 'kh'],
  ['a first start in a country without a language', 'TH', undefined, 'en'],
  ['a start in a language that the site has', 'CN', 'vn', undefined],
  ['a start in a language that the site no longer has', 'CN', 'th', 'cn'],
  ['the same in a country without a language', 'TH', 'th', 'en']
])('%s changes to the right language', (_, country_code, code, language) => {
  const agent_lang_opts = { en: 'English', cn: 'Mandarin', ms: 'Melayu', vi: 'Vietnamese', hi: 'Hindi', kh: 'Khmer' }
  const siteRecord = readSiteRecord({ agent_lang_opts, country_code })
  const found = nextLanguage(siteRecord, code ? { code, name: '' } : undefined)
  expect(found && apiLanguageCode(found)).toBe(language)
})

test.each([
  [1, true],
  ['yes', true],
  ['0', false],
  [undefined, false]
])('the switches of a site that sends %j', (value, isOn) => {
  const siteRecord = readSiteRecord({
    website_settings: { websiteStatus: value },
    is_show_commission_rebate: value,
    force_reset_pwd: value,
    is_hide_member_level_page: value ?? 0
  })
  expect(siteRecord).toMatchObject({
    settings: { isOpen: isOn },
    showCommissionRebate: isOn,
    forceResetPassword: isOn,
    hideMemberLevel: isOn
  })
})

test('the secret key of the realtime service is not stored', () => {
  const { json } = readSiteRecord({ website_settings: { pusher_secret: 'secret', pusher_key: 'key' } })
  expect(json).toEqual({ website_settings: { pusher_key: 'key' } })
})

test('the stored record contains no data of the player', () => {
  const siteRecord = readSiteRecord({ agent_title: 'Site', user_email: 'a@b.test', member_level: 'Gold' })
  expect(withoutPlayer(siteRecord)).toEqual({ agent_title: 'Site' })
})

test('a site that reports an exception is closed, whatever else it sends', () => {
  const response = { exception: 'Closed', message: 'Under maintenance', website_settings: { websiteStatus: 1 } }
  expect(readSiteRecord(response).settings).toBeUndefined()
})
