import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useTranslate } from '@/services/language.ts'
import { showAlertOnce } from '@/services/popups.ts'
import { fallbackMessage, SiteError } from '@/services/siteErrors.ts'
import { Amount } from '@/ui/Amount.tsx'
import { fitToParent } from '@/ui/fitToParent.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import { Spinner } from '@/ui/Spinner.tsx'
import { isHandled, useAction } from '@/ui/useAction.ts'
import { balance, referralBalance } from './api.ts'
import styles from './Wallet.module.css'

interface Props {
  label: string
  wallet: typeof balance
}

/** The balance of the main wallet is rounded down to a whole number. */
export function Balance({ wallet }: Pick<Props, 'wallet'>) {
  const { data, error } = useQuery(wallet)
  useEffect(() => {
    if (wallet !== referralBalance || !(error instanceof SiteError) || isHandled(error) || error.status === 0) return
    showAlertOnce({ tone: 'warning', body: error.isUnexplained ? 'Unable to get Balance Now...' : error.text })
  }, [wallet, error])
  return <Amount value={wallet === balance && data ? Math.trunc(data) : data} cents currency />
}

export function Wallet({ label, wallet }: Props) {
  const t = useTranslate()
  const { isFetching, refetch } = useQuery(wallet)
  const refresh = async () => {
    const { error } = await refetch()
    if (error) throw error
  }
  const { run } = useAction(() => refresh().catch(fallbackMessage('Unable to get Balance Now...')), undefined, {
    tone: 'warning'
  })
  return (
    <div className={styles.wallet}>
      <div className={styles.content}>
        <span className={styles.label}>{label}</span>
        <strong ref={fitToParent} className={styles.amount}>
          <Balance wallet={wallet} />
        </strong>
      </div>
      {isFetching ? (
        <span className={styles.spinner}>
          <Spinner size={18} />
        </span>
      ) : (
        <IconButton
          icon="refresh"
          size={18}
          label={t('Refresh {wallet}', { wallet: label })}
          onClick={() => void run()}
        />
      )}
    </div>
  )
}
