import { optionalAmount } from '@/core/money.ts'
import { date, type JsonRecord, list, text } from '@/core/read.ts'

// The site has two lists of transactions: the latest transfers and the statement.

export interface Transaction {
  /** The position in the list, since some transactions have no number. */
  key: string
  number: string
  type: string
  /** The site's name of the status, such as "In Progress". */
  status: string
  time?: Date
  amount?: number
  /** Money goes out of the wallet. */
  isDebit: boolean
  /** The transaction did not happen, so its amount is crossed out. */
  isVoid: boolean
  method: string
  remark: string
  /** HTML with a link to the payment page; empty if there is nothing to pay. */
  payment: string
  /** The search looks through these texts. */
  searchTexts: string[]
}

export interface Transactions {
  credit?: number
  debit?: number
  rows: Transaction[]
}

/** The differences between the two lists. */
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

/** The `status` of transactions that the player can still pay. */
const payableStatuses = ['1', '5']

export function readTransactions(json: JsonRecord, source: keyof typeof rules): Transactions {
  const { time, remarks, noRemark = '', isVoid }: Rules = rules[source]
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
      payment: payableStatuses.includes(text(row.status)) ? text(row.actions) : '',
      searchTexts: [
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
