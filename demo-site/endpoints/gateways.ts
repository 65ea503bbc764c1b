/*
 * Checks the form, opens an order and tells the app where to pay; later requests find that order
 * again and show, pay or cancel it. The gateway's pageFormat links the two halves: paymentTarget
 * uses it to choose the address or document it returns, and sendPaymentPage uses it to choose the
 * form in which the page is sent. The order is the shared state, and /pay/:id renders it anew
 * after each decision.
 */
import type { Context } from 'hono'
import { number, record, text } from '../../src/core/read.ts'
import { checkOffer } from '../depositOffers.ts'
import { withMoneyFaults, withPageFaults } from '../faults.ts'
import { endToken, errorResponse, type Fields, isToken, usedForm, wrongFields } from '../forms.ts'
import { closedGateway } from '../gatewayForm.ts'
import { type Gateway, type GatewayBank, gatewayNamed, isDown, limitsOf } from '../gateways.ts'
import { bilingual } from '../indonesian.ts'
import { coinAmounts, coinRate, endPage, exits, paymentPage } from '../paymentPage.ts'
import { cancelOrder, isOpen, type Order, openOrder, orderNamed, orderNumbered, pageOf, payOrder } from '../payments.ts'
import { type Player, playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { webPage } from '../webPages.ts'

// Deposits through a payment gateway: the order, and the pages on which the player pays.

const addEndpoints: AddEndpoints = (server) => {
  server.post('/gatewaystore', playersOnly, withMoneyFaults, async (context) => {
    const { world, player } = context.var
    // A body that is not JSON becomes an empty object, so it ends in the answer for an unknown
    // gateway instead of an exception.
    const sent = record(await context.req.json().catch(() => ({})))
    const gateway = gatewayNamed(text(sent.gateway_method), text(sent.method))
    if (!gateway || isDown(world, gateway)) return context.json({ s: 'f', m: closedGateway }, 503)
    if (!isToken(world, player, 'deposit', sent.deposit_token)) return context.json({ message: usedForm }, 422)
    // No match leaves bank undefined. That is an error for most gateways, but those with method 8
    // have no rule for the bank, so the code below must cope without one.
    const bank = gateway.banks.find((bank) => nameOf(gateway, bank) === sent.bank_name)
    const invalid = errorResponse(wrongFields(sent, fieldsFor(player, gateway, bank)))
    if (invalid) return invalid

    const amount = number(sent.deposite_amount)
    // Both limits are inclusive, and they belong to the bank, so an order without a bank skips
    // them.
    if (bank && (amount < limitsOf(bank).min || amount > limitsOf(bank).max)) {
      return context.json({ message: outOfLimits }, 422)
    }
    const name = text(sent.promo_event)
    // The text '0' means no promotion. Without a bank the amount in the form has not been checked,
    // so the offer is tested against 1e9 instead.
    const offer =
      name === '0' ? undefined : checkOffer(world, player, 'code', name, gateway.method, bank ? amount : 1e9)
    if (offer?.error) return context.json({ message: offer.error }, 422)
    // Banks with payment type VA refuse even a promotion that has just passed checkOffer.
    if (offer && bank?.payment_type === 'VA') return context.json({ message: noOffers }, 422)

    // This stands before endToken, so the player can choose another bank and send the same form.
    // The status is 200; the failure shows only in s.
    if (bank?.bank_code === brokenWallet) return context.json({ s: 'f', m: notAnswering })

    // A form with an error can be sent again, an accepted one cannot.
    endToken(world, player, 'deposit')
    const { origin } = new URL(context.req.url)
    const language = context.req.header('lang-code') === 'id' ? 'id' : 'en'
    // The order keeps origin and language from this request, because the payment pages are built
    // later, in requests of their own.
    const order = openOrder({ world, player, gateway, bank, origin, language, offer: offer?.promotion?.code }, amount)
    return context.json({ s: 's', m: '', ...(await paymentTarget(order)) })
  })

  server.get('/pg/page/:id', withPageFaults, (context) => sendPaymentPage(context, orderNamed(context.req.param('id'))))

  server.get('/pg/print', withPageFaults, (context) => {
    // The number alone does not open the page: pay must equal secretOf for the same order.
    // Otherwise undefined is passed on and the answer is 404.
    const { trans_id = '', pay } = context.req.query()
    const order = orderNumbered(trans_id)
    return sendPaymentPage(context, order && pay === secretOf(order) ? order : undefined)
  })

  server.get('/pay/:id', async (context) => {
    const order = orderNamed(context.req.param('id'))
    if (!order) return context.notFound()
    return context.html(await pageFor(order))
  })

  server.post('/pay/:id', async (context) => {
    const order = orderNamed(context.req.param('id'))
    if (!order) return context.notFound()
    // Cancelling is tested first and works for both kinds of order. An order with a bank is paid
    // without a further amount. One without a bank needs one of the coinAmounts, which is
    // multiplied by coinRate and rounded to a whole number; any other value changes nothing, and
    // the current page is shown again.
    const { decision, coins } = await context.req.parseBody()
    if (decision === 'cancel') cancelOrder(order)
    else if (order.bank) payOrder(order)
    else if (coinAmounts.includes(number(coins))) payOrder(order, Math.round(number(coins) * coinRate))
    return context.html(await pageFor(order))
  })

  // The app closes the payment page before these pages load. They are for other browsers.
  for (const address of [exits.usual.paid, ...Object.values(exits.named)]) {
    server.get(address, (context) => context.html(webPage('DemoPlay', '<p>You can return to the app.</p>')))
  }
}

export default addEndpoints

const outOfLimits = bilingual('The amount is out of limits.', 'Jumlah di luar batas.')
const noOffers = bilingual('There are no promotions with this bank.', 'Tidak ada promosi untuk bank ini.')

/** Orders with this e-wallet always fail. */
const brokenWallet = 'GOPAY'
const notAnswering = bilingual('GoPay does not answer at the moment.', 'GoPay sedang mengalami gangguan.')

/**
 * For pay24u the bank code alone is not the name: bank_code ABC with acc_code 12 is sent as
 * ABC^^12. The form must contain exactly this text, or no bank is found.
 */
const nameOf = ({ code }: Gateway, bank: GatewayBank) =>
  code === 'pay24u' ? `${bank.bank_code}^^${bank.acc_code}` : bank.bank_code

function fieldsFor(player: Player, gateway: Gateway, bank: GatewayBank | undefined): Fields {
  // The number in acc_no is checked for zenpay88 only. It needs 8 to 15 digits if the player has a
  // mobile number and the bank is not QRIS, and must be empty otherwise.
  const needsPhone = player.mobile !== '' && bank?.bank_code !== 'QRIS'
  // Gateways with method 8 get no rules for the bank and the amount. For the rest, the amount must
  // have grouped thousands and two zeros: 25,000.00 passes, 25000.00 does not.
  return {
    gateway_method: /./,
    method: /./,
    ...(gateway.method !== 8 && {
      // The value itself is ignored here, because the search by nameOf has already compared it.
      // The next three rules demand that the form repeats the bank's own values unchanged.
      bank_name: () => bank !== undefined,
      standard: (value) => value === bank?.standard_code,
      min_amount: (value) => value === bank?.min_amount,
      max_amount: (value) => value === bank?.max_amount,
      deposite_amount: /^\d{1,3}(,\d{3})*\.00$/
    }),
    promo_event: /./,
    termcondition: /^on$/,
    ...(gateway.code === 'zenpay88' && { acc_no: needsPhone ? /^\d{8,15}$/ : /^$/ }),
    deposit_token: /./
  }
}

/**
 * A closed order shows its end page, so reloading the address after payment does not offer the
 * payment again.
 */
const pageFor = async (order: Order) => (isOpen(order) ? paymentPage(order) : endPage(order))

/**
 * Derived from the id each time, so nothing has to be stored: paymentTarget sends it and /pg/print
 * computes it again to compare.
 */
const secretOf = ({ id }: Order) => Buffer.from(id).toString('base64url')

/** The response that tells the app where the payment page is. Its format depends on the gateway. */
async function paymentTarget(order: Order) {
  const { origin, id, number, gateway } = order
  const data = { popup: false, pg_url: '', pay_mode: '', orderNo: number, host: '', encrypted_data: '' }
  // With 'popup' the app gets the address of the page, with 'popup document' the whole HTML.
  if (gateway.pageFormat === 'popup') return { popup: pageOf(order) }
  if (gateway.pageFormat === 'popup document') return { popup: await paymentPage(order) }
  // The prefix covers both 'print' and 'printed page'. They differ in pg_url: the first carries a
  // form with the two exit addresses, the second is empty. For both, /pg/print expects orderNo as
  // trans_id and encrypted_data as pay.
  if (gateway.pageFormat.startsWith('print')) {
    const ends = `<form><input type="hidden" name="SuccessURI" value="${origin}${exits.named.paid}"><input type="hidden" name="FailedURI" value="${origin}${exits.named.cancelled}"></form>`
    const pg_url = gateway.pageFormat === 'print' ? ends : ''
    return { data: { ...data, pg_url, pay_mode: 'print', host: `${origin}/pg/print`, encrypted_data: secretOf(order) } }
  }
  // For 'document' each slash gets a backslash here, and the JSON encoding then doubles that
  // backslash.
  const address = `${origin}/pg/page/${id}`
  // Some gateways escape the slashes twice.
  return { data: { ...data, pg_url: gateway.pageFormat === 'document' ? address.replaceAll('/', '\\/') : address } }
}

/**
 * A printed page is sent as bare HTML. The other formats are wrapped in JSON, with the HTML itself
 * for 'document' and otherwise just the address of the page.
 */
async function sendPaymentPage(context: Context, order: Order | undefined) {
  if (!order) return context.notFound()
  const { pageFormat } = order.gateway
  if (pageFormat === 'printed page') return context.html(await paymentPage(order))
  return context.json({ data: pageFormat === 'document' ? { html: await paymentPage(order) } : { url: pageOf(order) } })
}
