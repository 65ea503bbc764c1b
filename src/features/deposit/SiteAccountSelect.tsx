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

/** The way from one account of the site to another of its kind. */
export function SiteAccountSelect({ account, disabled, onChange }: Props) {
  const t = useTranslate()
  const { data } = useQuery(fundsState)
  const others = siteAccounts(data?.json ?? {}).filter(({ kind, id }) => kind === account.kind && id !== account.id)
  if (others.length === 0) return null
  return (
    <Select
      label={t('bankSectionHeader')}
      value={account.id}
      disabled={disabled}
      onChange={(id) => id !== account.id && onChange(id)}
      options={[account, ...others].map(({ id, name, holder, offline }) => ({
        value: id,
        label: holder ? `${name} - ${holder}` : name,
        note: offline ? t('Offline') : undefined
      }))}
    />
  )
}
