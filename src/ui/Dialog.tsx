import type { ReactNode } from 'react'
import type { ColouredScreen } from '@/theme/screenColours.ts'
import { Lazy } from './Lazy.tsx'

const dialogWindow = () => import('./DialogContent.tsx')

export interface DialogProps {
  onClose: () => void
  title: ReactNode
  children: ReactNode
  /** Buttons that stay in sight while the content scrolls. */
  actions?: ReactNode
  /** Whose colours it wears, where a look has its own for it. */
  colours?: ColouredScreen
  className?: string
}

/** A window over the page, for any content. Messages have `showAlert`. */
export function Dialog({ open, ...props }: DialogProps & { open: boolean }) {
  return open && <Lazy component={dialogWindow} props={props} placeholder={null} />
}
