/*
 * Shows the withdrawal form and carries out withdrawals. The form comes with a fresh token, the
 * amount can be tested in advance, and the submission repeats that test with the same
 * `amountError`. A submission passes the token, the fields, the holder, the amount and the
 * turnover before `targetOf` settles where the money goes. `move` comes last, so a refused request
 * leaves the balances as they are.
 */
import { number, text } from '../../src/core/read.ts'
import { popupBanner } from '../adverts.ts'
import { accountNumberError, accountsOf, addAccount, bankNamed, methodOf } from '../bankAccounts.ts'
import { withMoneyFaults } from '../faults.ts'
import { endToken, type Fields, isToken, newToken, readForm, usedForm } from '../forms.ts'
import { coins } from '../gateways.ts'
import { bilingual } from '../indonesian.ts'
import { move } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { runningOffer, turnoverOf } from '../turnover.ts'
import { accountRecords, bankRecords, coinRecords, walletRecords } from '../withdrawalRecords.ts'
import type { World } from '../world.ts'

// Withdrawals to a registered account, a new account or a crypto address.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/account/withdrawal', playersOnly, (context) => {
    const { world, player } = context.var
    // Splits the player's accounts by the kind of their bank, since the app lists banks and
    // e-wallets apart.
    const of = (kind: string) => accountsOf(world, player).filter(({ bank }) => bank.kind === kind)
    return context.json({
      data: {
        acc_no_length: 10,
        is_allow_add_fundacc: true,
        ewallet_acc_add_status: true,
        is_max_bank_accs: false,
        is_user_promotion: runningOffer(world, player, 'promotion') !== undefined,
        user_full_name: player.fullName.toUpperCase(),
        min_wd: limits.min,
        max_wd: limits.max,
        withdraw_token: newToken(world, player, 'withdrawal'),
        withdraw_notice: notice,
        user_bank_add_status: true,
        user_ewallet_add_status: true,
        user_banks: { bank: accountRecords(of('bank')), ewallet: accountRecords(of('ewallet')) },
        banks: { bank: bankRecords },
        fund_methods: walletRecords,
        has_ewallet: true,
        has_pulsa: false,
        ext_withdraw: 'coin2pay',
        cryptoTokenList: Object.groupBy(coinRecords, ({ Token }) => Token),
        popup_banner: popupBanner(world, new URL(context.req.url).origin, '{{S3_Servername}}')
      }
    })
  })

  server.post('/checkWalletAmount', playersOnly, async (context) => {
    const { sent, invalid } = await readForm(context.req, { amount, wallet_type })
    if (invalid) return context.json(wrongAmount)
    // The answer is plain `true` if the amount is possible, or else the message. Nothing is
    // reserved, so the submission has to check again.
    return context.json(amountError(context.var.player, number(sent.amount), sent.wallet_type) ?? true)
  })

  server.post('/withdraw-submit', playersOnly, withMoneyFaults, async (context) => {
    const { world, player } = context.var
    // The type of the withdrawal selects the additional fields. An unknown type adds none and
    // fails on the pattern in `common`.
    const { sent, invalid } = await readForm(context.req, ({ withdrawType }) => ({
      ...common,
      ...forms[text(withdrawType)]
    }))
    const fail = (message: string) => context.json({ s: 'f', m: message })
    // The token is read and ended with no `await` in between, so of two requests sent at once just
    // one finds it fresh. It is used up even if a later check fails, and the app then needs a new
    // one from `/account/withdrawal`. An old token is reported before wrong fields.
    const isFresh = isToken(world, player, 'withdrawal', sent.withdraw_token)
    endToken(world, player, 'withdrawal')
    if (!isFresh) return fail(usedForm)
    if (invalid) return invalid
    // Compared in capitals, because the form receives `user_full_name` that way. A crypto
    // withdrawal has no holder among its fields and skips this check.
    if (sent.acc_name !== undefined && sent.acc_name !== player.fullName.toUpperCase()) return fail(wrongHolder)

    const sum = number(sent.amount)
    const invalidAmount = amountError(player, sum, sent.wallet_type)
    if (invalidAmount) return fail(invalidAmount)
    if (turnoverOf(world, player).isMissing) return fail(missingTurnover)
    // Stays behind the other checks because it may register a new account. Placed earlier, it
    // would leave that account behind after a refused withdrawal.
    const target = targetOf(world, player, sent)
    if ('error' in target) return fail(target.error)

    // The pattern of `wallet_type` allows two values, so whatever is not "game" is "referral".
    // `amountError` makes the same choice, and the two must agree on the balance.
    const wallet = sent.wallet_type === 'game' ? 'balance' : 'referralBalance'
    move(world, player, { kind: 'withdrawal', amount: sum, wallet, by: target.by })
    return context.json({ s: 's', m: accepted })
  })
}

