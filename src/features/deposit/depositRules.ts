import { isWithin, type Limits } from '@/core/money.ts'
import type { TextKey } from '@/locales/keys.ts'
import type { Promotion } from './promotions.ts'

// What a deposit has to be like. Each rule gives the key of what is wrong, or nothing.

/** A promotion may ask for more than the account does. */
export const limitsWith = (promotion: Promotion | undefined, { min = 0, max }: Limits = {}): Limits => ({
  min: Math.max(min, promotion?.min ?? 0),
  max
})

/** `digits` is the amount as typed, empty while there is none. */
export const amountError =
  (limits: Limits) =>
  (digits: string): TextKey | undefined => {
    const amount = Number(digits)
    if (amount === 0) return 'ValidDepositAmountError'
    if (isWithin(amount, limits)) return undefined
    return amount < (limits.min ?? 0) ? 'DepositAmountLowError' : 'DepositAmountMaxError'
  }

/** Banks and coins can do without a reference. */
export const referenceError = (reference: string): TextKey | undefined => {
  if (reference === '') return 'Please enter reference number'
  return reference.length < 5 ? 'Reference number must be more than 5 characters' : undefined
}

/** What looks wrong, though the site may take it. */
export const referenceAdvice = (reference: string): TextKey | undefined => {
  if (reference === '') return undefined
  if (reference.length < 5) return 'referrenceValidation'
  return /^[\da-zA-Z,. /\\-]+$/.test(reference) ? undefined : 'referrenceValidation1'
}
