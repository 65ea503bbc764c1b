import { queryOptions } from '@tanstack/react-query'
import { errorIn, messageOf } from '@/core/envelope.ts'
import { amount, optionalAmount } from '@/core/money.ts'
import { date, filled, flag, id, isEmpty, type JsonRecord, list, number, record, text } from '@/core/read.ts'
import type { TextKey } from '@/locales/keys.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { fallbackMessage } from '@/services/siteErrors.ts'
import { type Programme, programmeNumbers } from './programmes.ts'
import { kindNamed, type Reward } from './reward.ts'

const mobile = { is_mobile: '1' }

/** Undefined, and so an error, if "data" is missing: only an empty list means that there are no items. */
const listIn = <T>({ data }: JsonRecord, read: (item: JsonRecord) => T): T[] | undefined =>
  data === undefined ? undefined : list(data, read)

/** For requests that give or take something, also by GET. */
export const change = (title: TextKey) => ({ title, success: 'stated', isRepeatable: false }) as const

export const rewardQuery = <const Name extends string, T>(name: Name, request: () => Promise<T>) =>
  queryOptions({
    queryKey: ['rewards', name],
    meta: { isProof: true },
    enabled: isSignedIn,
    staleTime: 0,
    queryFn: request
  })

export const balances = rewardQuery('balances', () =>
  site.get(
    'get_reward_balance',
    ({ data }) => {
      const { silver_coins, gold_coins, lucky_draw_tickets } = record(data)
      const [silver, gold, tickets] = [silver_coins, gold_coins, lucky_draw_tickets].map(optionalAmount)
      // An empty response leaves the last balances in place.
      return silver === undefined && gold === undefined && tickets === undefined ? undefined : { silver, gold, tickets }
    },
    undefined,
    { success: 'anyData' }
  )
)

export type CheckInDay = ReturnType<typeof readDay>

const readDay = (json: JsonRecord) => ({
  place: number(json.index),
  reward: { kind: kindNamed(json.item_name), amount: amount(json.item_amount) },
  date: date(json.date),
  isToday: flag(json.is_today),
  isClaimed: flag(json.is_claimed)
})

/** Each programme counts its own seven days. */
export const checkIn = (programme: Programme) =>
  rewardQuery(`check-in ${programme}`, () =>
    site.get(
      'load_check_in_popup',
      (response) => {
        const data = record(record(response.data).data)
        if (isEmpty(data)) return undefined
        return {
          days: list(data.dataset, readDay).map((day, index) => ({ ...day, place: day.place || index + 1 })),
          /** The next spin has to send this number. */
          sequence: number(data.today_sequence),
          opensByItself: response.show_popup === true
        }
      },
      { type: programme, ...mobile }
    )
  )

/** Resolves to the site's message, which may be empty. */
const claim = (path: string, query: Record<string, string>, title: TextKey) =>
  site.get(path, messageOf, { ...query, ...mobile }, change(title))

export const claimToday = (programme: Programme): Promise<string> =>
  claim('claim_reward', { type: programme }, 'rewards_streak_and_earn')

export type Segment = Reward & { place?: number }

/** The segments, clockwise from the pointer. */
export const loadWheel = (programme: Programme): Promise<Segment[]> =>
  site.get(
    'ajax_wheel_data',
    ({ data }) =>
      list(data, (json) => ({
        kind: kindNamed(json.item),
        amount: amount(json.amount),
        place: number(json.item_seq, Number.NaN)
      })),
    { type: programme, ...mobile },
    { success: 'anyData' }
  )

export interface Spin {
  /** The segment that the wheel has to stop at. */
  place?: number
  reward?: Reward
  message: string
  advice: string
}

export const spin = (programme: Programme): Promise<Spin> => {
  const { sequence = 1 } = queryClient.getQueryData(checkIn(programme).queryKey) ?? {}
  return site
    .get(
      'spin_wheel_result',
      (response) => {
        const { hit_prize, extra_message } = record(response.data)
        const hit = record(hit_prize)
        return {
          place: number(hit.item_seq, Number.NaN),
          reward: hit_prize ? { kind: kindNamed(hit.item), amount: amount(hit.amount) } : undefined,
          message: messageOf(response),
          advice: text(extra_message)
        }
      },
      { type: programme, today_sequence: String(sequence), ...mobile },
      change('rewards_spin_the_wheel')
    )
    .catch(fallbackMessage('Failed to get spin result'))
}

export type DrawPrize = ReturnType<typeof readDrawPrize>

const readDrawPrize = (json: JsonRecord) => ({
  rank: text(json.prize_type),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  quantity: number(json.quantity)
})

