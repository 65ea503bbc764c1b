/*
 * Takes the form through a fixed series of checks and books the deposit in the ledger only when
 * all of them pass. The token comes first, then the account that bank_name points to, because that
 * account decides the rules for the other fields in fieldsFor. A pending deposit, the limits, the
 * reference and the promotion are tested after that. Each failed stage returns at once, so later
 * stages can rely on values that earlier ones have checked.
 */
import { number, text } from '../../src/core/read.ts'
import { accountsOf } from '../bankAccounts.ts'
import { creditOf, type SiteAccount, siteAccount } from '../depositMethods.ts'
import { checkOffer } from '../depositOffers.ts'
import { withMoneyFaults } from '../faults.ts'
import { endToken, errorResponse, type Fields, isToken, usedForm, wrongFields } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { move, movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'
import { unknownAccount, waitingDeposit } from './deposit.ts'

// The submission of a deposit that the player has transferred by hand.

const addEndpoints: AddEndpoints = (server) => {
  server.post('/deposits_store', playersOnly, withMoneyFaults, async (context) => {
    const { world, player } = context.var
    const sent = await context.req.parseBody()
    // The token is compared before it is ended, and it is ended whatever the result. A form that
    // fails further down therefore needs a new token before it can be sent again.
    const isFresh = isToken(world, player, 'deposit', sent.deposit_token)
    endToken(world, player, 'deposit')
    if (!isFresh) return context.json({ message: usedForm }, 422)
    const account = siteAccount(text(sent.bank_name))
    if (!account) return errorResponse({ bank_name: [unknownAccount] })
    const invalidFields = errorResponse(wrongFields(sent, fieldsFor(account)))
    if (invalidFields) return invalidFields
    // This stops the request before any promotion is looked up, and it gives a single message
    // instead of errors by field.
    const pendingError = pendingDepositError(world, player)
    if (pendingError) return context.json({ message: pendingError }, 422)

    const amount = number(sent.deposite_amount)
    const reference = text(sent.ref_no)
    const from = accountsOf(world, player).find(({ depositId }) => depositId === sent.bank_user_id)
    const offer =
      sent.promo_event === undefined
        ? undefined
        : checkOffer(world, player, 'id', text(sent.promo_event), account.method, amount)
    // Spreading false adds nothing, so the object holds just the failed checks and they are
    // reported together. Both limits are inclusive: with a minimum of 50, an amount of 50 passes
    // and 49 gives tooLittle. An empty reference skips the test for reuse. For method 5, an
    // account that was not found fails just like one whose bank is of another kind, because
    // undefined is not 'bank' either.
    const invalid = errorResponse({
      ...(amount < account.min && { deposite_amount: [tooLittle] }),
      ...(amount > account.max && { deposite_amount: [tooMuch] }),
      ...(reference && isUsed(world, player, reference) && { ref_no: [usedReference] }),
      ...(account.method === 5 && from?.bank.kind !== 'bank' && { bank_user_id: [unknownAccount] }),
      ...(offer?.error && { promo_event: [offer.error] })
    })
    if (invalid) return invalid

    // The ledger gets two amounts: gross is what the player entered, and amount is what creditOf
    // makes of it for this account.
    move(world, player, {
      kind: 'deposit',
      amount: creditOf(account, amount),
      gross: amount,
      by: `${account.name} - ${account.number}`,
      reference,
      offer: offer?.promotion?.code
    })
    return context.json({
      deposit_amount: String(amount),
      bank_id: account.id,
      ref_no: reference,
      IsAcceptDepositTC: true,
      promotion_id: offer?.promotion?.id ?? null,
      DepositType: String(account.method),
      SiteAccountNo: account.number,
      deposit_method: String(account.method),
      bank_code: account.code,
      user_bank_id: text(sent.bank_user_id),
      user_bank_acc_no: from?.number ?? ''
    })
  })
}

export default addEndpoints

const tooLittle = bilingual('The deposit is below the minimum.', 'Jumlah deposit di bawah minimum.')
const tooMuch = bilingual('The deposit is above the maximum.', 'Jumlah deposit di atas maksimum.')
const usedReference = bilingual('This reference number has been used.', 'Nomor referensi sudah dipakai.')

/** The fields of the deposit form. Only a bank transfer names the account of the player. */
function fieldsFor(account: SiteAccount): Fields {
  // Methods 6 and 7 need a reference of 5 to 35 characters. The others may leave it empty, but the
  // upper limit still holds.
  const isPhone = account.method === 6
  const needsReference = isPhone || account.method === 7
  return {
    deposite_amount: /^[1-9]\d*$/,
    bank_name: /./,
    ref_no: needsReference ? /^.{5,35}$/ : /^.{0,35}$/,
    // No promotion means that the field is absent. An empty text or '0' is an error here, while
    // the gateway form uses '0' for the same purpose.
    promo_event: (value) => value === undefined || (typeof value === 'string' && value !== '' && value !== '0'),
    bank_user_id: account.method === 5 ? /^(?!0$)./ : /^0$/,
    deposite_method: (value) => value === String(account.method),
    termcondition: /^on$/,
    deposit_token: /./,
    // For method 6 the value must be '1' if the account has isTopUp and '0' if not. For other
    // methods the field must be absent.
    deposit_type: (value) => value === (isPhone ? String(Number(account.isTopUp === true)) : undefined),
    receipt: (value) => value === undefined || (value instanceof File && value.size > 0 && value.type === 'image/png')
  }
}

const fiveMinutes = 300_000

/** Only one deposit can be pending. The app recognises both messages and translates them. */
function pendingDepositError(world: World, player: Player): string | undefined {
  if (waitingDeposit(world, player)) return 'Transaksi Anda sebelumnya masih dalam proses. Mohon tunggu!'
  // The age alone counts, not the status: a movement with a payment blocks a new deposit at
  // 299,999 ms and no longer does at 300,000 ms.
  const unpaid = movementsOf(world, player).some(({ payment, time }) => payment && Date.now() - time < fiveMinutes)
  return unpaid ? 'Deposit anda belum selesai, Harap tunggu atau kirim lagi setelah 5 menit.' : undefined
}

/**
 * A rejected deposit frees its reference, so the player can send it again. Only the player's own
 * movements are searched.
 */
const isUsed = (world: World, player: Player, reference: string) =>
  movementsOf(world, player).some((movement) => movement.reference === reference && movement.status !== 'rejected')
