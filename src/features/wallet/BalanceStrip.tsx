import { useQuery } from '@tanstack/react-query'
import { useEffect, useState } from 'react'
import { isSiteClosed } from '@/core/envelope.ts'
import { useTranslate } from '@/services/language.ts'
import { showAlert } from '@/services/popups.ts'
import { refreshProfile } from '@/services/refreshProfile.ts'
import { SiteError } from '@/services/site.ts'
import { Button } from '@/ui/Button.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { useAction } from '@/ui/useAction.ts'
import { balance, emptyLotteryWallet, lotteryBalance, referralBalance } from './api.ts'
import styles from './BalanceStrip.module.css'
import { Wallet } from './Wallet.tsx'

/** The player's money, below the top bar of every page: the main wallet, and the others behind the arrow. */
export default function BalanceStrip() {
  const t = useTranslate()
  const [open, setOpen] = useState(false)
  const { error } = useQuery(balance)
  useEffect(() => {
    // The site itself says why there is no balance, for example that the account is on hold.
    if (error instanceof SiteError && typeof error.text !== 'string' && !isSiteClosed(error.message))
      void showAlert({ tone: 'warning', body: error.text })
  }, [error])
  // It stands on the screen as long as somebody is signed in: the place to hear news of the player.
  useEffect(() => void refreshProfile(), [])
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

/** What lies with the lottery provider comes back to the main wallet as a whole. */
function LotteryWallet() {
  const t = useTranslate()
  const { data: amount = 0, isFetching } = useQuery(lotteryBalance)
  const { run, busy } = useAction(
    async () => {
      await emptyLotteryWallet()
      void showAlert({ tone: 'success', body: 'Transfer Successfull' })
    },
    undefined,
    'warning'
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
