import { say } from './indonesian.ts'
import { allPlayers, type Player } from './players.ts'
import { perWorld, type World } from './world.ts'

// The banks and e-wallets that the site knows, and the accounts that players have registered in them.

export interface Bank {
  /** What the player reads, and what the site takes back as the bank. */
  name: string
  code: string
  kind: 'bank' | 'ewallet'
  /** How many digits its account numbers have; 8 to 12 where it does not matter. */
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

/** The site's numbers for the two kinds. */
export const methodOf = ({ kind }: Bank): 5 | 7 => (kind === 'bank' ? 5 : 7)

export interface BankAccount {
  /** Deposits name an account by one of its two ids, withdrawals by the other. */
  depositId: string
  withdrawId: string
  bank: Bank
  number: string
  holder: string
  createdAt: number
  /** The site has not approved it yet: the player sees it, and cannot use it. */
  isWaiting?: boolean
}

const accounts = perWorld(() => new Map<Player, BankAccount[]>())

let lastId = 0x66d1b3e4

export const newId = (): string => `${(lastId++).toString(16)}9a2c4d0013cd5601`

export function accountsOf(world: World, player: Player): BankAccount[] {
  const all = accounts(world)
  const own = all.get(player) ?? []
  if (!all.has(player)) {
    all.set(player, own)
    // Everybody who was here before the start has an account; who joins now has none yet.
    if (player.hasAccount) {
      addAccount(world, player, 'BCA', '5270118846')
      if (player.hasPast) {
        addAccount(world, player, 'DANA', '081234567800')
        const newest = addAccount(world, player, 'OVO', '081234567811')
        if (newest) newest.isWaiting = true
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

/** Whether a number fits the bank and nobody has registered it; else why not. */
export function refuseNumber(world: World, number: string, bank: Bank): string | undefined {
  const fits = bank.length ? number.length === bank.length : number.length >= 8 && number.length <= 12
  if (!/^\d+$/.test(number) || !fits)
    return say('This number does not fit the bank.', 'Nomor rekening tidak sesuai dengan bank.')
  return refuseTakenNumber(world, number)
}

export function refuseTakenNumber(world: World, number: string): string | undefined {
  const taken = allPlayers(world).some((player) =>
    accountsOf(world, player).some((account) => account.number === number)
  )
  return taken ? say('This account number is registered already.', 'Nomor rekening sudah terdaftar.') : undefined
}
