import type { ReactNode } from 'react'
import { type ColouredScreen, coloursFor } from '@/theme/screenColours.ts'

interface Props {
  /** Whose colours it wears, where it is all there is on a page. */
  colours?: ColouredScreen
  className?: string
  onSubmit: () => void
  /** Only the button sends it then; the keyboard's own key puts the keyboard away. */
  movesMoney?: boolean
  children: ReactNode
}

/** Where the keyboard's "next" leads. To the phone's browser it is an Enter like any other, which would send the form. */
function fieldAfter(field: HTMLInputElement): HTMLElement | undefined {
  if (field.enterKeyHint !== 'next') return undefined
  const writable = ':is(input, textarea):read-write:not([aria-hidden])'
  const fields = [...(field.form?.querySelectorAll<HTMLElement>(writable) ?? [])]
  return fields[fields.indexOf(field) + 1]
}

/** Fields that are sent together, by the button or the keyboard's own key. Their rules are the app's, not the browser's. */
export function Form({ colours, className, onSubmit, movesMoney = false, children }: Props) {
  return (
    <form
      className={className}
      {...coloursFor(colours)}
      noValidate
      // A field that is left says what is wrong with it, and would push the button away from under the finger.
      onMouseDown={(event) => {
        if ((event.target as Element).closest('[type=submit]')) event.preventDefault()
      }}
      onSubmit={(event) => {
        event.preventDefault()
        onSubmit()
      }}
      onKeyDown={(event) => {
        const { key, target } = event
        if (key !== 'Enter' || !(target instanceof HTMLInputElement)) return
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

/** Brings the first field that is wrong into sight, for forms longer than the screen: `onSubmitInvalid: showFirstError`. */
export function showFirstError(): void {
  const form = document.activeElement?.closest('form') ?? document
  requestAnimationFrame(() => {
    const wrong = form.querySelector('[data-error]')
    wrong?.scrollIntoView({ block: 'center' })
    const control = wrong?.matches('button') ? wrong : wrong?.querySelector('input, textarea, button')
    if (control instanceof HTMLElement) control.focus({ preventScroll: true })
  })
}
