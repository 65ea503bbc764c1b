import { formatAmount } from '../../src/core/money.ts'
import { number, text } from '../../src/core/read.ts'
import { popupBanner } from '../adverts.ts'
import { accountsOf, methodOf } from '../bankAccounts.ts'
import { timeText } from '../clock.ts'
import { siteAccount } from '../depositMethods.ts'
import { formOffers, offerForCode, offerRecords } from '../depositOffers.ts'
import { detailsOf, paymentMethods } from '../depositRecords.ts'
import { newToken, readForm } from '../forms.ts'
import { gatewayForm } from '../gatewayForm.ts'
import { bilingual } from '../indonesian.ts'
import { movementsOf } from '../ledger.ts'
import { type Player, playersOnly } from '../players.ts'
import { mayTakePromotions } from '../promotions.ts'
import type { AddEndpoints } from '../site.ts'
import { hasPromotion } from '../turnover.ts'
import type { World } from '../world.ts'

// The payment methods, and the deposit form for a transfer by hand.

const addEndpoints: AddEndpoints = (server) => {
  server.get('/getTransStatus', playersOnly, (context) => {
    const waiting = waitingDeposit(context.var.world, context.var.player)
    if (!waiting) return context.json({ data: { status: false } })
    const { amount, gross = amount, time, id } = waiting
    return context.json({
      data: {
        amount: formatAmount(gross, true),
        created_at: timeText(time),
        trx_id: Number(id.slice(1)),
        status: true
      }
    })
  })

  server.get('/account/deposit', playersOnly, (context) => {
    const { world, player } = context.var
    const { origin } = new URL(context.req.url)
    if (accountsOf(world, player).length === 0) {
      return context.json({ data: { redirectUrl: `${origin}/register-bank`, is_show_register_bank: true } })
    }
    return context.json({
      data: {
        ...paymentMethods(world),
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

  server.get('/account/load_deposit_form', playersOnly, (context) => {
    const { world, player } = context.var
    const { isgateway = '0', method, provider, pgmethod } = context.req.query()
    if (isgateway !== '0') return gatewayForm(world, player, isgateway, method, provider, pgmethod)
    const account = provider === undefined ? undefined : siteAccount(provider)
    if (provider !== undefined && String(account?.method) !== method) {
      return context.json({ message: unknownAccount }, 422)
    }
    const own = accountsOf(world, player)
    return context.json({
      data: {
        deposit_token: newToken(world, player, 'deposit'),
        userBanks: own
          .filter(({ bank, isUnapproved }) => !isUnapproved && (!account || methodOf(bank) === account.method))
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

  server.post('/deposit-promo-details', playersOnly, async (context) => {
    const { sent, invalid } = await readForm(context.req, { bank_id: /./, method: /^[5-8]$/ })
    if (invalid) return invalid
    const account = siteAccount(text(sent.bank_id))
    if (String(account?.method) !== sent.method) return context.json({ message: unknownAccount }, 422)
    return context.json({ data: { promotions: offerRecords(number(sent.method)), is_show_promo: true, notes: '' } })
  })

  server.post('/bank_details', playersOnly, async (context) => {
    const sent = await context.req.parseBody()
    const account = siteAccount(text(sent.select_name))
    if (!account || String(account.method) !== sent.type) return context.json({ message: unknownAccount }, 422)
    return context.json({ data: detailsOf(context.var.world, account) })
  })

  server.post('/promo_details', playersOnly, async (context) => {
    const { world, player } = context.var
    return context.json(offerForCode(world, player, text((await context.req.parseBody()).select_name)))
  })
}

export default addEndpoints

const notice = bilingual(
  '<p>Please check the account before each transfer: it may change. We never ask for your PIN.</p>',
  '<p>Periksa nomor rekening tujuan sebelum setiap transfer karena dapat berubah. Kami tidak pernah meminta PIN Anda.</p>'
)
export const unknownAccount = bilingual('This account is not available.', 'Rekening ini tidak tersedia.')

export const waitingDeposit = (world: World, player: Player) =>
  movementsOf(world, player).find(({ kind, status, payment }) => kind === 'deposit' && status === 'pending' && !payment)
