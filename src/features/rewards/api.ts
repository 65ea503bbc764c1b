import { queryOptions } from '@tanstack/react-query'
import { type ErrorReader, errorIn, messageOf } from '@/core/envelope.ts'
import { amount, optionalAmount } from '@/core/money.ts'
import { date, filled, flag, id, isEmpty, type JsonRecord, list, number, record, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { fallbackMessage, NoResponse, site } from '@/services/site.ts'
import { type Programme, programmeNumbers } from './programmes.ts'
import { kindNamed, type Reward } from './reward.ts'

// What the player has in the rewards centre, and what there is to win. All questions lie under one key, since hardly
// anything is done here that changes only one of their answers.

const mobile = { is_mobile: '1' }

/** Some responses count whatever their status says, as long as one of these fields has something in it. */
const unlessFilled =
  (...fields: string[]): ErrorReader =>
  (body, status) =>
    fields.some((field) => !isEmpty(record(body)[field])) ? undefined : errorIn(body, status)

/** A response without data does not say that there is nothing. */
const listIn = <T>({ data }: JsonRecord, read: (item: JsonRecord) => T): T[] | undefined =>
  data === undefined ? undefined : list(data, read)

/** That the lucky draw, a prize or the wheel is under maintenance does not close the site. */
export const reads = { scope: 'item' } as const

/** For all that gives or takes something. The same request, sent again while it is pending, goes out once. */
export const changes = { ...reads, success: 'stated', dedupe: true } as const

/** The same for changes that the site wants as GET requests. */
export const changesByGet = { ...reads, success: 'stated', hasEffect: true } as const

export const rewardQuery = <const Name extends string, T>(name: Name, ask: () => Promise<T>) =>
  queryOptions({ queryKey: ['rewards', name], enabled: isSignedIn, staleTime: 0, queryFn: ask })

/** After something was spent or won: everything on screen is asked for anew. */
export const refreshRewards = (): Promise<void> => queryClient.invalidateQueries({ queryKey: ['rewards'] })

/** The same, but until the new data arrive nothing shows the old ones. */
export const reloadRewards = (): Promise<void> => queryClient.resetQueries({ queryKey: ['rewards'] })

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
    { ...reads, success: unlessFilled('data') }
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
  rewardQuery(`check-in ${programme}`, () =>
    site.get(
      'load_check_in_popup',
      (answer) => {
        const data = record(record(answer.data).data)
        if (isEmpty(data)) return undefined
        return {
          days: list(data.dataset, readDay).map((day, index) => ({ ...day, place: day.place || index + 1 })),
          /** Goes out with the next spin. */
          sequence: number(data.today_sequence),
          /** The site wants the player to see it. */
          opensByItself: answer.show_popup === true
        }
      },
      { type: programme, ...mobile },
      reads
    )
  )

/** What a success says, where the site has words for it. */
const claim = (path: string, query: Record<string, string>) =>
  site.get(path, messageOf, { ...query, ...mobile }, changesByGet)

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
    { ...reads, success: unlessFilled('data') }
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
  const known = queryClient.getQueryData(checkIn(programme).queryKey)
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
      changesByGet
    )
    .catch((failure) => {
      throw failure instanceof NoResponse ? failure : fallbackMessage('Failed to get spin result')(failure)
    })
}

export type DrawPrize = ReturnType<typeof readDrawPrize>

const readDrawPrize = (json: JsonRecord) => ({
  rank: text(json.prize_type),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  quantity: number(json.quantity)
})

/** What the next lucky draw holds, and how many tickets the player has for it. */
export const drawPrizes = rewardQuery('draw', () =>
  site.get(
    'ajaxTicketInfo',
    ({ data, num_of_tickets }) =>
      isEmpty(data) && isEmpty(num_of_tickets) && !Array.isArray(data)
        ? undefined
        : { prizes: list(data, readDrawPrize), tickets: optionalAmount(num_of_tickets) },
    mobile,
    { ...reads, success: unlessFilled('data', 'num_of_tickets') }
  )
)

export const usualTicketPrice = 100

/** What a ticket costs in silver coins, and how many coins there are to pay with. */
export const ticketOffer = rewardQuery('ticket offer', () =>
  site.get(
    'load_claimed_reward_popup',
    (answer) => {
      const { silver_coins, data } = record(record(answer.data).data)
      const price = number(record(data).lucky_draw_silver_redeem)
      return { silver: optionalAmount(silver_coins), price: price > 0 ? price : usualTicketPrice }
    },
    mobile,
    reads
  )
)

export const redeemTickets = (tickets: number): Promise<string> => claim('ajax_redeem_ticket', { qty: String(tickets) })

export type Winner = ReturnType<typeof readWinner>

const readWinner = (json: JsonRecord) => ({
  name: text(filled(json.username, json.user_name)),
  picture: text(filled(json.avatar_url, json.avatar)),
  rank: text(filled(json.category, json.prize_type))
})

/** Who won in the last draw. */
export const pastWinners = rewardQuery('winners', () =>
  site.get('lucky-draw/past-winners', (answer) => listIn(answer, readWinner), mobile, reads)
)

export type MegaPrize = ReturnType<typeof readMegaPrize>

const readMegaPrize = (json: JsonRecord) => ({
  id: text(json.prize_id),
  name: text(json.prize_name),
  picture: text(json.prize_image),
  /** In gold coins. */
  price: amount(json.gold_coin),
  quantity: number(json.quantity),
  /** Whether this player may have it now. Nobody can ask for a prize without an id. */
  redeemable: flag(json.redeemable) && text(json.prize_id) !== ''
})

/** What there is for gold coins, the prizes that are left first, and how many coins the player has. */
export const megaPrizes = rewardQuery('mega prizes', () =>
  site.get(
    'ajaxPrizes',
    (answer) => {
      const data = record(answer.data)
      if (isEmpty(data)) return undefined
      return {
        prizes: [...list(data.available_list, readMegaPrize), ...list(data.fully_redeem_list, readMegaPrize)],
        gold: optionalAmount(data.player_gold_coins)
      }
    },
    mobile,
    { ...reads, success: unlessFilled('data') }
  )
)

export const claimMegaPrize = (prize: string): Promise<void> =>
  site.send('claim_mega_prize', { id: prize, is_mobile: 1 }, undefined, changes)

export type WonPrize = ReturnType<typeof readWonPrize>

const readWonPrize = (json: JsonRecord) => {
  const ownId = id(json, 'unique_id')
  const details = record(json.delivery_details)
  const button = record(json.button_details)
  return {
    id: ownId,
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
    isAddressFixed: flag(json.locked_address) || ownId === '',
    address: details.full_name || details.address ? readDelivery(details) : undefined,
    /** What the button says with which the player has it sent; there is none before it is won, nor after that. */
    confirm: flag(button.isButton) && ownId !== '' ? { site: text(button.text) } : undefined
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
  rewardQuery(`won ${programme}`, () =>
    site.get(
      programme === 'lucky-draw' ? 'lucky-draw/your-prize' : 'ajaxRedemption',
      (answer) => listIn(answer, readWonPrize),
      mobile,
      reads
    )
  )

/** Has a prize sent, to the address that was chosen for it or else to the default one. */
export const confirmDelivery = (programme: Programme, prize: string): Promise<string> =>
  site.send('confirm_prize_address', { id: prize, type: programmeNumbers[programme], is_mobile: 1 }, messageOf, changes)