export default addEndpoints

/**
 * Both limits are allowed amounts themselves: 50,000 passes and 49,999 does not.
 */
const limits = { min: 50_000, max: 100_000_000 }

const notice = bilingual(
  '<p>We pay within five minutes, day and night. The account must be in your own name.</p>',
  '<p>Penarikan diproses dalam 5 menit, siang dan malam. Rekening harus atas nama Anda sendiri.</p>'
)
const accepted = bilingual('Your withdrawal is being processed.', 'Permintaan penarikan Anda sedang diproses.')
const wrongAmount = bilingual('The amount is not right.', 'Jumlah tidak benar.')
const outOfLimits = bilingual('The amount is outside the limits.', 'Jumlah di luar batas penarikan.')
const tooLittleMoney = bilingual('Your balance is too small.', 'Saldo tidak cukup.')
const missingTurnover = bilingual('You have not reached the turnover yet.', 'Turnover belum tercapai.')
const unknownAccount = bilingual('This account is not available.', 'Rekening ini tidak tersedia.')
const wrongHolder = bilingual('The account must be in your own name.', 'Rekening harus atas nama Anda sendiri.')
const closedNetwork = bilingual('We cannot pay on this network.', 'Penarikan melalui jaringan ini tidak tersedia.')

/**
 * Whole numbers without sign, separator or leading zero: "50000" fits, "50.000" and "050000" do
 * not.
 */
const amount = /^[1-9]\d*$/
const wallet_type = /^(game|referral)$/

const common: Fields = { amount, wallet_type, withdrawType: /^(existing|new|coin2pay)$/, withdraw_token: /./ }

/**
 * The keys must match the types allowed in `common`. For a crypto withdrawal, the two account
 * fields have to be empty, as `/^$/` demands.
 */
const forms: Record<string, Fields> = {
  existing: { user_acc_id: /./, acc_name: /./ },
  new: { acc_type: /^[57]$/, acc_no: /^\d+$/, new_bank: /./, acc_name: /./ },
  coin2pay: {
    acc_no: /^$/,
    user_acc_id: /^$/,
    crypto_token: /./,
    crypto_network: /./,
    crypto_address: /^[A-Za-z\d]{26,100}$/
  }
}

/**
 * The limits are tested before the balance. With a balance of 80,000, a sum of 80,000 passes and
 * 80,001 is too much, while 40,000 fails on the limits.
 */
function amountError(player: Player, sum: number, wallet: unknown): string | undefined {
  if (sum < limits.min || sum > limits.max) return outOfLimits
  return sum > (wallet === 'game' ? player.balance : player.referralBalance) ? tooLittleMoney : undefined
}

/** The account of the withdrawal, or an error. A new account is registered on the way. */
function targetOf(world: World, player: Player, sent: Record<string, unknown>): { by: string } | { error: string } {
  if (sent.withdrawType === 'coin2pay') {
    const coin = coins.find(({ Token, Network }) => Token === sent.crypto_token && Network === sent.crypto_network)
    // Also catches a token and network that do not occur together, because `coin` is undefined
    // then.
    if (coin?.CanWithdrawal !== '1') return { error: closedNetwork }
    return { by: `${coin.Token} ${coin.Network} - ${sent.crypto_address}` }
  }
  if (sent.withdrawType === 'existing') {
    // Searches the player's own accounts only, so the identifier of somebody else's account is
    // unknown here. An unapproved account gets the same answer.
    const account = accountsOf(world, player).find(({ withdrawId }) => withdrawId === sent.user_acc_id)
    return account && !account.isUnapproved
      ? { by: `${account.bank.name} - ${account.number}` }
      : { error: unknownAccount }
  }
  const accountNumber = text(sent.acc_no)
  const bank = bankNamed(text(sent.new_bank))
  // `acc_type` arrives as text, hence the conversion. The chosen type has to fit the bank, or the
  // account counts as unknown.
  if (!bank || String(methodOf(bank)) !== sent.acc_type) return { error: unknownAccount }
  const error = accountNumberError(world, accountNumber, bank)
  if (error) return { error }
  // Reached after the number has passed its check. The account stays registered and can be chosen
  // as an existing one later, subject to approval.
  addAccount(world, player, bank.name, accountNumber)
  return { by: `${bank.name} - ${accountNumber}` }
}
