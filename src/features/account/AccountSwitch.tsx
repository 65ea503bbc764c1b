import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { profile } from '@/services/profile.ts'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { LoadingSwitch, Switch } from '@/ui/Switch.tsx'
import { useAction } from '@/ui/useAction.ts'

interface Props {
  label: TextKey
  on: boolean
  save: (on: boolean) => Promise<void>
}

/**
 * A setting that the site stores. The switch moves at once, and back if the request fails. If the site has not confirmed a
 * change, the position is unknown until the profile has loaded again.
 */
export function AccountSwitch({ label, on, save }: Props) {
  const t = useTranslate()
  const [requested, setRequested] = useState(on)
  const { run, busy } = useAction(async (next: boolean) => {
    setRequested(next)
    await save(next)
  })
  return (
    <QueryContent query={useQuery(profile)} placeholder={<LoadingSwitch label={t(label)} />} errorTitle={label}>
      {() => (
        <Switch label={t(label)} checked={busy ? requested : on} busy={busy} onChange={(next) => void run(next)} />
      )}
    </QueryContent>
  )
}
