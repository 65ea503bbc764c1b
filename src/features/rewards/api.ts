import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf } from '@/core/envelope.ts'
import { amountIfSaid } from '@/core/money.ts'
import { date, flag, type JsonRecord, list, number, record, text } from '@/core/read.ts'
import { queries } from '@/services/queries.ts'
import { isSignedIn } from '@/services/session.ts'
import { site, unexplained } from '@/services/site.ts'
import { type Programme, programmeNumbers } from './programmes.ts'
import { kindNamed, type Reward } from './reward.ts'

// What the player has in the rewards centre, and what there is to win. All questions lie under one key, since hardly
// anything is done here that changes only one of their answers.

const mobile = { is_mobile: '1' }

/** These answers count whatever their status says, as long as they have what was asked for. */
const errorWithout =
  (...fields: string[]): ErrorReader =>
  (body, status) => {
    const answer = record(body)
    if (fields.some((field) => answer[field] !== undefined && answer[field] !== null)) return undefined
    return errorIn(body, status) ?? { message: '', details: [] }
  }

/** What the player does here is done once the site says so. */
export const onlyIfSaid = { success: 'stated' } as const

export const question = <const Name extends string, T>(name: Name, ask: () => Promise<T>) =>
  queryOptions({ queryKey: ['rewards', name], enabled: isSignedIn, staleTime: 0, queryFn: ask })

/** After something was spent or won: everything on screen is asked for anew. */
export const refreshRewards = (): Promise<void> => queries.invalidateQueries({ queryKey: ['rewards'] })

export const balances = question('balances', () =>
  site.get(
    'get_reward_balance',
    (answer) => {
      const data = record(answer.data)
      return {
        silver: number(data.silver_coins),
        gold: number(data.gold_coins),
        tickets: number(data.lucky_draw_tickets)
      }
    },
    undefined,
    { success: errorWithout('data') }
  )
)

export type CheckInDay = ReturnType<typeof readDay>

const readDay = (json: JsonRecord) => ({
  place: number(json.index),
  reward: { kind: kindNamed(json.item_name), amount: number(json.item_amount) },
  date: date(json.date),
  isToday: flag(json.is_today),
  isClaimed: flag(json.is_claimed)
})

/** The seven days of a programme; each programme counts its own. */
export const checkIn = (programme: Programme) =>
  question(`check-in ${programme}`, () =>
    site.get(
      'load_check_in_popup',
      (answer) => {
        const data = record(record(answer.data).data)
        return {
          days: list(data.dataset, readDay),
          /** Goes out with the next spin. */
          sequence: number(data.today_sequence),
          /** The site wants the player to see it. */
          opensByItself: answer.show_popup === true
        }
      },
      { type: programme, ...mobile }
    )
  )

/** What a success says, where the site has words for it. */
const claim = (path: string, query: Record<string, string>) =>
  site.get(path, messageOf, { ...query, ...mobile }, onlyIfSaid)

export const claimToday = (programme: Programme): Promise<string> => claim('claim_reward', { type: programme })

export type Segment = Reward & { place?: number }

/** Clockwise from the pointer. */
export const loadWheel = (programme: Programme): Promise<Segment[]> =>
  site.get(
    'ajax_wheel_data',
    ({ data }) =>
      list(data, (json) => ({
        kind: kindNamed(json.item),
        amount: number(json.amount),
        place: number(json.item_seq, Number.NaN)
      })),
    { type: programme, ...mobile },
    { success: errorWithout('data') }
  )

export interface Spin {
  /** The segment that the wheel has to stop at. */
  place?: number
  reward?: Reward
  message: string
  advice: string
}

/** Uses up the spin: whatever comes of it has to be told. */
export const spin = (programme: Programme): Promise<Spin> => {
  const known = queries.getQueryData(checkIn(programme).queryKey)
  return site
    .get(
      'spin_wheel_result',
      (answer) => {
        const { hit_prize, extra_message } = record(answer.data)
        const hit = record(hit_prize)
        return {
          place: number(hit.item_seq, Number.NaN),
          reward: hit_prize ? { kind: kindNamed(hit.item), amount: number(hit.amount) } : undefined,
          message: messageOf(answer),
          advice: text(extra_message)
        }
      },
      { type: programme, today_sequence: String(known?.sequence ?? 1), ...mobile },
      onlyIfSaid
    )
    .catch(unexplained('Failed to get spin result'))
}

