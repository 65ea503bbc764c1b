import { formatAmountPlain } from '../../src/core/money.ts'
import { number, text } from '../../src/core/read.ts'
import { popupBanner } from '../adverts.ts'
import { accountsOf, methodOf } from '../bankAccounts.ts'
import { timeText } from '../clock.ts'
import { creditOf, type SiteAccount, siteAccount } from '../depositMethods.ts'
import { checkOffer, formOffers, offerBehind, offerRecords } from '../depositOffers.ts'
import { detailsOf, waysToDeposit } from '../depositRecords.ts'
import { endToken, type Fields, isToken, newToken, readForm, refuseFields, usedForm, wrongFields } from '../forms.ts'
import { gatewaySetUp } from '../gatewaySetUp.ts'
import { say } from '../indonesian.ts'
import { move, movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import { mayTakePromotions } from '../promotions.ts'
import type { AddEndpoints } from '../site.ts'
import { troubled } from '../troubles.ts'
import { hasPromotion } from '../turnover.ts'
import type { World } from '../world.ts'

// Deposits that the player transfers by hand, and tells the site of.

const addEndpoints: AddEndpoints = (site) => {
  site.get('/getTransStatus', playersOnly, (context) => {
    const waiting = waitingDeposit(context.var.world, context.var.player)
    if (!waiting) return context.json({ data: { status: false } })
    const { amount, gross = amount, time, id } = waiting
    return context.json({
      data: {
        amount: formatAmountPlain(gross, true),
        created_at: timeText(time),
        trx_id: Number(id.slice(1)),
        status: true
      }
    })
  })

  site.get('/account/deposit', playersOnly, (context) => {
    const { world, player } = context.var
    const { origin } = new URL(context.req.url)
    if (accountsOf(world, player).length === 0) {
      return context.json({ data: { redirectUrl: `${origin}/register-bank`, is_show_register_bank: true } })
    }
    return context.json({
      data: {
        ...waysToDeposit(world),
        deposit_notice: notice,
        popup_banner: popupBanner(world, origin, `${origin}/files`),
        in: '1',
        online: '1',
        exists: false,
        payments: [],
        methods: [],
        off: [],
        isMultipleMethods: 0
      }
    })
  })

  site.get('/account/load_deposit_form', playersOnly, (context) => {
    const { world, player } = context.var
    const { isgateway = '0', method, provider, pgmethod } = context.req.query()
    if (isgateway !== '0') return gatewaySetUp(world, player, isgateway, method, provider, pgmethod)
    const account = provider === undefined ? undefined : siteAccount(provider)
    if (provider !== undefined && String(account?.method) !== method) {
      return context.json({ message: unknownAccount }, 422)
    }
    const own = accountsOf(world, player)
    return context.json({
      data: {
        deposit_token: newToken(world, player, 'deposit'),
        userBanks: own
          .filter(({ bank, isWaiting }) => !isWaiting && (!account || methodOf(bank) === account.method))
          .map(({ depositId, bank, number, holder }) => ({
            _id: { $oid: depositId },
            status: 1,
            method: methodOf(bank),
            method_name: bank.kind === 'bank' ? 'Bank' : 'E-wallet',
            provider_name: bank.name,
            acc_no: number,
            acc_name: holder
          })),
        is_allow_add_fundacc: true,
        user_bank_add_status: true,
        user_ewallet_add_status: true,
        user_allow_promo: mayTakePromotions(world),
        user_promo_exists: hasPromotion(world, player),
        promotion_array: formOffers(account?.method ?? 5)
      }
    })
  })

  site.post('/deposit-promo-details', playersOnly, async (context) => {
    const { sent, refusal } = await readForm(context.req, { bank_id: /./, method: /^[5-8]$/ })
    if (refusal) return refusal
    const account = siteAccount(text(sent.bank_id))
    if (String(account?.method) !== sent.method) return context.json({ message: unknownAccount }, 422)
    return context.json({ data: { promotions: offerRecords(number(sent.method)), is_show_promo: true, notes: '' } })
  })

  site.post('/bank_details', playersOnly, async (context) => {
    const sent = await context.req.parseBody()
    const account = siteAccount(text(sent.select_name))
    if (!account || String(account.method) !== sent.type) return context.json({ message: unknownAccount }, 422)
    return context.json({ data: detailsOf(context.var.world, account) })
  })

  site.post('/promo_details', playersOnly, async (context) => {
    const { world, player } = context.var
    return context.json(offerBehind(world, player, text((await context.req.parseBody()).select_name)))
  })

  site.post('/deposits_store', playersOnly, troubled, async (context) => {
    const { world, player } = context.var
    const sent = await context.req.parseBody()
    const isFresh = isToken(world, player, 'deposit', sent.deposit_token)
    endToken(world, player, 'deposit')
    if (!isFresh) return context.json({ message: usedForm }, 422)
    const account = siteAccount(text(sent.bank_name))
    if (!account) return refuseFields({ bank_name: [unknownAccount] })
    const wrong = refuseFields(wrongFields(sent, fieldsFor(account)))
    if (wrong) return wrong
    const busy = refuseSecond(world, player)
    if (busy) return context.json({ message: busy }, 422)

    const amount = number(sent.deposite_amount)
    const reference = text(sent.ref_no)
    const from = accountsOf(world, player).find(({ depositId }) => depositId === sent.bank_user_id)
    const offer =
      sent.promo_event === undefined
        ? undefined
        : checkOffer(world, player, text(sent.promo_event), account.method, amount)
    const refusal = refuseFields({
      ...(amount < account.min && { deposite_amount: [tooLittle] }),
      ...(amount > account.max && { deposite_amount: [tooMuch] }),
      ...(reference && isUsed(world, player, reference) && { ref_no: [usedReference] }),
      ...(account.method === 5 && from?.bank.kind !== 'bank' && { bank_user_id: [unknownAccount] }),
      ...(offer?.refusal && { promo_event: [offer.refusal] })
    })
    if (refusal) return refusal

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

const notice = say(
  '<p>Please check the account before each transfer: it may change. We never ask for your PIN.</p>',
  '<p>Periksa nomor rekening tujuan sebelum setiap transfer karena dapat berubah. Kami tidak pernah meminta PIN Anda.</p>'
)
const unknownAccount = say('This account is not available.', 'Rekening ini tidak tersedia.')
const tooLittle = say('The deposit is below the minimum.', 'Jumlah deposit di bawah minimum.')
const tooMuch = say('The deposit is above the maximum.', 'Jumlah deposit di atas maksimum.')
const usedReference = say('This reference number has been used.', 'Nomor referensi sudah dipakai.')

/** What the form of an account sends. Only a bank transfer names the player's account. */
function fieldsFor(account: SiteAccount): Fields {
  const isPhone = account.method === 6
  const needsReference = isPhone || account.method === 7
  return {
    deposite_amount: /^[1-9]\d*$/,
    bank_name: /./,
    ref_no: needsReference ? /^.{5,35}$/ : /^.{0,35}$/,
    promo_event: (value) => value === undefined || (typeof value === 'string' && value !== '' && value !== '0'),
    bank_user_id: account.method === 5 ? /^(?!0$)./ : /^0$/,
    deposite_method: (value) => value === String(account.method),
    termcondition: /^on$/,
    deposit_token: /./,
    deposit_type: (value) => value === (isPhone ? String(Number(account.isTopUp === true)) : undefined),
    receipt: (value) => value === undefined || (value instanceof File && value.size > 0 && value.type === 'image/png')
  }
}

const waitingDeposit = (world: World, player: Player) =>
  movementsOf(world, player).find(({ kind, status, payment }) => kind === 'deposit' && status === 'pending' && !payment)

const fiveMinutes = 300_000

/** One deposit at a time. The app knows both sentences, and has them in each of its languages. */
function refuseSecond(world: World, player: Player): string | undefined {
  if (waitingDeposit(world, player)) return 'Transaksi Anda sebelumnya masih dalam proses. Mohon tunggu!'
  const unpaid = movementsOf(world, player).some(({ payment, time }) => payment && Date.now() - time < fiveMinutes)
  return unpaid ? 'Deposit anda belum selesai, Harap tunggu atau kirim lagi setelah 5 menit.' : undefined
}

const isUsed = (world: World, player: Player, reference: string) =>
  movementsOf(world, player).some((movement) => movement.reference === reference && movement.status !== 'rejected')
