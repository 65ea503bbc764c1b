import { type AnyFieldLikeMetaBase, createFormHook, createFormHookContexts, useStore } from '@tanstack/react-form'
import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { AmountField as AmountInput } from './AmountField.tsx'
import { type Captcha, CaptchaField as CaptchaInput } from './CaptchaField.tsx'
import { Checkbox } from './Checkbox.tsx'
import { DialogSelect } from './DialogSelect.tsx'
import { Field } from './Field.tsx'
import { PhoneField as PhoneInput } from './PhoneField.tsx'
import { PictureField as PictureInput, waitForPicture } from './PictureField.tsx'
import { RadioCards } from './RadioCards.tsx'
import { Select } from './Select.tsx'
import { useFormBackup } from './useFormBackup.ts'

// For every form of the app. `useAppForm` holds the values, and `form.AppField` provides the controls below, which are
// connected to their values and errors.

const { fieldContext, formContext, useFieldContext } = createFormHookContexts()

interface FieldError {
  text: UiText
  /** The error comes from the site, not from a rule of the app. */
  fromSite?: true
}

/**
 * The props that connect a control to its form field. An error shows once the player has left the field or tried to send
 * the form. An error from the site shows at once.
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
    // After the tap that leaves the field: an error that appears sooner would move the tapped button away.
    onBlur: () => setTimeout(handleBlur),
    error: error && (error.fromSite || touched) ? t(error.text) : undefined,
    valid: meta.isDirty && !error && !meta.isValidating && value !== ''
  }
}

/** The props of a control without those that `useFieldProps` provides. */
type OwnProps<Props> = Omit<Props, 'value' | 'onChange' | 'onBlur' | 'error' | 'valid' | 'checked'>

interface TextProps {
  /** Gives a warning that does not stop the form: the site decides whether the value is valid. */
  warn?: (text: string) => UiText | undefined
}

function TextField({ warn, ...props }: OwnProps<ComponentProps<typeof Field>> & TextProps) {
  const t = useTranslate()
  const { error, valid, touched, ...fieldProps } = useFieldProps<string>()
  const warning = touched ? warn?.(fieldProps.value) : undefined
  return (
    <Field
      {...props}
      {...fieldProps}
      error={error ?? (warning && t(warning))}
      valid={valid && !warn?.(fieldProps.value)}
    />
  )
}

const PhoneField = (props: OwnProps<ComponentProps<typeof PhoneInput>>) => {
  const { touched: _, ...fieldProps } = useFieldProps<string>()
  return <PhoneInput {...props} {...fieldProps} />
}

const SelectField = (props: OwnProps<ComponentProps<typeof Select>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <Select {...props} value={value} onChange={onChange} error={error} />
}

const DialogSelectField = (props: OwnProps<ComponentProps<typeof DialogSelect>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <DialogSelect {...props} value={value} onChange={onChange} error={error} />
}

const RadioField = (props: OwnProps<ComponentProps<typeof RadioCards>>) => {
  const { value, onChange, error } = useFieldProps<string>()
  return <RadioCards {...props} value={value} onChange={onChange} error={error} />
}

const CaptchaField = (props: Omit<OwnProps<ComponentProps<typeof CaptchaInput>>, 'onNewPicture'>) => {
  const { value, onChange, error } = useFieldProps<Captcha>()
  const field = useFieldContext<Captcha>()
  // Emptying the field must not mark it as touched or show an error.
  const replace = (picture: string) => {
    field.setValue({ picture, code: '' }, { dontUpdateMeta: true, dontValidate: true })
    field.setMeta((meta) => ({ ...meta, errorMap: {} }))
  }
  return <CaptchaInput {...props} value={value} onChange={onChange} onNewPicture={replace} error={error} />
}

function AmountField(props: OwnProps<ComponentProps<typeof AmountInput>>) {
  const { touched: _, ...fieldProps } = useFieldProps<string>()
  const field = useFieldContext<string>()
  const { min, max } = props.limits ?? {}
  const validate = useEffectEvent(() => void field.validate('change'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: other limits can make the same amount right or wrong
  useEffect(() => validate(), [min, max])
  return <AmountInput {...props} {...fieldProps} />
}

function PictureField(props: OwnProps<ComponentProps<typeof PictureInput>>) {
  const { value, onChange, error } = useFieldProps<File | undefined>()
  const field = useFieldContext<File | undefined>()
  // This error stops the form, which would go without the picture. No validator uses `onDynamic`, so none removes the error.
  const onPreparing = (isPreparing: boolean) =>
    field.setMeta((meta) => ({
      ...meta,
      errorMap: { ...meta.errorMap, onDynamic: isPreparing ? { text: waitForPicture } : undefined }
    }))
  return <PictureInput {...props} value={value} onChange={onChange} onPreparing={onPreparing} error={error} />
}

const CheckboxField = (props: OwnProps<ComponentProps<typeof Checkbox>>) => {
  const { value, onChange, error } = useFieldProps<boolean>()
  return <Checkbox {...props} checked={value} onChange={onChange} error={error} />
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

/**
 * `onSubmit` gets the values that were validated. If one of them changes while the site validates the others, the form is
 * not submitted: the new value is not validated.
 */
export const useAppForm: typeof useForm = (options) => {
  const form = useForm({
    ...options,
    onSubmit: (submission) =>
      Object.is(submission.meta, submission.value) ? options.onSubmit?.(submission) : undefined
  })
  useFormBackup(
    `fields ${Object.keys(form.state.values ?? {})}`,
    () => (form.state.isDirty ? (form.state.values as object) : undefined),
    (saved) => {
      for (const [name, value] of Object.entries(saved))
        form.setFieldValue(name as never, value as never, { dontRunListeners: true })
    }
  )
  // `onSubmit` gets this argument as `meta`.
  const handleSubmit = () => form.handleSubmit(form.state.values as never)
  return Object.create(form, { handleSubmit: { value: handleSubmit } })
}

/** Removes the green tick from values that the site has rejected, until the player changes them. */
export const removeTicks = <Name extends string>(
  form: { setFieldMeta: (name: Name, update: (meta: AnyFieldLikeMetaBase) => AnyFieldLikeMetaBase) => void },
  ...names: Name[]
): void => {
  for (const name of names) form.setFieldMeta(name, (meta) => ({ ...meta, isDirty: false }))
}

/** The validator that all rules below have in common. */
const rule = <Value,>(errorOf: (value: Value) => UiText | undefined) => ({
  onChange: ({ value }: { value: Value }): FieldError | undefined => {
    const text = errorOf(value)
    return text && { text }
  }
})

/**
 * The validators of a text field. `check` runs after every change. If it finds no error and the player pauses,
 * `checkOnSite` asks the site. Only the response for the current text counts.
 */
export const rules = (
  check: (text: string) => UiText | undefined,
  checkOnSite?: (text: string) => Promise<UiText | undefined>
) => ({
  ...rule(check),
  ...(checkOnSite && {
    onChangeAsyncDebounceMs: 400,
    onChangeAsync: async ({ value }: { value: string }): Promise<FieldError | undefined> => {
      // A change of another field can start this check (`onChangeListenTo`) while the text has an error.
      const error = check(value)
      if (error) return { text: error }
      const text = await checkOnSite(value.trim())
      return text && { text, fromSite: true }
    }
  })
})

/** For a text, a choice, a picture or a tick that must not be missing. */
export const required = (text: UiText) =>
  rule((value: unknown) => ((typeof value === 'string' ? value.trim() : value) ? undefined : text))

export const captchaRule = (errorOf: (captcha: Captcha) => UiText | undefined) => rule(errorOf)
