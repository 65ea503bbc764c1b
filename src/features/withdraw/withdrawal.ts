import { kindCodes } from '@/core/accountKinds.ts'
import { newAccount } from '@/features/bankAccounts/AccountFields.tsx'
import type { WalletType, Withdrawal } from './api.ts'
import type { WithdrawalInfo } from './withdrawalInfo.ts'

/** Each target has fields of its own, so that the player can look at another target and come back. */
export const emptyWithdrawal = (info: WithdrawalInfo) => ({
  wallet: 'game' as WalletType,
  amount: '',
  target: 'existing' as Withdrawal['withdrawType'],
  account: (info.accounts.length === 1 && info.accounts[0]?.id) || '',
  newAccount: newAccount(info.accountForm),
  coinWallet: { token: '', network: '', address: '' }
})

/** The fields are in the order that the site expects. */
export function withdrawalOf(
  { wallet, amount, target, account, newAccount, coinWallet }: ReturnType<typeof emptyWithdrawal>,
  { holder, token }: WithdrawalInfo
): Withdrawal {
  const rest = { withdraw_token: token, wallet_type: wallet }
  if (target === 'existing') return { amount, withdrawType: target, user_acc_id: account, acc_name: holder, ...rest }
  if (target === 'new') {
    const { kind, bank, number } = newAccount
    return {
      amount,
      withdrawType: target,
      acc_type: kindCodes[kind],
      acc_no: number,
      new_bank: bank,
      acc_name: holder,
      ...rest
    }
  }
  return {
    amount,
    withdrawType: target,
    acc_no: '',
    user_acc_id: '',
    ...rest,
    crypto_token: coinWallet.token,
    crypto_network: coinWallet.network,
    crypto_address: coinWallet.address
  }
}
