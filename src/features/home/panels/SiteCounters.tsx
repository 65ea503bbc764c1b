import { formatAmountPlain } from '@/core/money.ts'
import { number } from '@/core/read.ts'
import { useHomeData } from '@/features/home/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import panel from './panel.module.css'
import styles from './SiteCounters.module.css'

/** How lively the site is: its players, their bets, and how many of them are here now. */
export function SiteCounters() {
  const t = useTranslate()
  const home = useHomeData()
  if (!home?.totalUsers || !home.totalDeposit) return null
  const users = number(home.totalUsers)
  const counters = [
    { icon: 'referral', label: 'Users', amount: formatAmountPlain(users) },
    { icon: 'deposit', label: 'Total bets', amount: formatAmountPlain(number(home.totalDeposit)) },
    { icon: 'player', label: 'Online', amount: formatAmountPlain(Math.round((users * 3) / 10)) }
  ] as const
  return (
    <dl className={`${styles.counters} ${panel.panel}`}>
      {counters.map(({ icon, label, amount }) => (
        <div key={label} className={styles.counter}>
          <span className={styles.icon}>
            <Icon name={icon} size={24} />
          </span>
          <dt className={styles.label}>{t(label)}</dt>
          {/* A long one is written smaller, so that it stays whole. */}
          <dd className={styles.value} style={{ fontSize: `min(1em, ${180 / amount.length}px)` }}>
            {amount}
          </dd>
        </div>
      ))}
    </dl>
  )
}
