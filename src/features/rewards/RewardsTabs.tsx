import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Tabs } from '@/ui/Tabs.tsx'
import gift from './art/gift.svg'

interface Props<Tab extends string> {
  label: string
  value: Tab
  onChange: (tab: Tab) => void
  titles: Record<Tab, TextKey>
  /** The tab with the player's own prizes. */
  own: Tab
}

export function RewardsTabs<Tab extends string>({ label, value, onChange, titles, own }: Props<Tab>) {
  const t = useTranslate()
  return (
    <Tabs
      label={label}
      value={value}
      onChange={onChange}
      items={(Object.keys(titles) as Tab[]).map((tab) => ({
        value: tab,
        label: (
          <>
            {tab === own && <img src={gift} alt="" width={20} height={20} />}
            {t(titles[tab])}
          </>
        )
      }))}
    />
  )
}
