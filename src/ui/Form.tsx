import type { ReactNode } from 'react'

/** Leads to the first field that is not right, in forms that are longer than the screen. */
export function showFirstError(): void {
  requestAnimationFrame(() => {
    const wrong = document.querySelector<HTMLElement>('[data-error]')
    const control = wrong?.querySelector<HTMLElement>('input, textarea') ?? wrong
    control?.focus()
  })
}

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
      onSubmit={(event) => {
        event.preventDefault()
        onSubmit()
      }}
    >
      {children}
    </form>
  )
}
