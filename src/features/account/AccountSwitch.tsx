import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { Switch } from '@/ui/Switch.tsx'
import { useAction } from '@/ui/useAction.ts'

interface Props {
  label: TextKey
  on: boolean
  save: (on: boolean) => Promise<void>
}

/** A setting that the site stores. The switch moves at once, and back if the request fails. */
export function AccountSwitch({ label, on, save }: Props) {
  const t = useTranslate()
  const [requested, setRequested] = useState(on)
  const { run, busy } = useAction(async (next: boolean) => {
    setRequested(next)
    await save(next)
  })
  return <Switch label={t(label)} checked={busy ? requested : on} busy={busy} onChange={(next) => void run(next)} />
}
