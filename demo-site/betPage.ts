import { ticketOf } from './betReport.ts'
import type { Bet } from './bets.ts'
import { demoGame, studioName } from './catalogue.ts'
import { timeText } from './clock.ts'
import { webPage } from './webPages.ts'

const words = {
  en: {
    won: 'Won',
    lost: 'Lost',
    draw: 'Draw',
    open: 'Not decided yet',
    cancelled: 'Cancelled',
    ticket: 'Ticket',
    time: 'Time (Jakarta)',
    stake: 'Stake',
    payout: 'Payout',
    result: 'Result'
  },
  id: {
    won: 'Menang',
    lost: 'Kalah',
    draw: 'Seri',
    open: 'Belum ditentukan',
    cancelled: 'Dibatalkan',
    ticket: 'Tiket',
    time: 'Waktu (WIB)',
    stake: 'Taruhan',
    payout: 'Pembayaran',
    result: 'Hasil'
  }
}

const style = `<style>
  body { display: grid; place-items: center; min-height: 100dvh; padding: 1.25rem; box-sizing: border-box; background: radial-gradient(circle at 50% 0, #4a2bb0, #150d33 70%); }
  main { width: min(100%, 24rem); overflow: hidden; border-radius: 24px; background: #fff; box-shadow: 0 24px 70px #0009; }
  header { display: flex; gap: 1rem; align-items: center; padding: 1.25rem; background: #f4f1ff; }
  header img { width: 84px; height: 84px; border-radius: 16px; object-fit: cover; }
  h1 { margin: 0; font-size: 1.25rem; line-height: 1.2; }
  header p { margin: .15rem 0 .5rem; color: #6a6484; font-size: .9rem; }
  mark { padding: .2rem .7rem; border-radius: 99px; background: #e7e4f3; color: #453d66; font-size: .85rem; font-weight: 700; }
  mark.won { background: #d9f5e2; color: #0c6b31; }
  mark.lost { background: #fde3e3; color: #a01a1a; }
  dl { display: grid; grid-template-columns: auto 1fr; margin: 0; padding: .5rem 1.25rem 1.25rem; }
  dt, dd { margin: 0; padding: .7rem 0; border-bottom: 1px solid #eeebf7; }
  dt { color: #6a6484; }
  dd { text-align: right; font-weight: 600; font-variant-numeric: tabular-nums; }
  dt:nth-last-of-type(1), dd:last-child { border: 0; font-size: 1.15rem; }
</style>`

const rupiah = (amount: number) => `Rp ${amount.toLocaleString('id')}`

/** The page of a single bet, which the app opens as an external page. */
export function betPage(bet: Bet, language: 'en' | 'id'): string {
  const say = words[language]
  const game = demoGame(bet.game)
  const result = bet.won - bet.stake
  const outcome = bet.state ?? (result > 0 ? 'won' : result < 0 ? 'lost' : 'draw')
  const rows = [
    [say.ticket, ticketOf(bet)],
    [say.time, timeText(bet.time)],
    [say.stake, rupiah(bet.stake)],
    [say.payout, rupiah(bet.won)],
    [say.result, bet.state === 'open' ? '–' : rupiah(result)]
  ]
  return webPage(
    game?.name ?? 'DemoPlay',
    `${style}<main>
    <header>
      <img src="/files/games/i/220x220/${bet.game}.webp" alt="">
      <div><h1>${game?.name}</h1><p>${studioName(game?.studio ?? '')}</p><mark class="${outcome}">${say[outcome]}</mark></div>
    </header>
    <dl>${rows.map(([name, value]) => `<dt>${name}</dt><dd>${value}</dd>`).join('')}</dl>
    </main>`
  )
}
