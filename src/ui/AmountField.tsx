import { type ComponentProps, useState } from 'react'
import { formatAmount, groupDigits, isWithin, type Limits } from '@/core/money.ts'
import { regroupDigits } from '@/core/regroupDigits.ts'
import { useSite } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import styles from './AmountField.module.css'
import { Field } from './Field.tsx'

interface Props extends Omit<ComponentProps<typeof Field>, 'value' | 'start' | 'type' | 'hint'> {
  /** Digits alone; empty while there is no amount. */
  value: string
  /** Stand under the field, as its error when the amount lies outside and there is no other. */
  limits?: Limits
}

/** An amount in whole units of the site's currency, grouped while it is typed. */
export function AmountField({ value, onChange, limits = {}, error, onFocus, onBlur, ...rest }: Props) {
  const t = useTranslate()
  const { settings } = useSite()
  const [typing, setTyping] = useState(false)
  const { min = 0, max } = limits
  const currency = settings?.currencyCode ?? ''
  const say = (limit: number) => `${currency} ${formatAmount(limit)}`.trim()
  const told = [
    min > 0 && t('At least {amount}', { amount: say(min) }),
    max !== undefined && t('At most {amount}', { amount: say(max) })
  ]
    .filter(Boolean)
    .join(' · ')
  // Whoever has begun to type an amount has not yet typed a small one.
  const isWrong = value !== '' && !isWithin(Number(value), typing ? { max } : limits)
  return (
    <Field
      {...rest}
      value={groupDigits(value)}
      error={error ?? (isWrong ? told : undefined)}
      hint={told}
      inputMode="numeric"
      autoComplete="off"
      // 15 digits and their marks: more of them a computer cannot tell apart.
      maxLength={19}
      start={currency && <span className={styles.currency}>{currency}</span>}
      onInput={({ currentTarget, nativeEvent }) => {
        const { data } = nativeEvent as InputEvent
        const { text, cursor } = regroupDigits(currentTarget.value, currentTarget.selectionStart ?? 0, data ?? '')
        currentTarget.value = text
        currentTarget.setSelectionRange(cursor, cursor)
      }}
      onChange={(text) => onChange(text.replaceAll(',', ''))}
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
