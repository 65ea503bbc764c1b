import { type AnyFieldLikeMetaBase, createFormHook, createFormHookContexts, useStore } from '@tanstack/react-form'
import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { readPhoto } from '@/services/pictures.ts'
import { AmountField as Amount } from './AmountField.tsx'
import { type Captcha, CaptchaField as CaptchaInput } from './CaptchaField.tsx'
import { Checkbox as Box } from './Checkbox.tsx'
import { DialogSelect as Choice } from './DialogSelect.tsx'
import { Field } from './Field.tsx'
import { PhoneField as Phone } from './PhoneField.tsx'
import { PictureField as Photo } from './PictureField.tsx'
import { RadioCards } from './RadioCards.tsx'
import { Select as Drop } from './Select.tsx'
import { useFormBackup } from './useFormBackup.ts'

// Every form of the app: `useAppForm` holds the values, and `form.AppField` gives the controls below, each bound to its
// value and its errors.

const { fieldContext, formContext, useFieldContext } = createFormHookContexts()

interface FieldError {
  text: UiText
  /** The site has said so, after the player had paused. */
  fromSite?: true
}

/**
 * The one rule for when an error shows: once the player has left the field or tried to send the form; what the site
 * says, at once.
 */
function useFieldProps<Value>() {
  const t = useTranslate()
  const { state, handleChange, handleBlur, form } = useFieldContext<Value>()
  const attempted = useStore(form.store, ({ submissionAttempts }) => submissionAttempts > 0)
  const { value, meta } = state
  const error = meta.errors[0] as FieldError | undefined
  const touched = meta.isBlurred || attempted
  return {
    touched,
    value,
    onChange: handleChange,
    // An error that showed at once would push what the player is just tapping away from the finger.
    onBlur: () => setTimeout(handleBlur),
    error: error && (error.fromSite || touched) ? t(error.text) : undefined,
    valid: meta.isDirty && !error && !meta.isValidating && value !== ''
  }
}

type Bound<Props> = Omit<Props, 'value' | 'onChange' | 'onBlur' | 'error' | 'valid' | 'checked'>

interface TextProps {
  /** Takes out what cannot be part of the value, as it is typed. */
  clean?: (text: string) => string
  /** What looks wrong and does not keep the form from being sent: the site decides. */
  warn?: (text: string) => UiText | undefined
}

function TextField({ clean = (text) => text, warn, ...props }: Bound<ComponentProps<typeof Field>> & TextProps) {
  const t = useTranslate()
  const { onChange, error, valid, touched, ...bound } = useFieldProps<string>()
  const advised = touched ? warn?.(bound.value) : undefined
  return (
    <Field
      {...props}
      {...bound}
      error={error ?? (advised && t(advised))}
      valid={valid && !warn?.(bound.value)}
      onChange={(text) => onChange(clean(text))}
    />
  )
}

const PhoneField = (props: Bound<ComponentProps<typeof Phone>>) => {
  const { touched: _, ...bound } = useFieldProps<string>()
  return <Phone {...props} {...bound} />
}

const SelectField = (props: Bound<ComponentProps<typeof Drop>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <Drop {...props} value={value} onChange={onChange} error={error} />
}

const DialogSelectField = (props: Bound<ComponentProps<typeof Choice>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <Choice {...props} value={value} onChange={onChange} error={error} />
}

const RadioField = (props: Bound<ComponentProps<typeof RadioCards>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <RadioCards {...props} value={value} onChange={onChange} error={error} />
}

const CaptchaField = (props: Omit<Bound<ComponentProps<typeof CaptchaInput>>, 'onNewPicture'>) => {
  const { value, onChange, error } = useFieldProps<Captcha>()
  const field = useFieldContext<Captcha>()
  // The player has not typed anything wrong into it yet.
  const replace = (picture: string) => {
    field.setValue({ picture, code: '' }, { dontUpdateMeta: true, dontValidate: true })
    field.setMeta((meta) => ({ ...meta, errorMap: {} }))
  }
  return <CaptchaInput {...props} value={value} onChange={onChange} onNewPicture={replace} error={error} />
}

function AmountField(props: Bound<ComponentProps<typeof Amount>>) {
  const { touched: _, ...bound } = useFieldProps<string>()
  const field = useFieldContext<string>()
  const { min, max } = props.limits ?? {}
  const validate = useEffectEvent(() => void field.validate('change'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: other limits can make the same amount right or wrong
  useEffect(() => validate(), [min, max])
  return <Amount {...props} {...bound} />
}

function PictureField(props: Bound<ComponentProps<typeof Photo>>) {
  const { value, onChange, error } = useFieldProps<File | undefined>()
  useFormBackup(
    'photo',
    (): string | undefined => undefined,
    (address) => void readPhoto(address).then(onChange, () => {})
  )
  return <Photo {...props} value={value} onChange={onChange} error={error} />
}

const CheckboxField = (props: Bound<ComponentProps<typeof Box>>) => {
  const { value, onChange, error } = useFieldProps<boolean>()
  return <Box {...props} checked={value} onChange={onChange} error={error} />
}

const { useAppForm: useForm, withFieldGroup } = createFormHook({
  fieldContext,
  formContext,
  fieldComponents: {
    TextField,
    AmountField,
    PictureField,
    PhoneField,
    SelectField,
    DialogSelectField,
    RadioField,
    CaptchaField,
    CheckboxField
  },
  formComponents: {}
})

export { withFieldGroup }

export const useAppForm: typeof useForm = (options) => {
  const form = useForm(options)
  useFormBackup(
    `fields ${Object.keys(form.state.values ?? {})}`,
    (): object => form.state.values as object,
    (saved) => {
      for (const [name, value] of Object.entries(saved))
        form.setFieldValue(name as never, value as never, { dontRunListeners: true })
    }
  )
  return form
}

/** Takes the green tick off values that the site has refused, until they are typed anew. */
export const removeTicks = <Name extends string>(
  form: { setFieldMeta: (name: Name, update: (meta: AnyFieldLikeMetaBase) => AnyFieldLikeMetaBase) => void },
  ...names: Name[]
): void => {
  for (const name of names) form.setFieldMeta(name, (meta) => ({ ...meta, isDirty: false }))
}

/**
 * The rules of a text field. `ours` gives what is wrong with the text as it is; once that holds and the player pauses,
 * `ofSite` asks the site, and only the answer for the text that stands there counts.
 */
export const rules = (
  ours: (text: string) => UiText | undefined,
  ofSite?: (text: string) => Promise<UiText | undefined>
) => ({
  onChange: ({ value }: { value: string }): FieldError | undefined => {
    const text = ours(value)
    return text && { text }
  },
  ...(ofSite && {
    onChangeAsyncDebounceMs: 400,
    onChangeAsync: async ({ value }: { value: string }): Promise<FieldError | undefined> => {
      // A field that this one listens to asks for the site's word whatever stands here.
      const wrong = ours(value)
      if (wrong) return { text: wrong }
      const text = await ofSite(value.trim())
      return text && { text, fromSite: true }
    }
  })
})

/** The rule of a value that is no text. */
const rule = <Value,>(errorOf: (value: Value) => UiText | undefined) => ({
  onChange: ({ value }: { value: Value }): FieldError | undefined => {
    const text = errorOf(value)
    return text && { text }
  }
})

/** The rule of a box that has to be ticked. */
export const ticked = (text: UiText) => rule((value: boolean) => (value ? undefined : text))

/** The rule of the code in a picture. */
export const captchaRule = (errorOf: (captcha: Captcha) => UiText | undefined) => rule(errorOf)
