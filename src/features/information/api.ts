import { queryOptions } from '@tanstack/react-query'
import { htmlToText } from '@/core/htmlToText.ts'
import { limit } from '@/core/money.ts'
import { flag, type JsonRecord, list, record, text } from '@/core/read.ts'
import { site } from '@/services/site.ts'

export const information = (path: string) =>
  queryOptions({
    queryKey: ['info', path],
    meta: { isPublic: true },
    queryFn: () => site.get(`info${path}`, ({ data }) => (data ? readInformation(record(data)) : undefined))
  })

/** Keeps empty texts, because the n-th title belongs to the n-th text. */
const column = (value: unknown): string[] =>
  typeof value === 'object' && value !== null ? Object.values(value).map((cell) => text(cell)) : []

export function readInformation(data: JsonRecord) {
  // Some topics have their texts one level deeper than others.
  const parts = [data, ...list(data, (part) => part)]
  const { title_arr, data_arr } = parts.find((part) => part.title_arr && part.data_arr) ?? {}
  const answers = column(data_arr)
  const { bankingOptionsList = data.bankingOptionsList } = record(data.banking)
  return {
    sections: column(title_arr).map((title, place) => ({ title: htmlToText(title), html: answers[place] ?? '' })),
    /** The text of a topic without titles. */
    html: text(data.content) || answers.join(''),
    banks: list(bankingOptionsList, readBank)
  }
}

export type BankTerms = ReturnType<typeof readBank>

const readBank = (json: JsonRecord) => ({
  code: text(json.bank_code),
  name: text(json.bank_name),
  isActive: flag(json.status),
  deposit: readTransactionTerms(json.Deposit),
  withdrawal: readTransactionTerms(json.Withdrawal)
})

function readTransactionTerms(value: unknown) {
  const { trx_type_name, setting } = record(value)
  const { min_deposit, max_deposit } = record(setting)
  return { method: text(trx_type_name), min: limit(min_deposit), max: limit(max_deposit) }
}
