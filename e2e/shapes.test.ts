import type { Page, Request } from '@playwright/test'
import { addPicture, clickInFrame, closeAlert, type DemoSite, expect, openSite, pressBack, test } from './journey.ts'

// Real sites write the same value in several ways. The screen and the requests must be the same for all of them.

interface Journey {
  page: Page
  demoSite: DemoSite
  /** Waits for `text` and saves the content of the screen. */
  read: (text: string | RegExp) => Promise<void>
}

const shapes = ['usual', 'numbers', 'digits', 'words', 'texts']

/**
 * Replaces ids, tokens, days and times, which differ each time: the demo player's past moves on with the clock. So does
 * whether a page has to be announced to screen readers.
 */
const normalize = (text: string) =>
  text
    .replace(/^( *- status): \w+$/gm, '$1')
    .replace(/\b[\da-f]{24}\b|\b[\da-f]{16}\b|\b[\da-f-]{36}\b/g, '<id>')
    .replace(/(\d+ \w{3}( \d{4})?, )?\d\d:\d\d(:\d\d)?/g, '<time>')
    .replace(/\b\d{4}-\d\d-\d\d\b/g, '<day>')
    .replace(/\b([A-Z]?)\d{6}(000\d{3})\b/g, '$1<day>$2')
    .replace(/-{4,}\w+/g, '<boundary>')
    .replace(/\b[LM][DP]\d{9}\b/g, '<order>')
    .replace(/("otp_prefix|"otp_success_code)":"\w+"/, '$1')

const contentOf = (request: Request) =>
  normalize(`${request.method()} ${new URL(request.url()).pathname} ${request.postDataBuffer() ?? ''}`)

function inEachShape(title: string, journey: (details: Journey) => Promise<void>, player = 'demo') {
  test(title, async ({ browser, baseURL }) => {
    test.setTimeout(240_000)
    const play = async (name: string) => {
      const context = await browser.newContext()
      const demoSite = await openSite(context, baseURL)
      await demoSite.set({ shapes: name })
      await demoSite.signIn(player)
      const page = await context.newPage()
      page.setDefaultTimeout(15_000)
      const screens: string[] = []
      const sent: string[] = []
      page.on('request', (request) => {
        if (request.method() === 'POST' && !/pusher|signUp|pay\//.test(request.url())) sent.push(contentOf(request))
      })
      const read = async (text: string | RegExp) => {
        await expect(page.getByText(text).first()).toBeVisible()
        // After a change, the data on the screen load again.
        let content = ''
        const isComplete = async () => {
          const before = content
          // Below an alert, the next page may still load.
          const screen = page.locator('body').or(page.getByRole('alertdialog')).last()
          content = normalize(await screen.ariaSnapshot())
          return content === before && !content.includes('status "Loading"')
        }
        await expect.poll(isComplete, { intervals: [400] }).toBe(true)
        screens.push(content)
      }
      await journey({ page, demoSite, read })
      await context.close()
      return { screens, sent: [...new Set(sent)].sort() }
    }
    const usual = await play('usual')
    for (const name of shapes.slice(1)) {
      await test.step(name, async () => expect.soft(await play(name).catch(String), name).toEqual(usual))
    }
  })
}

const pay = (page: Page) => page.getByRole('main').getByRole('button', { name: 'Deposit', exact: true }).tap()

async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).tap()
  await page.getByRole('option', { name: option }).tap()
}

inEachShape(
  'a player deposits by transfer, with a promotion, a fee and a reference number',
  async ({ page, demoSite, read }) => {
    await page.goto('/#/deposit')
    await read('Telkomsel')
    const choice = (name: string) => page.getByRole('main').getByRole('button', { name }).first()
    await choice('BNI').tap()
    await read('0387714520')
    await page.getByLabel('Amount').fill('250000')
    await choose(page, 'Bonus', 'Daily Bonus')
    await read('With the deposit')
    await page.getByRole('checkbox').tap()
    await pay(page)
    await read('Waiting for admin approval!')
    await closeAlert(page)
    await read('Your deposit is being processed')
    await demoSite.set({ rejected: true })
    await read('has been checked')

    await choice('Telkomsel').tap()
    await read('081300112233')
    await page.getByLabel('Amount').fill('100000')
    await page.getByLabel('Reference number').fill('SN 0455/21')
    await page.getByRole('checkbox').tap()
    await pay(page)
    await read('Waiting for admin approval!')
  }
)

inEachShape('a player deposits through a gateway, with a promotion', async ({ page, read }) => {
  await page.goto('/#/deposit')
  await page.getByRole('main').getByRole('button', { name: 'STARSPAY' }).first().tap()
  await read('Enter it here')
  await page.getByLabel('Amount').fill('29000')
  await page.getByRole('checkbox').tap()
  await pay(page)
  await read('This is less than the minimum')
  await page.getByLabel('Amount').fill('250000')
  await choose(page, 'Bonus', 'Daily Bonus')
  await read('With the deposit')
  await pay(page)
  await clickInFrame(page, 'I have paid')
  await read('2,725,000')
})

