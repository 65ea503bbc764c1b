import { createElement } from 'react'
import { showDialog } from '@/services/popups.ts'
import { Lazy, type LazyComponent } from '@/ui/Lazy.tsx'
import type { AddAccountProps } from './AddAccountDialog.tsx'
import type { Method } from './bankAccountRules.ts'

const dialog: LazyComponent<AddAccountProps> = () => import('./AddAccountDialog.tsx')

let closeLast: ((added: boolean) => void) | undefined

/**
 * Opens the form for a new account in a dialog, and resolves to whether an account was added. Pass a method if only that
 * kind of account is useful. All queries are fetched again afterwards, so that lists of accounts show the new one.
 */
export const openAddAccount = (method?: Method): Promise<boolean> =>
  new Promise((resolve) => {
    // After a double tap, a dialog is open already.
    closeLast?.(false)
    const onClose = (added: boolean) => {
      close()
      resolve(added)
    }
    closeLast = onClose
    const close = showDialog(
      createElement(Lazy<AddAccountProps>, { component: dialog, props: { method, onClose }, placeholder: null })
    )
  })
