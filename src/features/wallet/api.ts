import { queryOptions } from '@tanstack/react-query'
import { refusalByMessage, refusalOfNonsense } from '@/core/envelope.ts'
import { number } from '@/core/read.ts'
import { queries } from '@/services/queries.ts'
import { isSignedIn } from '@/services/session.ts'
import { SiteError, site } from '@/services/site.ts'

const wallet = (path: string) =>
  queryOptions({
    queryKey: [path],
    enabled: isSignedIn,
    queryFn: async () => {
      const amount = await site.get(path, ({ data }) => number(data, Number.NaN))
      // Nobody shall read that there is no money when the site has not said so.
      if (Number.isNaN(amount)) throw new SiteError('Failed to load data!', { status: 200 })
      return amount
    }
  })

/** The money that the player bets with. */
export const balance = wallet('getBal')
/** What the player's friends have brought in. */
export const referralBalance = wallet('getRefWalletBal')
/** What lies with the lottery provider. */
export const lotteryBalance = {
  ...wallet('ajaxHKBBal'),
  // Who has never played there has no wallet, and the site says so with a message.
  queryFn: () => site.get('ajaxHKBBal', ({ data }) => number(data), undefined, { refusal: refusalOfNonsense })
}

/** Asks for the balance anew, wherever it is shown. */
export const refreshBalance = (): Promise<void> => queries.invalidateQueries(balance)

/** Moves everything from the lottery provider back to the main wallet. */
export async function emptyLotteryWallet(amount: number): Promise<void> {
  await site.send('ajaxHKBTran', { amt: String(amount) }, undefined, { refusal: refusalByMessage, movesMoney: true })
  void queries.invalidateQueries(lotteryBalance)
  void refreshBalance()
}
