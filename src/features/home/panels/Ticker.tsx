import type { CSSProperties } from 'react'
import { useSite } from '@/services/configuration.ts'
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

/** What the site has to tell, running across a bar, high or low, or on the page. It waits while a finger lies on it. */
export function Ticker({ variant = 'bar' }: { variant?: 'bar' | 'low' | 'row' }) {
  const { announcement } = useSite()
  if (announcement.trim() === '') return null
  // Eight letters a second can be read in passing.
  const round = { '--round': `${6 + announcement.length / 8}s` } as CSSProperties
  const worn = variant === 'row' ? colourProps('announcement', colours) : colourProps('announcement bar', barColours)
  return (
    <div className={`${styles.ticker} ${styles[variant]}`} {...worn}>
      <Icon name="announcement" size={18} className={styles.sign} />
      <div dir="auto" className={styles.window} style={round}>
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
