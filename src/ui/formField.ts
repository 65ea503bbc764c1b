import type { AnyFieldApi } from '@tanstack/react-form'
import type { Translate } from '@/services/language.ts'

type Wrong = string | undefined

/** The rules of a field, which give the key of what is wrong. The site is asked once ours hold and the player pauses. */
export const rules = (ours: (value: string) => Wrong, ofSite: (value: string) => Promise<Wrong>) => ({
  // Keyboards like to put a blank after a word.
  onChange: ({ value }: { value: string }) => ours(value.trim()),
  onChangeAsyncDebounceMs: 400,
  onChangeAsync: ({ value }: { value: string }) => ofSite(value.trim())
})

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
