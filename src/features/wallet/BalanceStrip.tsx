import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showAlert, showAlertOnce } from '@/services/popups.ts'
import { profile } from '@/services/profile.ts'
import { queryClient } from '@/services/queryClient.ts'
import { SiteError } from '@/services/siteErrors.ts'
import { Button } from '@/ui/Button.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { useAction } from '@/ui/useAction.ts'
import { balance, emptyLotteryWallet, lotteryBalance, referralBalance } from './api.ts'
import styles from './BalanceStrip.module.css'
import { Wallet } from './Wallet.tsx'

/** Stands below the top bar. The button with the arrow shows the other wallets. */
export default function BalanceStrip() {
  const t = useTranslate()
  const [open, setOpen] = useState(false)
  const { error } = useQuery(balance)
  useEffect(() => {
    // For example, the account is on hold.
    if (error instanceof SiteError && error.isFromSite) showAlertOnce({ tone: 'warning', body: error.text })
  }, [error])
  // The strip appears at each start and sign-in, so this keeps the profile up to date.
  useEffect(() => void queryClient.prefetchQuery({ ...profile, staleTime: 30_000 }), [])
  return (
    <section className={styles.strip} aria-label={t('Wallets')}>
      <div className={styles.main}>
        <Wallet label={t('WalletBalance2')} wallet={balance} />
        <IconButton
          icon={open ? 'up' : 'down'}
          size={20}
          label={t('All wallets')}
          aria-expanded={open}
          onClick={() => setOpen(!open)}
        />
      </div>
      {open && (
        <div className={styles.others}>
          <Wallet label={t('ReferralWallet')} wallet={referralBalance} />
          <LotteryWallet />
        </div>
      )}
    </section>
  )
}

/** The money in this wallet can only be moved as a whole. */
function LotteryWallet() {
  const t = useTranslate()
  const { data: amount = 0, isFetching } = useQuery(lotteryBalance)
  const { run, busy } = useAction(
    async () => {
      await emptyLotteryWallet()
      void showAlert({ tone: 'success', body: 'Transfer Successfull' })
    },
    undefined,
    { tone: 'warning' }
  )
  return (
    <>
      <Wallet label={`${t('Lottery wallet')} (HKB)`} wallet={lotteryBalance} />
      <Button variant="secondary" busy={busy} disabled={amount <= 0 || isFetching} onClick={() => void run()}>
        {t('Move to main wallet')}
      </Button>
    </>
  )
}
