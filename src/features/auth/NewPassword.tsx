import { passwordError } from '@/core/fieldRules.ts'
import type { TextKey, UiText } from '@/locales/keys.ts'
import { configuration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { rules, withFieldGroup } from '@/ui/useAppForm.tsx'

export const emptyPasswords = { password: '', repeated: '' }

export type PasswordRule = (password: string) => UiText | undefined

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
  labels?: [TextKey, TextKey]
  /** Errors only warn: the site decides whether it accepts the password. */
  advisory?: boolean
  hasNextField?: boolean
}

export const NewPassword = withFieldGroup({
  defaultValues: emptyPasswords,
  props: {} as Props,
  render: function NewPassword({ group, rule, hint, labels, advisory = false, hasNextField = false }) {
    const t = useTranslate()
    const [label, repeatedLabel] = labels ?? ['NewPassword', 'RepeatPasswordMandatory']
    const repeatedRule: PasswordRule = (repeated) => repeatedError(repeated, group.state.values.password)
    const validatorsOf = (check: PasswordRule) => (advisory ? {} : rules(check))
    const warningOf = (check: PasswordRule) => (advisory ? check : undefined)
    return (
      <>
        <group.AppField name="password" validators={validatorsOf(rule)}>
          {(field) => (
            <field.TextField
              label={t(label)}
              type="password"
              required
              warn={warningOf(rule)}
              hint={hint && t(hint)}
              icon="lock"
              maxLength={50}
              autoComplete="new-password"
              enterKeyHint="next"
            />
          )}
        </group.AppField>
        <group.AppField name="repeated" validators={{ ...validatorsOf(repeatedRule), onChangeListenTo: ['password'] }}>
          {(field) => (
            <field.TextField
              label={t(repeatedLabel)}
              type="password"
              required
              warn={warningOf(repeatedRule)}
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