/** The prizes of the next lucky draw, and the player's tickets for it. */
export const drawPrizes = rewardQuery('draw', () =>
  site.get(
    'ajaxTicketInfo',
    ({ data, num_of_tickets }) =>
      isEmpty(data) && isEmpty(num_of_tickets) && !Array.isArray(data)
        ? undefined
        : { prizes: list(data, readDrawPrize), tickets: optionalAmount(num_of_tickets) },
    mobile,
    {
      // The number of tickets may come without any prizes.
      success: (body, status) => (isEmpty(record(body).num_of_tickets) ? errorIn(body, status, 'anyData') : undefined)
    }
  )
)

export const usualTicketPrice = 100

/** The price of a ticket in silver coins, and the player's silver coins. */
export const ticketOffer = rewardQuery('ticket offer', () =>
  site.get(
    'load_claimed_reward_popup',
    (response) => {
      const { silver_coins, data } = record(record(response.data).data)
      const price = amount(record(data).lucky_draw_silver_redeem)
      return { silver: optionalAmount(silver_coins), price: price > 0 ? price : usualTicketPrice }
    },
    mobile
  )
)

export const redeemTickets = (tickets: number): Promise<string> =>
  claim('ajax_redeem_ticket', { qty: String(tickets) }, 'rewards_lucky_draw_tickets')

export type Winner = ReturnType<typeof readWinner>

const readWinner = (json: JsonRecord) => ({
  name: text(filled(json.username, json.user_name)),
  picture: text(filled(json.avatar_url, json.avatar)),
  rank: text(filled(json.category, json.prize_type))
})

export const pastWinners = rewardQuery('winners', () =>
  site.get('lucky-draw/past-winners', (response) => listIn(response, readWinner), mobile)
)

export type MegaPrize = ReturnType<typeof readMegaPrize>

const readMegaPrize = (json: JsonRecord) => ({
  id: text(json.prize_id),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  /** In gold coins. */
  price: amount(json.gold_coin),
  quantity: number(json.quantity),
  /** Whether this player can claim the prize now. A claim needs the id of the prize. */
  redeemable: flag(json.redeemable) && text(json.prize_id) !== ''
})

/** The prizes for gold coins, the available ones first, and the player's gold coins. */
export const megaPrizes = rewardQuery('mega prizes', () =>
  site.get(
    'ajaxPrizes',
    (response) => {
      const data = record(response.data)
      if (isEmpty(data)) return undefined
      return {
        prizes: [...list(data.available_list, readMegaPrize), ...list(data.fully_redeem_list, readMegaPrize)],
        gold: optionalAmount(data.player_gold_coins)
      }
    },
    mobile,
    { success: 'anyData' }
  )
)

export const claimMegaPrize = (prizeId: string): Promise<void> =>
  site.send('claim_mega_prize', { id: prizeId, is_mobile: 1 }, undefined, change('rewards_mega_prize'))

export type WonPrize = ReturnType<typeof readWonPrize>

const readWonPrize = (json: JsonRecord) => {
  const ownId = id(json, 'unique_id')
  const details = record(json.delivery_details)
  const button = record(json.button_details)
  return {
    id: ownId,
    /** The id in the catalogue; `id` belongs to the player's own copy. */
    prizeId: text(json.prize_id),
    order: text(json.order_id),
    name: text(json.prize_name),
    picture: text(json.prize_image),
    quantity: number(json.quantity),
    /** The month of the draw, or the day on which the player bought the prize. */
    time: text(json.redeem_date_format),
    date: date(json.redeem_date),
    status: text(json.status_code_lang),
    trackingNumber: text(json.resi_number),
    isAddressFixed: flag(json.locked_address) || ownId === '',
    address: details.full_name || details.address ? readDelivery(details) : undefined,
    /** The label of the button that has the prize sent. Absent if the site offers no such button. */
    confirm: flag(button.isButton) && ownId !== '' ? { literal: text(button.text) } : undefined
  }
}

const readDelivery = (json: JsonRecord) => ({
  name: text(json.full_name),
  mobile: text(json.mobile),
  email: text(json.email),
  address: text(json.address)
})

/** The prizes that the player has won in the lucky draw or bought for gold coins. */
export const wonPrizes = (programme: Programme) =>
  rewardQuery(`won ${programme}`, () =>
    site.get(
      programme === 'lucky-draw' ? 'lucky-draw/your-prize' : 'ajaxRedemption',
      (response) => listIn(response, readWonPrize),
      mobile
    )
  )

/** The site sends the prize to the address that was chosen for it, or else to the default one. */
export const confirmDelivery = (programme: Programme, prizeId: string): Promise<string> =>
  site.send(
    'confirm_prize_address',
    { id: prizeId, type: programmeNumbers[programme], is_mobile: 1 },
    messageOf,
    change('rewards_deliver_prize_title')
  )
