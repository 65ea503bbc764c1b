import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf, replyText } from '@/core/envelope.ts'
import { record, text } from '@/core/read.ts'
import { numberRefusal } from '@/features/bankAccounts/api.ts'
import { referralBalance, refreshBalance } from '@/features/wallet/api.ts'
import type { Text } from '@/locales/keys.ts'
import { queries } from '@/services/queries.ts'
import { reloadSite } from '@/services/reloadSite.ts'
import { isSignedIn } from '@/services/session.ts'
import { SiteError, site } from '@/services/site.ts'
import { readPage } from './page.ts'

/**
 * The answer brings a token that is good for one withdrawal, and each new answer ends the one before. So it is asked for
 * when the form opens and after each withdrawal, and never in between.
 */
export const withdrawalPage = queryOptions({
  queryKey: ['account/withdrawal'],
  enabled: isSignedIn,
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: 0,
  refetchOnReconnect: ({ state }) => state.data === undefined,
  queryFn: () => {
    void reloadSite()
    return site.get('account/withdrawal', ({ data }) => readPage(record(data)), undefined, {
      success: 'data',
      scope: 'item'
    })
  }
})

export type Wallet = 'game' | 'referral'

/** Why a wallet does not cover an amount. Without a reason nothing is held back: the site looks again at the end. */
export async function amountRefusal(amount: string, wallet_type: Wallet): Promise<Text | undefined> {
  const reason = await site.ask('checkWalletAmount', { amount, wallet_type }).then(replyText, () => '')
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

/** Whatever else an answer holds, `s` decides. One that says neither yes nor no leaves open whether the money has gone. */
export const withdrawalError: ErrorReader = (body) => {
  const { s, status, message, errors } = record(body)
  if ([s, status, message].every((said) => text(said) === '') && Object.keys(record(errors)).length === 0) {
    const unclear = 'No answer came. Your history shows whether it arrived: please look there before you send it again.'
    return { message: unclear, details: [] }
  }
  const error = errorIn(body, 200, 'noMessage')
  return error && { ...error, message: error.message || 'Unable to Withdraw Payment.Contact Administrator...' }
}

/** Sends it once. However that ends, the form begins anew and the wallets are counted again. */
export async function withdraw(withdrawal: Withdrawal): Promise<string> {
  const objection = withdrawal.withdrawType === 'new' && (await numberRefusal(withdrawal.acc_type, withdrawal.acc_no))
  if (objection) throw new SiteError(objection)
  try {
    return await site.send('withdraw-submit', withdrawal, messageOf, { success: withdrawalError, movesMoney: true })
  } finally {
    void queries.resetQueries(withdrawalPage)
    void queries.invalidateQueries(referralBalance)
    void refreshBalance()
  }
}
