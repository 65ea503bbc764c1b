import { text } from '../../src/core/read.ts'
import {
  accountNumberError,
  addAccount,
  type Bank,
  type BankAccount,
  bankNamed,
  banks,
  fitsBank,
  methodOf,
  takenNumberError
} from '../bankAccounts.ts'
import { requestError } from '../envelope.ts'
import { readForm } from '../forms.ts'
import { bilingual } from '../indonesian.ts'
import { maintenanceError } from '../maintenance.ts'
import { holderPattern, holderRequirement, isHolder } from '../memberDetails.ts'
import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'

// Bank accounts of players, and the banks and e-wallets to choose from.

const addEndpoints: AddEndpoints = (server) => {
  server.post('/checkAccNo', async (context) => {
    const sent = await context.req.parseBody()
    const offered = banks.filter((bank) => String(methodOf(bank)) === sent.method)
    const invalid = requestError(sent, {
      method: /^[57]$/,
      acc_no: (number) => offered.some((bank) => fitsBank(text(number), bank))
    })
    if (invalid) return context.json(invalid.message)
    return context.json(takenNumberError(context.var.world, text(sent.acc_no)) ?? true)
  })

  server.get('/register-acc', playersOnly, (context) =>
    context.json({
      data: {
        fullName: context.var.player.fullName,
        agent_banks: banks.filter(isBank).map(bankRecord),
        new_fund_banks_list: ewallets.map((ewallet) => ({ ...ewalletRecord(ewallet), method: 7, id: idOf(ewallet) })),
        is_user_allow_bank: true,
        is_user_allow_e_wallet: true,
        accname_regex: holderPattern,
        accname_requirement: holderRequirement
      }
    })
  )

  server.get('/regaccform', playersOnly, (context) =>
    context.json({
      new_fund_banks_list: Object.fromEntries(ewallets.map(({ name }) => [name, name])),
      bank_arr: banksWithIds,
      user_full_name: context.var.player.fullName,
      is_user_allow_e_wallet: true,
      is_user_allow_bank: true
    })
  )

  server.post('/add-user-bank', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, {
      method: /^[57]$/,
      acc_no: /^\d+$/,
      new_bank: /./,
      // A player cannot change the name after the first account.
      acc_name: (name) => isHolder(String(name)) && (!player.fullName || isSameName(player.fullName, String(name)))
    })
    if (invalid) return invalid
    const [bankName, number] = [text(sent.new_bank), text(sent.acc_no)]
    const error = accountError(world, bankName, text(sent.method), number)
    if (error) return context.json({ message: error })
    player.fullName ||= text(sent.acc_name)
    const added = addAccount(world, player, bankName, number)
    return context.json({
      m: bilingual('Your account is added.', 'Rekening berhasil ditambahkan.'),
      data: added ? [accountRecord(added)] : []
    })
  })
}

export default addEndpoints

/** An error if the account cannot be registered. */
export function accountError(world: World, bankName: string, method: string, number: string): string | undefined {
  const bank = bankNamed(bankName)
  if (!bank || method !== String(methodOf(bank))) return bilingual('We do not know this bank.', 'Bank tidak dikenal.')
  return maintenanceError(world, 'bank', bankName) ?? accountNumberError(world, number, bank)
}

const isBank = ({ kind }: Bank) => kind === 'bank'
const ewallets = banks.filter((bank) => !isBank(bank))
const isSameName = (one: string, other: string) => one.toLowerCase() === other.toLowerCase()

const slugOf = ({ name }: Bank) => name.toLowerCase().replaceAll(' ', '-')
const idOf = (bank: Bank) => ({ $oid: `65eeb2d19b1d8a0012c4e6${10 + banks.indexOf(bank)}` })

export const bankRecord = (bank: Bank) => ({
  bank_name: bank.name,
  bank_name_slug: slugOf(bank),
  short_bank_name: bank.name.replace('Bank ', ''),
  url: `https://${slugOf(bank)}.example`,
  bank_code: bank.code,
  status: 1,
  bank_image: `${slugOf(bank)}.png`,
  created_at: '2024-03-11 09:20:41',
  update_at: '2025-08-02 14:05:10'
})

export const ewalletRecord = (ewallet: Bank) => ({
  provider_name: ewallet.name,
  provider_name_slug: slugOf(ewallet),
  url: `https://${slugOf(ewallet)}.example`,
  status: 1,
  img_src: `${slugOf(ewallet)}.png`,
  created_at: '2024-03-12 10:00:00',
  update_at: '2025-08-02 14:05:10'
})

/** The banks, as the forms that open in a dialog receive them. */
export const banksWithIds = banks.filter(isBank).map((bank) => ({
  ...bankRecord(bank),
  id: idOf(bank),
  updated_at: '2025-08-02 14:05:10',
  updated_by: 'admin',
  created_by: 'admin'
}))

export const accountRecord = ({ depositId, withdrawId, bank, number, holder, createdAt }: BankAccount) => ({
  _id: { $oid: depositId },
  provider_name: bank.name,
  acc_name: holder,
  acc_no: number,
  method: methodOf(bank),
  status: 1,
  created_at: { $date: new Date(createdAt).toISOString() },
  method_name: isBank(bank) ? 'Bank' : 'E-wallet',
  acc_no_fmt: `XXX-XXX-${number.slice(-4)}`,
  id: withdrawId
})
