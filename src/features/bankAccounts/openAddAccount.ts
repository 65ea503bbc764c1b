import { createElement } from 'react'
import type { AccountKind } from '@/core/accountKinds.ts'
import { showDialog } from '@/services/popups.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import type { AddAccountProps } from './AddAccountDialog.tsx'

const dialog: LazyComponent<AddAccountProps> = () => import('./AddAccountDialog.tsx')

let closeLast: ((added: boolean) => void) | undefined

/**
 * Opens the form for a new account in a dialog, and resolves to whether an account was added. Pass a kind if only
 * accounts of that kind are useful.
 */
export const openAddAccount = (kind?: AccountKind): Promise<boolean> =>
  new Promise((resolve) => {
    // After a double tap, a dialog is open already.
    closeLast?.(false)
    const onClose = (added: boolean) => {
      close()
      resolve(added)
    }
    closeLast = onClose
    const close = showDialog(
      createElement(Lazy<AddAccountProps>, { component: dialog, props: { kind, onClose }, placeholder: null })
    )
  })
