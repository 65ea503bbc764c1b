import { queryOptions } from '@tanstack/react-query'
import { amount, optionalAmount, plainAmount, progress } from '@/core/money.ts'
import { flag, record, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { type Reader, site } from '@/services/site.ts'

/** The cache holds a balance as the site's text, because `emptyLotteryWallet` sends all its digits back. */
const wallet = (path: string, read: Reader<string>, options?: Parameters<typeof site.get>[3]) =>
  queryOptions({
    queryKey: [path],
    meta: { isProof: true },
    enabled: isSignedIn,
    select: (balance) => amount(balance),
    queryFn: () => site.get(path, read, undefined, options)
  })

/** The money that the player bets with. A response without an amount is an error: the player must not read "0.00". */
export const balance = wallet('getBal', ({ data }) => (optionalAmount(data) === undefined ? undefined : text(data)))
/** The commission from invited players. A player who has none yet has no balance. */
export const referralBalance = wallet('getRefWalletBal', ({ data }) => text(data))
/** The money at the lottery provider. A player who has never played there has no wallet, and the site says so. */
export const lotteryBalance = wallet('ajaxHKBBal', ({ data }) => text(data), { success: 'any' })

/**
 * Whether the player has to register a bank account before a deposit or withdrawal. `json` is the whole response, which
 * the deposit pages read too.
 */
export const fundsState = queryOptions({
  queryKey: ['account/deposit'],
  enabled: isSignedIn,
  // Customer service or another phone can add the account.
  refetchInterval: ({ state }) => state.data?.needsBankAccount === true && 30_000,
  queryFn: () =>
    site.get(
      'account/deposit',
      ({ data }) => {
        const response = record(data)
        return {
          needsBankAccount: text(response.redirectUrl) !== '' && flag(response.is_show_register_bank),
          json: response
        }
      },
      undefined,
      { success: 'data' }
    )
})

/** For pages that need only `needsBankAccount`: once there is an account, they do not load the response again. */
export const bankAccountCheck = queryOptions({
  ...fundsState,
  enabled: ({ state }) => isSignedIn() && state.data?.needsBankAccount !== false
})

/** How much the player must bet before a withdrawal, and how much of that is done. */
export const turnover = queryOptions({
  queryKey: ['ajaxmyTurnover'],
  enabled: isSignedIn,
  // Every bet changes it.
  staleTime: 0,
  queryFn: () =>
    site.get(
      'ajaxmyTurnover',
      ({ data }) => {
        const response = record(data)
        const target = amount(response.withdraw_TO_target)
        const reached = amount(response.reached_withdraw_TO)
        const percent = progress(response.progress_percentage, reached, target)
        return { percent, target, reached, missing: Math.max(0, target - reached) }
      },
      undefined,
      { success: 'anyData' }
    )
})

/** Moves everything to the main wallet. */
export function emptyLotteryWallet(): Promise<void> {
  const amt = plainAmount(queryClient.getQueryData(lotteryBalance.queryKey) ?? '')
  return site.send('ajaxHKBTran', { amt }, undefined, {
    title: 'Lottery wallet',
    success: 'noMessage',
    movesMoney: true
  })
}
