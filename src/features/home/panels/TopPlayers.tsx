import { useHomeData } from '@/features/home/api.ts'
import { useTranslate } from '@/services/language.ts'
import { Icon } from '@/ui/Icon.tsx'
import { LastTransactions } from './LastTransactions.tsx'
import styles from './TopPlayers.module.css'

/** A board of those who have just won, and of those who have just paid in. */
export function TopPlayers() {
  const t = useTranslate()
  const home = useHomeData()
  if (!home || home.lastWithdrawals.length + home.lastDeposits.length === 0) return null
  return (
    <section className={styles.board}>
      <h2 className={styles.title}>
        <Icon name="winner" size={30} />
        {t('Top Players')}
      </h2>
      <LastTransactions look="board" />
    </section>
  )
}
