import { useSite } from '../../../services/configuration.ts'
import { Icon } from '../../../ui/Icon.tsx'
import { Marquee } from './Marquee.tsx'
import styles from './Ticker.module.css'

/** What the site has to tell, running across a bar, or on the page itself. */
export function Ticker({ look = 'bar' }: { look?: 'bar' | 'row' }) {
  const { announcement } = useSite()
  if (announcement.trim() === '') return null
  return (
    <div className={`${styles.ticker} ${styles[look]}`}>
      <Icon name="announcement" size={18} />
      {/* Eight letters a second can be read in passing. */}
      <Marquee seconds={6 + announcement.length / 8}>
        <p className={styles.text}>{announcement}</p>
      </Marquee>
    </div>
  )
}
