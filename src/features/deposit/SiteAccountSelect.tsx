import { useQuery } from '@tanstack/react-query'
import { fundsState } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Select } from '@/ui/Select.tsx'
import { type SiteAccount, siteAccounts } from './siteAccounts.ts'

interface Props {
  account: SiteAccount
  disabled: boolean
  onChange: (id: string) => void
}

/** Switches to another account of the same kind. */
export function SiteAccountSelect({ account, disabled, onChange }: Props) {
  const t = useTranslate()
  const { data } = useQuery(fundsState)
  const accounts = siteAccounts(data?.json ?? {}).filter(({ kind }) => kind === account.kind)
  if (accounts.every(({ id }) => id === account.id)) return null
  return (
    <Select
      label={t('bankSectionHeader')}
      value={account.id}
      disabled={disabled}
      onChange={(id) => id !== account.id && onChange(id)}
      options={accounts.map(({ id, name, holder, offline }) => ({
        value: id,
        label: holder ? `${name} - ${holder}` : name,
        note: offline ? t('Offline') : undefined
      }))}
    />
  )
}
