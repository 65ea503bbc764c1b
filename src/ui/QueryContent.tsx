import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { NoResponse, SiteError } from '@/services/site.ts'
import { ErrorState } from './ErrorState.tsx'
import { LoadingState } from './LoadingState.tsx'

interface Props<T> {
  query: UseQueryResult<T>
  children: (data: T) => ReactNode
  /** Stands in the content's place while it loads, best with the content's size; `null` for content that is often empty. */
  placeholder?: ReactNode
}

/** What the site answered, once it has; until then a placeholder, and after a failure a way to try again. */
export function QueryContent<T>({ query, children, placeholder = <LoadingState /> }: Props<T>) {
  if (query.data !== undefined) return children(query.data)
  if (query.isFetching || !query.isError) return placeholder
  return <ErrorState message={reasonOf(query.error)} onRetry={() => void query.refetch()} />
}

function reasonOf(failure: unknown): UiText {
  // Who has only asked need not fear to ask again, whichever way the question went.
  if (failure instanceof NoResponse && failure.status === 0)
    return 'Please check your network connectivity and try again'
  return failure instanceof SiteError ? failure.text : 'Failed to load data!'
}
