import { queryOptions } from '@tanstack/react-query'
import { errorIn } from '@/core/envelope.ts'
import { amount, optionalAmount } from '@/core/money.ts'
import { flag, number, record, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { type Reader, site } from '@/services/site.ts'

/** A balance is cached as the site writes it, because the site wants it back like that. */
const wallet = (path: string, read: Reader<string>, options?: Parameters<typeof site.get>[3]) =>
  queryOptions({
    queryKey: [path],
    enabled: isSignedIn,
    select: (balance) => amount(balance),
    queryFn: () => site.get(path, read, undefined, options)
  })

/** The money that the player bets with. Without an amount the request has failed: the player must not read "0.00". */
export const balance = wallet('getBal', ({ data }) => (optionalAmount(data) === undefined ? undefined : text(data)))
/** The commission from invited players. A player who has none yet has no balance. */
export const referralBalance = wallet('getRefWalletBal', ({ data }) => text(data), { scope: 'item' })
/** The money at the lottery provider. A player who has never played there has no wallet, and the site says so. */
export const lotteryBalance = wallet('ajaxHKBBal', ({ data }) => text(data), { success: 'any', scope: 'item' })

/**
 * What the site says before money can move: the accounts to pay into, or that the player has to register one first. The
 * pages that need more of it read the same answer.
 */
export const fundsState = queryOptions({
  queryKey: ['account/deposit'],
  enabled: isSignedIn,
  queryFn: () =>
    site.get(
      'account/deposit',
      ({ data }) => {
        const answer = record(data)
        return {
          needsBankAccount: text(answer.redirectUrl) !== '' && flag(answer.is_show_register_bank),
          json: answer
        }
      },
      undefined,
      { success: 'data', scope: 'item' }
    )
})

/** What the player must bet before money can be withdrawn, and how far that has come. */
export const turnover = queryOptions({
  queryKey: ['ajaxmyTurnover'],
  enabled: isSignedIn,
  // Every game in between has moved it.
  staleTime: 0,
  queryFn: () =>
    site.get(
      'ajaxmyTurnover',
      ({ data }) => {
        const answer = record(data)
        return {
          percent: number(answer.progress_percentage),
          target: amount(answer.withdraw_TO_target),
          reached: amount(answer.reached_withdraw_TO)
        }
      },
      undefined,
      // What is there counts, whatever the site says beside it.
      { success: (body, status) => (record(body).data ? undefined : errorIn(body, status)) }
    )
})

/** Asks for the balance anew, wherever it is shown. */
export const refreshBalance = (): Promise<void> => queryClient.invalidateQueries(balance)

/** Moves everything from the lottery provider back to the main wallet. However that ends, both are counted again. */
export async function emptyLotteryWallet(): Promise<void> {
  const amt = queryClient.getQueryData(lotteryBalance.queryKey)?.replace(/[,\s]/g, '')
  try {
    await site.send('ajaxHKBTran', { amt }, undefined, { success: 'noMessage', movesMoney: true })
  } finally {
    void queryClient.invalidateQueries(lotteryBalance)
    void refreshBalance()
  }
}
