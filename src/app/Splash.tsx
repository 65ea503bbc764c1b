import { useEffect, useState } from 'react'
import { useTranslate } from '../services/language.ts'
import { Spinner } from '../ui/Spinner.tsx'
import { SiteLogo } from './SiteLogo.tsx'
import styles from './Splash.module.css'

/** Stands while the app looks for its site. Every way out of that search ends it. */
export function Splash() {
  const t = useTranslate()
  const [slow, setSlow] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), 5000)
    return () => clearTimeout(timer)
  }, [])
  return (
    <main className={styles.splash}>
      <div className={styles.logo}>
        <SiteLogo />
      </div>
      <Spinner />
      <p className={styles.slow}>{slow && t('Your connection is slow. One moment, please.')}</p>
    </main>
  )
}
