import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf, replyText } from '@/core/envelope.ts'
import { type JsonRecord, record } from '@/core/read.ts'
import { validateAccountNumber } from '@/features/bankAccounts/api.ts'
import { referralBalance, refreshBalance } from '@/features/wallet/api.ts'
import type { UiText } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { isSignedIn } from '@/services/session.ts'
import { fallbackMessage, SiteError, site } from '@/services/site.ts'
import { readPage, type WithdrawalInfo } from './withdrawalInfo.ts'

let pendingWithdrawal: Promise<unknown> = Promise.resolve()

/**
 * The answer brings a token that is good for one withdrawal, and each new answer ends the one before. So it is asked for
 * when the form opens and after each withdrawal, and never in between.
 */
export const withdrawalInfo = queryOptions({
  queryKey: ['account/withdrawal'],
  enabled: isSignedIn,
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: 0,
  queryFn: async ({ signal }): Promise<WithdrawalInfo> => {
    // If the player has left the page and comes back, a new token would end the one that was just sent.
    await pendingWithdrawal
    signal.throwIfAborted()
    void reloadSite()
    const read = ({ data }: JsonRecord) => {
      const page = readPage(record(data))
      // The site refuses a withdrawal without a token, so a page without one counts as not loaded.
      return page.token !== '' || page.hasPromotion ? page : undefined
    }
    return site.get('account/withdrawal', read, undefined, { success: 'data', scope: 'item' })
  },
  refetchOnReconnect: ({ state }) => state.data === undefined
})

export type Wallet = 'game' | 'referral'

/** Why a wallet does not cover an amount. Without a reason nothing is held back: the site looks again at the end. */
export async function validateAmount(amount: string, wallet_type: Wallet): Promise<UiText | undefined> {
  const reason = await site.sendRaw('checkWalletAmount', { amount, wallet_type }).then(replyText, () => '')
  if (reason === '' || reason === 'true') return undefined
  return reason === 'false' ? 'WithdrawalAmountMoreThenWallet' : { site: reason }
}

/** The site's numbers for banks and e-wallets. */
export const methods = { bank: '5', ewallet: '7' } as const

type Method = (typeof methods)[keyof typeof methods]

/** What is sent, and nothing else is shown before. */
export type Withdrawal = { amount: string; withdraw_token: string; wallet_type: Wallet } & (
  | { withdrawType: 'existing'; user_acc_id: string; acc_name: string }
  | { withdrawType: 'new'; acc_type: Method; acc_no: string; new_bank: string; acc_name: string }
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

/** Sends it once. However that ends, the form begins anew and the wallets are counted again. */
export async function withdraw(withdrawal: Withdrawal): Promise<string> {
  const objection =
    withdrawal.withdrawType === 'new' && (await validateAccountNumber(withdrawal.acc_type, withdrawal.acc_no))
  if (objection) throw new SiteError(objection)
  const sent = site
    .send('withdraw-submit', withdrawal, messageOf, { success: withdrawalError, movesMoney: true })
    .catch(fallbackMessage('Unable to Withdraw Payment.Contact Administrator...'))
  pendingWithdrawal = sent.catch(() => {})
  try {
    return await sent
  } finally {
    void queryClient.resetQueries(withdrawalInfo)
    void queryClient.invalidateQueries(referralBalance)
    void refreshBalance()
  }
}
