import { isWithin, type Limits } from '@/core/money.ts'
import type { TextKey } from '@/locales/keys.ts'
import type { Promotion } from './promotions.ts'

// Validation of the deposit forms. Each rule returns the text key of an error or warning, or undefined.

/** A promotion may have a higher minimum than the account. */
export const limitsWith = (promotion: Promotion | undefined, { min = 0, max }: Limits = {}): Limits => ({
  min: Math.max(min, promotion?.min ?? 0),
  max
})

/** `digits` is the amount as typed, without separators. */
export const amountError =
  (limits: Limits) =>
  (digits: string): TextKey | undefined => {
    const amount = Number(digits)
    if (amount === 0) return 'ValidDepositAmountError'
    if (isWithin(amount, limits)) return undefined
    return amount < (limits.min ?? 0) ? 'DepositAmountLowError' : 'DepositAmountMaxError'
  }

export const referenceError = (reference: string): TextKey | undefined => {
  if (reference === '') return 'Please enter reference number'
  return reference.length < 5 ? 'Reference number must be more than 5 characters' : undefined
}

/** Warns without stopping the form, since the site may accept the reference. */
export const referenceWarning = (reference: string): TextKey | undefined => {
  if (reference === '') return undefined
  if (reference.length < 5) return 'referrenceValidation'
  return /^[\da-zA-Z,. /\\-]+$/.test(reference) ? undefined : 'referrenceValidation1'
}
