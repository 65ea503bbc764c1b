import { useQuery } from '@tanstack/react-query'
import { balances } from './api.ts'
import { CountUp } from './checkIn/CountUp.tsx'

interface Props {
  kind: 'silver' | 'gold' | 'tickets'
  /** What another response says, in case the balance did not come. */
  otherwise?: number
}

/** How much the player has; a dash while the site has not said. */
export function Coins({ kind, otherwise }: Props) {
  const { data, isError } = useQuery(balances)
  const balance = data?.[kind]
  const value = (isError ? otherwise : balance) ?? balance ?? otherwise
  return value === undefined ? '-' : <CountUp value={value} />
}
