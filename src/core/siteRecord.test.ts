import { expect, test } from 'vitest'
import { apiLanguageCode } from './languages.ts'
import { commonViewDataFromJson, siteLanguage } from './siteRecord.ts'

test.each([
  ['records', { id: { code: 'id', name: 'Indonesian' }, ms: { name: 'Melayu' } }, ['id Indonesian', 'ms Melayu']],
  ['names by code', { en: 'English', th: 'Thai' }, ['en English', 'th Thai']],
  ['a code without a name', [{ code: 'vn' }], ['vn vn']],
  ['nothing', null, ['id Indonesian', 'en English', 'cn Mandarin']]
])('the languages of a site that gives %s', (_, agent_lang_opts, expected) => {
  const { languages } = commonViewDataFromJson({ agent_lang_opts })
  expect(languages.map(({ code, name }) => `${code} ${name}`)).toEqual(expected)
})

test.each([
  ['CN', 'cn'],
  ['MY', 'ms'],
  ['VN', 'vi'],
  ['TH', undefined]
])('a first start in %s speaks %s, and asks the site for it', (country_code, language) => {
  const agent_lang_opts = { en: 'English', cn: 'Mandarin', ms: 'Melayu', vi: 'Vietnamese' }
  const found = siteLanguage(commonViewDataFromJson({ agent_lang_opts, country_code }))
  expect(found && apiLanguageCode(found)).toBe(language)
})

test("the key of the site's message service is not kept", () => {
  const { json } = commonViewDataFromJson({ website_settings: { pusher_secret: 'secret', pusher_key: 'key' } })
  expect(json).toEqual({ website_settings: { pusher_key: 'key' } })
})
