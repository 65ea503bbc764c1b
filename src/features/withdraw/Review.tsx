import { useTranslate } from '@/services/language.ts'
import { Amount } from '@/ui/Amount.tsx'
import { Button } from '@/ui/Button.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { Fact, Facts } from '@/ui/Facts.tsx'
import type { Withdrawal } from './api.ts'
import type { WithdrawalPage } from './page.ts'

interface Props {
  withdrawal: Withdrawal
  page: WithdrawalPage
  busy: boolean
  onConfirm: () => void
  onClose: () => void
}

/** Shows what is about to be sent, word for word: paid out to the wrong place, money does not come back. */
export function Review({ withdrawal, page, busy, onConfirm, onClose }: Props) {
  const t = useTranslate()
  return (
    <Dialog
      open
      onClose={onClose}
      title={t('Check your withdrawal')}
      actions={
        <>
          <Button look="quiet" disabled={busy} onClick={onClose}>
            {t('cancel')}
          </Button>
          <Button busy={busy} onClick={onConfirm}>
            {t('MenuWithdraw')}
          </Button>
        </>
      }
    >
      <Facts>
        <Fact label={t('TotalValue')}>
          <Amount value={Number(withdrawal.amount)} currency />
        </Fact>
        <Fact label={t('Withdraw from')}>
          {t(withdrawal.wallet_type === 'game' ? 'WalletBalance2' : 'ReferralWallet')}
        </Fact>
        <Target withdrawal={withdrawal} page={page} />
      </Facts>
    </Dialog>
  )
}

function Target({ withdrawal, page }: Pick<Props, 'withdrawal' | 'page'>) {
  const t = useTranslate()
  if (withdrawal.withdrawType === 'coin2pay') {
    const { crypto_token, crypto_network, crypto_address } = withdrawal
    const network = page.coins
      .find(({ name }) => name === crypto_token)
      ?.networks.find(({ name }) => name === crypto_network)
    return (
      <>
        <Fact label={t('Token')}>{crypto_token}</Fact>
        <Fact label={t('Network')}>{network?.label}</Fact>
        <Fact label={t('Wallet Address')}>{crypto_address}</Fact>
        {network && network.rate > 0 && (
          <Fact label={t('Rate')}>
            1 {crypto_token} = <Amount value={network.rate} cents currency />
          </Fact>
        )}
      </>
    )
  }
  const account =
    withdrawal.withdrawType === 'new'
      ? { bank: withdrawal.new_bank, number: withdrawal.acc_no }
      : page.accounts.find(({ id }) => id === withdrawal.user_acc_id)
  return (
    <>
      <Fact label={t('Withdraw to')}>{account?.bank}</Fact>
      <Fact label={t('BankAccountNumber')}>{account?.number}</Fact>
      <Fact label={t('FullNameMandatory')}>{withdrawal.acc_name}</Fact>
    </>
  )
}