export type DrawPrize = ReturnType<typeof readDrawPrize>

const readDrawPrize = (json: JsonRecord) => ({
  rank: text(json.prize_type),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  quantity: number(json.quantity)
})

/** What the next lucky draw holds. */
export const drawPrizes = question('draw', () =>
  site.get('ajaxTicketInfo', ({ data }) => list(data, readDrawPrize), mobile, {
    success: errorWithout('data', 'num_of_tickets')
  })
)

export const usualTicketPrice = 100

/** What a ticket costs in silver coins, and how many coins there are to pay with. */
export const ticketOffer = question('ticket offer', () =>
  site.get(
    'load_claimed_reward_popup',
    (answer) => {
      const { silver_coins, data } = record(record(answer.data).data)
      const price = number(record(data).lucky_draw_silver_redeem)
      return { silver: amountIfSaid(silver_coins), price: price > 0 ? price : usualTicketPrice }
    },
    mobile
  )
)

export const redeemTickets = (tickets: number): Promise<string> => claim('ajax_redeem_ticket', { qty: String(tickets) })

export type Winner = ReturnType<typeof readWinner>

const readWinner = (json: JsonRecord) => ({
  name: text(json.username ?? json.user_name),
  picture: text(json.avatar_url ?? json.avatar),
  rank: text(json.category ?? json.prize_type)
})

/** Who won in the last draw. */
export const pastWinners = question('winners', () =>
  site.get('lucky-draw/past-winners', ({ data }) => list(data, readWinner), mobile)
)

export type MegaPrize = ReturnType<typeof readMegaPrize>

const readMegaPrize = (json: JsonRecord) => ({
  id: text(json.prize_id),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  /** In gold coins. */
  price: /^\d+$/.test(text(json.gold_coin)) ? number(json.gold_coin) : 0,
  quantity: number(json.quantity),
  /** Whether this player may have it now. */
  redeemable: flag(json.redeemable)
})

/** What there is for gold coins, the prizes that are left first. */
export const megaPrizes = question('mega prizes', () =>
  site.get(
    'ajaxPrizes',
    (answer) => {
      const { available_list, fully_redeem_list } = record(answer.data)
      return [...list(available_list, readMegaPrize), ...list(fully_redeem_list, readMegaPrize)]
    },
    mobile,
    { success: errorWithout('data') }
  )
)

export const claimMegaPrize = (id: string): Promise<void> =>
  site.send('claim_mega_prize', { id, is_mobile: 1 }, undefined, { ...onlyIfSaid, dedupe: true })

export type WonPrize = ReturnType<typeof readWonPrize>

const readWonPrize = (json: JsonRecord) => {
  const details = record(json.delivery_details)
  const button = record(json.button_details)
  return {
    id: text(json.unique_id),
    /** That of the catalogue. */
    prizeId: text(json.prize_id),
    order: text(json.order_id),
    name: text(json.prize_name),
    picture: text(json.prize_image),
    quantity: number(json.quantity),
    /** The month of the draw, or the day on which it was redeemed. */
    time: text(json.redeem_date_format),
    status: text(json.status_code_lang),
    trackingNumber: text(json.resi_number),
    isAddressFixed: number(json.locked_address) === 1,
    address: details.full_name || details.address ? readDelivery(details) : undefined,
    /** What the button says with which the player has it sent; there is none before it is won, nor after that. */
    confirm: flag(button.isButton) ? { site: text(button.text) } : undefined
  }
}

const readDelivery = (json: JsonRecord) => ({
  name: text(json.full_name),
  mobile: text(json.mobile),
  email: text(json.email),
  address: text(json.address)
})

/** What the player has won in the lucky draw, or taken for gold coins. */
export const wonPrizes = (programme: Programme) =>
  question(`won ${programme}`, () =>
    site.get(
      programme === 'lucky-draw' ? 'lucky-draw/your-prize' : 'ajaxRedemption',
      ({ data }) => list(data, readWonPrize),
      mobile
    )
  )

/** Has a prize sent, to the address that was chosen for it or else to the default one. */
export const confirmDelivery = (programme: Programme, id: string): Promise<string> =>
  site.send('confirm_prize_address', { id, type: programmeNumbers[programme], is_mobile: 1 }, messageOf, {
    ...onlyIfSaid,
    dedupe: true
  })
