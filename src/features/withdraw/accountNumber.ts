/** Banks whose account numbers are all of one length. */
const lengths: Record<string, number> = { MDR: 13, BNI: 10, BRI: 15, BCA: 10, CIMBN: 12, DMN: 10 }

/** How many digits an account number has: at the bank with this code, or at an e-wallet, which has none. */
export function accountNumberLength(bankCode: string): { min: number; max: number } {
  const length = Object.hasOwn(lengths, bankCode) ? lengths[bankCode] : undefined
  return { min: length ?? 8, max: length ?? 12 }
}
