import { useQuery } from '@tanstack/react-query'
import type { AccountKind } from '@/core/accountKinds.ts'
import { useTranslate } from '@/services/language.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { AddAccountForm } from './AddAccountForm.tsx'
import { accountForm } from './api.ts'

export interface AddAccountProps {
  /** The only kind of account that can be added; absent for all kinds. */
  kind?: AccountKind
  onClose: (added: boolean) => void
}

export default function AddAccountDialog({ kind: only, onClose }: AddAccountProps) {
  const t = useTranslate()
  const cancel = () => onClose(false)
  return (
    <Dialog open title={t('Add account')} onClose={cancel} colours="addAccount">
      <QueryContent query={useQuery(accountForm)}>
        {({ kinds, ...offered }) => (
          <AddAccountForm
            offered={{ ...offered, kinds: kinds.filter(({ kind }) => !only || kind === only) }}
            onAdded={() => onClose(true)}
            onCancel={cancel}
          />
        )}
      </QueryContent>
    </Dialog>
  )
}
