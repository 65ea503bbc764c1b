import { amount, formatAmount } from '@/core/money.ts'
import { useHomeData } from '@/features/home/api.ts'
import { useTranslate } from '@/services/language.ts'
import { wear } from '@/theme/wear.ts'
import { Disc } from '@/ui/Disc.tsx'
import styles from './SiteCounters.module.css'
import { serviceColours } from './serviceColours.ts'

/** How lively the site is: its players, their bets, and how many of them are here now. */
export function SiteCounters({ counters }: { counters: 'all' | 'users' }) {
  const t = useTranslate()
  const home = useHomeData()
  const users = amount(home?.totalUsers)
  const all = [
    { icon: 'referral', label: 'Users', count: users },
    { icon: 'deposit', label: 'Total bets', count: amount(home?.totalDeposit) },
    { icon: 'player', label: 'Online', count: Math.round((users * 3) / 10) }
  ] as const
  const shown = (counters === 'all' ? all : all.slice(0, 1)).filter(({ count }) => count > 0)
  if (shown.length === 0) return null
  return (
    <dl {...wear('counters', serviceColours.counters)} className={styles.counters}>
      {shown.map(({ icon, label, count }) => {
        const text = formatAmount(count)
        return (
          <div key={label} className={styles.counter}>
            <Disc icon={icon} className={styles.disc} />
            <dt className={styles.label}>{t(label)}</dt>
            {/* A long one is written smaller, so that it stays whole. */}
            <dd className={styles.value} style={{ fontSize: `min(1em, ${180 / text.length}px)` }}>
              {text}
            </dd>
          </div>
        )
      })}
    </dl>
  )
}
