import type { ReactNode } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { shared } from '../shared.ts'
import { GetTickets } from './GetTickets.tsx'
import styles from './HowToWinTab.module.css'

export function HowToWinTab({ onShowPrizes }: { onShowPrizes: () => void }) {
  const t = useTranslate()
  return (
    <>
      <h2 className={styles.title}>{t('rewards_how_to_win_title')}</h2>
      <ol className={styles.steps}>
        <Step title={t('rewards_get_lucky_draw_ticket_by')}>
          <GetTickets />
        </Step>
        <Step title={t('rewards_more_tickets_higher_chances')}>
          <p>{t('rewards_more_tickets_description')}</p>
        </Step>
        <Step title={t('rewards_enter_lucky_draw')}>
          <p>{t('rewards_lucky_draw_auto_join')}</p>
        </Step>
      </ol>
      <Button onClick={onShowPrizes}>{t('rewards_view_your_prizes')}</Button>
      <p className={styles.small}>{t('rewards_ticket_reset_notice')}</p>
    </>
  )
}

const Step = ({ title, children }: { title: string; children: ReactNode }) => (
  <li className={`${shared.panel} ${styles.step}`}>
    <h3>{title}</h3>
    {children}
  </li>
)
