import { amount, formatAmount } from '@/core/money.ts'
import { useHomeData } from '@/features/home/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Disc } from '@/ui/Disc.tsx'
import panel from './panel.module.css'
import styles from './SiteCounters.module.css'

/** How lively the site is: its players, their bets, and how many of them are here now. */
export function SiteCounters() {
  const t = useTranslate()
  const home = useHomeData()
  if (!home?.totalUsers || !home.totalDeposit) return null
  const users = amount(home.totalUsers)
  const counters = [
    { icon: 'referral', label: 'Users', count: formatAmount(users) },
    { icon: 'deposit', label: 'Total bets', count: formatAmount(amount(home.totalDeposit)) },
    { icon: 'player', label: 'Online', count: formatAmount(Math.round((users * 3) / 10)) }
  ] as const
  return (
    <dl className={`${styles.counters} ${panel.panel}`}>
      {counters.map(({ icon, label, count }) => (
        <div key={label} className={styles.counter}>
          <Disc icon={icon} className={styles.icon} />
          <dt className={styles.label}>{t(label)}</dt>
          {/* A long one is written smaller, so that it stays whole. */}
          <dd className={styles.value} style={{ fontSize: `min(1em, ${180 / count.length}px)` }}>
            {count}
          </dd>
        </div>
      ))}
    </dl>
  )
}
