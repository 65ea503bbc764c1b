import { isClosed } from './depositMethods.ts'
import type { World } from './world.ts'

// With a payment gateway, the player pays on an external page, and the balance changes at once.

export interface GatewayBank {
  id: number
  bank_name: string
  bank_code: string
  standard_code: string
  currency: string
  min_amount: number
  max_amount: number
  acc_code: string
  payment_type: string
}

type Group = 'bank' | 'ewallet' | 'qris' | 'crypto'

export interface Gateway {
  code: string
  group: Group
  method: 5 | 7 | 8 | 9
  label: string
  banks: GatewayBank[]
  /**
   * How the response of a deposit names the payment page: an address that redirects or returns the page, the parts of
   * such an address, or the HTML of the page.
   */
  pageFormat: 'address' | 'document' | 'print' | 'printed page' | 'popup' | 'popup document'
  isDown?: boolean
}

const bank = (id: number, bank_name: string, bank_code: string, standard_code: string, rest = {}): GatewayBank => ({
  id,
  bank_name,
  bank_code,
  standard_code,
  currency: 'IDR',
  min_amount: 20_000,
  max_amount: 25_000_000,
  acc_code: '',
  payment_type: '',
  ...rest
})

const bni = bank(3, 'Bank BNI', 'BNI', '009')
const mandiri = bank(4, 'Mandiri VA', 'MDR', '008', { payment_type: 'VA' })
const bri = bank(5, 'Bank BRI', 'BRI', '002', { min_amount: 50_000, max_amount: 10_000_000 })
const qris = bank(9, 'QRIS', 'QRIS', '000', { min_amount: 10_000, max_amount: 10_000_000 })

const wallets = [bank(6, 'DANA', 'DANA', '915'), bank(7, 'OVO', 'OVO', '912'), bank(8, 'GoPay', 'GOPAY', '914')]

const methods = { bank: 5, ewallet: 7, crypto: 8, qris: 9 } as const

const gateway = (
  code: string,
  group: Group,
  label: string,
  pageFormat: Gateway['pageFormat'],
  banks: GatewayBank[]
): Gateway => ({
  code,
  group,
  method: methods[group],
  label,
  pageFormat,
  banks
})

const gateways: Gateway[] = [
  gateway('starspay', 'bank', 'Virtual Account', 'address', [bni, mandiri, bri]),
  gateway('pay24u', 'bank', 'Transfer Bank', 'document', [
    { ...bni, acc_code: '01' },
    { ...bni, id: 10, bank_name: 'Bank BNI Syariah', acc_code: '02' },
    { ...bri, acc_code: '07' }
  ]),
  { ...gateway('flypay', 'bank', 'Virtual Account', 'address', [bni]), isDown: true },
  gateway('zenpay88', 'ewallet', 'E-Wallet', 'address', [...wallets, qris]),
  gateway('starspay', 'qris', 'QRIS', 'address', [qris]),
  gateway('jmpay', 'qris', 'QRIS', 'popup', [qris]),
  gateway('quickpay', 'qris', 'QRIS', 'print', [qris]),
  gateway('vaderpay', 'qris', 'QRIS', 'printed page', [qris]),
  gateway('coin2pay', 'crypto', 'Crypto', 'popup document', [])
]

/** These limits hold for all banks of a gateway, next to those of the bank. */
export const gatewayLimits = { min: 30_000, max: 20_000_000 }

export const limitsOf = ({ min_amount, max_amount }: GatewayBank) => ({
  min: Math.max(min_amount, gatewayLimits.min),
  max: Math.min(max_amount, gatewayLimits.max)
})

/** A gateway can have several entries with the same code, one for each payment method. */
export const gatewayNamed = (code: string, method: string): Gateway | undefined =>
  gateways.find((gateway) => gateway.code === code && String(gateway.method) === method)

export const isDown = (world: World, { code, isDown = false }: Gateway): boolean => isDown || isClosed(world, code)

/** Each coin with its network and exchange rates. */
export const coins = [
  coin('USDT', 'TRC20', 'Tron (TRC20)', 1.0002, 0.9991, 16_250.5, 16_190),
  coin('USDT', 'BEP20', 'BNB Smart Chain (BEP20)', 1.0004, 0.9989, 16_253, 16_185.5),
  coin('USDT', 'ERC20', 'Ethereum (ERC20)', 1.0009, 0.9942, 16_261, 16_110, '0'),
  coin('IDRT', 'BEP20', 'BNB Smart Chain (BEP20)', 0.0000616, 0.0000612, 1, 0.995)
]

function coin(
  Token: string,
  Network: string,
  Network_detail: string,
  Price_Deposit: number,
  Price_Withdraw: number,
  Estimate_Given_Credit: number,
  Estimate_Withdrawal_Credit: number,
  CanWithdrawal = '1'
) {
  return {
    Token,
    Network,
    Network_detail,
    Price_Deposit,
    Price_Withdraw,
    Estimate_Given_Credit,
    Estimate_Withdrawal_Credit,
    CanDeposit: '1',
    CanWithdrawal
  }
}

export const gatewayLogos: Record<string, string> = {
  BNI: 'bni',
  MDR: 'mandiri',
  BRI: 'bri',
  DANA: 'dana',
  OVO: 'ovo',
  GOPAY: 'gopay',
  QRIS: 'qris',
  USDT: 'usdt',
  IDRT: 'idrt'
}

/** The gateways for the list of payment methods, by group. */
export const gatewayGroups = (world: World) =>
  Object.fromEntries(
    Object.keys(methods).map((group) => [
      group,
      gateways
        .filter((gateway) => gateway.group === group)
        .map((gateway) => ({
          gateway: gateway.code,
          full_method: gateway.label,
          status: 1,
          currency: 'IDR',
          maintenance: Number(isDown(world, gateway)),
          method: group,
          banklist: {
            [group]: group === 'crypto' ? ['USDT', 'IDRT'] : gateway.banks.map(({ bank_code }) => bank_code)
          }
        }))
    ])
  )
