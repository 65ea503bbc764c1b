import type { CSSProperties } from 'react'
import { useSiteRecord } from '@/services/configuration.ts'
import { colourProps } from '@/theme/colourProps.ts'
import type { Colours } from '@/theme/variables.ts'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Ticker.module.css'

const colours: Colours = { title: 'colorDashBoardWelcomeText', amount: 'colorDashBoardWelcomeIcon' }
const barColours: Colours = {
  ...colours,
  toolbar: ['colorDashBoardWelcomeSectionGradient', 'colorDashBoardWelcomeSectionBg'],
  'on-toolbar': 'colorDashBoardWelcomeText'
}

/** The site's announcement as a running text. It pauses while a finger is on it. */
export function Ticker({ variant = 'bar' }: { variant?: 'bar' | 'low' | 'row' }) {
  const { announcement } = useSiteRecord()
  if (announcement.trim() === '') return null
  // Eight letters per second are easy to read.
  const duration = { '--duration': `${6 + announcement.length / 8}s` } as CSSProperties
  const colourAttributes =
    variant === 'row' ? colourProps('announcement', colours) : colourProps('announcement bar', barColours)
  return (
    <div className={`${styles.ticker} ${styles[variant]}`} {...colourAttributes}>
      <Icon name="announcement" size={18} className={styles.icon} />
      <div dir="auto" className={styles.viewport} style={duration}>
        <div className={styles.texts}>
          <p className={styles.text}>{announcement}</p>
          {/* A second copy follows the first, so that the bar is never empty. */}
          <p className={styles.text} aria-hidden>
            {announcement}
          </p>
        </div>
      </div>
    </div>
  )
}
