import { siteRegex } from '@/core/fieldRules.ts'
import { configuredPasswordRule, type PasswordRule } from '@/features/auth/NewPassword.tsx'
import type { TextKey, UiText } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import type { Translate } from '@/services/language.ts'
import type { RegisterSettings } from './api.ts'

/** The name of a player in a messenger. */
export function messengerError(id: string): TextKey | undefined {
  if (id === '') return 'valid_social_contact_id'
  if (!id.startsWith('@')) return 'social_contact_initial_error'
  if (id.length < 5 || id.length > 32) return 'social_contact_length_error'
  return /^@\w+$/.test(id) ? undefined : 'social_contact_format_error'
}

/**
 * The site's own rule for passwords, in its own words. The configured one holds where the site has none, and beside it where
 * passwords need a sign.
 */
export function passwordRule(
  { pattern, message, example }: RegisterSettings['password'],
  t: Translate
): { rule: PasswordRule; hint: UiText } {
  const configured = configuredPasswordRule()
  const strict = configuration().remote?.passCharacters ?? false
  const ofSite = siteRegex(pattern)
  const told = ofSite && !strict && message ? { site: message } : configured.hint
  const rule: PasswordRule = (password) => {
    const error = password === '' || strict || !ofSite ? configured.rule(password) : undefined
    if (error || !ofSite || ofSite.test(password)) return error
    return message ? { site: message } : 'InvalidFormat'
  }
  // Not every site has an example, or one that follows the rule.
  const right = [example, 'pelukawi83', 'ruvenmok7#'].find((password) => password !== '' && !rule(password))
  return {
    rule,
    hint: right ? { site: `${t(told)} (${t('For example: {example}', { example: right })})` } : told
  }
}
