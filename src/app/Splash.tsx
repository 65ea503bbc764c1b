import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { SiteLogo } from './SiteLogo.tsx'

/** Continues the splash of `index.html`, which shows before any script runs. The styles are there too. */
export function Splash() {
  const t = useTranslate()
  const [slow, setSlow] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 4000)
    return () => clearTimeout(timer)
  }, [])
  return (
    <main className="splash">
      <SiteLogo />
      <i role="status" aria-label={t('Loading')} />
      <p>{slow && t('Your connection is slow. One moment, please.')}</p>
    </main>
  )
}
