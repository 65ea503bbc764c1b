/*
 * Builds the HTML of a payment: a page on which the player pays or cancels, and an end page that
 * leads back to the app. Both take their texts in the language of the order and share `frame`,
 * which adds the style and the header. What the first page shows depends on the order:
 * `paymentDetails` picks the way to pay by its bank, and an order without a movement has no amount
 * yet, so the player chooses one.
 */
import { coins } from './gateways.ts'
import { type Order, pageOf } from './payments.ts'
import { renderPicture } from './renderPicture.ts'
import { seededRandom } from './seededRandom.ts'
import { webPage } from './webPages.ts'

// The payment pages of the gateways. The app can show their HTML under another address, so all links are absolute.

const words = {
  en: {
    pay: 'Pay to',
    within: 'Please pay within one hour',
    account: 'Virtual account',
    copy: 'Copy',
    scan: 'Scan this code with any banking or e-wallet app',
    save: 'Save the QR code',
    open: 'Open',
    send: 'Send to this address only',
    choose: 'How much do you send?',
    paid: 'I have paid',
    later: 'Pay later',
    cancel: 'Cancel the payment',
    thanks: 'Your payment has arrived',
    cancelled: 'This payment was cancelled',
    back: 'Back to DemoPlay'
  },
  id: {
    pay: 'Bayar ke',
    within: 'Selesaikan pembayaran dalam satu jam',
    account: 'Nomor virtual account',
    copy: 'Salin',
    scan: 'Pindai kode ini dengan aplikasi bank atau e-wallet apa pun',
    save: 'Simpan kode QR',
    open: 'Buka',
    send: 'Kirim hanya ke alamat ini',
    choose: 'Berapa yang Anda kirim?',
    paid: 'Saya sudah bayar',
    later: 'Bayar nanti',
    cancel: 'Batalkan pembayaran',
    thanks: 'Pembayaran Anda sudah kami terima',
    cancelled: 'Pembayaran ini dibatalkan',
    back: 'Kembali ke DemoPlay'
  }
}

/**
 * Part of the content of each page, so its class names must match the markup below. The two
 * colours of the background meet at the same 13rem, which gives a sharp edge instead of a
 * gradient.
 */
const style = `<style>
  body { display: grid; justify-items: center; align-content: start; min-height: 100dvh; box-sizing: border-box; padding: 0 0 2rem; background: linear-gradient(#123a8c 13rem, #eef1f7 13rem); color: #16203a; }
  header { display: flex; justify-content: space-between; align-items: center; width: min(100% - 2.5rem, 24rem); padding: 1.1rem 0; color: #fff; font-size: .9rem; }
  header img { height: 38px; border-radius: 8px; }
  main { display: grid; gap: 1rem; justify-items: center; width: min(100% - 2.5rem, 24rem); padding: 1.5rem 1.25rem; box-sizing: border-box; border-radius: 20px; background: #fff; box-shadow: 0 12px 40px #0b1f4a2e; text-align: center; }
  h1 { margin: 0; font-size: 1.9rem; line-height: 1.1; letter-spacing: -.02em; }
  p { margin: 0; color: #59637d; }
  .number { display: flex; flex-wrap: wrap; gap: .6rem; justify-content: center; align-items: center; width: 100%; padding: .9rem; box-sizing: border-box; border-radius: 14px; background: #f0f4fe; font-weight: 700; overflow-wrap: anywhere; }
  .number b { font-size: 1.15rem; letter-spacing: .04em; min-width: 0; }
  .number button { width: auto; min-height: 2.2rem; padding: 0 .9rem; background: #fff; color: #123a8c; }
  .qr { width: 13.5rem; border: 1px solid #dfe5f2; border-radius: 16px; }
  form { display: grid; gap: .6rem; width: 100%; }
  button, .button { display: grid; place-items: center; width: 100%; min-height: 3rem; box-sizing: border-box; border-radius: 12px; background: #123a8c; color: #fff; font-weight: 600; text-decoration: none; }
  .quiet { background: #eaeffa; color: #123a8c; }
  .bare { background: none; color: #b3261e; }
  fieldset { display: flex; gap: .5rem; width: 100%; margin: 0; padding: 0; border: 0; }
  fieldset label { flex: 1; padding: .7rem 0; border: 1px solid #cdd6ea; border-radius: 12px; }
  fieldset label:has(:checked) { border-color: #123a8c; background: #f0f4fe; font-weight: 700; }
  .sign { display: grid; place-items: center; width: 4.5rem; height: 4.5rem; border-radius: 50%; background: #e2f6e9; color: #12803c; font-size: 2.2rem; }
  .sign.no { background: #fdeaea; color: #b3261e; }
</style>`

export const coinAmounts = [10, 25, 50]
/**
 * The rate of the first coin in the list. If the list is empty it is 0, and each choice would be
 * shown as worth nothing.
 */
export const coinRate = coins[0]?.Estimate_Given_Credit ?? 0

/**
 * Indonesian format separates thousands with dots: 50000 becomes `Rp 50.000`.
 */
const rupiah = (amount: number) => `Rp ${amount.toLocaleString('id')}`

const frame = ({ origin, gateway, number }: Order, content: string) =>
  webPage(
    'DemoPlay',
    `${style}<header><img src="${origin}/files/sprites/bank_logos/payment_gtway/bank_logos/${gateway.code}.png" alt="${gateway.code}"><span>${number}</span></header><main>${content}</main>`
  )

