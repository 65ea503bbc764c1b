import { hasMoved, isWithdrawal, type Movement } from './ledger.ts'

// The player's transactions in the format of the histories.

const kinds = {
  deposit: [1, 'Deposit'],
  withdrawal: [2, 'Withdraw'],
  transfer: [3, 'Transfer'],
  bonus: [4, 'Bonus'],
  rebate: [5, 'Cash Rebate'],
  referral: [6, 'Referral']
} as const

/** The app compares these names exactly. */
const statuses = {
  pending: [1, '#f0ad4e', 'In Progress'],
  confirmed: [2, '#28a745', 'Confirmed'],
  rejected: [3, '#c70022', 'Rejected'],
  cancelled: [4, '#c70022', 'Cancelled']
} as const

/** The site sends these times in UTC and all others in Jakarta time. */
const utcText = (time: number) => new Date(time).toISOString().slice(0, 19).replace('T', ' ')

const money = (amount: number) => amount.toFixed(2)

function recordOf(movement: Movement) {
  const { kind, status, amount, gross = amount, by, decided, time } = movement
  const [type, typeName] = kinds[kind]
  const [code, colour, statusName] = statuses[status]
  const isDebit = isWithdrawal(movement)
  return {
    trans_id: movement.id,
    transaction_id: movement.key,
    transaction_type: type as number,
    transaction_type_name: typeName,
    note: '',
    status_type: status,
    status_color: colour,
    status_name: statusName,
    promotion_id: movement.offer ?? null,
    cashback_id: null,
    cash_rebate_id: kind === 'rebate' ? movement.key : null,
    fund_method_details: by,
    agent_fund_name: by.split(' - ')[0],
    credit: money(isDebit ? 0 : amount),
    debit: money(isDebit ? amount : 0),
    amount: money(amount),
    gross_amount: money(gross),
    status: code as number,
    admin_remark: null,
    rejected_reason: movement.reason ?? null,
    agent_note: null,
    updated_at: utcText(decided ?? time),
    created_at: utcText(time),
    confirm_date: status === 'confirmed' ? utcText(decided ?? time) : null
  }
}

const sum = (movements: Movement[]) => movements.reduce((total, { amount }) => total + amount, 0)

/** The totals count only money that has moved, so no rejected transactions. */
export function transactionHistory(movements: Movement[]) {
  const moved = movements.filter(hasMoved)
  return {
    total_credit: sum(moved.filter((movement) => !isWithdrawal(movement))),
    total_debit: sum(moved.filter(isWithdrawal)),
    transactions: movements.map(recordOf)
  }
}

/** A deposit that waits for the payment has a link to the payment page. */
export function latestTransfers(movements: Movement[]) {
  const { total_credit, total_debit, transactions } = transactionHistory(movements)
  return {
    device: 'mobile',
    total_credit: money(total_credit),
    total_debit: money(total_debit),
    transactions: transactions.map((record, index) => {
      const payment = movements[index]?.payment
      return {
        ...record,
        transaction_type: String(record.transaction_type),
        actions: payment ? `<a href="${payment}" target="_blank">Need Pay</a>` : ''
      }
    })
  }
}
