import { type BankAccount, banks, methodOf } from './bankAccounts.ts'
import { coins } from './gateways.ts'

// The targets of a withdrawal, in the format of its form.

/** The real site sends an empty list instead of an empty object. */
export const accountRecords = (accounts: BankAccount[]) =>
  accounts.length === 0
    ? []
    : Object.fromEntries(accounts.map((account) => [`a${account.withdrawId}`, recordOf(account)]))

const recordOf = ({ depositId, withdrawId, bank, holder, number, createdAt, isUnapproved }: BankAccount) => ({
  _id: { $oid: depositId },
  id: withdrawId,
  provider_name: bank.name,
  acc_name: holder,
  acc_no: number,
  method: methodOf(bank),
  method_name: bank.kind === 'bank' ? 'Bank' : 'E-wallet',
  status: isUnapproved ? 0 : 1,
  created_at: { $date: { $numberLong: String(createdAt) } }
})

const times = { created_at: '2021-03-02 04:00:00', update_at: '2024-11-05 02:10:00' }
const slug = (name: string) => name.toLowerCase().replaceAll(' ', '-')

export const bankRecords = Object.fromEntries(
  banks
    .filter(({ kind }) => kind === 'bank')
    .map(({ name, code }) => [
      code,
      {
        bank_name: name,
        bank_name_slug: slug(name),
        short_bank_name: name.replace('Bank ', ''),
        bank_code: code,
        url: `https://${slug(name)}.example`,
        status: 1,
        bank_image: `${slug(name)}.png`,
        ...times,
        updated_at: times.update_at
      }
    ])
)

export const walletRecords = Object.fromEntries(
  banks
    .filter(({ kind }) => kind === 'ewallet')
    .map(({ name, code }) => [
      code,
      {
        provider_name: name,
        provider_name_slug: code,
        url: `https://${code}.example`,
        status: 1,
        method: 7,
        img_src: `${code}.png`,
        ...times
      }
    ])
)

/** The withdrawal form receives the numbers of a coin as texts. */
export const coinRecords = coins.map((coin) => ({
  ...coin,
  Price_Deposit: String(coin.Estimate_Given_Credit),
  Price_Withdraw: String(coin.Estimate_Withdrawal_Credit),
  Estimate_Given_Credit: String(coin.Estimate_Given_Credit),
  Estimate_Withdrawal_Credit: String(coin.Estimate_Withdrawal_Credit)
}))