/**
 * Both buttons send the form to the page's own address, and the value of the pressed one, `paid`
 * or `cancel`, arrives as `decision`. Paying later is a plain link, so it sends no decision.
 */
export async function paymentPage(order: Order): Promise<string> {
  const say = words[order.language]
  const { movement, origin } = order
  // Without a movement the heading names the currency alone, and the form below gets the choice of
  // coins.
  const amount = movement ? `<h1>${rupiah(movement.amount)}</h1>` : '<h1>USDT</h1>'
  return frame(
    order,
    `<div><p>${say.pay} DemoPlay</p>${amount}</div>
    ${await paymentDetails(order)}
    <form method="post" action="${pageOf(order)}">
      ${movement ? '' : choiceOfCoins(say.choose)}
      <button name="decision" value="paid">${say.paid}</button>
      <a class="button quiet" href="${origin}/account/lastDirectTransfer">${say.later}</a>
      <button class="bare" name="decision" value="cancel">${say.cancel}</button>
    </form>
    <p><small>${say.within}</small></p>`
  )
}

/**
 * The order of the cases matters. An order without a bank is paid in coins and must be handled
 * first, because all later cases read the bank. The QR code is chosen by the bank's code, before
 * its `standard_code` is looked at, and the virtual account is left for whatever remains.
 */
async function paymentDetails({ id, number, language, bank, origin }: Order): Promise<string> {
  const say = words[language]
  // The text is placed as it stands in the HTML and in a script string with single quotes, so it
  // must contain neither quotes nor markup. Browsers offer the clipboard on secure pages only;
  // elsewhere the button does nothing.
  const copied = (text: string) =>
    `<div class="number"><b>${text}</b><button type="button" onclick="navigator.clipboard?.writeText('${text}')">${say.copy}</button></div>`
  if (!bank) return `<p>${say.send} (TRC20)</p>${copied(`TQ9${id}Vd2pWc9RzLb5Ns8`)}`
  if (bank.bank_code === 'QRIS') {
    // If a phone that reaches this site scans the code, it opens this page.
    const picture = await renderPicture(`/qr/${origin}/pay/${id}`)
    // The picture is embedded in the page, so the same address serves both the image and the link
    // for saving it, and no further request is needed.
    const data = `data:image/png;base64,${Buffer.from(picture).toString('base64')}`
    return `<img class="qr" src="${data}" alt="QRIS"><p>${say.scan}</p><a href="${data}">${say.save}</a>`
  }
  if (bank.standard_code.startsWith('9')) {
    return `<a class="button" href="${bank.bank_code.toLowerCase()}://pay?order=${number}">${say.open} ${bank.bank_name}</a>`
  }
  // Seeded with the id of the order instead of drawn at random, so that the number belongs to the
  // order. The padding keeps it at four digits: 0.05 gives 500 and then `0500`.
  const digits = String(Math.floor(seededRandom(id) * 1e4)).padStart(4, '0')
  // With the standard code 123, the digits 0500 and an order number `ABC77`, of which the first
  // three characters are dropped, the account is 881230812050077.
  return `<p>${say.account} ${bank.bank_name}</p>${copied(`88${bank.standard_code}0812${digits}${number.slice(3)}`)}`
}

/**
 * The first amount is checked from the start, so the form has a value for `coins` even if the
 * player touches nothing. Inside the callback `coins` is the amount and hides the imported list.
 * At a rate of 16,000 the choice of 25 shows `Rp 400.000`.
 */
const choiceOfCoins = (question: string) =>
  `<p>${question}</p><fieldset>${coinAmounts
    .map(
      (coins, index) =>
        `<label><input type="radio" name="coins" value="${coins}"${index === 0 ? ' checked' : ''}> ${coins}<br><small>${rupiah(coins * coinRate)}</small></label>`
    )
    .join('')}</fieldset>`

/** The last page of a payment. It returns to the app after 2 s. */
export function endPage(order: Order): string {
  const say = words[order.language]
  // Any state other than `paid` is shown as cancelled, so this page is meant for orders that are
  // decided.
  const isPaid = order.state === 'paid'
  // A paid order of a gateway with a "print" page leads to `/pg/thanks`, that of any other gateway
  // to `/deposit-success`. The app recognises these paths, so button and script must use the same
  // address.
  const address =
    order.origin + exits[order.gateway.pageFormat === 'print' ? 'named' : 'usual'][isPaid ? 'paid' : 'cancelled']
  // The script relies on a function `go`, which the page around this content has to define. The
  // button leads to the same place for players who do not want to wait.
  return frame(
    order,
    `<div class="sign${isPaid ? '' : ' no'}">${isPaid ? '✓' : '✕'}</div>
    <h1 style="font-size:1.4rem">${isPaid ? say.thanks : say.cancelled}</h1>
    <a class="button" href="${address}">${say.back}</a>
    <script>setTimeout(() => go('${address}'), 2000)</script>`
  )
}

/**
 * The app returns when the page opens one of these addresses. A gateway with a "print" page has addresses of its own.
 */
export const exits = {
  usual: { paid: '/deposit-success', cancelled: '/account/lastDirectTransfer' },
  named: { paid: '/pg/thanks', cancelled: '/pg/failed' }
}
