/*
 * Reports the player's three balances, each in its own text format, and moves money out of the
 * lottery wallet. The transfer lowers that wallet here and records the same amount with `move`.
 */
import { number, record } from '../../src/core/read.ts'
import { move } from '../ledger.ts'
import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'

/**
 * Groups thousands and shows two to three decimals: 1234.5 becomes '1,234.50'.
 */
const amountText = (amount: number) => amount.toLocaleString('en', { minimumFractionDigits: 2 })

const addEndpoints: AddEndpoints = (server) => {
  server.get('/getBal', playersOnly, (context) => context.json({ data: String(context.var.player.balance) }))

  server.get('/getRefWalletBal', playersOnly, (context) =>
    context.json({ data: context.var.player.referralBalance.toFixed(2) })
  )

  server.get('/ajaxHKBBal', playersOnly, (context) =>
    context.json({ data: amountText(context.var.player.lotteryBalance) })
  )

  server.post('/ajaxHKBTran', playersOnly, async (context) => {
    const { player } = context.var
    const amount = number(record(await context.req.json()).amt)
    // The whole balance may be moved: with 50 in the wallet, 50 leaves 0 and 51 is refused. The
    // test must stay before the subtraction, which has no limit itself.
    if (amount <= 0 || amount > player.lotteryBalance) {
      return context.json({ message: 'There is nothing to move in your lottery wallet.' })
    }
    player.lotteryBalance -= amount
    move(context.var.world, player, { kind: 'transfer', amount, by: 'HKB', status: 'confirmed' })
    return context.json({ amt: amount.toFixed(2), data: { status: 'success' } })
  })
}

export default addEndpoints
