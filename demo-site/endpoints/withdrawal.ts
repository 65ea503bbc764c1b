import { number, text } from '../../src/core/read.ts'
import { popupBanner } from '../adverts.ts'
import { accountsOf, addAccount, bankNamed, methodOf, refuseNumber } from '../bankAccounts.ts'
import { endToken, type Fields, isToken, newToken, readForm, usedForm } from '../forms.ts'
import { coins } from '../gateways.ts'
import { say } from '../indonesian.ts'
import { move } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { troubled } from '../troubles.ts'
import { runningOf, turnoverOf } from '../turnover.ts'
import { accountRecords, bankRecords, coinRecords, walletRecords } from '../withdrawalRecords.ts'
import type { World } from '../world.ts'

// Withdrawals to a registered account, a new account or a crypto address.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/account/withdrawal', playersOnly, (context) => {
    const { world, player } = context.var
    const of = (kind: string) => accountsOf(world, player).filter(({ bank }) => bank.kind === kind)
    return context.json({
      data: {
        acc_no_length: 10,
        is_allow_add_fundacc: true,
        ewallet_acc_add_status: true,
        is_max_bank_accs: false,
        is_user_promotion: runningOf(world, player, 'promotion') !== undefined,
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

  site.post('/checkWalletAmount', playersOnly, async (context) => {
    const { sent, refusal } = await readForm(context.req, { amount, wallet_type })
    if (refusal) return context.json(wrongAmount)
    return context.json(refuseAmount(context.var.player, number(sent.amount), sent.wallet_type) ?? true)
  })

  site.post('/withdraw-submit', playersOnly, troubled, async (context) => {
    const { world, player } = context.var
    const { sent, refusal } = await readForm(context.req, ({ withdrawType }) => ({
      ...common,
      ...forms[text(withdrawType)]
    }))
    const refuse = (message: string) => context.json({ s: 'f', m: message })
    const isFresh = isToken(world, player, 'withdrawal', sent.withdraw_token)
    endToken(world, player, 'withdrawal')
    if (!isFresh) return refuse(usedForm)
    if (refusal) return refusal
    if (sent.acc_name !== undefined && sent.acc_name !== player.fullName.toUpperCase()) return refuse(wrongHolder)

    const sum = number(sent.amount)
    const tooMuch = refuseAmount(player, sum, sent.wallet_type)
    if (tooMuch) return refuse(tooMuch)
    if (turnoverOf(world, player).isMissing) return refuse(missingTurnover)
    const target = targetOf(world, player, sent)
    if ('refusal' in target) return refuse(target.refusal)

    const wallet = sent.wallet_type === 'game' ? 'balance' : 'referralBalance'
    move(world, player, { kind: 'withdrawal', amount: sum, wallet, by: target.by })
    return context.json({ s: 's', m: accepted })
  })
}

export default addEndpoints

const limits = { min: 50_000, max: 100_000_000 }

const notice = say(
  '<p>We pay within five minutes, day and night. The account must be in your own name.</p>',
  '<p>Penarikan diproses dalam 5 menit, siang dan malam. Rekening harus atas nama Anda sendiri.</p>'
)
const accepted = say('Your withdrawal is being processed.', 'Permintaan penarikan Anda sedang diproses.')
const wrongAmount = say('The amount is not right.', 'Jumlah tidak benar.')
const outOfLimits = say('The amount is outside the limits.', 'Jumlah di luar batas penarikan.')
const tooLittleMoney = say('Your balance is too small.', 'Saldo tidak cukup.')
const missingTurnover = say('You have not reached the turnover yet.', 'Turnover belum tercapai.')
const unknownAccount = say('This account is not available.', 'Rekening ini tidak tersedia.')
const wrongHolder = say('The account must be in your own name.', 'Rekening harus atas nama Anda sendiri.')
const closedNetwork = say('We cannot pay on this network.', 'Penarikan melalui jaringan ini tidak tersedia.')

const amount = /^[1-9]\d*$/
const wallet_type = /^(game|referral)$/

const common: Fields = { amount, wallet_type, withdrawType: /^(existing|new|coin2pay)$/, withdraw_token: /./ }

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

function refuseAmount(player: Player, sum: number, wallet: unknown): string | undefined {
  if (sum < limits.min || sum > limits.max) return outOfLimits
  return sum > (wallet === 'game' ? player.balance : player.referralBalance) ? tooLittleMoney : undefined
}

/** The account of the withdrawal, or an error. A new account is registered on the way. */
function targetOf(world: World, player: Player, sent: Record<string, unknown>): { by: string } | { refusal: string } {
  if (sent.withdrawType === 'coin2pay') {
    const coin = coins.find(({ Token, Network }) => Token === sent.crypto_token && Network === sent.crypto_network)
    if (coin?.CanWithdrawal !== '1') return { refusal: closedNetwork }
    return { by: `${coin.Token} ${coin.Network} - ${sent.crypto_address}` }
  }
  if (sent.withdrawType === 'existing') {
    const account = accountsOf(world, player).find(({ withdrawId }) => withdrawId === sent.user_acc_id)
    return account && !account.isWaiting
      ? { by: `${account.bank.name} - ${account.number}` }
      : { refusal: unknownAccount }
  }
  const accountNumber = text(sent.acc_no)
  const bank = bankNamed(text(sent.new_bank))
  if (!bank || String(methodOf(bank)) !== sent.acc_type) return { refusal: unknownAccount }
  const refusal = refuseNumber(world, accountNumber, bank)
  if (refusal) return { refusal }
  addAccount(world, player, bank.name, accountNumber)
  return { by: `${bank.name} - ${accountNumber}` }
}
