import { queryOptions } from '@tanstack/react-query'
import { refusalByMessage, refusalOfNonsense } from '@/core/envelope.ts'
import { amount } from '@/core/money.ts'
import { text } from '@/core/read.ts'
import { queries } from '@/services/queries.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'

/** A wallet is kept as the site words it, which is what the site takes back. */
const wallet = (path: string, refusal?: typeof refusalOfNonsense) =>
  queryOptions({
    queryKey: [path],
    enabled: isSignedIn,
    select: (answered) => amount(answered),
    queryFn: () => site.get(path, ({ data }) => text(data), undefined, { refusal })
  })

/** The money that the player bets with. */
export const balance = wallet('getBal')
/** What the player's friends have brought in. */
export const referralBalance = wallet('getRefWalletBal')
/** What lies with the lottery provider. Who has never played there has no wallet, and the site says so. */
export const lotteryBalance = wallet('ajaxHKBBal', refusalOfNonsense)

/** Asks for the balance anew, wherever it is shown. */
export const refreshBalance = (): Promise<void> => queries.invalidateQueries(balance)

/** Moves everything from the lottery provider back to the main wallet. */
export async function emptyLotteryWallet(): Promise<void> {
  const amt = queries.getQueryData(lotteryBalance.queryKey)?.replaceAll(',', '')
  await site.send('ajaxHKBTran', { amt }, undefined, { refusal: refusalByMessage, movesMoney: true })
  await Promise.all([queries.invalidateQueries(lotteryBalance), refreshBalance()])
}
