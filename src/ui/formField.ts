import type { AnyFieldApi } from '@tanstack/react-form'
import type { Translate } from '../services/language.ts'

/** Ties a field of a form to its control: `<Field label={…} {...tie(field, t)} />`. Its errors are keys of texts. */
export function tie(field: AnyFieldApi, t: Translate) {
  const { value, meta } = field.state
  const error: string | undefined = meta.errors[0]
  return {
    value: value as string,
    onChange: (text: string) => field.handleChange(text),
    error: error && t(error),
    valid: meta.isDirty && !error && !meta.isValidating && value !== ''
  }
}
