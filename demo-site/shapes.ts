import { type JsonRecord, record } from '../src/core/read.ts'
import { addChoice } from './controls.ts'

// Real sites write the same value in several ways. This module rewrites a response into one of them, field by field.

type Truth = [no: unknown, yes: unknown]

interface Shape {
  truth: Truth
  /** For fields that usually hold 0 or 1. */
  numericTruth: Truth
  id: 'text' | 'number' | '$oid'
  /** Sends `id` as `_id`, and the other way round. */
  swapsIds?: boolean
  /** Sends a list as an object with the keys "0", "1" and so on. */
  numbersLists?: boolean
  /** Sends accounts without their groups. */
  groups?: 'list' | 'object'
  /** The value of an empty field whose twin is filled. */
  empty: unknown
  /** Sends the text "null" for null. */
  writesNull?: boolean
  /** Sends amounts as "25 000", and lists in a text as "5, 6, 7". */
  blanks?: boolean
}

const shapes: Partial<Record<string, Shape>> = {
  numbers: { truth: [0, 1], numericTruth: ['false', 'true'], id: 'number', swapsIds: true, groups: 'list', empty: '' },
  digits: {
    truth: ['0', '1'],
    numericTruth: [false, true],
    id: 'text',
    numbersLists: true,
    empty: 'null',
    writesNull: true,
    blanks: true
  },
  words: {
    truth: ['no', 'yes'],
    numericTruth: ['no', 'yes'],
    id: '$oid',
    swapsIds: true,
    numbersLists: true,
    groups: 'object',
    empty: null
  },
  texts: { truth: ['false', 'true'], numericTruth: ['0', '1'], id: 'text', swapsIds: true, empty: '', blanks: true }
}

export const shape = addChoice('shapes', 'How the site writes its data', {
  usual: 'As usual',
  numbers: 'Truths as 1, ids as numbers, lists without groups',
  digits: 'Truths as "1", lists as objects, "null", blanks in amounts',
  words: 'Truths as "yes", ids as {"$oid": …}, lists as objects',
  texts: 'Truths as "true", ids as texts, blanks in amounts'
})

/** The app sends these fields back unchanged, or reads them by special rules. */
const fixed = new Set([
  'launch_info',
  'page_data',
  'errors',
  'is_show_acc_name',
  'is_mask_acc_name',
  'show_popup',
  'is_email_subscription',
  'popup'
])

const numericTruths = new Set([
  'percent_check',
  's_percent_check',
  'maintenance',
  'CanDeposit',
  'CanWithdrawal',
  'primary',
  'locked_address',
  'register_page_captcha',
  'is_show_commission_rebate',
  'is_hide_member_level_page',
  'has_otp_refferal',
  'isOffReferralMenu',
  'isOnCustomMenu',
  'data.status'
])

const amounts = new Set([
  'min',
  'max',
  'min_deposit',
  'max_deposit',
  'min_amount',
  'max_amount',
  'min_wd',
  'max_wd',
  'admin_fee',
  'subsidi',
  'credit_balance'
])

/** The accounts and banks of a player, which are grouped by kind. */
const grouped = new Set(['user_banks', 'banks'])

/** These are null if there is no record. */
const records = new Set(['data', 'popup_banner', 'myPromo', 'latest_activate_record', 'delivery_details'])

/** Fields with a second name, which counts if the first one is empty. Each stands after the place of its record. */
const twins: Record<string, string> = {
  'promotions[].min': 'min_deposit',
  'promotions[].max': 'max_deposit',
  'promotion_array[].min': 'min_deposit',
  'promotion_array[].max': 'max_deposit',
  'data.min': 'min_deposit',
  'data.max': 'max_deposit',
  'data.user_hp': 'userhp',
  'data[].username': 'user_name',
  'data[].avatar_url': 'avatar',
  'data[].category': 'prize_type',
  'data[].bonus_event': 'event_title',
  'User.country_code': 'contact_country',
  'banners[].rowId': 'id',
  'banklist.bank': 'ewallet'
}

const isId = (name: string) => /^(_?id|rowId|.+_id)$/.test(name)
const isObjectId = (value: unknown) => typeof value === 'string' && /^[\da-f]{24}$/.test(value)

/** The same response as another site would write it. */
export function reshape(response: unknown, name: string): unknown {
  const shape = shapes[name]
  return shape ? reshapeItem(shape, '', response) : response
}

/** `place` is the name of the field that holds the item, with "[]" for an item of a list. */
function reshapeItem(shape: Shape, place: string, item: unknown): unknown {
  if (typeof item !== 'object' || item === null) return item
  if (!Array.isArray(item)) return reshapeRecord(shape, place, record(item))
  const items = item.map((one) => reshapeItem(shape, `${place}[]`, one))
  return shape.numbersLists && items.length > 0 ? { ...items } : items
}

function reshapeRecord(shape: Shape, place: string, json: JsonRecord): unknown {
  const fields = Object.entries(json).flatMap(([name, value]): [string, unknown][] => {
    const reshaped = reshapeField(shape, place, name, value)
    const twin = twins[`${place}.${name}`]
    if (twin && !(twin in json)) {
      const empty = Array.isArray(value) ? [] : shape.empty
      return [
        [name, empty],
        [twin, reshaped]
      ]
    }
    const other = { id: '_id', _id: 'id' }[name]
    return [[shape.swapsIds && other && !(other in json) && value ? other : name, reshaped]]
  })
  const reshaped = Object.fromEntries(fields)
  return shape.groups && typeof json.bank === 'object' && grouped.has(place) ? withoutGroups(shape, reshaped) : reshaped
}

function reshapeField(shape: Shape, place: string, name: string, value: unknown): unknown {
  if (fixed.has(name)) return value
  if (value === null) return shape.writesNull && !records.has(name) ? 'null' : value
  if (isId(name)) return reshapeId(shape, value)
  if (typeof value === 'boolean') return shape.truth[Number(value)]
  const isNumericTruth = numericTruths.has(name) || numericTruths.has(`${place}.${name}`)
  if (isNumericTruth && [0, 1].includes(Number(value))) return shape.numericTruth[Number(value)]
  if (shape.blanks && amounts.has(name)) return String(value).replace(/\B(?=(\d{3})+(?!\d))/g, ' ')
  if (shape.blanks && name === 'deposit_method') return String(value).replaceAll(',', ', ')
  return reshapeItem(shape, name, value)
}

function reshapeId({ id }: Shape, value: unknown): unknown {
  const text = record(value).$oid ?? value
  if (isObjectId(text)) return id === '$oid' ? { $oid: text } : text
  if (typeof text === 'number') return id === 'number' ? text : String(text)
  return id === 'number' && /^[1-9]\d{0,8}$/.test(String(text)) ? Number(text) : text
}

/** `{ bank: { a1, a2 }, ewallet: { a3 } }` as `{ a1, a2, a3 }`, or as a list. */
function withoutGroups({ groups }: Shape, json: JsonRecord): unknown {
  const accounts = Object.assign({}, ...Object.values(json))
  return groups === 'list' ? Object.values(accounts) : accounts
}
