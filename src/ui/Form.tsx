import type { ReactNode } from 'react'
import { type ColouredScreen, coloursFor } from '@/theme/screenColours.ts'

interface Props {
  /** The screen in the theme whose colours apply to the form. */
  colours?: ColouredScreen
  className?: string
  onSubmit: () => void
  /** Enter does not send the form but closes the keyboard, so that nobody sends money by accident. */
  movesMoney?: boolean
  children: ReactNode
}

/** The field to focus after the "next" key. The browser treats that key as Enter, which would send the form. */
function fieldAfter(field: HTMLInputElement): HTMLElement | undefined {
  if (field.enterKeyHint !== 'next') return undefined
  const writable = ':is(input, textarea):read-write:not([aria-hidden])'
  const fields = [...(field.form?.querySelectorAll<HTMLElement>(writable) ?? [])]
  return fields[fields.indexOf(field) + 1]
}

/** The browser's own validation is off: `useAppForm` validates the fields. */
export function Form({ colours, className, onSubmit, movesMoney = false, children }: Props) {
  return (
    <form
      className={className}
      {...coloursFor(colours)}
      noValidate
      // A tap on the button must not take the focus from a field: its error would appear and move the button away.
      onMouseDown={(event) => {
        if ((event.target as Element).closest('[type=submit]')) event.preventDefault()
      }}
      onSubmit={(event) => {
        event.preventDefault()
        // When the amount field loses the focus, it shows the amount that is sent, without decimals.
        if (movesMoney && document.activeElement instanceof HTMLInputElement) document.activeElement.blur()
        onSubmit()
      }}
      onKeyDown={(event) => {
        const { key, target } = event
        // A field can have an action of its own for the key. It keeps the focus, so that the player can correct the text.
        if (key !== 'Enter' || !(target instanceof HTMLInputElement) || event.defaultPrevented) return
        const next = fieldAfter(target)
        if (!next && !movesMoney) return
        event.preventDefault()
        if (next) next.focus()
        else target.blur()
      }}
    >
      {children}
    </form>
  )
}

/** Focuses the first field with an error. For forms longer than the screen: `onSubmitInvalid: showFirstError`. */
export function showFirstError(): void {
  const form = document.activeElement?.closest('form') ?? document
  requestAnimationFrame(() => {
    const invalid = form.querySelector('[data-error]')
    invalid?.scrollIntoView({ block: 'center' })
    const control = invalid?.matches('button') ? invalid : invalid?.querySelector('input, textarea, button')
    if (control instanceof HTMLElement) control.focus({ preventScroll: true })
  })
}
