import { useQuery } from '@tanstack/react-query'
import { balances } from './api.ts'
import { CountUp } from './checkIn/CountUp.tsx'

interface Props {
  kind: 'silver' | 'gold' | 'tickets'
  /** The balance from another response. */
  fallback?: number
}

export function Coins({ kind, fallback }: Props) {
  const { data, isError } = useQuery(balances)
  const balance = data?.[kind]
  // After an error, `balance` is an old one.
  const value = isError ? (fallback ?? balance) : (balance ?? fallback)
  return value === undefined ? '-' : <CountUp value={value} />
}
