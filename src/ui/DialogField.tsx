import { type ReactNode, useId, useState } from 'react'
import { Dialog } from './Dialog.tsx'
import field from './Field.module.css'
import { FieldNote } from './Field.tsx'
import { Icon, type IconName } from './Icon.tsx'
import select from './Select.module.css'

interface Props {
  label: string
  /** The text of the chosen value. */
  value: string | undefined
  placeholder: string
  icon?: IconName
  error?: string
  hint?: string
  required?: boolean
  disabled?: boolean
  /** Renders the content of the dialog. */
  children: (close: () => void) => ReactNode
}

/** A field whose value is chosen in a dialog. */
export function DialogField({ label, value, placeholder, icon, error, hint, required, disabled, children }: Props) {
  const id = useId()
  const [open, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <div className={field.field}>
      <span id={id} className={field.label} data-required={required}>
        {label}
      </span>
      <button
        type="button"
        className={`${field.box} ${select.trigger}`}
        disabled={disabled}
        aria-haspopup="dialog"
        aria-labelledby={`${id} ${id}-value`}
        aria-describedby={error || hint ? `${id}-note` : undefined}
        data-error={error ? '' : undefined}
        data-disabled={disabled || undefined}
        onClick={() => setOpen(true)}
      >
        {icon && <Icon name={icon} size={18} />}
        <span id={`${id}-value`} className={select.value} data-empty={value ? undefined : ''}>
          {value ?? placeholder}
        </span>
        <Icon name="down" size={18} />
      </button>
      <FieldNote id={`${id}-note`} error={error} hint={hint} />
      <Dialog open={open} onClose={close} title={label}>
        {open && children(close)}
      </Dialog>
    </div>
  )
}
