import { useQuery } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Decided, Pending } from './Pending.tsx'
import { type PendingDeposit, pendingDeposit } from './pendingDeposit.ts'

/** The site accepts one deposit at a time: while one is pending, it is shown instead of the form for the next. */
export function PendingDepositGate({ children }: { children: ReactNode }) {
  const query = useQuery(pendingDeposit)
  const [lastPending, setLastPending] = useState<PendingDeposit>()
  if (query.data && query.data !== lastPending) setLastPending(query.data)
  return (
    <QueryContent query={query}>
      {(pending) =>
        pending ? (
          <Pending deposit={pending} />
        ) : (
          <>
            {lastPending && <Decided deposit={lastPending} />}
            {children}
          </>
        )
      }
    </QueryContent>
  )
}
