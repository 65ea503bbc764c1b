import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { Dialog } from '@/ui/Dialog.tsx'
import { Loadable } from '@/ui/Loadable.tsx'
import { accountForm } from './api.ts'
import { NewAccount } from './NewAccount.tsx'

export interface AddAccountProps {
  onClose: (added: boolean) => void
}

export default function AddAccountDialog({ onClose }: AddAccountProps) {
  const t = useTranslate()
  const cancel = () => onClose(false)
  return (
    <Dialog open title={t('Add account')} onClose={cancel} colours="addAccount">
      <Loadable query={useQuery(accountForm)}>
        {(offered) => <NewAccount offered={offered} onAdded={() => onClose(true)} onCancel={cancel} />}
      </Loadable>
    </Dialog>
  )
}
