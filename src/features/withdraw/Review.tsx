import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import type { Withdrawal } from './api.ts'
import type { WithdrawalInfo } from './withdrawalInfo.ts'

interface Props {
  withdrawal: Withdrawal
  info: WithdrawalInfo
  busy: boolean
  onConfirm: (withdrawal: Withdrawal) => void
  onClose: () => void
}

/** Shows exactly what will be sent: money that goes to the wrong account does not come back. */
export function Review({ withdrawal, info, busy, onConfirm, onClose }: Props) {
  const t = useTranslate()
  return (
    <Dialog
      open
      onClose={onClose}
      title={t('Check your withdrawal')}
      actions={
        <>
          <Button variant="secondary" disabled={busy} onClick={onClose}>
            {t('cancel')}
          </Button>
          <Button busy={busy} onClick={() => onConfirm(withdrawal)}>
            {t('MenuWithdraw')}
          </Button>
        </>
      }
    >
      <DetailList>
        <Detail label={t('TotalValue')}>
          <Amount value={Number(withdrawal.amount)} currency />
        </Detail>
        <Detail label={t('Withdraw from')}>
          {t(withdrawal.wallet_type === 'game' ? 'WalletBalance2' : 'ReferralWallet')}
        </Detail>
        <Target withdrawal={withdrawal} info={info} />
      </DetailList>
    </Dialog>
  )
}

function Target({ withdrawal, info }: Pick<Props, 'withdrawal' | 'info'>) {
  const t = useTranslate()
  if (withdrawal.withdrawType === 'coin2pay') {
    const { crypto_token, crypto_network, crypto_address } = withdrawal
    const network = info.coins
      .find(({ name }) => name === crypto_token)
      ?.networks.find(({ name }) => name === crypto_network)
    return (
      <>
        <Detail label={t('Token')}>{crypto_token}</Detail>
        <Detail label={t('Network')}>{network?.label}</Detail>
        <Detail label={t('Wallet Address')}>{crypto_address}</Detail>
        {network && network.rate > 0 && (
          <Detail label={t('Rate')}>
            1 {crypto_token} = <Amount value={network.rate} rate currency />
          </Detail>
        )}
      </>
    )
  }
  const account =
    withdrawal.withdrawType === 'new'
      ? { bank: withdrawal.new_bank, number: withdrawal.acc_no }
      : info.accounts.find(({ id }) => id === withdrawal.user_acc_id)
  return (
    <>
      <Detail label={t('Withdraw to')}>{account?.bank}</Detail>
      <Detail label={t('BankAccountNumber')}>{account?.number}</Detail>
      <Detail label={t('FullNameMandatory')}>{withdrawal.acc_name}</Detail>
    </>
  )
}
