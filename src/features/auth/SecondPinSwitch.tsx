import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Switch } from '@/ui/Switch.tsx'
import { useAction } from '@/ui/useAction.ts'
import { switchSecondPin } from './api.ts'

/** Whether the site asks for a second PIN at sign-in. It moves at once, and back when the site refuses. */
export function SecondPinSwitch({ on }: { on: boolean }) {
  const t = useTranslate()
  const [wanted, setWanted] = useState(on)
  const { run, busy } = useAction(async (next: boolean) => {
    setWanted(next)
    await switchSecondPin(next)
  })
  return <Switch label={t('SecondPin')} checked={busy ? wanted : on} busy={busy} onChange={(next) => void run(next)} />
}
