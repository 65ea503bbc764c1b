import type { ReactNode } from 'react'

interface Props {
  className?: string
  onSubmit: () => void
  children: ReactNode
}

/** In a form longer than the screen the player would look for what is wrong. */
export const showFirstError = (): void =>
  void requestAnimationFrame(() =>
    document
      .querySelector('form :is([data-error], [role=alert])')
      ?.scrollIntoView({ block: 'center', behavior: 'smooth' })
  )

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
