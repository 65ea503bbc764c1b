import type { CSSProperties } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Icon } from '@/ui/Icon.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import styles from './ProcessingTimes.module.css'
import { serviceColours } from './serviceColours.ts'

interface Variant {
  as: 'bars' | 'rings' | 'halfRings'
  /** The time of each, and how far its ring or bar has come, in percent. */
  deposit: [time: TextKey, percent: number]
  withdrawal: [time: TextKey, percent: number]
  /** What is said of the withdrawal, if it is not the same as of the deposit. */
  caption?: TextKey
  /** Of a bar, in pixels. */
  height?: number
  /** The sign stands alone, not on a disc. */
  bare?: true
}

const rings: Variant = { as: 'rings', deposit: ['1 Mins', 85], withdrawal: ['1 Mins', 50] }
const bars: Variant = { as: 'bars', deposit: ['1 Mins', 10], withdrawal: ['3 Mins', 40] }

const variants = {
  rings,
  halfRings: { ...bars, as: 'halfRings' },
  bars: { ...bars, height: 16 },
  slimBars: { ...bars, height: 10 },
  refillBars: { ...bars, withdrawal: ['3 Mins', 30], caption: 'Average Refill Hour', height: 16 },
  bareBars: { ...bars, withdrawal: ['3 Mins', 30], height: 10, bare: true },
  fast: { as: 'bars', deposit: ['3 Mins', 30], withdrawal: ['1 Mins', 20], height: 8, bare: true }
} satisfies Record<string, Variant>

export type TimesVariant = keyof typeof variants

const sides = [
  { name: 'deposit', title: 'Deposit', icon: 'deposit' },
  { name: 'withdrawal', title: 'WithDrawal', icon: 'withdraw' }
] as const

/** How long it takes on average until money has arrived, here and there. */
export function ProcessingTimes({ variant: name }: { variant: TimesVariant }) {
  const t = useTranslate()
  const { as, bare, height, caption, ...variant }: Variant = variants[name]
  return (
    <ul
      {...colourProps('times', serviceColours.times)}
      className={styles[as]}
      style={{ '--height': `${height}px` } as CSSProperties}
    >
      {sides.map(({ name, title, icon }) => {
        const [time, percent] = variant[name]
        return (
          <li key={name} className={styles.side} style={{ '--percent': percent } as CSSProperties}>
            {as === 'bars' ? (
              bare ? (
                <Icon name={icon} size={32} className={styles.sign} />
              ) : (
                <IconCircle icon={icon} size={56} className={styles.disc} />
              )
            ) : (
              <span className={styles.ring}>{as === 'rings' && <Icon name={icon} size={28} />}</span>
            )}
            <span>
              <strong className={styles.title}>{t(title)}</strong>
              <span className={styles.caption}>{t((name === 'withdrawal' && caption) || 'AverageTime')}</span>
            </span>
            <span className={styles.time}>{t(time)}</span>
            {as === 'bars' && <span className={styles.track} />}
          </li>
        )
      })}
    </ul>
  )
}
