/*
 * Builds the answers for all topics once, when the module loads, and then only looks them up by
 * name. Most topics are lists of sections, which table splits into two arrays where the same
 * position holds a title and its text. The banks get a record of their own from bankingOption,
 * which combines their data with the closed directions.
 */
import { type Bank, banks } from '../bankAccounts.ts'
import { guides, pokerGuide, referralGuide } from '../information/guides.ts'
import { questions } from '../information/questions.ts'
import type { Section } from '../information/section.ts'
import { terms } from '../information/terms.ts'
import type { AddEndpoints } from '../site.ts'

// The information centre. Each topic has an endpoint.

const table = (sections: Section[]) => ({
  title_arr: sections.map(({ title }) => title),
  data_arr: sections.map(({ text }) => text)
})

/** BRI accepts no deposits, and Danamon is offline. */
const closed: Record<string, string[]> = { BRI: ['Deposit'], DMN: ['Deposit', 'Withdrawal'] }

function bankingOption({ code, name, kind }: Bank) {
  // Makes the record for one way of moving money. The status is 1 unless closed lists this way for
  // the bank, so a bank that is not listed there is open. The limits are texts, not numbers.
  const direction = (way: string, min_deposit: string, max_deposit: string) => ({
    id: `${code}-${way}`.toLowerCase(),
    bank_name: name,
    bank_code: code,
    trx_type_name: kind === 'bank' ? 'Bank Transfer' : 'E-Wallet',
    status: Number(!closed[code]?.includes(way)),
    setting: { min_deposit, max_deposit }
  })
  // The bank as a whole is 0 only if two ways are closed: one entry still gives 1, and so does no
  // entry. An entry must therefore not name the same way twice.
  return {
    bank_code: code,
    bank_name: name,
    status: Number(closed[code]?.length !== 2),
    Deposit: direction('Deposit', kind === 'bank' ? '25000' : '20000', kind === 'bank' ? '50000000' : '10000000'),
    Withdrawal: direction('Withdrawal', '50000', '100000000')
  }
}

/**
 * The prefixes faq- and how- keep questions and guides with the same name apart. Later keys
 * replace earlier ones, so the entries for banking and poker win over generated ones with these
 * names.
 */
const topics: Record<string, object> = {
  // The real site nests the terms one level deeper than all other topics.
  'terms-terms_conditions': { rules: table(terms) },
  ...Object.fromEntries(Object.entries(questions).map(([topic, sections]) => [`faq-${topic}`, table(sections)])),
  'faq-banking': { bankingOptionsList: banks.map(bankingOption) },
  ...Object.fromEntries(Object.entries(guides).map(([topic, sections]) => [`how-${topic}`, table(sections)])),
  'how-poker': { title_arr: [], data_arr: [pokerGuide] },
  referral: { content: referralGuide }
}

const addEndpoints: AddEndpoints = (server) => {
  server.get('/info/:topic', (context) => {
    // A name that is not in the table gives undefined, which becomes the 404 answer.
    const data = topics[context.req.param('topic')]
    return data ? context.json({ data }) : context.json({ message: 'Not found' }, 404)
  })
}

export default addEndpoints
