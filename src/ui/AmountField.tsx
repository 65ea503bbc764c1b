import { type ComponentProps, useState } from 'react'
import { formatAmount, groupDigits, isWithin, type Limits } from '@/core/money.ts'
import { regroupDigits, wholeAmount } from '@/core/regroupDigits.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import styles from './AmountField.module.css'
import { Field } from './Field.tsx'

interface Props extends Omit<ComponentProps<typeof Field>, 'value' | 'start' | 'type' | 'hint'> {
  /** Only digits, or an empty text. */
  value: string
  /** Shown below the field, as an error if the amount is outside of them. */
  limits?: Limits
}

/** For whole units of the site's currency. Thousands separators appear while the player types. */
export function AmountField({ value, onChange, limits = {}, error, onFocus, onBlur, ...rest }: Props) {
  const t = useTranslate()
  const { settings } = useSiteRecord()
  const [typing, setTyping] = useState(false)
  const { min = 0, max } = limits
  const currency = settings?.currencyCode ?? ''
  const withCurrency = (limit: number) => `${currency} ${formatAmount(limit)}`.trim()
  const limitsText = [
    min > 0 && t('At least {amount}', { amount: withCurrency(min) }),
    max !== undefined && t('At most {amount}', { amount: withCurrency(max) })
  ]
    .filter(Boolean)
    .join(' · ')
  // While the player types, check only the maximum.
  const isWrong = value !== '' && !isWithin(Number(value), typing ? { max } : limits)
  return (
    <Field
      {...rest}
      value={groupDigits(value)}
      // While the player types, the text can end with a point that the value does not have.
      clean={(text) => groupDigits(wholeAmount(text))}
      edit={regroupDigits}
      onChange={(text) => onChange(wholeAmount(text))}
      error={error ?? (isWrong ? limitsText : undefined)}
      hint={limitsText}
      inputMode="numeric"
      autoComplete="off"
      start={currency && <span className={styles.currency}>{currency}</span>}
      onFocus={(event) => {
        setTyping(true)
        onFocus?.(event)
      }}
      onBlur={(event) => {
        setTyping(false)
        onBlur?.(event)
      }}
    />
  )
}