inEachShape('a player withdraws to a registered account, a new one and a crypto address', async ({ page, read }) => {
  const withdraw = async () => {
    await page.getByRole('button', { name: 'Withdraw', exact: true }).tap()
    await read('Check your withdrawal')
    await page.getByRole('dialog').getByRole('button', { name: 'Withdraw' }).tap()
    await read('Your withdrawal is being processed.')
    await closeAlert(page)
  }
  await page.goto('/#/withdraw')
  await page.getByLabel('Amount').fill('49999')
  await page.getByLabel('Amount').blur()
  await read('At least IDR 50,000')
  await page.getByLabel('Amount').fill('200000')
  await choose(page, 'Account', 'DANA (081234567800)')
  await withdraw()

  await page.getByLabel('Amount').fill('100000')
  await page.getByText('New account').tap()
  await choose(page, 'Bank', 'BNI')
  await page.getByLabel('Account number').fill('0387714599')
  await withdraw()

  await page.getByLabel('Amount').fill('500000')
  await page.getByText('Crypto').tap()
  for (const [field, option] of [
    ['Coin', 'USDT'],
    ['Network', 'Tron (TRC20)']
  ] as const) {
    await page.getByRole('button', { name: field }).tap()
    await read(option)
    await page.getByRole('dialog').getByText(option).tap()
  }
  await page.getByLabel('Wallet address').fill('TQ5pXvN8mK2rLs7yWb3HcJd9fGa4eUz6Rt')
  await withdraw()
})

inEachShape('a player takes a bonus', async ({ page, read }) => {
  await page.goto('/#/myPromotion')
  await page.getByRole('tab', { name: 'My bonus' }).tap()
  await page.getByRole('textbox', { name: 'Bonus code' }).fill('TAHUNBARU')
  await page.getByRole('button', { name: 'Check code' }).tap()
  await read('New Year Bonus')
  await page.getByRole('button', { name: 'Take the bonus' }).tap()
  await read('IDR 2,500,000.00')
  await page.getByRole('button', { name: 'Bonus history' }).tap()
  await read('Payday Bonus')
})

inEachShape('a player claims a commission', async ({ page, read }) => {
  await page.goto('/#/commissionRebate')
  await page.getByRole('button', { name: /^Claim IDR/ }).tap()
  await read('Balance now')
})

inEachShape(
  'a player applies for the referral programme',
  async ({ page, read }) => {
    await page.goto('/#/activateReferral')
    await page.getByRole('tab', { name: 'E-mail address' }).tap()
    await page.getByRole('button', { name: 'Send code' }).tap()
    await page
      .getByRole('textbox', { name: /One-time code/ })
      .first()
      .pressSequentially('123456')
    await page.getByRole('button', { name: 'Verify', exact: true }).tap()
    await read('Verified')
    await choose(page, 'Bank', 'BCA')
    await addPicture(page)
    await page.getByRole('button', { name: 'Continue' }).tap()
    await page.getByLabel('I agree').check()
    await page.getByRole('button', { name: 'Send', exact: true }).tap()
    await read('We have your request')
    await closeAlert(page)
    await page.goto('/#/activateReferral')
    await read('Your request is being processed')
  },
  'google'
)

inEachShape(
  'a player claims daily rewards, buys tickets and a prize, and has prizes sent',
  async ({ page, demoSite, read }) => {
    await demoSite.set({ coins: { gold: 5000, silver: 250 }, wheel: 'ticket', verification: 'needed' })
    await page.goto('/#/luckyDraw')
    await page.getByRole('button', { name: 'Claim' }).tap()
    const verification = page.getByRole('dialog', { name: 'Verify your account' })
    await verification.getByRole('tab', { name: 'Phone number' }).tap()
    await verification.getByRole('button', { name: 'Send me a code' }).tap()
    await verification.getByLabel('Code sent to your phone number').fill('123456')
    await verification.getByRole('button', { name: 'Verify' }).tap()
    await page.getByRole('button', { name: 'Go on' }).tap()
    await page.getByRole('button', { name: 'Claim' }).tap()
    await read('You have won: 30 Silver Coin')
    await demoSite.set({ nextDay: true })
    await page.reload()
    await page.getByRole('button', { name: 'Claim' }).tap()
    await page.getByRole('dialog').getByRole('button', { name: 'Try your luck' }).tap()
    await read('You have won: 1 Lucky Draw Ticket')
    await pressBack(page)
    await page.getByRole('button', { name: 'Use coins' }).tap()
    await page.getByRole('button', { name: 'Get 2 tickets' }).tap()
    await read('The tickets are yours!')
    await pressBack(page)
    await page.getByRole('tab', { name: 'Your prizes' }).tap()
    await page.getByRole('button', { name: 'Shopping voucher' }).tap()
    await read('Confirm delivery')
    await page.getByRole('button', { name: 'Confirm delivery' }).tap()
    await read('Your prize ships soon!')

    await page.goto('/#/megaPrize')
    await page.getByRole('button', { name: 'Close' }).tap()
    await page.getByRole('button', { name: 'Redeem: Rice cooker' }).tap()
    await page.getByRole('button', { name: 'Confirm' }).tap()
    await read('The prize is yours!')
    await page.getByRole('button', { name: 'Ok' }).tap()
    await read('Default address')
    await page.getByRole('button', { name: 'Confirm' }).tap()
    await read('Your prize ships soon!')
  }
)
