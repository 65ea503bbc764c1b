import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Switch } from '@/ui/Switch.tsx'
import { useAction } from '@/ui/useAction.ts'

interface Props {
  label: TextKey
  on: boolean
  /** Tells the site. */
  change: (on: boolean) => Promise<void>
}

/** A choice that the site keeps for the player. It moves at once, and back when the site refuses. */
export function AccountSwitch({ label, on, change }: Props) {
  const t = useTranslate()
  const [wanted, setWanted] = useState(on)
  const { run, busy } = useAction(async (next: boolean) => {
    setWanted(next)
    await change(next)
  })
  return <Switch label={t(label)} checked={busy ? wanted : on} busy={busy} onChange={(next) => void run(next)} />
}
