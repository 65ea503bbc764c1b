import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { date } from '@/core/read.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert } from '@/services/popups.ts'
import { refresh } from '@/services/refresh.ts'
import { coloursFor } from '@/theme/screenColours.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { DateTime } from '@/ui/DateTime.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { IconCircle } from '@/ui/IconCircle.tsx'
import { Status } from '@/ui/Status.tsx'
import { useAction } from '@/ui/useAction.ts'
import styles from './Pending.module.css'
import { type PendingDeposit, pendingDeposit } from './pendingDeposit.ts'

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
      <section className={`card ${styles.pending}`}>
        <header className={styles.header}>
          <IconCircle icon="deposit" size={60} />
          <h2>{t('transcationPendingScreenHeader')}</h2>
        </header>
        <DetailList>
          <Detail label={t('transId')}>{deposit.id}</Detail>
          <Detail label={t('tangalDeposit')}>
            <DateTime value={deposit.time} />
          </Detail>
          <Detail label={t('depositAmount')}>
            <Amount value={deposit.amount} currency />
          </Detail>
          <Detail label={t('status')}>
            <Status tone="warning">{t('inProgress')}</Status>
          </Detail>
        </DetailList>
        <Button busy={busy} onClick={() => void run()}>
          {t('refresh')}
        </Button>
      </section>
    </div>
  )
}

/** Replaces `Pending` when the site has decided. Only the history shows whether the deposit was accepted. */
export function Decided({ deposit }: { deposit: PendingDeposit }) {
  const t = useTranslate()
  // An accepted deposit changes the balance, for example.
  useEffect(() => void refresh(), [])
  const showHistory = () => {
    const now = new Date()
    const from = date(deposit.time) ?? now
    openPage('history', {
      kind: 'transactions',
      from: from.toISOString(),
      to: now.toISOString(),
      requestedAt: now.getTime()
    })
  }
  return (
    <section className={`card ${styles.decided}`} role="status">
      <p>{t('Your deposit {id} has been checked.', { id: deposit.id })}</p>
      <Button variant="secondary" onClick={showHistory}>
        {t('See how it went')}
      </Button>
    </section>
  )
}
