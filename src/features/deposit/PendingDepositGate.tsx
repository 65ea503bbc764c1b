import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Decided, Pending } from './Pending.tsx'
import { type PendingDeposit, pendingDeposit } from './pendingDeposit.ts'

/** One deposit at a time: while the site has not decided on one, it stands in the place of the next. */
export function PendingDepositGate({ children }: { children: ReactNode }) {
  const query = useQuery(pendingDeposit)
  const [last, setLast] = useState<PendingDeposit>()
  if (query.data && query.data !== last) setLast(query.data)
  return (
    <QueryContent query={query}>
      {(pending) =>
        pending ? (
          <Pending deposit={pending} />
        ) : (
          <>
            {last && <Decided deposit={last} />}
            {children}
          </>
        )
      }
    </QueryContent>
  )
}
