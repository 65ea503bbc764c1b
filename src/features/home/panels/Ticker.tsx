import type { CSSProperties } from 'react'
import { useSite } from '@/services/configuration.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Ticker.module.css'

/** What the site has to tell, running across a bar, or on the page itself. It waits while a finger lies on it. */
export function Ticker({ look = 'bar' }: { look?: 'bar' | 'row' }) {
  const { announcement } = useSite()
  if (announcement.trim() === '') return null
  // Eight letters a second can be read in passing.
  const round = { '--round': `${6 + announcement.length / 8}s` } as CSSProperties
  return (
    <div className={`${styles.ticker} ${styles[look]}`}>
      <Icon name="announcement" size={18} />
      <div className={styles.window} style={round}>
        <div className={styles.texts}>
          <p className={styles.text}>{announcement}</p>
          {/* Follows the first, so that the bar never runs empty. */}
          <p className={styles.text} aria-hidden>
            {announcement}
          </p>
        </div>
      </div>
    </div>
  )
}
