import type { ReactNode } from 'react'
import type { ColouredScreen } from '@/theme/screenColours.ts'
import { Lazy } from './Lazy.tsx'

const dialogContent = () => import('./DialogContent.tsx')

export interface DialogProps {
  onClose: () => void
  title: ReactNode
  children: ReactNode
  /** Buttons below the content, which stay in view while the content scrolls. */
  actions?: ReactNode
  /** The screen in the theme whose colours apply to the dialog. */
  colours?: ColouredScreen
  className?: string
}

/** For any content. For a short message, use `showAlert`. */
export function Dialog({ open, ...props }: DialogProps & { open: boolean }) {
  return open && <Lazy component={dialogContent} props={props} placeholder={null} />
}
