import type { GameData } from '../page.ts'

// The parts that all arcade games share: the balance, the bet, the play button and the messages.

const element = (id: string) => document.getElementById(id) as HTMLElement
export const gameData: GameData = JSON.parse(element('game-data').textContent)
export const { texts } = gameData
export const stage = element('stage')
export const choices = element('choices')
export const playButton = element('play') as HTMLButtonElement

export const reducedMotion = matchMedia('(prefers-reduced-motion: reduce)').matches
export const pause = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, reducedMotion ? Math.min(milliseconds, 300) : milliseconds))

/** If the user prefers reduced motion, jumps to the last frame. */
export const animate = (what: Element, frames: Keyframe[], options: KeyframeAnimationOptions): Promise<unknown> =>
  what.animate(frames, { fill: 'forwards', ...options, ...(reducedMotion && { duration: 1, delay: 0 }) }).finished

export const picture = (name: string): string => `/arcade/art/${gameData.game}/${name}.svg`

const amounts = [500, 1000, 2000, 5000, 10_000, 20_000, 50_000, 100_000, 200_000, 500_000]
const money = (amount: number) => amount.toLocaleString('en')
let balance = gameData.balance ?? 0
let bet = amounts.findLast((amount) => amount <= Math.min(balance, 10_000)) ?? 500

export const showMessage = (text: string, tone = ''): void => {
  element('message').textContent = text
  element('message').dataset.tone = tone
}

function showMoney(next = balance): void {
  balance = next
  element('balance').textContent = money(Math.round(balance))
  element('bet').textContent = money(bet)
}

for (const [id, step] of [
  ['less', -1],
  ['more', 1]
] as const) {
  element(id).addEventListener('click', () => {
    bet = amounts[amounts.indexOf(bet) + step] ?? bet
    showMoney()
  })
}

interface Outcome<Shows> {
  balance: number
  won: number
  shows: Shows
}

type RoundResponse<Shows> = Outcome<Shows> | { problem: 'ended' | 'refused' | 'balance'; balance?: number }

/** Sends the bet. If it is not accepted, shows a message and returns undefined. */
export async function placeBet<Shows>(choice = ''): Promise<Outcome<Shows> | undefined> {
  const taken = Math.min(bet, balance)
  const body = new URLSearchParams({ seat: gameData.seat, bet: String(bet), choice })
  showMoney(balance - taken)
  const result: RoundResponse<Shows> | undefined = await fetch(`/arcade/${gameData.game}/round`, {
    method: 'POST',
    body
  })
    .then((response) => response.json())
    .catch(() => undefined)
  if (result && 'won' in result) return result
  if (result?.problem !== 'balance') {
    showMoney(balance + taken)
    showMessage(result?.problem === 'ended' ? texts.ended : texts.offline, 'error')
    return undefined
  }
  const affordable = amounts.findLast((amount) => amount <= (result.balance ?? 0))
  if (affordable) bet = affordable
  showMoney(result.balance)
  showMessage(affordable ? texts.lowerBet : gameData.demo ? texts.playedOut : texts.empty, 'error')
  return undefined
}

/** Shows the result. Called after the animation of the round. */
export function showResult({ balance: next, won }: Outcome<unknown>): void {
  showMoney(next)
  if (won > bet) celebrate(won)
  if (won === bet) showMessage(texts.back)
  else if (won > 0) showMessage(`${texts.youWin} ${money(won)}`, 'success')
  else showMessage(texts.again)
}

function celebrate(won: number): void {
  const big = won >= bet * 8
  const show = document.createElement('div')
  show.className = 'win'
  show.innerHTML = `${big ? `<b>${texts.bigWin}</b>` : ''}<strong>+${money(won)}</strong>`
  document.body.append(show)
  const coins = reducedMotion ? 0 : big ? 26 : 10
  for (let count = 0; count < coins; count++) {
    const coin = document.createElement('i')
    show.append(coin)
    const [x, y] = [(Math.random() - 0.5) * 320, -80 - Math.random() * 220]
    void animate(
      coin,
      [
        { transform: 'translate(0, 0) rotateY(0)' },
        { transform: `translate(${x * 0.7}px, ${y}px) rotateY(500deg)`, easing: 'ease-in', offset: 0.45 },
        { transform: `translate(${x}px, 420px) rotateY(1100deg)` }
      ],
      { duration: 1100 + Math.random() * 700, easing: 'ease-out', delay: count * 18 }
    )
  }
  setTimeout(() => show.remove(), big ? 2400 : 1500)
}

/** Sets the label and the action of the play button, which is disabled while the action runs. */
export function onPlay(label: string, play: () => Promise<void>): void {
  playButton.textContent = label
  playButton.disabled = gameData.balance === undefined
  playButton.onclick = async () => {
    document.body.dataset.playing = ''
    playButton.disabled = true
    showMessage('')
    await play()
    playButton.disabled = false
    delete document.body.dataset.playing
  }
}

/** A group of buttons, of which one is selected. */
export function choose(options: [value: string, label: string][], pick: (value: string) => void): void {
  const buttons = options.map(([value, label]) => {
    const button = document.createElement('button')
    button.type = 'button'
    button.dataset.value = value
    button.innerHTML = label
    button.onclick = () => {
      for (const other of buttons) other.setAttribute('aria-pressed', String(other === button))
      pick(value)
    }
    return button
  })
  choices.append(...buttons)
  buttons[0]?.click()
}

showMoney()
