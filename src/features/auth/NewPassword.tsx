import { passwordError } from '@/core/accountRules.ts'
import { configuration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Field } from '@/ui/Field.tsx'

export interface Passwords {
  password: string
  repeated: string
}

interface Props {
  value: Passwords
  onChange: (value: Passwords) => void
  /** Gives the key of what is wrong with a password. */
  rule: (password: string) => string | undefined
  hint?: string
  /** The player has tried to send the form: empty fields show their errors too. */
  tried: boolean
}

/** What the site's configuration wants of a password, and how players are told. */
export function passwordRule() {
  const strict = configuration().remote?.passCharacters ?? false
  return {
    rule: (password: string) => passwordError(password, strict),
    hint: strict ? 'passwordCondition' : 'passwordCondition1'
  }
}

export const repeatedError = ({ password, repeated }: Passwords): string | undefined => {
  if (repeated === '') return 'ConfirmPassValidationError'
  return repeated === password ? undefined : 'ConfirmPassValidationError1'
}

/** A new password, twice. */
export function NewPassword({ value, onChange, rule, hint, tried }: Props) {
  const t = useTranslate()
  const { password, repeated } = value
  const told = (text: string, error?: string) => (error && (tried || text !== '') ? t(error) : undefined)
  return (
    <>
      <Field
        label={t('NewPassword')}
        type="password"
        required
        value={password}
        onChange={(text) => onChange({ password: text, repeated })}
        error={told(password, rule(password))}
        hint={hint && t(hint)}
        valid={password !== '' && !rule(password)}
        icon="lock"
        maxLength={50}
        autoComplete="new-password"
        enterKeyHint="next"
      />
      <Field
        label={t('RepeatPasswordMandatory')}
        type="password"
        required
        value={repeated}
        onChange={(text) => onChange({ password, repeated: text })}
        error={told(repeated, repeatedError(value))}
        valid={!repeatedError(value)}
        icon="lock"
        maxLength={50}
        autoComplete="new-password"
        enterKeyHint="done"
      />
    </>
  )
}
