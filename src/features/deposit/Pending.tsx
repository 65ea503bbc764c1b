import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { date } from '@/core/read.ts'
import { refreshBalance } from '@/features/wallet/api.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/notices.ts'
import { coloursFor } from '@/theme/screens.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Disc } from '@/ui/Disc.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import { Moment } from '@/ui/Moment.tsx'
import { Status } from '@/ui/Status.tsx'
import { useAction } from '@/ui/useAction.ts'
import styles from './Pending.module.css'
import { type PendingDeposit, pendingDeposit } from './pendingDeposit.ts'

/** A deposit on which the site has not decided yet. */
export function Pending({ deposit }: { deposit: PendingDeposit }) {
  const t = useTranslate()
  const { refetch } = useQuery(pendingDeposit)
  const { run, busy } = useAction(async () => {
    const { data, error } = await refetch()
    if (error) throw error
    if (data?.id === deposit.id) void showAlert({ tone: 'info', body: 'transactionPendingMessage' })
  })
  return (
    <div {...coloursFor('pendingDeposit')}>
      <section className={`plate ${styles.pending}`}>
        <header className={styles.header}>
          <Disc icon="deposit" size={60} />
          <h2>{t('transcationPendingScreenHeader')}</h2>
        </header>
        <Facts>
          <Fact label={t('transId')}>{deposit.id}</Fact>
          <Fact label={t('tangalDeposit')}>
            <Moment value={deposit.time} />
          </Fact>
          <Fact label={t('depositAmount')}>
            <Amount value={deposit.amount} currency />
          </Fact>
          <Fact label={t('status')}>
            <Status tone="warning">{t('inProgress')}</Status>
          </Fact>
        </Facts>
        <Button busy={busy} onClick={() => void run()}>
          {t('refresh')}
        </Button>
      </section>
    </div>
  )
}

/** The site has decided while the player was looking. Only the history tells how. */
export function Decided({ deposit }: { deposit: PendingDeposit }) {
  const t = useTranslate()
  // It may be in the wallet now.
  useEffect(() => void refreshBalance(), [])
  const showHistory = () => {
    const now = new Date()
    const from = date(deposit.time) ?? now
    openPage('history', {
      kind: 'transactions',
      from: from.toISOString(),
      to: now.toISOString(),
      asked: now.getTime()
    })
  }
  return (
    <section className={`plate ${styles.decided}`} role="status">
      <p>{t('The site has decided on your deposit {id}.', { id: deposit.id })}</p>
      <Button look="quiet" onClick={showHistory}>
        {t('See how it went')}
      </Button>
    </section>
  )
}
