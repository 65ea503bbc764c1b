import { queryOptions } from '@tanstack/react-query'
import { amount } from '@/core/money.ts'
import { record, text } from '@/core/read.ts'
import { queries } from '@/services/queries.ts'
import { isSignedIn } from '@/services/session.ts'
import { SiteError, site } from '@/services/site.ts'

/**
 * A wallet's answer: an amount, else a message why there is none. Some wallets then count as empty. It is kept as the
 * site words it, which is what the site takes back.
 */
const wallet = (path: string, emptyWhenRefused = false) =>
  queryOptions({
    queryKey: [path],
    enabled: isSignedIn,
    select: (told) => amount(told),
    queryFn: async () => {
      const answer = await site.get(path, record)
      if (!Number.isNaN(amount(answer.data, Number.NaN))) return text(answer.data)
      if (emptyWhenRefused) return '0'
      throw new SiteError(text(answer.message) || 'Failed to load data!', 200)
    }
  })

/** The money that the player bets with. */
export const balance = wallet('getBal')
/** What the player's friends have brought in. */
export const referralBalance = wallet('getRefWalletBal')
/** What lies with the lottery provider. */
export const lotteryBalance = wallet('ajaxHKBBal', true)

/** Asks for the balance anew, wherever it is shown. */
export const refreshBalance = (): Promise<void> => queries.invalidateQueries(balance)

/** Moves everything from the lottery provider back to the main wallet. */
export async function emptyLotteryWallet(): Promise<void> {
  const amt = queries.getQueryData(lotteryBalance.queryKey)?.replaceAll(',', '')
  const refused = await site.post('ajaxHKBTran', { amt }, (body, status) => {
    const message = text(record(body).message)
    return message !== '' || status > 299 ? message || 'Something went wrong!' : undefined
  })
  if (refused !== undefined) throw new SiteError(refused)
  await Promise.all([queries.invalidateQueries(lotteryBalance), refreshBalance()])
}
