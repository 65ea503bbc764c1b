import { createElement } from 'react'
import { showWindow } from '@/services/notices.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import type { AddAccountProps } from './AddAccountDialog.tsx'

const dialog: LazyComponent<AddAccountProps> = () => import('./AddAccountDialog.tsx')

let closeLast: ((added: boolean) => void) | undefined

/**
 * Lets the player add a bank account or an e-wallet over the page that is there, and tells whether that was done. All
 * queries are asked anew then, so that a list of accounts has the new one by itself.
 */
export const openAddAccount = (): Promise<boolean> =>
  new Promise((resolve) => {
    // After a double tap there is one.
    closeLast?.(false)
    const onClose = (added: boolean) => {
      close()
      resolve(added)
    }
    closeLast = onClose
    const close = showWindow(
      createElement(Lazy<AddAccountProps>, { of: dialog, props: { onClose }, placeholder: null })
    )
  })
