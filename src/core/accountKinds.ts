/** The site's codes for the kinds of accounts and payments. They only appear in requests and responses. */
export const kindCodes = {
  bank: '5',
  phoneCredit: '6',
  topUp: '6',
  ewallet: '7',
  crypto: '8',
  qris: '9'
} as const

/** The kinds of account that a player can have. */
export type AccountKind = 'bank' | 'ewallet'
