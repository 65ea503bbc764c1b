import type { UseQueryResult } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import type { UiText } from '@/locales/keys.ts'
import { NoResponse, SiteError } from '@/services/site.ts'
import { ErrorState } from './ErrorState.tsx'
import { LoadingState } from './LoadingState.tsx'

interface Props<T> {
  query: UseQueryResult<T>
  children: (data: T) => ReactNode
  /** Should be as large as the content. Use `null` if the content is often empty. */
  placeholder?: ReactNode
}

export function QueryContent<T>({ query, children, placeholder = <LoadingState /> }: Props<T>) {
  if (query.data !== undefined) return children(query.data)
  if (query.isFetching || !query.isError) return placeholder
  return <ErrorState message={errorText(query.error)} onRetry={() => void query.refetch()} />
}

function errorText(error: unknown): UiText {
  // A read can be repeated safely, so show no warning that it may have arrived.
  if (error instanceof NoResponse && error.status === 0) return 'Please check your network connectivity and try again'
  return error instanceof SiteError ? error.text : 'Failed to load data!'
}
