import { siteRegex } from '@/core/fieldRules.ts'
import { configuredPasswordRule, type PasswordRule } from '@/features/auth/NewPassword.tsx'
import type { TextKey, UiText } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import type { Translate } from '@/services/language.ts'
import type { RegisterSettings } from './api.ts'

export function messengerError(id: string): TextKey | undefined {
  if (id === '') return 'valid_social_contact_id'
  if (!id.startsWith('@')) return 'social_contact_initial_error'
  if (id.length < 5 || id.length > 32) return 'social_contact_length_error'
  return /^@\w+$/.test(id) ? undefined : 'social_contact_format_error'
}

/**
 * The site sends its own rule for passwords, with a message. The configured rule applies if the site sends none, and also if
 * the configuration requires strict passwords.
 */
export function passwordRule(
  { pattern, message, example }: RegisterSettings['password'],
  t: Translate
): { rule: PasswordRule; hint: UiText } {
  const configured = configuredPasswordRule()
  const strict = configuration().remote?.passCharacters ?? false
  const sitePattern = siteRegex(pattern)
  const hint = sitePattern && !strict && message ? { literal: message } : configured.hint
  const rule: PasswordRule = (password) => {
    const error = password === '' || strict || !sitePattern ? configured.rule(password) : undefined
    if (error || !sitePattern || sitePattern.test(password)) return error
    return message ? { literal: message } : 'InvalidFormat'
  }
  // The site's example may be missing, or may break the site's own rule.
  const validExample = [example, 'pelukawi83', 'ruvenmok7#'].find((password) => password !== '' && !rule(password))
  return {
    rule,
    hint: validExample ? { literal: `${t(hint)} (${t('For example: {example}', { example: validExample })})` } : hint
  }
}
