import { queryOptions } from '@tanstack/react-query'
import { type AccountKind, kindCodes } from '@/core/accountKinds.ts'
import { type ErrorReader, errorIn, messageOf, replyText } from '@/core/envelope.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { validateAccountNumber } from '@/features/bankAccounts/api.ts'
import { balance, referralBalance } from '@/features/wallet/api.ts'
import type { UiText } from '@/locales/keys.ts'
import { dropForm } from '@/services/forms/formBackup.ts'
import { queryClient } from '@/services/queryClient.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { isStillOn, useRoute } from '@/services/route.ts'
import { isSignedIn, onNextPlayer } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { fallbackMessage, NoConnection, SessionLost, SiteError } from '@/services/siteErrors.ts'
import { readWithdrawalInfo, type WithdrawalInfo } from './withdrawalInfo.ts'

let pendingWithdrawal: Promise<unknown> = Promise.resolve()
onNextPlayer(() => {
  pendingWithdrawal = Promise.resolve()
})

/** How many withdrawals were sent. Each one is followed by an empty form. */
let sentWithdrawals = 0

/**
 * The response contains a token for one withdrawal, and each response makes the last token invalid. So the request is sent
 * when the form opens, after each withdrawal, and after a long pause, and else only if the player cannot use the form.
 */
export const withdrawalInfo = queryOptions({
  queryKey: ['account/withdrawal'],
  meta: { isOneTime: true },
  enabled: isSignedIn,
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: 0,
  queryFn: async ({ signal, client, queryKey }): Promise<WithdrawalInfo & { sentWithdrawals: number }> => {
    // If the player comes back while a withdrawal is pending, a new token would make the one in that request invalid.
    await pendingWithdrawal
    signal.throwIfAborted()
    const state = client.getQueryState(queryKey)
    // After an error, `reloadSite` repeats its request by itself.
    if (state?.data === undefined && !state?.errorUpdateCount) void reloadSite()
    const read = ({ data }: JsonRecord) => {
      const info = readWithdrawalInfo(record(data))
      // The site rejects a withdrawal without a token, so a response without one is an error.
      return info.token !== '' || info.hasPromotion ? info : undefined
    }
    const info = await site.get('account/withdrawal', read, undefined, { success: 'data' })
    return { ...info, sentWithdrawals }
  },
  refetchOnReconnect: ({ state }) => state.data === undefined
})

export type WalletType = 'game' | 'referral'

export const refreshWallet = (wallet: WalletType): Promise<void> =>
  queryClient.invalidateQueries(wallet === 'game' ? balance : referralBalance)

/** Returns an error if the wallet does not cover the amount. No response is no error: the site checks the withdrawal again. */
export async function validateAmount(amount: string, wallet_type: WalletType): Promise<UiText | undefined> {
  const reason = await site.sendRaw('checkWalletAmount', { amount, wallet_type }).then(replyText, () => '')
  if (reason === '' || reason === 'true') return undefined
  // The balance on the screen may be an old one that covers the amount.
  void refreshWallet(wallet_type)
  return reason === 'false' ? 'WithdrawalAmountMoreThenWallet' : { literal: reason }
}

/** The fields of the request. The player reviews the same object before it is sent. */
export type Withdrawal = { amount: string; withdraw_token: string; wallet_type: WalletType } & (
  | { withdrawType: 'existing'; user_acc_id: string; acc_name: string }
  | {
      withdrawType: 'new'
      acc_type: (typeof kindCodes)[AccountKind]
      acc_no: string
      new_bank: string
      acc_name: string
    }
  | {
      withdrawType: 'coin2pay'
      acc_no: ''
      user_acc_id: ''
      crypto_token: string
      crypto_network: string
      crypto_address: string
    }
)

/** The response states its result in "s", whatever its HTTP status. */
export const withdrawalError: ErrorReader = (body) => errorIn(body, 200, 'stated')

/** Afterwards, also after an error, the form starts anew with another token. */
export async function withdraw(withdrawal: Withdrawal): Promise<string> {
  const page = useRoute.getState()
  // The form has validated the number. If that was more than 30 s ago, the site validates it again.
  if (withdrawal.withdrawType === 'new') {
    const { acc_type, acc_no } = withdrawal
    const accountError = await validateAccountNumber(acc_type === kindCodes.bank ? 'bank' : 'ewallet', acc_no)
    if (accountError) throw new SiteError(accountError)
  }
  // If the player has left the form during the validation, the form must not come back.
  if (!isStillOn(page)) dropForm(page)
  const sent = site
    .send('withdraw-submit', withdrawal, messageOf, {
      title: 'Withdrawal',
      success: withdrawalError,
      movesMoney: true
    })
    .catch(fallbackMessage('Unable to Withdraw Payment.Contact Administrator...'))
  pendingWithdrawal = sent.catch(() => {})
  let isFormUsed = true
  try {
    return await sent
  } catch (failure) {
    // A withdrawal that was not sent has not used its token. If its session has ended, the form is already another one.
    isFormUsed = !(failure instanceof NoConnection || failure instanceof SessionLost)
    throw failure
  } finally {
    if (isFormUsed) {
      sentWithdrawals += 1
      void queryClient.resetQueries(withdrawalInfo)
    }
  }
}
