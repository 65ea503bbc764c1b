import { optionalAmount } from '@/core/money.ts'
import { date, type JsonRecord, list, text } from '@/core/read.ts'

// Movements of the player's money, as the site's two lists of them tell.

export interface Transaction {
  /** Its place in the list: not every one has a number. */
  key: string
  number: string
  type: string
  /** The site's name for how far it has come. */
  status: string
  time?: Date
  amount?: number
  /** The money has left the wallet. */
  isDebit: boolean
  /** Nothing has moved after all. */
  isVoid: boolean
  method: string
  remark: string
  /** HTML that leads to where the player can still pay; empty where nothing is open. */
  payment: string
  /** What a search looks through. */
  words: string[]
}

export interface Transactions {
  credit?: number
  debit?: number
  rows: Transaction[]
}

/** In what the two lists differ. */
interface Rules {
  time: 'created_at' | 'updated_at'
  remarks: string[]
  noRemark?: string
  isVoid: (status: string) => boolean
}

const rules = {
  transfers: {
    time: 'created_at',
    remarks: ['rejected_reason'],
    isVoid: (status) => !['Confirmed', 'In Progress'].includes(status)
  },
  statement: {
    time: 'updated_at',
    remarks: ['admin_remark', 'rejected_reason'],
    noRemark: '-',
    isVoid: (status) => status === 'Rejected'
  }
} satisfies Record<string, Rules>

export function readTransactions(json: JsonRecord, of: keyof typeof rules): Transactions {
  const { time, remarks, noRemark = '', isVoid }: Rules = rules[of]
  return {
    credit: optionalAmount(json.total_credit),
    debit: optionalAmount(json.total_debit),
    rows: list(json.transactions, (row, key) => ({
      key,
      number: text(row.trans_id),
      type: text(row.transaction_type_name),
      status: text(row.status_name),
      time: date(row[time], 'UTC'),
      amount: optionalAmount(row.amount),
      isDebit: (optionalAmount(row.debit) ?? 0) > 0,
      isVoid: isVoid(text(row.status_name)),
      method: text(row.fund_method_details),
      remark: remarks.map((name) => text(row[name])).find(Boolean) ?? noRemark,
      payment: ['1', '5'].includes(text(row.status)) ? text(row.actions) : '',
      words: [
        row.status,
        row.updated_at,
        row.amount,
        row.admin_remark,
        row.trans_id,
        row.transaction_type_name,
        row.fund_method_details
      ].map((value) => text(value))
    }))
  }
}
