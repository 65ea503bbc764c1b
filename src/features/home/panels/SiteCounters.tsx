import { amount, formatAmount } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { useHomeData } from '../api.ts'
import styles from './SiteCounters.module.css'
import { serviceColours } from './serviceColours.ts'

/** All three of them, all but only if the site knows both of its numbers, or the players alone. */
export type Counters = 'all' | 'allKnown' | 'users'

/** Stands for the number of players of a site that does not say it. */
const usualUsers = 68_465

const isNumber = (text: string) => !Number.isNaN(amount(text, Number.NaN))

/** How lively the site is: its players, their bets, and how many of the players are online. */
export function SiteCounters({ counters }: { counters: Counters }) {
  const t = useTranslate()
  const home = useHomeData()
  if (!home) return null
  const { totalUsers, totalDeposit } = home
  if (counters !== 'all' && !isNumber(totalUsers)) return null
  if (counters === 'allKnown' && !isNumber(totalDeposit)) return null
  const all = [
    { icon: 'referral', label: 'Users', count: totalUsers },
    { icon: 'deposit', label: 'Total bets', count: totalDeposit },
    { icon: 'player', label: 'Online', count: Math.round((amount(totalUsers, usualUsers) * 3) / 10) }
  ] as const
  const shown = counters === 'users' ? all.slice(0, 1) : all
  return (
    <ul {...colourProps('counters', serviceColours.counters)} className={styles.counters}>
      {shown.map(({ icon, label, count }) => {
        const text = isNumber(String(count)) ? formatAmount(amount(count)) : ''
        return (
          <li key={label} className={styles.counter}>
            <IconCircle icon={icon} className={styles.disc} />
            {/* A long one is written smaller, so that it stays whole. */}
            <strong className={styles.value} style={{ fontSize: `min(1em, ${180 / Math.max(1, text.length)}px)` }}>
              {text}
            </strong>
            <span className={styles.label}>{t(label)}</span>
          </li>
        )
      })}
    </ul>
  )
}
