import { useQuery } from '@tanstack/react-query'
import { balances } from './api.ts'
import { CountUp } from './CountUp.tsx'

/** How much the player has; a dash while the site has not said. */
export function Coins({ of }: { of: 'silver' | 'gold' | 'tickets' }) {
  const { data } = useQuery(balances)
  return data ? <CountUp value={data[of]} /> : '-'
}
