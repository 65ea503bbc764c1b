import type { CSSProperties } from 'react'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { Icon } from '@/ui/Icon.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import styles from './ProcessingTimes.module.css'
import { serviceColours } from './serviceColours.ts'

interface Variant {
  layout: 'bars' | 'rings' | 'halfRings'
  /** The text, and the length of the ring or bar in percent. */
  deposit: [time: TextKey, percent: number]
  withdrawal: [time: TextKey, percent: number]
  /** The text below "Withdrawal", if it differs from that of the deposit. */
  withdrawalCaption?: TextKey
  /** In pixels. */
  barHeight?: number
  /** Shows the icons without circles. */
  plainIcons?: true
}

const rings: Variant = { layout: 'rings', deposit: ['1 Mins', 85], withdrawal: ['1 Mins', 50] }
const bars: Variant = { layout: 'bars', deposit: ['1 Mins', 10], withdrawal: ['3 Mins', 40] }

const variants = {
  rings,
  halfRings: { ...bars, layout: 'halfRings' },
  bars: { ...bars, barHeight: 16 },
  slimBars: { ...bars, barHeight: 10 },
  refillBars: { ...bars, withdrawal: ['3 Mins', 30], withdrawalCaption: 'Average Refill Hour', barHeight: 16 },
  bareBars: { ...bars, withdrawal: ['3 Mins', 30], barHeight: 10, plainIcons: true },
  fast: { layout: 'bars', deposit: ['3 Mins', 30], withdrawal: ['1 Mins', 20], barHeight: 8, plainIcons: true }
} satisfies Record<string, Variant>

export type TimesVariant = keyof typeof variants

const sides = [
  { name: 'deposit', title: 'Deposit', icon: 'deposit' },
  { name: 'withdrawal', title: 'WithDrawal', icon: 'withdraw' }
] as const

export function ProcessingTimes({ variant: name }: { variant: TimesVariant }) {
  const t = useTranslate()
  const { layout, plainIcons, barHeight, withdrawalCaption, ...times }: Variant = variants[name]
  return (
    <ul
      {...colourProps('times', serviceColours.times)}
      className={styles[layout]}
      style={{ '--height': `${barHeight}px` } as CSSProperties}
    >
      {sides.map(({ name, title, icon }) => {
        const [time, percent] = times[name]
        return (
          <li key={name} className={styles.side} style={{ '--percent': percent } as CSSProperties}>
            {layout === 'bars' ? (
              plainIcons ? (
                <Icon name={icon} size={32} className={styles.icon} />
              ) : (
                <IconCircle icon={icon} size={56} className={styles.circle} />
              )
            ) : (
              <span className={styles.ring}>{layout === 'rings' && <Icon name={icon} size={28} />}</span>
            )}
            <span>
              <strong className={styles.title}>{t(title)}</strong>
              <span className={styles.caption}>{t((name === 'withdrawal' && withdrawalCaption) || 'AverageTime')}</span>
            </span>
            <span className={styles.time}>{t(time)}</span>
            {layout === 'bars' && <span className={styles.track} />}
          </li>
        )
      })}
    </ul>
  )
}
