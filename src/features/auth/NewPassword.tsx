import { passwordError } from '@/core/fieldRules.ts'
import type { TextKey, UiText } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'

export const emptyPasswords = { password: '', repeated: '' }

export type PasswordRule = (password: string) => UiText | undefined

/** What the site's configuration wants of a password, and how players are told. */
export function configuredPasswordRule(): { rule: PasswordRule; hint: TextKey } {
  const strict = configuration().remote?.passCharacters ?? false
  return {
    rule: (password) => passwordError(password, strict),
    hint: strict ? 'passwordCondition' : 'passwordCondition1'
  }
}

const repeatedError = (repeated: string, password: string): TextKey | undefined => {
  if (repeated === '') return 'ConfirmPassValidationError'
  return repeated === password ? undefined : 'ConfirmPassValidationError1'
}

interface Props {
  rule: PasswordRule
  hint?: UiText
  /** What the two fields are called. */
  labels?: [TextKey, TextKey]
  /** The site judges the password: what looks wrong here is only told. */
  advisory?: boolean
  /** More fields follow. */
  hasNextField?: boolean
}

/** A new password, twice. */
export const NewPassword = withFieldGroup({
  defaultValues: emptyPasswords,
  props: {} as Props,
  render: function NewPassword({ group, rule, hint, labels, advisory = false, hasNextField = false }) {
    const t = useTranslate()
    const [label, repeatedLabel] = labels ?? ['NewPassword', 'RepeatPasswordMandatory']
    const isRepeated = (repeated: string) => repeatedError(repeated, group.state.values.password)
    const ask = (error: PasswordRule) => (advisory ? {} : rules(error))
    const advise = (error: PasswordRule) => (advisory ? error : undefined)
    return (
      <>
        <group.AppField name="password" validators={ask(rule)}>
          {(field) => (
            <field.TextField
              label={t(label)}
              type="password"
              required
              warn={advise(rule)}
              hint={hint && t(hint)}
              icon="lock"
              maxLength={50}
              autoComplete="new-password"
              enterKeyHint="next"
            />
          )}
        </group.AppField>
        <group.AppField name="repeated" validators={{ ...ask(isRepeated), onChangeListenTo: ['password'] }}>
          {(field) => (
            <field.TextField
              label={t(repeatedLabel)}
              type="password"
              required
              warn={advise(isRepeated)}
              icon="lock"
              maxLength={50}
              autoComplete="new-password"
              enterKeyHint={hasNextField ? 'next' : 'done'}
            />
          )}
        </group.AppField>
      </>
    )
  }
})
