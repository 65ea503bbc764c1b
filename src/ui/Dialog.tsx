import type { ReactNode } from 'react'
import { Lazy } from './Lazy.tsx'

const dialogWindow = () => import('./DialogWindow.tsx')

export interface DialogProps {
  onClose: () => void
  title: ReactNode
  children: ReactNode
  /** Buttons that stay in sight while the content scrolls. */
  actions?: ReactNode
  className?: string
}

/** A window over the page, for any content. Messages have `showAlert`. */
export function Dialog({ open, ...props }: DialogProps & { open: boolean }) {
  return open && <Lazy of={dialogWindow} props={props} placeholder={null} />
}
