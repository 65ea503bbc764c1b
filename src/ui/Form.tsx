import type { ReactNode } from 'react'
import type { ScreenColours } from '@/theme/screens.ts'

interface Props {
  /** Whose colours it wears, where it is all there is on a page. */
  colours?: ScreenColours
  className?: string
  onSubmit: () => void
  children: ReactNode
}

/** Fields that are sent together, by the button or the keyboard's own key. Their rules are the app's, not the browser's. */
export function Form({ colours, className, onSubmit, children }: Props) {
  return (
    <form
      className={className}
      data-colours={colours}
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
