import type { ReactNode } from 'react'

interface Props {
  className?: string
  onSubmit: () => void
  children: ReactNode
}

/** Fields that are sent together, by the button or the keyboard's own key. Their rules are the app's, not the browser's. */
export function Form({ className, onSubmit, children }: Props) {
  return (
    <form
      className={className}
      noValidate
      // A field that is left says what is wrong with it, and would push the button away from under the finger.
      onMouseDown={(event) => {
        if ((event.target as Element).closest('[type=submit]')) event.preventDefault()
      }}
      onSubmit={(event) => {
        event.preventDefault()
        onSubmit()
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
