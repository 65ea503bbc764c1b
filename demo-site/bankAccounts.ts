import { bilingual } from './indonesian.ts'
import { allPlayers, type Player } from './players.ts'
import { perWorld, type World } from './world.ts'

export interface Bank {
  /** Shown to the player. Requests name the bank by it, too. */
  name: string
  code: string
  kind: 'bank' | 'ewallet'
  /** The number of digits in an account number. Without it, 8 to 12 are accepted. */
  length?: number
}

export const banks: Bank[] = [
  { name: 'BCA', code: 'BCA', kind: 'bank', length: 10 },
  { name: 'BNI', code: 'BNI', kind: 'bank', length: 10 },
  { name: 'Bank Mandiri', code: 'MDR', kind: 'bank', length: 13 },
  { name: 'BRI', code: 'BRI', kind: 'bank', length: 15 },
  { name: 'CIMB Niaga', code: 'CIMBN', kind: 'bank', length: 12 },
  { name: 'Danamon', code: 'DMN', kind: 'bank', length: 10 },
  { name: 'DANA', code: 'dana', kind: 'ewallet' },
  { name: 'OVO', code: 'ovo', kind: 'ewallet' },
  { name: 'GoPay', code: 'gopay', kind: 'ewallet' }
]

export const bankNamed = (name: string): Bank | undefined => banks.find((bank) => bank.name === name)

/** The site's codes for banks and e-wallets. */
export const methodOf = ({ kind }: Bank): 5 | 7 => (kind === 'bank' ? 5 : 7)

export interface BankAccount {
  /** Deposits name an account by `depositId`, withdrawals by `withdrawId`. */
  depositId: string
  withdrawId: string
  bank: Bank
  number: string
  holder: string
  createdAt: number
  /** Not approved yet: the player sees the account but cannot use it. */
  isUnapproved?: boolean
}

const accounts = perWorld(() => new Map<Player, BankAccount[]>())

let lastId = 0x66d1b3e4

export const newId = (): string => `${(lastId++).toString(16)}9a2c4d0013cd5601`

export function accountsOf(world: World, player: Player): BankAccount[] {
  const all = accounts(world)
  const own = all.get(player) ?? []
  if (!all.has(player)) {
    all.set(player, own)
    // The built-in players have accounts. A player who has just registered has none.
    if (player.hasAccount) {
      addAccount(world, player, 'BCA', '5270118846')
      if (player.hasPast) {
        addAccount(world, player, 'DANA', '081234567800')
        const newest = addAccount(world, player, 'OVO', '081234567811')
        if (newest) newest.isUnapproved = true
        if (player.playsDaily) addAccount(world, player, 'BRI', '034101000743399')
      }
    }
  }
  return own
}

export function addAccount(world: World, player: Player, bankName: string, number: string): BankAccount | undefined {
  const bank = bankNamed(bankName)
  if (!bank) return undefined
  const holder = player.fullName.toUpperCase()
  const account = { depositId: newId(), withdrawId: newId(), bank, number, holder, createdAt: Date.now() }
  accountsOf(world, player).push(account)
  return account
}

export const fitsBank = (number: string, { length }: Bank): boolean =>
  /^\d+$/.test(number) && (length ? number.length === length : number.length >= 8 && number.length <= 12)

/** Undefined if the number fits the bank and is not registered yet. */
export function accountNumberError(world: World, number: string, bank: Bank): string | undefined {
  if (!fitsBank(number, bank))
    return bilingual('This number does not fit the bank.', 'Nomor rekening tidak sesuai dengan bank.')
  return takenNumberError(world, number)
}

export function takenNumberError(world: World, number: string): string | undefined {
  const taken = allPlayers(world).some((player) =>
    accountsOf(world, player).some((account) => account.number === number)
  )
  return taken ? bilingual('This account number is registered already.', 'Nomor rekening sudah terdaftar.') : undefined
}
