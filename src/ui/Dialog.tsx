import { lazy, type ReactNode, Suspense } from 'react'

const DialogWindow = lazy(() => import('./DialogWindow.tsx'))

export interface DialogProps {
  open: boolean
  onClose: () => void
  title: ReactNode
  children: ReactNode
  /** Buttons that stay in sight while the content scrolls. */
  actions?: ReactNode
}

/** A window over the page, for any content. Messages have `showAlert`. */
export function Dialog(props: DialogProps) {
  return props.open ? (
    <Suspense>
      <DialogWindow {...props} />
    </Suspense>
  ) : null
}
