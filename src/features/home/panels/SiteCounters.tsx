import { formatAmount, limit } from '@/core/money.ts'
import { useTranslate } from '@/services/language.ts'
import { colourProps } from '@/theme/colourProps.ts'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { useHomeData } from '../api.ts'
import styles from './SiteCounters.module.css'
import { serviceColours } from './serviceColours.ts'

/** `all` shows all three, `allKnown` too but only if the site has sent both of its numbers, and `users` only the first. */
export type Counters = 'all' | 'allKnown' | 'users'

/** For sites that do not send their number of players. */
const defaultUsers = 68_465

export function SiteCounters({ counters }: { counters: Counters }) {
  const t = useTranslate()
  const home = useHomeData()
  if (!home) return null
  const { totalUsers, totalDeposit } = home
  if (counters !== 'all' && limit(totalUsers) === undefined) return null
  if (counters === 'allKnown' && limit(totalDeposit) === undefined) return null
  const all = [
    { icon: 'referral', label: 'Users', count: totalUsers },
    { icon: 'deposit', label: 'Total bets', count: totalDeposit },
    // The site does not send this number. The app shows 30% of all players.
    { icon: 'player', label: 'Online', count: Math.round(((limit(totalUsers) ?? defaultUsers) * 3) / 10) }
  ] as const
  const shown = counters === 'users' ? all.slice(0, 1) : all
  return (
    <ul {...colourProps('counters', serviceColours.counters)} className={styles.counters}>
      {shown.map(({ icon, label, count }) => {
        const known = limit(count)
        const text = known === undefined ? '' : formatAmount(known)
        return (
          <li key={label} className={styles.counter}>
            <IconCircle icon={icon} className={styles.circle} />
            {/* A long number gets a smaller font, so that it is not cut off. */}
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
